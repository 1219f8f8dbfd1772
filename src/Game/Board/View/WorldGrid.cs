namespace Tallowmere;

/// <summary>
/// The search board that a player touches. It shows the letters of the level in play, lets a finger draw lines over them, and
/// celebrates when all words are found. Whoever wants something from it sends an event.
/// </summary>
public sealed partial class WorldGrid : MonoObserver, ICellClickForward
{
    /// <summary>The letters, row by row.</summary>
    private readonly List<List<WorldGridItem>> _CharacterItems = [];

    private readonly List<PlacedWord> _WordPlacements = [];
    private Board? _Board;
    private EntryAnimationType _EntryType;

    /// <summary>The letters are there and can be played with.</summary>
    private bool _IsBoardInitialized;

    private GameStore _Store = null!;

    public IReadOnlyList<IReadOnlyList<WorldGridItem>> CharacterItems => _CharacterItems;

    private bool InSearchMode => _IsBoardInitialized && _Store.InSearchMode;

    private IGameManager? Manager => _Store.CurrentGameManager;

    protected override void OnStart()
    {
        if (!GameStore.HasInstance)
            return;
        _Store = GameStore.Instance;
        _Store.InputLocked = false;
        _HighlightsPool = new ObjectPool(HighlightTemplate, HighlightsPoolInitialSize, _PoolParent);
        App.Own<BoardRoom>().Changed += LayOut;
        RegisterEvents();
        HideAllBackgrounds(instant: true);
        // The board may have been ready before anyone could hear of it.
        if (Manager is { Board: { } board, ActiveGameState: GameState.BoardActive })
            OnInitializeGame(new InitializeGameEvent(board, EntryAnimationType.Fast));
    }

    protected override void OnDestroy()
    {
        App.Own<BoardRoom>().Changed -= LayOut;
        base.OnDestroy();
    }

    protected override void OnResized() => LayOut();

    protected override void OnQuit() => AnnounceAll();

    private void RegisterEvents()
    {
        RegisterEvent<GameStore, InitializeGameEvent>(OnInitializeGame);
        RegisterEvent<GameStore, InitializeBlocksGameEvent>(_ => ClearAtOnce());
        RegisterEvent<GameStore, InitializeConnectGameEvent>(_ => _IsBoardInitialized = false);
        RegisterEvent<GameStore, InitializeShuffleGameEvent>(_ => _IsBoardInitialized = false);
        RegisterEvent<GameStore, ClearGameBoardEvent>(_ => ClearAtOnce());
        RegisterEvent<GameStore, GameCancelEvent>(_ => OnGameCancel());
        // A lost level may go on, or begin again.
        RegisterEvent<GameStore, GameFinishEvent>(end => Rest(hidesBackground: end.Success));
        RegisterEvent<GameStore, UIGameScreenPoppedEvent>(_ => OnGameScreenPopped());
        RegisterEvent<GameStore, HideActiveBoardEvent>(_ => HideBoard());
        RegisterEvent<GameStore, ShowActiveBoardEvent>(_ => ShowBoardQuickly());
        RegisterEvent<GameStore, GameContinueEvent>(_ => OnGameContinue());
        RegisterEvent<GameStore, FinishScreenShowing>(OnFinishScreenShowing);
        RegisterEvent<GameStore, QualityLevelChangedEvent>(_ => OnQualityLevelChanged());
        RegisterEvent<GameStore, ChangedThemeEvent>(_ => OnChangedTheme());
        RegisterEvent<GameStore, ResetFoundWordsEvent>(reset => OnResetFoundWords(reset.ShakeBoard));
        RegisterEvent<GameStore, SimulateDragWordEvent>(OnSimulateDragWord);
        RegisterEvent<GameStore, DebugFinishLevelEvent>(_ => OnDebugFinishLevel());
        RegisterHintEvents();
        RegisterEvent<UIManager, ScreenFocusGainedEvent>(gained => OnScreenFocusGained(gained.Screen));
        RegisterEvent<AvatarStore, AvatarRewardUnlockedEvent>(_ => _IsAvatarUnlockPending = true);
        RegisterEvent<UIManager, ScreenPoppedEvent>(popped => _IsAvatarUnlockPending &= popped.Screen != ScreenIDs.AVATAR_UNLOCK_SCREEN);
        RegisterEvent<UIManager, ScreenPushedFinishedEvent>(pushed => OnScreenPushed(pushed.Screen));
    }

    /// <summary>Takes away the letters and the page under them, where nobody sees it.</summary>
    private void ClearAtOnce()
    {
        Clear(playExitAnimation: false);
        HideAllBackgrounds(instant: true);
    }

    private void OnInitializeGame(InitializeGameEvent start)
    {
        ResetIdleTime();
        ClearSelection(sendClearEvent: true);
        _EntryType = start.EntryAnimation;
        Setup(start.Board);
    }

    private void OnGameCancel()
    {
        if (!_IsBoardInitialized)
            return;
        StopCoroutines();
        HideAllBackgrounds(instant: false);
        Clear(playExitAnimation: true);
    }

    private void OnGameScreenPopped()
    {
        if (_IsBoardInitialized)
            StopCoroutines();
        Rest(hidesBackground: true);
    }

    private void OnGameContinue()
    {
        if (!InSearchMode)
            return;
        ClearSelection(sendClearEvent: true);
        ShowBackground(instant: true);
    }

    /// <summary>Whatever the finger was doing is over.</summary>
    private void Rest(bool hidesBackground)
    {
        if (!_IsBoardInitialized)
            return;
        ClearSelection(sendClearEvent: true);
        if (hidesBackground)
            HideAllBackgrounds(instant: false);
    }
}
