using System.Linq;

namespace Fernhollow.Game.Tests.Progression;

public sealed class AvatarStoreTests : PlayerTest
{
    private static readonly WSBoard Board = new() { Words = ["OWL", "FERN", "BADGER", "MOSS", "NEST"] };

    private readonly List<AvatarRewardUnlockedEvent> _won = [];
    private readonly List<AvatarEnum> _drawn = [AvatarEnum.BaseBrain, AvatarEnum.BeeBrain, AvatarEnum.CatBrain, AvatarEnum.OwlBrain];

    public AvatarStoreTests() => Dispatcher.RegisterObserver<AvatarStore, AvatarRewardUnlockedEvent>(this, _won.Add);

    private static AvatarStore Avatars => AvatarStore.Instance;

    protected override void Set()
    {
        var rules = Vor.RC_SearchAvatarWords;
        rules.is_available = true;
        rules.availability_conditions.levels = 10;
        rules.frequency = 3;
        rules.first_level_exception = new() { is_enabled = true, words = 1 };
        (rules.min_words, rules.max_words) = (2, 4);
        rules.progression = [2, 3];
    }

    protected override void BringUpStores()
    {
        var avatars = new AvatarStore();
        foreach (var avatar in _drawn)
            avatars._BrainAvatarsByEnum[avatar] = $"art/avatars/{avatar}";
        avatars.Initialize();
    }

    [Fact]
    public void Avatars_are_won_one_after_the_other_until_none_is_left()
    {
        Assert.Equal((AvatarEnum.BaseBrain, true), (Vor.AvatarData.CurrentAvatar, Vor.AvatarData.VisitedNewAvatar));
        var order = Avatars.GetOrderedUnlockList();
        Assert.Equal((3, order[0]), (order.Count, Vor.AvatarData.NextAvatarReward));
        Assert.True(AvatarStore.CanUnlockAvatarOnCampaignLevel(10, Avatars.GetCurrentRequiredWords()));
        Play(10);
        Assert.Equal([new(order[0], order[1], 0)], _won);
        Assert.Equal((false, order[0]), (Vor.AvatarData.VisitedNewAvatar, Vor.AvatarData.GetLastUnlockedAvatar()));

        ComeBack();
        Dispatcher.RegisterObserver<AvatarStore, AvatarRewardUnlockedEvent>(this, _won.Add);
        Assert.Equal(order, Avatars.GetOrderedUnlockList());
        Assert.Equal(order[1], Vor.AvatarData.NextAvatarReward);
        for (var level = 13; AvatarStore.DoesLevelHaveXPWords(level); level += 3)
            Play(level);
        Assert.Equal([new(order[0], order[1], 0), new(order[1], order[2], 1), new(order[2], AvatarEnum.None, 2)], _won);
        Assert.Equal(order, Vor.AvatarData.UnlockedAvatars);
        Assert.Contains(Heard.Sorted(), it => it.StartsWith("AVATAR_ALL_UNLOCKED", StringComparison.Ordinal));
    }

    [Fact]
    public void Each_is_won_once_also_when_more_are_drawn_later()
    {
        Play(10);
        Play(13);
        _drawn.InsertRange(1, [AvatarEnum.FoxBrain]);
        ComeBack();
        for (var level = 16; AvatarStore.DoesLevelHaveXPWords(level); level += 3)
            Play(level);
        Assert.Equal(Avatars.GetOrderedUnlockList().Order(), Vor.AvatarData.UnlockedAvatars.Order());
    }

    [Theory]
    [InlineData(3, "10 13 16")]
    [InlineData(0, "10")]
    [InlineData(-1, "10 11 12 13 14 15 16")]
    public void Levels_with_words_for_an_avatar_come_at_their_distance(int frequency, string expected)
    {
        Vor.RC_SearchAvatarWords.frequency = frequency;
        var levels = new List<int>();
        for (var level = 5; level <= 16; level++)
        {
            if (AvatarStore.GetXPWordsForLevel(level, Board) is not { Count: > 0 } words)
                continue;
            levels.Add(level);
            Assert.Equal(words, AvatarStore.GetXPWordsForLevel(level, new WSBoard { Words = [.. Board.Words] }));
            Assert.InRange(words.Count, level == 10 ? 1 : 2, level == 10 ? 1 : 3);
            Assert.Equal(words.Count, new HashSet<string>(words).Count);
        }
        Assert.Equal(expected, string.Join(' ', levels));
    }

    [Fact]
    public void Only_words_that_are_found_now_in_such_a_level_count()
    {
        var word = AvatarStore.GetXPWordsForLevel(10, Board)[0];
        var store = GameStore.Instance;
        store.PlayWith(store.SearchCampaignGameManager);
        Dispatcher.Dispatch(new WordFoundEvent(word, false));
        store.SearchCampaignGameManager.ActiveGameVariant = GameVariant.XPWords;
        Dispatcher.Dispatch(new WordFoundEvent(word, true));
        Dispatcher.Dispatch(new WordFoundEvent(Board.Words.Find(other => other != word)!, false));
        Assert.Empty(_won);
        Dispatcher.Dispatch(new WordFoundEvent(word, false));
        Assert.Single(_won);
    }

    /// <summary>Without drawings there is nothing to win: no level marks a word.</summary>
    [Fact]
    public void What_has_no_drawing_is_not_promised()
    {
        Assert.True(AvatarStore.DoesLevelHaveXPWords(10));
        Avatars.Unload();
        new AvatarStore { _BrainAvatarsByEnum = { [AvatarEnum.BaseBrain] = "art/brain" } }.Initialize();
        Assert.Equal((AvatarEnum.None, false), (Vor.AvatarData.NextAvatarReward, AvatarStore.DoesLevelHaveXPWords(10)));
        Assert.Null(AvatarStore.GetSprite(AvatarEnum.OwlBrain));
    }

    [Theory]
    [InlineData("BrainWinter", "Winter")]
    [InlineData("Brain", null)]
    [InlineData("brainWinter", null)]
    [InlineData(null, null)]
    public void A_drawing_tells_its_look_by_its_name(string? key, string? expected) => Assert.Equal(expected, AvatarInfo.ExtractVariantFromKey(key));

    private static void Play(int level)
    {
        var store = GameStore.Instance;
        store.PlayWith(store.SearchCampaignGameManager);
        store.SearchCampaignGameManager.ActiveGameVariant = GameVariant.XPWords;
        AvatarStore.GetXPWordsForLevel(level, Board);
        foreach (var word in Board.Words)
            Dispatcher.Dispatch(new WordFoundEvent(word, false));
    }
}
