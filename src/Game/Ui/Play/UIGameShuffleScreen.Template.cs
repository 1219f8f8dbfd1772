using System.Numerics;

namespace Tallowmere;

// The saying and the words share the room between the buttons. Letters shrink until all of it fits.
public sealed partial class UIGameShuffleScreen
{
    private const float Padding = 32;
    private const float Spacing = 28;
    private const float LineSpacing = 22;
    private const float WordSpacing = 26;
    private const float LargestLetter = 68;
    private const float LargestText = 50;
    private const float LeastLetter = 24;
    private const float Smaller = 0.94f;

    /// <summary>What the title and the edges take of the page.</summary>
    private const float HeaderRoom = 56 + Spacing + 4 * Padding + 2 * LineSpacing;

    private readonly List<DropSlot> _Slots = [];
    private readonly List<WordBlock> _Blocks = [];
    private Node _Page = null!;
    private Node _SlotsContainer = null!;
    private Node _WordsPanel = null!;

    /// <summary>Measures words before they are there.</summary>
    private Label _Ruler = null!;

    internal static void Build(Node root)
    {
        var screen = root.Add<UIGameShuffleScreen>(it => it.KeepCached = true);
        // Each part has a motion of its own; the screen only gives them time to leave.
        root.Add<Animator>().AddState("Leaving", 0.2f).When(Constants.BOOL_OPEN, false, "Leaving");
        screen.BuildAround(root);
        screen.BuildHints();
        var page = screen._Page = new Node("Page", root);
        screen._PageMotion = GamePartMotion.AddTo(page, 90);
        page.Add<Column>(column => (column.Spacing, column.StretchAcross) = (Spacing, true));
        var saying = AddPart(Kit.Panel(page, "Saying"));
        screen._ClueText = InfoHeader.Build(saying, 56);
        screen._ClueText.SetupIcon(GenericIcons.Notes);
        screen._HintLine = new Node("Clue", saying).Sized(900, 60);
        screen._HintLine.Add<Column>(column => column.StretchAcross = true);
        screen._SlotsContainer = AddLines(saying, "Gaps");
        screen._WordsPanel = AddLines(AddPart(Kit.Slab(page, "Words")), "Lines");

        screen._Ruler = Kit.Caption(root, "Ruler", "", LargestText, Palette.DarkInk);
        screen._Ruler.Node.Active = false;

        static Node AddPart(Node part)
        {
            part.Add<Column>(column => (column.Padding, column.Spacing, column.StretchAcross) = (new Padding(Padding, Padding), LineSpacing, true));
            return part;
        }

        static Node AddLines(Node part, string name)
        {
            var lines = new Node(name, part);
            lines.Add<Column>(column => (column.Spacing, column.StretchAcross) = (LineSpacing, true));
            return lines;
        }
    }

    private void LayOut()
    {
        PlaceInsteadOfBoard(_Page);
        Select(null);
        _Slots.Clear();
        _Blocks.Clear();
        Clear(_SlotsContainer);
        Clear(_WordsPanel);
        Layout.Rebuild(_Page);
        var room = (_Page.Height - _HintLine.Height - HeaderRoom) / 2;
        Fill(_SlotsContainer, Manager.DragBoard!.Gaps, LargestLetter, room, DropSlot.SizeOf, (line, gap, size) =>
        {
            var slot = DropSlot.Build(line, gap, size);
            slot.Button.AddListener(() => OnSlotClicked(slot));
            _Slots.Add(slot);
        });
        Fill(_WordsPanel, Manager.DragBoard.Chips, LargestText, room, (chip, size) => WordBlock.SizeOf(_Ruler, chip, size), (line, chip, size) =>
        {
            var block = WordBlock.Build(line, chip, size, WordBlock.SizeOf(_Ruler, chip, size));
            block.Button.AddListener(() => OnWordClicked(block));
            (block.CanMove, block.Moved, block.LetGo) = (CanExitScreen, OnWordMoved, () => OnWordLetGo(block));
            _Blocks.Add(block);
        });
        Layout.Rebuild(_Page);
        LetTutorialPoint();
    }

    /// <summary>Lays things out in lines, as large as the room allows.</summary>
    private void Fill<T>(Node parent, List<T> things, float size, float room, Func<T, float, Vector2> sizeOf, Action<Node, T, float> build)
    {
        var width = _Page.Width - 2 * Padding;
        while (size > LeastLetter && !Fits())
            size *= Smaller;
        foreach (var members in Wrap())
        {
            var line = new Node("Line", parent).Sized(width, sizeOf(members[0], size).Y);
            line.Add<Row>(row => row.Spacing = WordSpacing);
            members.ForEach(thing => build(line, thing, size));
        }

        bool Fits() => things.TrueForAll(thing => sizeOf(thing, size).X <= width)
            && Wrap() is var lines && lines.Count * (sizeOf(things[0], size).Y + LineSpacing) <= room;

        List<List<T>> Wrap()
        {
            var lines = new List<List<T>>();
            var left = 0f;
            foreach (var thing in things)
            {
                var needed = sizeOf(thing, size).X;
                if (lines.Count == 0 || needed > left)
                {
                    lines.Add([]);
                    left = width;
                }
                lines[^1].Add(thing);
                left -= needed + WordSpacing;
            }
            return lines;
        }
    }

    private static void Clear(Node lines)
    {
        while (lines.Children.Count > 0)
            lines.Children[^1].DestroyNow();
    }
}
