namespace Tallowmere;

/// <summary>The four ways to play with a saying. One of them is active at a time and has the map of floors.</summary>
public sealed class ExperimentalGamesManager : Manager<ExperimentalGamesManager>
{
    private const string FileName = "experimental_games_data";
    private const int FirstMapSeed = 1000;

    private ExperimentalGamesData? _Data;

    public enum ExperimentalGamesModes
    {
        None = -1,

        /// <summary>The letter wheel.</summary>
        WordConnect = 0,

        /// <summary>Drag the words.</summary>
        ShuffleGame = 1,

        /// <summary>Word search.</summary>
        NewSearch = 2,

        /// <summary>Blocks.</summary>
        NewBlocks = 3,
    }

    private ExperimentalGamesData Data => _Data ?? throw new InvalidOperationException("The quote modes aren't loaded yet.");

    public override void Initialize()
    {
        _Data = ExperimentalGamesData.Load(FileName);
        base.Initialize();
        // Until newer settings come, the kept ones count: a new player's wallet is filled by them.
        if (!Vor.UpdateSuccess)
            UpdateRemoteConfigValues();
    }

    /// <summary>The language has sayings, and the modes are switched on.</summary>
    public bool IsEnabled() => _Data is { IsEnabled.Value: true } && _Store?.HasQuoteContentForCurrentLanguage() == true;

    public bool IsAvailable() => IsEnabled() && Data.Availability.ShouldBeAvailableViaCampaign(1);

    /// <summary>After this level of the campaign the player can be invited to these modes.</summary>
    public bool CanShowOnBoardingCampaignLevel(int level) =>
        IsAvailable() && level >= Data.Availability.levels
        && !OnBoardingManager.Instance.IsAnyStepDone([OnBoardingManager.STEP_V2.Unlock_ExperimentalMode_Home,
            OnBoardingManager.STEP_V2.Unlock_ExperimentalMode_Campaign]);

    public ExperimentalGamesModes GetActiveModeEnum() => _Data == null ? ExperimentalGamesModes.None : (ExperimentalGamesModes)_Data.ActiveMode.Value;

    /// <summary>The active mode as levels know it; none when the settings name one that doesn't exist.</summary>
    public GameMode GetActiveGameMode() => GetActiveModeEnum() switch
    {
        ExperimentalGamesModes.WordConnect => GameMode.Connect,
        ExperimentalGamesModes.ShuffleGame => GameMode.Draggable,
        ExperimentalGamesModes.NewSearch => GameMode.SearchQuotes,
        ExperimentalGamesModes.NewBlocks => GameMode.BlocksQuotes,
        _ => GameMode.None,
    };

    /// <summary>Runs the levels of the active mode.</summary>
    public BaseGameManager? ActiveManager => _Store?.FindManager(GetActiveGameMode());

    public LocalizationKeyEnum GetActiveModeTitle() => !IsAvailable() ? LocalizationKeyEnum.None : GetActiveModeEnum() switch
    {
        ExperimentalGamesModes.WordConnect => LocalizationKeyEnum.COMPLETE_QUOTE,
        ExperimentalGamesModes.ShuffleGame => LocalizationKeyEnum.MYSTERIOUS_QUOTES,
        ExperimentalGamesModes.NewSearch => LocalizationKeyEnum.QUOTE_SEARCH,
        ExperimentalGamesModes.NewBlocks => LocalizationKeyEnum.QUOTE_BLOCKS,
        _ => LocalizationKeyEnum.None,
    };

    public PaintedIcons GetActiveModeIcon() => !IsAvailable() ? PaintedIcons.None : GetActiveModeEnum() switch
    {
        ExperimentalGamesModes.WordConnect => PaintedIcons.Sunflower,
        ExperimentalGamesModes.ShuffleGame => PaintedIcons.Butterfly,
        ExperimentalGamesModes.NewSearch => PaintedIcons.Lantern,
        ExperimentalGamesModes.NewBlocks => PaintedIcons.Emerald,
        _ => PaintedIcons.None,
    };

    public GenericIcons GetActiveModeButtonIcon() => IsAvailable() ? GetButtonIcon(GetActiveGameMode()) : GenericIcons.None;

    public static GenericIcons GetButtonIcon(GameMode mode) => mode switch
    {
        GameMode.Connect => GenericIcons.Letter,
        GameMode.Draggable => GenericIcons.Drag,
        GameMode.SearchQuotes => GenericIcons.Search,
        GameMode.BlocksQuotes => GenericIcons.Stacks,
        _ => GenericIcons.None,
    };

    public bool IsForceMaxLevelsEnabled() => IsAvailable() && Data.ForceMaxLevels.IsEnabled;

    /// <summary>How many floors the map of the active mode has.</summary>
    public int GetMaxLevels() => IsForceMaxLevelsEnabled() ? Data.ForceMaxLevels.MaxLevels : ActiveManager?.MaxLevels ?? 0;

    /// <summary>From 1; 0 for none.</summary>
    public int GetLastFloorCompleted() => ActiveManager?.LastCompletedLevelNumber ?? 0;

    public int GetCurrentFloor() => GetLastFloorCompleted() + 1;

    /// <summary>From 0 to 1.</summary>
    public float GetActiveModeProgress() => GetMaxLevels() is > 0 and var all ? (float)GetLastFloorCompleted() / all : 0;

    public bool IsActiveModeCompleted() => GetLastFloorCompleted() >= GetMaxLevels();

    public bool ShouldAutoOpenFirstLevel() => Data.AutoOpenFirstLevel && GetLastFloorCompleted() == 0;

    public int GetMapSeed() => (int)GetActiveModeEnum() + FirstMapSeed;

    /// <summary>Counted from 0.</summary>
    public List<int> GetMedalFloors() => IsAvailable() ? MapFloors.WithMedals(GetMaxLevels()) : [];

    /// <summary>Counted from 0.</summary>
    public List<int> GetRewardFloors() => IsAvailable() && Data.MapRewards.is_available
        ? MapFloors.WithGifts(GetMaxLevels(), Data.MapRewards.gift_every_x_levels, Data.MapRewards.force_gift_on_early_levels)
        : [];

    /// <summary>What the floor that was completed last brings.</summary>
    public (int Coins, int Hints, bool IsFinal) GetLastFloorReward()
    {
        var completed = GetLastFloorCompleted();
        if (GetRewardFloors().Contains(completed - 1))
            return (Data.MapRewards.reward.coins, Data.MapRewards.reward.hints, false);
        return GetMedalFloors() is [.., var last] && completed == last + 1 ? (Data.CoinsReward, 0, true) : default;
    }

    public int GetConnectLetterCost() => Data.ConnectLetter.cost;

    public int GetConnectShuffleCost() => Data.ConnectShuffle.cost;

    public int GetDraggableLetterCost() => Data.DraggableLetter.cost;

    public int GetDraggableDistractorCost() => Data.DraggableDistractor.cost;

    public int GetConnectLetterInitialAmount() => Data.ConnectLetter.initial_amount;

    public int GetConnectShuffleInitialAmount() => Data.ConnectShuffle.initial_amount;

    public int GetDraggableLetterInitialAmount() => Data.DraggableLetter.initial_amount;

    public int GetDraggableDistractorInitialAmount() => Data.DraggableDistractor.initial_amount;

    public Availability GetConnectLetterAvailabilityConditions() => Data.ConnectLetter.availability_conditions;

    public Availability GetConnectShuffleAvailabilityConditions() => Data.ConnectShuffle.availability_conditions;

    public Availability GetDraggableLetterAvailabilityConditions() => Data.DraggableLetter.availability_conditions;

    public Availability GetDraggableDistractorAvailabilityConditions() => Data.DraggableDistractor.availability_conditions;

    /// <summary>Starts a level of the active mode.</summary>
    public void StartGame(int index, StartGameMode how) => StartGame(GetActiveGameMode(), index, how);

    /// <summary>Starts a saying in one of the four modes.</summary>
    public static void StartGame(GameMode mode, int index, StartGameMode how)
    {
        switch (mode)
        {
            case GameMode.Connect: Dispatcher.Dispatch(new StartConnectQuotesGameEvent(index, how)); break;
            case GameMode.Draggable: Dispatcher.Dispatch(new StartShuffleQuotesGameEvent(index, how)); break;
            case GameMode.SearchQuotes: Dispatcher.Dispatch(new StartSearchQuotesGameEvent(index, how)); break;
            case GameMode.BlocksQuotes: Dispatcher.Dispatch(new StartBlocksQuotesGameEvent(index, how)); break;
        }
    }

    /// <summary>A tester's choice, for an hour.</summary>
    public void OverrideActiveMode(ExperimentalGamesModes mode)
    {
        if (mode == ExperimentalGamesModes.None)
            return;
        Data.IsEnabled.SetOverride(true);
        Data.ActiveMode.SetOverride((int)mode);
    }

    /// <summary>The same until the settings are read again, at the next start at the latest.</summary>
    public void ForceChangeActiveMode(ExperimentalGamesModes mode)
    {
        if (_Data is { } data)
            (data.IsEnabled.Value, data.ActiveMode.Value) = (true, (int)mode);
    }

    /// <summary>For trying it out: the floor is the next one to play in the active mode.</summary>
    public void JumpToFloor(int floor) => ActiveManager?.SetLastCampaignLevel(Math.Max(floor - 1, 0));

    protected override void UpdateRemoteConfigValues()
    {
        Data.UpdateFrom(Vor.new_modes, Vor.new_modes_active_mode, Vor.new_modes_map, Vor.new_modes_hints);
        SaveData();
        if (Vor.ConfigData.LoggedNewGameModeActive || _Store?.HasQuoteContentForCurrentLanguage() != true)
            return;
        AnalyticsManager.LogNewGameModeActive((int)GetActiveModeEnum());
        Vor.ConfigData.LoggedNewGameModeActive = true;
        Vor.Save();
    }

    protected override void SaveData() => _Data?.Save(false);
}
