namespace Fernhollow.Game.Tests.Levels;

/// <summary>The levels that the game ships. <c>tools/Bench campaign</c> looks at every single one.</summary>
public class CampaignTests : GameTest
{
    [Fact]
    public void Levels_all_along_the_campaign_have_boards_with_all_their_words()
    {
        var data = LevelContent.Current.SearchData;
        Assert.Equal(3900, data.GetLastLevel());
        for (var index = 1; index <= 3900; index += 39)
        {
            var level = data.GetLevel(index)!;
            level.ProcessInfo();
            Assert.Equal(level.Words.Count, level.Board!.GenerateBoardNow(index)!.words.Count);
        }
        Assert.DoesNotContain(Logged, entry => entry.Kind != LogKind.Message);
    }
}
