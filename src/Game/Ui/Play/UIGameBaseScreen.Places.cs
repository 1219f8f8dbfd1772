using System.Numerics;

namespace Tallowmere;

// Where the words to find and the hints stand: above and below the board, or beside it.
public abstract partial class UIGameBaseScreen
{
    protected const float ListTop = 164;

    // For the pill with the traced word, and for the hints below the board.
    private const float RoomAboveBoard = 78;
    private const float RoomBelowBoard = 284;

    protected const float SideList = 400;
    private const float WidestSideList = 640;
    private const float SideMargin = 40;
    private const float HintWidth = 180;
    private const float Side = (BoardLayout.LargestPage + SideMargin) / 2;

    /// <summary>In a narrower one, letters are larger below the list than beside it.</summary>
    private const float LeastPageBesideList = 860;

    /// <summary>The hints leave their place below the board only if that makes its letters so much larger.</summary>
    private const float LeastGain = 1.1f;

    private const float UsualList = 200;
    private static readonly GridSize UsualBoard = new(7, 8);

    private float _placedWidth;

    /// <summary>A wide window has room for the words on the left of the board and for the hints on its right.</summary>
    protected bool IsBesideBoard => App.Screen.WindowSize.X >= LeastPageBesideList + SideList + HintWidth + 3.5f * SideMargin;

    /// <summary>How wide the list of words is. The more room there is beside the board, the larger are its letters.</summary>
    protected float ListWidth => IsBesideBoard ? Math.Clamp(App.Screen.WindowSize.X / 2 - Side - 2 * SideMargin, SideList, WidestSideList) : BoardLayout.LargestPage;

    /// <summary>How high it can be there.</summary>
    protected float RoomBesideBoard => Node.Height - ListTop - RoomAboveBoard - SideMargin;

    /// <summary>Where the board may begin, from the middle of the window.</summary>
    private float LeftOfBoard =>
        Math.Max(-BoardLayout.LargestPage / 2, IsBesideBoard ? SideList + 1.5f * SideMargin - App.Screen.WindowSize.X / 2 : float.MinValue);

    /// <summary>Where it has to end when the hints stand on its right.</summary>
    private float RightOfBoard => Math.Min(LeftOfBoard + BoardLayout.LargestPage, App.Screen.WindowSize.X / 2 - HintWidth - 2 * SideMargin);

    /// <summary>The window has changed so that the words need other lines, or letters of another size.</summary>
    protected bool HasToMove => _placedWidth != ListWidth;

    protected override void OnCreate() => App.Screen.Changed += FollowWindow;

    protected override void OnDestroy()
    {
        App.Screen.Changed -= FollowWindow;
        base.OnDestroy();
    }

    /// <summary>A window can get wider without another play area.</summary>
    private void FollowWindow()
    {
        if (IsAwake)
            OnResized();
    }

    /// <summary>Gives a page the room where other modes have their board, and their list of words above it.</summary>
    protected void PlaceInsteadOfBoard(Node page)
    {
        App.Own<BoardRoom>().Middle = 0;
        PlaceCommands(IsBesideBoard, ListTop + RoomAboveBoard);
        page.At(0.5f, 1, 0, -ListTop).Sized(BoardLayout.LargestPage, Node.Height - ListTop - (IsBesideBoard ? SideMargin : RoomBelowBoard));
    }

    /// <summary>Gives the list of words its place. The board gets the rest.</summary>
    protected void PlaceAround(Node list, float height)
    {
        var room = App.Own<BoardRoom>();
        // The screens stand above a banner, and the board with them.
        var banner = UIManager.Instance.AdjustmentContainer.OffsetMin.Y;
        var top = ListTop + RoomAboveBoard + (IsBesideBoard ? 0 : height);
        var grid = _Store!.GetCurrentBoard() is { } board ? new GridSize(board.cols, board.rows) : UsualBoard;
        // The window decides, so that they don't change sides with every level. Only the first boards, which are small, keep them below.
        var areHintsBeside = IsBesideBoard || Math.Min(GainBeside(UsualBoard, ListTop + RoomAboveBoard + UsualList), GainBeside(grid, top)) > LeastGain;
        room.Middle = IsBesideBoard ? (LeftOfBoard + RightOfBoard) / 2 : 0;
        PlaceCommands(areHintsBeside, top);
        if (IsBesideBoard)
            list.At(0.5f, 1, LeftOfBoard - SideMargin, -ListTop - RoomAboveBoard, new Vector2(1, 1)).Sized(ListWidth, height);
        else
            list.At(0.5f, 1, 0, -ListTop).Sized(ListWidth, height);
        if (areHintsBeside)
            room.Leave(top, banner + SideMargin, LeftOfBoard, RightOfBoard);
        else
            room.Leave(top, banner + RoomBelowBoard, LeftOfBoard, BoardLayout.LargestPage / 2);

        float GainBeside(GridSize grid, float top) =>
            LetterSize(grid, top, SideMargin, RightOfBoard) / LetterSize(grid, top, RoomBelowBoard, BoardLayout.LargestPage / 2);

        float LetterSize(GridSize grid, float top, float bottom, float right) =>
            BoardLayout.Fit(grid, App.Screen.Size, top, banner + bottom, LeftOfBoard, right).CellSize;
    }

    private void PlaceCommands(bool areBeside, float top)
    {
        var commands = _BottomUIButtons.Node;
        _placedWidth = ListWidth;
        if (areBeside)
            commands.At(0.5f, 1, RightOfBoard + SideMargin, -top, new Vector2(0, 1)).Sized(HintWidth, Node.Height - top - SideMargin);
        else
            commands.At(0.5f, 0, 0, 66).Sized(1000, HintWidth);
        ArrangeCommands(isColumn: areBeside);
        App.Own<BoardRoom>().IsAboveHints = !areBeside;
    }
}
