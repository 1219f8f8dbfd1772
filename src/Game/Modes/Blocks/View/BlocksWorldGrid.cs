namespace Tallowmere;

/// <summary>
/// The wall of blocks that a player touches. The rules know at every moment where each block belongs; the wall only lets them get there, and
/// celebrates what was found.
/// </summary>
public sealed partial class BlocksWorldGrid : MonoObserver, ICellClickForward
{
    private readonly Dictionary<BlocksTile, BlocksWorldGridItem> _GridItems = [];
    private GameStore _Store = null!;

    /// <summary>Null while no level is shown.</summary>
    private BlocksBoard? _Wall;

    /// <summary>The blocks are there and can be played with.</summary>
    private bool _IsBoardInitialized;

    /// <summary>The blocks that are seen, without those of words that were found.</summary>
    public IReadOnlyCollection<BlocksWorldGridItem> GridItems => _GridItems.Values;

    public IReadOnlyList<SelectableWord> SelectableWords => _Wall?.SelectableWords ?? [];

    private static OnBoardingManager Tutorial => OnBoardingManager.Instance;

    private BlocksGameManager? Manager => _Store.GetCurrentBlocksManager();

    protected override void OnStart()
    {
        if (!GameStore.HasInstance)
            return;
        _Store = GameStore.Instance;
        App.Own<BoardRoom>().Changed += LayOut;
        RegisterEvent<GameStore, InitializeBlocksGameEvent>(_ => Setup());
        RegisterEvent<GameStore, InitializeGameEvent>(_ => CleanupClean());
        RegisterEvent<GameStore, BannerSizeUpdatedEvent>(_ => LayOut());
        RegisterEvent<GameStore, SetBlocksBoardPositionEvent>(place => Node.WorldPosition = place.Position);
        RegisterEvent<GameStore, GameCancelEvent>(_ => Clear(playExitAnimation: true));
        RegisterEvent<GameStore, GameFinishEvent>(_ => CleanupClean());
        RegisterEvent<GameStore, PlayBlocksGameFinishAnimationEvent>(_ => CleanupClean());
        RegisterEvent<GameStore, ClearGameBoardEvent>(_ => CleanupClean());
        RegisterEvent<GameStore, HideActiveBoardEvent>(_ => HideBoard());
        RegisterEvent<GameStore, ShowActiveBoardEvent>(_ => ShowBoard());
        RegisterEvent<GameStore, HintShuffleEvent>(_ => Shuffle(automatic: false));
        RegisterEvent<GameStore, HintTileEvent>(hint => ShowTileHint(hint.HintWord, hint.HintIndex));
        RegisterEvent<GameStore, ChangedThemeEvent>(_ => OnChangedTheme());
        RegisterEvent<GameStore, DebugFinishLevelEvent>(_ => Run(_DebugLevel, DebugCompleteLevel()));
        RegisterEvent<UIManager, ScreenPushedFinishedEvent>(pushed => OnScreenPushed(pushed.Screen));
    }

    protected override void OnDestroy()
    {
        App.Own<BoardRoom>().Changed -= LayOut;
        base.OnDestroy();
    }

    protected override void OnResized() => LayOut();

    private void HideBoard()
    {
        if (!_IsBoardInitialized)
            return;
        ClearSelection(sendClearEvent: true);
        foreach (var item in GridItems)
            item.HideRenderers();
        _LineController.PlayOutroAnimation();
    }

    private void ShowBoard()
    {
        if (!_IsBoardInitialized)
            return;
        foreach (var item in GridItems)
        {
            item.ShowRenderers();
            item.PlayAnimation(LetterClips.FasterIntro);
        }
        _LineController.PlayIntroAnimation();
    }

    private void OnChangedTheme()
    {
        if (_Wall == null)
            return;
        UpdateAdornments();
        _LineController.UpdateColor();
        foreach (var item in GridItems)
            item.UpdateColor();
    }

    /// <summary>A window that opens takes the wall out of the player's hand; what is only said beside it doesn't.</summary>
    private void OnScreenPushed(UIScreen.ID screen)
    {
        if (UIManager.Instance.GetScreen(screen) is not { IsSaidBeside: true } && !GameStore.IsScreenOfType(screen, GameStore.ScreenType.Blocks))
            ClearSelection(sendClearEvent: true);
    }
}
