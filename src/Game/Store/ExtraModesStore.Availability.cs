using static Tallowmere.UserData;

namespace Tallowmere.ZozeVezari;

// What screens ask: which modes are there, which have a level to play, and how a new one introduces itself.
public sealed partial class ExtraModesStore
{
    private bool IsCompetitiveEnabled => CanBePlayed(ScreenIDs.GAME_SCREEN) && Game.SearchCompetitiveGameManager.IsEnabled();

    private bool IsBlocksMapEnabled => CanBePlayed(ScreenIDs.GAME_BLOCKS_SCREEN) && EventsManager.Instantiated && EventsManager.Instance.IsEnabled();

    private bool IsQuotesMapEnabled => ExperimentalGamesManager.Instantiated && Quotes.IsEnabled()
        && Quotes.ActiveManager != null && CanBePlayed(GameStore.GetGameScreen(Quotes.GetActiveGameMode()));

    /// <summary>The player has come far enough for the mode.</summary>
    public bool IsModeAvailable(ExtraGameModes mode) => mode switch
    {
        ExtraGameModes.Competitive => IsCompetitiveModeAvailable(),
        ExtraGameModes.Blocks => IsBlocksModeAvailable(),
        ExtraGameModes.Draggable => IsDraggableModeAvailable(),
        _ => false,
    };

    public bool IsCompetitiveModeAvailable() => Vor.extra_modes.is_enabled && IsCompetitiveEnabled && Game.SearchCompetitiveGameManager.IsAvailable();

    public bool IsBlocksModeAvailable() => Vor.extra_modes.is_enabled && IsBlocksMapEnabled && EventsManager.Instance.IsAvailable();

    public bool IsDraggableModeAvailable() => Vor.extra_modes.is_enabled && IsQuotesMapEnabled && Quotes.IsAvailable();

    public int GetCompetitiveAvailableLevels() => User.GetExtraModeLevels(ExtraGameModes.Competitive);

    public int GetBlocksAvailableLevels() => User.GetExtraModeLevels(ExtraGameModes.Blocks);

    public int GetDraggableAvailableLevels() => User.GetExtraModeLevels(ExtraGameModes.Draggable);

    /// <summary>No level has to wait: the settings say so, or the campaign is over and will unlock no more.</summary>
    private static bool IsAlwaysOpen => Vor.extra_modes.always_available || Game.IsCampaignCompleted();

    /// <summary>A level of the mode waits to be played, or none has to wait.</summary>
    public bool CanPlayCompetitiveLevel() => IsAlwaysOpen || GetCompetitiveAvailableLevels() > 0;

    public bool CanPlayBlocksLevel() => IsAlwaysOpen || GetBlocksAvailableLevels() > 0;

    public bool CanPlayDraggableLevel() => IsAlwaysOpen || GetDraggableAvailableLevels() > 0;

    /// <summary>The player can begin a level of the mode now: one waits, or none has to, and not all were won.</summary>
    public bool HasLevelToPlay(ExtraGameModes mode) =>
        User.GetExtraModeLevels(mode) > 0 || (IsAlwaysOpen && IsModeAvailable(mode) && !IsModeLevelExhausted(mode));

    public bool CanShowCompetitveMode() => IsCompetitiveModeAvailable() && CanPlayCompetitiveLevel();

    public bool CanShowBlocksMode() => IsBlocksModeAvailable() && CanPlayBlocksLevel();

    public bool CanShowDraggableMode() => IsDraggableModeAvailable() && CanPlayDraggableLevel();

    /// <summary>The mode in play is one of these, and has another level that can be played.</summary>
    public bool HasAnyCurrentExtraModeLevels() => ModeOf(Game.GetCurrentGameMode()) is { } mode && (IsAlwaysOpen || User.GetExtraModeLevels(mode) > 0)
        && Game.CurrentGameManager is BaseGameManager { IsExhausted: false };

    public bool HasPlayedAnyExtraModeLevel() => Array.Exists(Enum.GetValues<ExtraGameModes>(), mode => ManagerOf(mode).LastCompletedLevelNumber > 0);

    /// <summary>How many levels the mode has; 0 where that isn't limited.</summary>
    public int GetMaxLevelsForMode(ExtraGameModes mode) => ManagerOf(mode).MaxLevels;

    /// <summary>Every level of the mode was won.</summary>
    public bool IsModeLevelExhausted(ExtraGameModes mode) => ManagerOf(mode).IsExhausted;

    /// <summary>Tells the player who wants to play a mode that has no level now.</summary>
    public void SayWhenModeGoesOn(ExtraGameModes mode)
    {
        var isOver = IsModeLevelExhausted(mode);
        var message = isOver ? LocalizationKeyEnum.MORE_LEVELS_SOON
            : IsModeNew(mode) ? LocalizationKeyEnum.MODE_UNLOCK
            : LocalizationKeyEnum.EXTRA_MODES_UNLOCK;
        object[] args = isOver ? [] : [GetNextUnlockModeLevel(mode)];
        Game.ShowQuickMessage(new QuickMessageData(message, args) { AnimateText = true, OnScreenDelay = 0.5f });
    }

    /// <summary>The campaign level that was just won introduces a mode.</summary>
    public bool TryGetUnlockingGameMode(out ExtraGameModes mode)
    {
        foreach (var candidate in Enum.GetValues<ExtraGameModes>())
        {
            var gate = GateOf(candidate);
            mode = candidate;
            if (gate.levels == CampaignProgress && Vor.StatisticsData.TotalSessions >= gate.session && IsModeNew(mode))
                return true;
        }
        mode = default;
        return false;
    }

    public bool WillUnlockNewGameMode() => TryGetUnlockingGameMode(out _);

    /// <summary>The map shows the new mode.</summary>
    public bool ReturnToHomeOnNewGameModeUnlock() => Vor.RC_ExtraModesOnBoarding is { is_enabled: true, mode: 0 };

    public bool ShowNewGameUnlockButtonOnFinish() => Vor.RC_ExtraModesOnBoarding is { is_enabled: true, mode: 1 or 2 };

    /// <summary>A message after the level tells of the new mode.</summary>
    public bool ShouldOpenNewGameModePopupOnFinish() => Vor.RC_ExtraModesOnBoarding is { is_enabled: true, mode: 1 };

    /// <summary>The mode explains itself in its first level.</summary>
    public bool ShouldShowPopupOnFirstExtraModeGame() => Vor.RC_ExtraModesOnBoarding is { is_enabled: true, mode: 2 };

    /// <summary>A mode without a screen is not there, whatever the settings say: nothing shall promise it.</summary>
    private bool CanBePlayed(UIScreen.ID screen) => App.Templates.Has(screen.defaultTemplateName);

    private static bool IsModeNew(ExtraGameModes mode) => ManagerOf(mode).LastCompletedLevelNumber == 0;

    private static Availability GateOf(ExtraGameModes mode) => mode switch
    {
        ExtraGameModes.Competitive => Vor.competitive_mode.availability_conditions,
        ExtraGameModes.Blocks => Vor.blocks_mode.availability_conditions,
        _ => Vor.new_modes.availability_conditions,
    };

    private static BaseGameManager ManagerOf(ExtraGameModes mode) => mode switch
    {
        ExtraGameModes.Competitive => Game.SearchCompetitiveGameManager,
        ExtraGameModes.Blocks => Game.BlocksCampaignGameManager,
        _ => Quotes.ActiveManager ?? Game.ShuffleQuotesGameManager,
    };
}
