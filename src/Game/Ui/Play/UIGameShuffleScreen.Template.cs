using System.Numerics;

namespace Tallowmere;

// The table has the room between the buttons.
public sealed partial class UIGameShuffleScreen
{
    private DragTable _Table = null!;

    internal static void Build(Node root)
    {
        var screen = root.Add<UIGameShuffleScreen>(it => it.KeepCached = true);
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
        _Table.Node.Scale = Vector2.One;
        _Table.LayOut(Manager.DragBoard!.Gaps, Manager.DragBoard.Chips);
        LetTutorialPoint();
    }

    /// <summary>Makes room for the table as it is, since what the tutorial points at has to stay.</summary>
    private void ShrinkTable()
    {
        var size = _Table.Node.Size;
        PlaceInsteadOfBoard(_Table.Node);
        (_Table.Node.Scale, _Table.Node.Size) = (new Vector2(Math.Min(1, _Table.Node.Height / size.Y)), size);
    }
}
