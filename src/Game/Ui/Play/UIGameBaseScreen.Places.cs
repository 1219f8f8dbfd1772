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

    /// <summary>Its letters tell on which side the hints take less from a board.</summary>
    private static readonly GridSize UsualBoard = new(7, 8);

    private float _placedWidth;

    /// <summary>A wide window has room for the words on the left of the board and for the hints on its right.</summary>
    protected bool IsBesideBoard => HasRoomBesideBoard(App);

    /// <summary>How wide the list of words is. The more room there is beside the board, the larger are its letters.</summary>
    protected float ListWidth => IsBesideBoard ? Math.Clamp(App.Screen.WindowSize.X / 2 - Side - 2 * SideMargin, SideList, WidestSideList) : BoardLayout.LargestPage;

    /// <summary>How high it can be there.</summary>
    protected float RoomBesideBoard => Node.Height - ListTop - RoomAboveBoard - SideMargin;

    /// <summary>Where the board has to end when the hints stand on its right.</summary>
    private float RightOfBoard => Math.Min(LeftOfBoard(App) + BoardLayout.LargestPage, App.Screen.WindowSize.X / 2 - HintWidth - 2 * SideMargin);

    /// <summary>The window has changed so that the words need other lines, or letters of another size.</summary>
    protected bool HasToMove => _placedWidth != ListWidth;

    internal static bool HasRoomBesideBoard(App app) => app.Screen.WindowSize.X >= LeastPageBesideList + SideList + HintWidth + 3.5f * SideMargin;

    /// <summary>Where the board may begin, from the middle of the window.</summary>
    internal static float LeftOfBoard(App app) =>
        Math.Max(-BoardLayout.LargestPage / 2, HasRoomBesideBoard(app) ? SideList + 1.5f * SideMargin - app.Screen.WindowSize.X / 2 : float.MinValue);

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
        PlaceCommands(IsBesideBoard, ListTop + RoomAboveBoard);
        page.At(0.5f, 1, 0, -ListTop).Sized(BoardLayout.LargestPage, Node.Height - ListTop - (IsBesideBoard ? SideMargin : RoomBelowBoard));
    }

    /// <summary>Gives the list of words its place. The board gets the rest.</summary>
    protected void PlaceAround(Node list, float height)
    {
        // The screens stand above a banner, and the board with them.
        var banner = UIManager.Instance.AdjustmentContainer.OffsetMin.Y;
        var top = ListTop + RoomAboveBoard + (IsBesideBoard ? 0 : height);
        var areHintsBeside = IsBesideBoard || LetterSize(SideMargin, RightOfBoard) > LetterSize(RoomBelowBoard, BoardLayout.LargestPage / 2);
        PlaceCommands(areHintsBeside, top);
        if (IsBesideBoard)
            list.At(0.5f, 1, LeftOfBoard(App) - SideMargin, -ListTop - RoomAboveBoard, new Vector2(1, 1)).Sized(ListWidth, height);
        else
            list.At(0.5f, 1, 0, -ListTop).Sized(ListWidth, height);
        if (areHintsBeside)
            App.Own<BoardRoom>().Leave(top, banner + SideMargin, LeftOfBoard(App), RightOfBoard);
        else
            App.Own<BoardRoom>().Leave(top, banner + RoomBelowBoard, LeftOfBoard(App), BoardLayout.LargestPage / 2);

        float LetterSize(float bottom, float right) => BoardLayout.Fit(UsualBoard, App.Screen.Size, top, banner + bottom, LeftOfBoard(App), right).CellSize;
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
