namespace Fernhollow.Game.Tests.Progression;

/// <summary>Without drawings there is nothing to win: no level marks a word.</summary>
public sealed class NoAvatarTests : PlayerTest
{
    protected override void BringUpStores() => new AvatarStore().Initialize();

    [Fact]
    public void What_has_no_drawing_is_not_promised()
    {
        Assert.Equal(("art/brain", null), (AvatarStore.GetSprite(AvatarEnum.BaseBrain), AvatarStore.GetSprite(AvatarEnum.None)));
        Assert.Equal(AvatarStore.GetAllAvatars().Count > 1, AvatarStore.DoesLevelHaveXPWords(10));
    }
}
