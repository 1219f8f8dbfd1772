using System.Linq;
using System.Numerics;

namespace Tallowmere;

// Where the board stands, the page under it, and what grows on its edge.
public sealed partial class WorldGrid
{
    /// <summary>Letters stand this far apart in the board's own space, which is scaled as a whole to the room that there is.</summary>
    private const float CellSize = 100;

    // Clips of the page.
    private const int _GridIntroInstant = 0;
    private const int _GridOutroInstant = 1;
    private const int _GridIntroIndex = 2;
    private const int _GridOutroIndex = 3;
    private const int _GridShakeIndex = 4;
    private const int _GridRotateIndex = 5;

    private Timer? _BackgroundCoroutine;

    // How often something grows on an edge of the board, and on its corners.
    public float _AdornmentTopFrequency { get; set; }
    public float _AdornmentLeftFrequency { get; set; }
    public float _AdornmentBottomFrequency { get; set; }
    public float _AdornmentRightFrequency { get; set; }
    public float _AdornmentCornerFrequency { get; set; }

    /// <summary>Holds bars, letters and effects, in the board's own space.</summary>
    public Node _GridParent { get; set; } = null!;

    public Node _GridContainer { get; set; } = null!;

    public Node _PoolParent { get; set; } = null!;

    public Node _GridEffects { get; set; } = null!;

    public Node _Page { get; set; } = null!;

    /// <summary>The page of each theme.</summary>
    public UDictionary<Theme, GridBackgroundController> _Backgrounds { get; } = [];

    public AnimationHelper _GridAnimation { get; set; } = null!;

    public CameraController? _CameraController { get; set; }

    private bool IsPageSeen => _Backgrounds.Any(static page => page.Value.Node.Active);

    /// <summary>The middle of a letter in the board's own space.</summary>
    private static Vector2 PlaceOf(Position cell) => new((cell.col + 0.5f) * CellSize, -(cell.row + 0.5f) * CellSize);

    /// <summary>A place in the world, counted in letters from the board's upper left corner.</summary>
    private Vector2 InCells(Vector2 world)
    {
        var place = _GridContainer.ToLocal(world);
        return new Vector2(place.X, -place.Y) / CellSize;
    }

    /// <summary>Fits the board into the room that the screen leaves for it, whatever the window's shape.</summary>
    private void LayOut()
    {
        if (_Board == null)
            return;
        var room = App.Own<BoardRoom>();
        var layout = BoardLayout.Fit(new GridSize(_Board.cols, _Board.rows), Node.Size, room.Top, room.Bottom, room.Left, room.Right);
        _GridParent.Size = new Vector2(_Board.cols, _Board.rows) * CellSize;
        _GridParent.Scale = new Vector2(layout.CellSize / CellSize);
        _GridParent.Position = layout.Center;
        _Page.Size = layout.Page;
        _Page.Position = layout.Center;
        room.PageTop = Node.ToWorld(layout.Center + new Vector2(0, layout.Page.Y / 2));
    }

    private void HideAllBackgrounds(bool instant)
    {
        if (instant)
        {
            _BackgroundCoroutine?.Stop();
            _GridAnimation.PlayClip(_GridOutroInstant);
            DeactivateBackgrounds();
        }
        else if (_BackgroundCoroutine is not { IsRunning: true })
        {
            _GridAnimation.PlayClip(_GridOutroIndex);
            _BackgroundCoroutine = After(_GridAnimation.GetCurrentClipLength(), DeactivateBackgrounds);
        }
    }

    private void DeactivateBackgrounds()
    {
        foreach (var (_, background) in _Backgrounds)
            background.Hide();
    }

    private void ShowBackground(bool instant)
    {
        HideAllBackgrounds(instant: true);
        if (_Backgrounds.TryGetValue(Vor.ConfigData.CurrentTheme, out var background))
            background.Show();
        _GridAnimation.PlayClip(instant ? _GridIntroInstant : _GridIntroIndex);
    }

    private void UpdateAdornments()
    {
        foreach (var item in AllItems())
            item.UpdateAdornments(_AdornmentTopFrequency, _AdornmentLeftFrequency, _AdornmentBottomFrequency, _AdornmentRightFrequency, _AdornmentCornerFrequency);
    }

    private void HideBoard()
    {
        if (!InSearchMode)
            return;
        ClearSelection(sendClearEvent: true);
        foreach (var item in AllItems())
            item.HideRenderers();
        HideHighlights();
        HideAllBackgrounds(instant: false);
    }

    private void ShowBoardQuickly()
    {
        if (!InSearchMode)
            return;
        ShowBoard();
        foreach (var item in AllItems())
        {
            if (!item.IsDisabled)
                item.PlayAnimation(LetterClips.FasterIntro);
        }
    }

    private void ShowBoard()
    {
        ShowBackground(instant: true);
        foreach (var item in AllItems())
            item.ShowRenderers();
        ShowHighlights();
    }

    private void OnScreenFocusGained(UIScreen.ID screen)
    {
        if (screen == ScreenIDs.BALLON_POPUP)
            return;
        if (GameStore.IsScreenOfType(screen, GameStore.ScreenType.Search))
        {
            if (_IsBoardInitialized && Manager?.ActiveGameState != GameState.Finishing)
                ShowBoard();
        }
        else if (screen != ScreenIDs.GAME_WORDS_SCREEN && screen != ScreenIDs.QUICK_MESSAGE_SCREEN
            && (_Store.InBlocksMode || _Store.InConnectMode || _Store.InDraggableMode))
        {
            HideAllBackgrounds(instant: false);
        }
    }

    /// <summary>A window that opens takes the board out of the player's hand; what is only said beside it doesn't.</summary>
    private void OnScreenPushed(UIScreen.ID screen)
    {
        if (UIManager.Instance.GetScreen(screen) is not { IsSaidBeside: true } && !GameStore.IsScreenOfType(screen, GameStore.ScreenType.Search))
            ClearSelection(sendClearEvent: true);
    }

    private void OnChangedTheme()
    {
        if (!InSearchMode)
            return;
        UpdateAdornments();
        ShowBackground(instant: true);
        foreach (var item in AllItems())
            item.UpdateColor();
        foreach (var highlight in _CreatedHighlights)
            highlight.UpdateTheme();
    }

    private void OnQualityLevelChanged()
    {
        if (!_IsBoardInitialized)
            return;
        UpdateAdornments();
        ShowPaidLetters();
    }
}
