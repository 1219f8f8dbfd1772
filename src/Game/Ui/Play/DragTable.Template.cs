/*
 * Builds the sheet and the board, and fills them anew for each set of gaps and chips. LayOut drops
 * the old slots and blocks, measures what room is left, and tries smaller and smaller scales on
 * two FittedLines before Fill creates any nodes. Taps and drags of the new nodes are then tied to
 * the table's handlers. The table's node needs its final size beforehand, since width and room are
 * read from it.
 */
namespace Tallowmere;

// The saying lies on a sheet of paper, its words on a board below it. Both shrink together until they have room.
public sealed partial class DragTable
{
    private const float Padding = 32;
    private const float Spacing = 24;
    private const float LargestLetter = 85;
    private const float LetterSpacing = 0.4f;
    private const float LargestText = 54;
    private const float TextSpacing = 0.45f;
    private const float Smaller = 0.97f;
    private const float Least = 0.2f;

    private Node _SlotsContainer = null!;
    private Node _WordsPanel = null!;

    /// <summary>Measures words before they are there.</summary>
    private Label _Ruler = null!;

    /// <summary>The sheet with the saying. What is put into it stands above the gaps.</summary>
    public Node Saying { get; private set; } = null!;

    public static DragTable Build(Node parent, string name)
    {
        var node = new Node(name, parent);
        node.Add<Column>(column => (column.Spacing, column.StretchAcross) = (Spacing, true));
        var saying = AddPart(Kit.Panel(node, "Saying"));
        var gaps = AddLines(saying, "Gaps");
        var words = AddLines(AddPart(Kit.Slab(node, "Words")), "Lines");
        var ruler = Kit.Caption(node, "Ruler", "", LargestText, Palette.DarkInk);
        ruler.Node.Active = false;
        return node.Add<DragTable>(it => (it.Saying, it._SlotsContainer, it._WordsPanel, it._Ruler) = (saying, gaps, words, ruler));

        static Node AddPart(Node part)
        {
            part.Add<Column>(column => (column.Padding, column.Spacing, column.StretchAcross) = (new Padding(Padding, Padding), 20, true));
            return part;
        }

        static Node AddLines(Node part, string name)
        {
            var lines = new Node(name, part);
            lines.Add<Column>();
            return lines;
        }
    }

    /// <summary>Puts gaps and words where the table has room for them.</summary>
    public void LayOut(List<DragGap> gaps, List<DragChip> chips)
    {
        // Comes first, so that no chosen word or hovered gap outlives the nodes destroyed below.
        Select(null);
        _Slots.Clear();
        _Blocks.Clear();
        // Whatever was put into the sheet since Build comes after the gaps; moving them to the
        // last place keeps them beneath it.
        _SlotsContainer.SiblingIndex = Saying.Children.Count - 1;
        _SlotsContainer.DestroyChildren();
        _WordsPanel.DestroyChildren();
        // Measured with the lines emptied, so the heights below hold only padding and what else
        // stands in the sheet. A table 1000 high with 150 for the sheet and 64 for the board
        // leaves 1000 - 150 - 64 - 24 = 762 for the lines.
        Layout.Rebuild(Node);
        var width = Node.Width - 2 * Padding;
        var room = Node.Height - Saying.Height - _WordsPanel.Parent!.Height - Spacing;
        var saying = new FittedLines<DragGap>(gaps, LargestLetter, LetterSpacing, DropSlot.RoomOf);
        var words = new FittedLines<DragChip>(chips, LargestText, TextSpacing, chip => WordBlock.RoomOf(_Ruler, chip));
        // Both get the same scale, so neither shrinks alone for want of height. The loop surely
        // ends: after 53 steps of 0.97 the scale is about 0.199, below Least, and that size is
        // taken even if it is still too high.
        for (var scale = 1f; ; scale *= Smaller)
        {
            saying.Fit(width, scale);
            words.Fit(width, scale);
            if (saying.Height + words.Height <= room || scale < Least)
                break;
        }
        Fill(_SlotsContainer, saying, (line, gap, size) =>
        {
            var slot = DropSlot.Build(line, gap, size);
            slot.Button.AddListener(() => Click(slot));
            _Slots.Add(slot);
        });
        Fill(_WordsPanel, words, (line, chip, size) =>
        {
            // RoomOf answers in sizes, so it is multiplied back into units; the same measure
            // served Fit, so the block is as wide as its line reckoned.
            var block = WordBlock.Build(line, chip, size, size * WordBlock.RoomOf(_Ruler, chip));
            block.Button.AddListener(() => Click(block));
            (block.CanMove, block.PickedUp) = (() => TakesDrags(block), () => PickedUp?.Invoke(block));
            (block.Moved, block.LetGo) = (OnWordMoved, () => OnWordLetGo(block));
            _Blocks.Add(block);
        });
        Layout.Rebuild(Node);
    }

    /// <summary>
    /// Takes size, spacing and lines from the last Fit, so one must have run. Lines and things
    /// share one spacing, just as Height counted it.
    /// </summary>
    private static void Fill<T>(Node parent, FittedLines<T> fitted, Action<Node, T, float> build)
    {
        parent.Get<Column>()!.Spacing = fitted.Spacing;
        foreach (var things in fitted.Lines)
        {
            var line = new Node("Line", parent);
            line.Add<Row>(row => row.Spacing = fitted.Spacing);
            things.ForEach(thing => build(line, thing, fitted.Size));
        }
    }
}
