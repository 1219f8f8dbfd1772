using static Tallowmere.UserData;

namespace Tallowmere.ZozeVezari;

/// <summary>
/// The modes beside the campaign: timed levels, blocks, and sayings to put together. Some levels of the campaign unlock one level of
/// one of them, which then waits on the map until it is won.
/// </summary>
public sealed partial class ExtraModesStore : FluxStore<ExtraModesStore>
{
    private ExtraModeUnlocks _Unlocks = new();
    private string _ProcessedLanguage = "";

    private static GameStore Game => GameStore.Instance;

    private static UserData User => Vor.UserData;

    private static ExperimentalGamesManager Quotes => ExperimentalGamesManager.Instance;

    /// <summary>Beside the path sayings are put together by dragging their words, as long as there are any. Home leads to the active quote mode.</summary>
    private static GameMode SayingsBesidePath => Game.ShuffleQuotesGameManager.IsExhausted ? Quotes.GetActiveGameMode() : GameMode.Draggable;

    /// <summary>After a saying comes another one of its kind.</summary>
    private static GameMode NextSayings => Game.InQuotesMode ? Game.GetCurrentGameMode() : SayingsBesidePath;

    /// <summary>Of which mode a level uses up one that the campaign has unlocked. A saying does that in whatever way it is played.</summary>
    public static ExtraGameModes? ModeOf(GameMode mode) => mode switch
    {
        GameMode.SearchCompetitive => ExtraGameModes.Competitive,
        GameMode.BlocksCampaign => ExtraGameModes.Blocks,
        GameMode.Draggable or GameMode.Connect or GameMode.SearchQuotes or GameMode.BlocksQuotes => ExtraGameModes.Draggable,
        _ => null,
    };

    public bool ShouldUnlockExtraMode(int level, out int unlockIndex) => (unlockIndex = _Unlocks.SlotOf(level)) >= 0;

    /// <summary>A level of the campaign brings the first level of a mode, which the player doesn't know yet.</summary>
    public bool OpensMode(int level, out ExtraGameModes mode)
    {
        mode = ShouldUnlockExtraMode(level, out var slot) ? GetModeForUnlockIndex(slot) : default;
        return slot >= 0 && _Unlocks.FirstOf(mode, 1) is [var first] && first == level && IsModeNew(mode);
    }

    public ExtraGameModes GetModeForUnlockIndex(int unlockIndex) => _Unlocks.ModeOf(unlockIndex);

    /// <summary>The next level of the campaign that unlocks one of the mode; 0 when there is none. The last one unlocks all that are left.</summary>
    public int GetNextUnlockModeLevel(ExtraGameModes mode) => Math.Min(_Unlocks.NextOf(mode, CampaignProgress), Game.GetMapTotalFloors());

    /// <summary>The campaign level beside which a waiting level of the mode stands; -1 when there aren't so many.</summary>
    /// <param name="level">Its place among those that wait, from 1.</param>
    public int GetExtraModeOriginalUnlockLevel(ExtraGameModes mode, int level)
    {
        var waiting = User.GetExtraModeAllLevels(mode);
        return level >= 1 && level <= waiting.Count ? waiting[level - 1] : -1;
    }

    /// <summary>The number with which the mode's next level starts.</summary>
    public int GetExtraModeLevelIndex(ExtraGameModes mode) => mode switch
    {
        ExtraGameModes.Competitive => Game.GetNextCompetitiveCampaignLevel(),
        ExtraGameModes.Blocks => EventsManager.Instance.GetCurrentFloor(),
        ExtraGameModes.Draggable => GetNextSaying(NextSayings),
        _ => 0,
    };

    protected override void RegisterEvents()
    {
        base.RegisterEvents();
        RegisterEvent<GameSceneOpenEvent>(_ => Setup());
        RegisterEvent<GameFinishEvent>(OnGameFinish);
        RegisterEvent<StartExtraModeGameEvent>(start => Start(User.GetExtraModeLevel(start.Index), SayingsBesidePath, StartGameMode.Default));
        RegisterEvent<StartNextExtraModeGameEvent>(start => Start(start.Mode, NextSayings, StartGameMode.ConsecutiveGame));
        RegisterEvent<CheatsSettingsChanged>(_ => CheckIfHasUnlocks());
        RegisterEvent<LanguageChangedEvent>(OnLanguageChanged);
    }

    private static int CampaignProgress => Game.SearchCampaignGameManager.LastCompletedLevelNumber;

    private void OnLanguageChanged(LanguageChangedEvent change)
    {
        if (change.Code != _ProcessedLanguage)
            Setup();
    }

    /// <summary>Which modes are there, and how far the campaign is, both depend on the language.</summary>
    private void Setup()
    {
        _ProcessedLanguage = GameStore.GetCurrentLanguage();
        var modes = new List<(int, ExtraGameModes)>();
        if (IsCompetitiveEnabled)
            modes.Add((Vor.competitive_mode.availability_conditions.levels, ExtraGameModes.Competitive));
        if (IsBlocksMapEnabled)
            modes.Add((Vor.blocks_mode.availability_conditions.levels, ExtraGameModes.Blocks));
        if (IsQuotesMapEnabled)
            modes.Add((Vor.new_modes.availability_conditions.levels, ExtraGameModes.Draggable));
        _Unlocks = new ExtraModeUnlocks(modes);
        CheckIfHasUnlocks();
        TryMigrateCompetitiveTimeoutProgressFix();
    }

    private void OnGameFinish(GameFinishEvent end)
    {
        if (!end.Success)
            return;
        if (end.GameMode == GameMode.SearchCampaign)
            Unlock(end.Level);
        else if (ModeOf(end.GameMode) is { } mode)
            User.RemoveFirstAvailableExtraModeLevel(mode);
    }

    private void Unlock(int campaignLevel)
    {
        if (!ShouldUnlockExtraMode(campaignLevel, out var slot) || GetModeForUnlockIndex(slot) is var mode && IsModeLevelExhausted(mode))
            return;
        User.AddExtraModeLevel(mode, campaignLevel);
        AnalyticsManager.LogExtraModeUnlocked((AnalyticsManager.EXTRA_MODES)(mode - 1), campaignLevel);
    }

    private void Start(ExtraGameModes mode, GameMode sayings, StartGameMode how)
    {
        switch (mode)
        {
            case ExtraGameModes.Competitive: Dispatcher.Dispatch(new StartSearchCompetitiveGameEvent(GetExtraModeLevelIndex(mode), how)); break;
            case ExtraGameModes.Blocks: Dispatcher.Dispatch(new StartBlocksCampaignGameEvent(GetExtraModeLevelIndex(mode), how)); break;
            case ExtraGameModes.Draggable when Game.FindManager(sayings) is { IsExhausted: false }:
                ExperimentalGamesManager.StartGame(sayings, GetNextSaying(sayings), how);
                break;
            default: SayWhenModeGoesOn(mode); break;
        }
    }

    private static int GetNextSaying(GameMode sayings) => (Game.FindManager(sayings)?.LastCompletedLevelNumber ?? 0) + 1;
}
