using static Tallowmere.MotivationalStringMainType;

namespace Fernhollow.Game.Tests.Progression;

public sealed class MotivationTests : PlayerTest
{
    protected override void Set()
    {
        var rules = Vor.motivational_strings;
        rules.is_available = true;
        rules.availability_conditions.levels = 4;
        rules.main_string = new() { interval = 1, force_loop_all_types = true };
        rules.short_string_end_game = new() { is_enabled = true, interval = 1 };
        rules.short_string_mid_game = new() { is_enabled = true, interval = 3, word_index = 2 };
        Vor.brain_points.is_available = false;
    }

    protected override void BringUpStores() => Play(GameStore.Instance.SearchCampaignGameManager, 5);

    [Fact]
    public void Every_text_has_its_occasion()
    {
        var database = MotivationalStringDatabase.Load(App.Content);
        List<LocalizationKeyEnum> sorted = [.. database.ExtraStrings];
        database.Strings.ForEach(group => sorted.AddRange(group.Keys));
        database.ShortStrings.ForEach(group => sorted.AddRange(group.Keys));
        var names = new List<string>(Enum.GetNames<LocalizationKeyEnum>()).FindAll(name => name.StartsWith("MOTIVATION_", StringComparison.Ordinal));
        Assert.Equal(new SortedSet<string>(names), new SortedSet<string>(sorted.ConvertAll(key => key.ToString())));
        Assert.Equal(names.Count, sorted.Count);
    }

    [Fact]
    public void Each_subject_has_its_turn_before_one_comes_back()
    {
        var turns = new List<MotivationalStringMainType>();
        var shorts = new List<LocalizationKeyEnum>();
        for (var i = 0; i < 12; i++)
        {
            var message = MotivationalStringProvider.GetString();
            turns.Add(message.MainType);
            shorts.Add(message.ShortKey);
            Assert.DoesNotContain("{0}", string.Format(LocalizationManager.Instance.GetTextValue(message.MainKey), message.Args), StringComparison.Ordinal);
        }
        Assert.Equal([Words, Facts, Benefits, Words, Facts, Benefits], turns.GetRange(0, 6));
        for (var i = 5; i < shorts.Count; i++)
            Assert.Equal(6, new HashSet<LocalizationKeyEnum>(shorts.GetRange(i - 5, 6)).Count);
    }

    [Fact]
    public void No_fact_is_told_in_the_same_words_before_all_others_had_their_turn()
    {
        Vor.motivational_strings.main_string.force_loop_all_types = false;
        var told = new Dictionary<LocalizationKeyEnum, HashSet<string>>();
        for (var i = 0; i < 60; i++)
        {
            var message = MotivationalStringProvider.GetString();
            if (message.MainType != Facts)
                continue;
            told.TryAdd(message.MainKey, []);
            var isNew = told[message.MainKey].Add(LocalizationManager.Instance.GetWording(message.MainKey, message.MainTurn));
            Assert.True(isNew || told[message.MainKey].Count == 5);
        }
        Assert.True(told.Count > 2);
    }

    [Theory]
    [InlineData(85, "BrainPoints 15")]
    [InlineData(84, "Words 0")]
    public void A_rank_that_is_near_is_worth_a_word(int points, string expected)
    {
        Vor.brain_points.is_available = true;
        Vor.brain_points.availability_conditions.levels = 0;
        Vor.brain_points.progress_interval = 100;
        Vor.UserData.AddGamePoints(points);
        var message = MotivationalStringProvider.GetString();
        Assert.Equal(expected, $"{message.MainType} {message.Args[0]}");
    }

    [Fact]
    public void Long_messages_keep_their_distance_and_other_modes_have_none()
    {
        Vor.motivational_strings.main_string.interval = 5;
        Assert.Equal((None, true), MotivationalStringProvider.GetString() is var only ? (only.MainType, only.IsValid()) : default);
        Play(GameStore.Instance.SearchCampaignGameManager, 9);
        Assert.NotEqual(None, MotivationalStringProvider.GetString().MainType);
        Play(GameStore.Instance.SearchCompetitiveGameManager, 9);
        Assert.False(MotivationalStringProvider.GetString().IsValid());
    }

    [Theory]
    [InlineData(0.9f, "Speed 10")]
    [InlineData(0.996f, "Facts ")]
    public void Who_was_hardly_quicker_than_usual_isnt_told_so(float share, string expected)
    {
        MotivationalStringProvider.GetString();
        GameStore.Instance.Record.secondsBefore = share * LevelContent.Current.SolveTimes.GetMedianTime(0, "en");
        var message = MotivationalStringProvider.GetString();
        Assert.Equal(expected, $"{message.MainType} {string.Join(' ', message.Args)}");
    }

    [Theory]
    [InlineData(3899, true)]
    [InlineData(3900, false)]
    public void Only_whoever_has_a_next_level_hears_of_it(int level, bool goesOn)
    {
        Play(GameStore.Instance.SearchCampaignGameManager, level);
        Assert.Equal(goesOn, MotivationalStringProvider.GetString().ExtraKey != LocalizationKeyEnum.None);
    }

    [Fact]
    public void The_third_word_of_every_third_level_is_praised_once()
    {
        Assert.True(IsPraised(3));
        Assert.False(IsPraised(3));
        Play(GameStore.Instance.SearchCampaignGameManager, 6);
        Assert.False(IsPraised(3));
        Play(GameStore.Instance.SearchCampaignGameManager, 8);
        Assert.False(IsPraised(2) || IsPraised(3, total: 3) || IsPraised(3, fromExtraWord: true) || IsPraised(3, startOfGame: true));
        Vor.motivational_strings.short_string_mid_game.only_show_on_extra_words = true;
        Assert.True(!IsPraised(3) && IsPraised(1, fromExtraWord: true));
    }

    private static bool IsPraised(int found, int total = 7, bool startOfGame = false, bool fromExtraWord = false) =>
        MotivationalStringProvider.GetShortStringMidGame(startOfGame, found, total, GameStore.Instance.GetNextCampaignLevel(), fromExtraWord) != LocalizationKeyEnum.None;

    private static void Play(SearchGameManager manager, int lastCompleted)
    {
        manager.SetLastCampaignLevel(lastCompleted);
        GameStore.Instance.PlayWith(manager);
    }
}
