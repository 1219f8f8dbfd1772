namespace Tallowmere;

// The table has the room between the buttons.
public sealed partial class UIGameShuffleScreen
{
    private DragTable _Table = null!;

    internal static void Build(Node root)
    {
        var screen = root.Add<UIGameShuffleScreen>(it => it.KeepCached = true);
        // Each part has a motion of its own; the screen only gives them time to leave.
        root.Add<Animator>().AddState("Leaving", 0.2f).When(Constants.BOOL_OPEN, false, "Leaving");
        screen.BuildAround(root);
        screen.BuildHints();
        var table = screen._Table = DragTable.Build(root, "Page");
        screen._PageMotion = GamePartMotion.AddTo(table.Node, 90);
        screen._ClueText = InfoHeader.Build(table.Saying, 56);
        screen._ClueText.SetupIcon(GenericIcons.Notes);
        screen._HintLine = new Node("Clue", table.Saying).Sized(900, 60);
        screen._HintLine.Add<Column>(column => column.StretchAcross = true);
    }

    private void LayOut()
    {
        PlaceInsteadOfBoard(_Table.Node);
        _Table.LayOut(Manager.DragBoard!.Gaps, Manager.DragBoard.Chips);
        LetTutorialPoint();
    }
}
