/*
 * Builds the two pages of the tutorial about word directions: one shows all names in a single
 * label, the other has a name below each word. Panel makes an empty page, Fill adds a small field
 * with bar and letters for each entry of Ways, and AddButton closes the page off. The letters stay
 * empty until TutorialPanel.SetupWords writes them.
 */
using System.Numerics;

namespace Tallowmere;

public sealed partial class UITutorialScreen
{
    private const float Cell = 72;
    /// <summary>
    /// Three cells and a margin of 12 on each side: 3 * 72 + 24 = 240.
    /// </summary>
    private const float Field = 3 * Cell + 24;

    // For each direction where its bar lies, and how it is turned.
    private static readonly (Board.WordDirection Direction, Vector2 Step, Vector2 Start)[] Ways =
    [
        (Board.WordDirection.Right, new(1, 0), new(-1, 0)), (Board.WordDirection.Left, new(1, 0), new(-1, 0)),
        (Board.WordDirection.Down, new(0, -1), new(0, 1)), (Board.WordDirection.Up, new(0, -1), new(0, 1)),
        (Board.WordDirection.DownRight, new(1, -1), new(-1, 1)), (Board.WordDirection.UpLeft, new(1, -1), new(-1, 1)),
    ];

    internal static void Build(Node root)
    {
        var screen = root.Add<UITutorialScreen>();
        Kit.Dim(root);
        var moving = new Node(ScreenMotion.Window, root).Sized(940, 0);
        moving.Add<Column>(column => column.StretchAcross = true);
        moving.Add<SizeFitter>(fitter => fitter.Height = true);
        var all = Panel<TutorialPanelStatic>(moving, "AllAtOnce");
        Fill(all, null);
        // Comes after Fill and before AddButton, as the column places its children in the order
        // they are made.
        all._InfoString = Kit.Text(all._ContentContainer, "Directions", "", 36);
        AddButton(all);
        var oneByOne = Panel<TutorialPanelAnimated>(moving, "OneByOne");
        Fill(oneByOne, oneByOne._InfoStrings);
        AddButton(oneByOne);
        (screen._Option01, screen._Option02) = (all, oneByOne);
    }

    private static T Panel<T>(Node parent, string name) where T : TutorialPanel, new()
    {
        var page = Kit.Slab(parent, name);
        // Switched off before the panel is added, so that the animated one doesn't start its
        // sequence while it has no bars.
        page.Active = false;
        page.Add<Column>(column => (column.Padding, column.Spacing, column.StretchAcross) = (new Padding(50, 56), 30, true));
        return page.Add<T>(panel => (panel._ContentContainer, panel._Header) = (page, Kit.Header(page)));
    }

    private static void AddButton(TutorialPanel panel) => panel._CloseButton = Kit.TextButton(panel._ContentContainer, "UnderstoodButton", "", ButtonColor.Green, 52);

    /// <param name="names">Takes the lines below the words, where they have any.</param>
    private static void Fill(TutorialPanel panel, List<Label>? names)
    {
        var grid = new Node("Words", panel._ContentContainer);
        grid.Add<Grid>(it => (it.Columns, it.CellSize, it.Spacing, it.RowSpacing) = (3, new Vector2(270, names == null ? Field : Field + 96), 12, 20));
        foreach (var (direction, step, start) in Ways)
        {
            var place = new Node($"{direction}", grid);
            // As pale in every theme: the letters are dark on all bars.
            var field = new Node("Field", place).At(0.5f, 1).Sized(Field, Field);
            field.Add(new Shape(Palette.Inset.Nature, 36));
            // The bar reaches from the middle of the first letter to that of the last, plus 0.84
            // of a cell: 144 + 60.48 = 204.48 for a straight word, about 264 for a diagonal one.
            // Down is turned by -90 degrees, DownRight by -45.
            var bar = new Node("Bar", field) { Rotation = MathF.Atan2(step.Y, step.X) * 180 / MathF.PI }.Sized(2 * Cell * step.Length() + 0.84f * Cell, 0.84f * Cell);
            // It grows from the word's first letter.
            var isReversed = direction is Board.WordDirection.Up or Board.WordDirection.Left or Board.WordDirection.UpLeft;
            bar.At(0.5f, 0.5f, 0, 0, new Vector2(isReversed ? 1 : 0, 0.5f));
            // Makes up for the pivot at one end, so the bar stays centred in its field: Right is
            // moved by -102.24, Left by +102.24.
            bar.Position = Vector2.Normalize(step) * bar.Width / 2 * (isReversed ? 1 : -1);
            bar.Add(new Shape(new ShapeStyle(Color.Lerp(TutorialPanel.ColorOf(direction), Color.White, 0.35f))));
            var letters = new List<Label>();
            for (var i = 0; i < 3; i++)
            {
                var letter = Kit.Caption(field, $"Letter{i}", "", 50, Palette.DarkInk);
                // Y points up, so DownRight has its letters at (-72, 72), (0, 0) and (72, -72). A
                // reversed direction has the same places; TutorialWordCells.Show turns the word
                // round.
                letter.Node.Sized(Cell, Cell).Position = (start + i * step) * Cell;
                letters.Add(letter);
            }
            // SetupWords hands out words by index, so the order of Ways decides which word runs
            // which way. The names are added in the same order, as the animated page pairs them by
            // index.
            panel._WordCells.Add(new TutorialWordCells(direction, bar, letters));
            if (names == null)
                continue;
            var name = Kit.Text(place, "Name", "", 34);
            name.Node.At(0.5f, 0).Sized(270, 92);
            names.Add(name);
        }
    }
}
