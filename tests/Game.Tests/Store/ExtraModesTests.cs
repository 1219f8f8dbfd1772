using System.Linq;
using Fernhollow.Game.Tests.Progression;
using static Tallowmere.UserData;
using static Tallowmere.UserData.ExtraGameModes;

namespace Fernhollow.Game.Tests.Store;

public sealed class ExtraModesTests : PlayerTest
{
    /// <summary>Of the levels of the campaign that unlock others; 0 for the usual one.</summary>
    private int _distance;

    private int _blocksOpenAt = 35;
    private int _sayingsOpenAt = 50;

    private static ExtraModesStore Modes => ExtraModesStore.Instance;

    private static UserData User => Vor.UserData;

    private static GameStore Game => GameStore.Instance;

    protected override void Set()
    {
        Vor.extra_modes.is_enabled = true;
        Vor.extra_modes.unlock_level_every_x_levels = _distance;
        Vor.competitive_mode.is_available = Vor.blocks_mode.is_available = Vor.new_modes.is_enabled = true;
        Vor.competitive_mode.availability_conditions.levels = 20;
        Vor.blocks_mode.availability_conditions.levels = _blocksOpenAt;
        Vor.new_modes.availability_conditions.levels = _sayingsOpenAt;
        Vor.blocks_mode.map_layout.initial_available_levels = 30;
        Vor.new_modes_map.force_max_levels.is_enabled = false;
    }

    protected override void BringUpStores()
    {
        foreach (var screen in (UIScreen.ID[])[ScreenIDs.GAME_SCREEN, ScreenIDs.GAME_BLOCKS_SCREEN, ScreenIDs.DRAGGABLE_GAME_SCREEN])
            App.Templates.Add(screen.defaultTemplateName, _ => { });
        new Node("Floors").Add<EventsManager>().Initialize();
        EventsManager.Instance.SetupFromRC(Vor.blocks_mode);
        new Node("Quotes").Add<ExperimentalGamesManager>().Initialize();
        Game.ShuffleQuotesGameManager.SetMaxLevels(2);
        new Node("ExtraModes").Add<ExtraModesStore>();
        Dispatcher.Dispatch(new GameSceneOpenEvent());
    }

    [Theory]
    [InlineData("Competitive 20, Blocks 35, Draggable 50", 0, 111,
        "Competitive 20, Blocks 35, Draggable 50, Competitive 60, Blocks 70, Draggable 80, Competitive 90, Blocks 100, Draggable 110", 130)]
    [InlineData("Blocks 35", 10, 90, "Blocks 35, Blocks 45, Blocks 55, Blocks 65, Blocks 75, Blocks 85", 95)]
    [InlineData("Competitive 30, Blocks 10, Draggable 20", -5, 25, "", 40)]
    [InlineData("", 10, 99, "", 0)]
    public void Modes_take_turns(string first, int distance, int progress, string expected, int nextBlocks)
    {
        Vor.extra_modes.unlock_level_every_x_levels = distance;
        var levels = new List<(int, ExtraGameModes)>();
        foreach (var mode in first.Split(", ", StringSplitOptions.RemoveEmptyEntries))
            levels.Add((int.Parse(mode.Split(' ')[1]), Enum.Parse<ExtraGameModes>(mode.Split(' ')[0])));
        var unlocks = new ExtraModeUnlocks(levels);
        var unlocked = unlocks.UpTo(progress);
        Assert.Equal(expected, string.Join(", ", unlocked.ConvertAll(it => $"{it.Mode} {it.Level}")));
        for (var slot = 0; slot < unlocked.Count; slot++)
            Assert.Equal((slot, -1), (unlocks.SlotOf(unlocked[slot].Level), unlocks.SlotOf(unlocked[slot].Level + 1)));
        Assert.Equal(nextBlocks, unlocks.NextOf(Blocks, progress));
    }

    [Fact]
    public void Levels_wait_until_they_are_won()
    {
        Win(GameMode.SearchCampaign, 19, 20);
        Assert.True(Modes.CanShowCompetitveMode());
        Assert.True(Modes.TryGetUnlockingGameMode(out var mode) && mode == Competitive);
        // Only the first level of a mode is news, and only until the mode was played.
        Assert.Equal((true, false, false), (Modes.OpensMode(20, out _), Modes.OpensMode(60, out _), Modes.OpensMode(21, out _)));
        Assert.Equal((Competitive, 1, 20, 60), (User.GetExtraModeLevel(20), Modes.GetCompetitiveAvailableLevels(),
            Modes.GetExtraModeOriginalUnlockLevel(Competitive, 1), Modes.GetNextUnlockModeLevel(Competitive)));
        Dispatcher.Dispatch(new GameFinishEvent(GameMode.SearchCompetitive, 1, 60, "1", Success: false, 0));
        ComeBack();
        Assert.Equal(1, Modes.GetCompetitiveAvailableLevels());
        Win(GameMode.SearchCompetitive, 1);
        Assert.Equal((0, 20), (Modes.GetCompetitiveAvailableLevels(), User.GetExtraModeDataForCurrentLanguage().LevelsCompleted[0].Level));

        // Another way to the same place, such as a restored campaign, gives the same levels, but never a played one again.
        Game.SearchCampaignGameManager.SetLastCampaignLevel(65);
        Dispatcher.Dispatch(new CheatsSettingsChanged());
        Assert.Equal([60], User.GetExtraModeAllLevels(Competitive));
        Assert.Equal((60, 35, 50), (User.GetMapLevelForModeLevel(Competitive, 2), User.GetMapLevelForModeLevel(Blocks, 1), User.GetMapLevelForModeLevel(Draggable, 1)));

        Vor.ConfigData.CurrentLanguage = "de";
        Dispatcher.Dispatch(new GameSceneOpenEvent());
        Assert.Equal((0, 0), (Modes.GetCompetitiveAvailableLevels(), Modes.GetBlocksAvailableLevels()));
        Dispatcher.Dispatch(new LanguageChangedEvent("en"));
        Assert.Equal(1, Modes.GetBlocksAvailableLevels());
    }

    [Fact]
    public void A_mode_without_more_levels_unlocks_nothing()
    {
        Game.ShuffleQuotesGameManager.SetLastCampaignLevel(2);
        Win(GameMode.SearchCampaign, 50);
        Assert.Equal(0, Modes.GetDraggableAvailableLevels());
        Game.SearchCampaignGameManager.SetLastCampaignLevel(300);
        Dispatcher.Dispatch(new CheatsSettingsChanged());
        Assert.Equal([50, 80], User.GetExtraModeAllLevels(Draggable));
    }

    [Fact]
    public void After_the_last_level_every_mode_can_always_be_played()
    {
        Game.SearchCampaignGameManager.SetLastCampaignLevel(Constants.LastLevel - 1);
        Assert.Equal((false, Constants.LastLevel), (Modes.HasLevelToPlay(Blocks), Modes.GetNextUnlockModeLevel(Blocks)));
        Game.SearchCampaignGameManager.SetLastCampaignLevel(Constants.LastLevel);
        Assert.Equal([true, true, true], Enum.GetValues<ExtraGameModes>().Select(Modes.HasLevelToPlay));
        Assert.Equal(0, Modes.GetBlocksAvailableLevels());
        Game.ShuffleQuotesGameManager.SetLastCampaignLevel(2);
        Assert.False(Modes.HasLevelToPlay(Draggable));
    }

    [Fact]
    public void Without_sayings_nothing_of_them_is_done()
    {
        Game.ShuffleQuotesGameManager.SetMaxLevels(0);
        Assert.Equal((0, 0), (ExperimentalGamesManager.Instance.GetActiveModeProgress(), ExperimentalGamesManager.Instance.GetMaxLevels()));
    }

    [Fact]
    public void The_button_on_the_map_starts_the_level_of_its_mode()
    {
        var started = new List<IFluxEvent>();
        Dispatcher.RegisterStore<StartBlocksCampaignGameEvent>(new Ear(), it => started.Add(it));
        Dispatcher.RegisterStore<StartShuffleQuotesGameEvent>(new Ear(), it => started.Add(it));
        Game.SearchCampaignGameManager.SetLastCampaignLevel(65);
        Dispatcher.Dispatch(new CheatsSettingsChanged());
        EventsManager.Instance.SetLastFloorCompleted("en", 3);
        // Another way to play with sayings has a progress of its own.
        ExperimentalGamesManager.Instance.OverrideActiveMode(ExperimentalGamesManager.ExperimentalGamesModes.NewSearch);
        Game.ShuffleQuotesGameManager.SetLastCampaignLevel(1);
        Dispatcher.Dispatch(new StartExtraModeGameEvent(35));
        Dispatcher.Dispatch(new StartNextExtraModeGameEvent(Draggable));
        Assert.Equal([new StartBlocksCampaignGameEvent(4, StartGameMode.Default), new StartShuffleQuotesGameEvent(2, StartGameMode.ConsecutiveGame)], started);
    }

    [Fact]
    public void Progress_from_elsewhere_joins()
    {
        Game.SearchCampaignGameManager.SetLastCampaignLevel(40);
        Modes.RestoreProgressBackup(new Dictionary<string, int> { ["de"] = 7 }, new Dictionary<string, int> { ["en"] = 1 }, new Dictionary<string, int> { ["en"] = 9 });
        // A level that can't be is no further than the last.
        Game.SearchCampaignGameManager.RestoreProgressBackup(new Dictionary<string, int> { ["fr"] = int.MaxValue });
        Assert.Equal((Constants.LastLevel, 3905), (Game.SearchCampaignGameManager.GetProgress()["fr"], new ExtraModeUnlocks((1, Blocks)).UpTo(int.MaxValue).Count));
        Assert.Equal((7, 1), (EventsManager.Instance.GetProgressPerLanguage()["de"], Game.SearchCompetitiveGameManager.LastCompletedLevelNumber));
        Assert.Equal(2, Game.ShuffleQuotesGameManager.LastCompletedLevelNumber);
        Assert.Equal((0, 1), (Modes.GetCompetitiveAvailableLevels(), Modes.GetBlocksAvailableLevels()));
        Vor.ConfigData.CurrentLanguage = "de";
        Assert.Equal([35, 70, 100, 130, 160, 190, 220], User.GetExtraModeDataForCurrentLanguage().LevelsCompleted.ConvertAll(played => played.Level));
    }

    [Fact]
    public void A_mode_stays_open_to_whoever_has_met_it()
    {
        Game.SearchCampaignGameManager.SetLastCampaignLevel(40);
        Game.SearchCampaignGameManager.SaveProgress();
        (_blocksOpenAt, _sayingsOpenAt) = (60, 90);
        for (var launch = 0; launch < 2; launch++)
        {
            ComeBack();
            Assert.Equal((true, 35, 90), (Modes.IsBlocksModeAvailable(), Vor.blocks_mode.availability_conditions.levels, Vor.new_modes.availability_conditions.levels));
        }
    }

    /// <summary>Whoever played before modes were remembered has met them where they opened then.</summary>
    [Theory]
    [InlineData(1, 40)]
    [InlineData(24, 40)]
    [InlineData(25, 25)]
    [InlineData(101, 25)]
    public void An_older_save_keeps_its_modes(int reached, int expected)
    {
        var player = new UserData();
        Assert.Equal(expected, player.RememberWhereModeOpens("blocks_mode", 40, earlier: 25, reached));
        // What was met late doesn't come earlier afterwards, but settings may open a mode sooner for everybody.
        Assert.Equal(expected, player.RememberWhereModeOpens("blocks_mode", 40, earlier: 25, 101));
        Assert.Equal(20, player.RememberWhereModeOpens("blocks_mode", 20, earlier: 25, 101));
    }

    [Fact]
    public void What_was_won_outlives_changed_settings()
    {
        Game.SearchCampaignGameManager.SetLastCampaignLevel(100);
        Dispatcher.Dispatch(new CheatsSettingsChanged());
        Win(GameMode.BlocksCampaign, 1, 2);
        Win(GameMode.SearchCompetitive, 1);
        EventsManager.Instance.SetLastFloorCompleted("en", 2);
        _distance = 7;
        ComeBack();
        Assert.Equal(2, EventsManager.Instance.GetLastFloorCompleted());
        Assert.Equal([85], User.GetExtraModeAllLevels(Blocks));
        Assert.Equal([57, 78, 99], User.GetExtraModeAllLevels(Competitive));

        // While all modes could always be played, the floors went ahead of the campaign.
        EventsManager.Instance.SetLastFloorCompleted("en", 12);
        ComeBack();
        Assert.Equal((12, 0), (EventsManager.Instance.GetLastFloorCompleted(), Modes.GetBlocksAvailableLevels()));
        Assert.Equal(12, User.GetProgressPerLanguage(Blocks)["en"]);
    }

    private static void Win(GameMode mode, params int[] levels)
    {
        foreach (var level in levels)
        {
            if (mode == GameMode.SearchCampaign)
                Game.SearchCampaignGameManager.SetLastCampaignLevel(level);
            Dispatcher.Dispatch(new GameFinishEvent(mode, level, 30, $"{level}", Success: true, 0));
        }
    }

    private sealed class Ear : IFluxStore;
}
