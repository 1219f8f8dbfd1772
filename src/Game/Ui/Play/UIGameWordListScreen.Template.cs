using System.Numerics;

namespace Tallowmere;

public sealed partial class UIGameWordListScreen
{
    private const float _WordFontSize = 66;

    private Label _LevelName = null!;
    private Label _WordList = null!;
    private Node _Container = null!;

    internal static void Build(Node root)
    {
        var screen = root.Add<UIGameWordListScreen>(it => it.KeepCached = true);
        var window = Kit.Window(screen);
        screen._LevelName = Kit.Title(window, "LevelName", "", 56);
        screen._WordList = Kit.Text(window, "WordList", "", 40, FontWeight.ExtraBold, Palette.SecondInk);
        screen._Container = new Node("Words", Kit.ScrollingPart(window, 0));
        screen._Container.Add<Grid>(grid => (grid.Columns, grid.CellSize, grid.RowSpacing) = (2, new Vector2(430, 92), 0));
        screen._CloseButtons.Add(Kit.CloseButton(window));
    }
}
