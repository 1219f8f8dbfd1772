namespace Tallowmere;

public sealed partial class UIGameBlocksScreen
{
    private const float TitleHeight = 56;
    private const float ListPadding = 24;
    private const float LineSpacing = 8;

    /// <summary>So many lines hold every floor and every saying above the wall.</summary>
    private const int Lines = 4;

    /// <summary>Beside the wall lines are short.</summary>
    private const int LettersBesideWall = 9;

    private const float LargestLetter = 60;
    private const float WordSpacing = 28;
    private const float LetterSpacing = 4;

    private const float PillAboveWall = 20;

    private readonly List<Node> _TopInfoLines = [];
    private Node _TopInfo = null!;
    private AnimationHelper _TopInfoContainer = null!;
    private InfoHeader _ClueText = null!;
    private Node _HintLine = null!;
    private SelectedWord _SelectedWord = null!;
    private ObjectPool _WordsPool = null!;

    /// <summary>Beside the wall letters need every bit of room.</summary>
    private float ListSides => IsBesideBoard ? 20 : 40;

    internal static void Build(Node root)
    {
        var screen = root.Add<UIGameBlocksScreen>(it => it.KeepCached = true);
        screen.BuildAround(root);
        screen.BuildHints();
        var list = screen._TopInfo = Kit.Panel(root, "WordsToFind").At(0.5f, 1, 0, -ListTop).Sized(BoardLayout.LargestPage, 300);
        screen._TopInfoContainer = GamePartMotion.AddTo(list, 90);
        list.Add<Column>(column => (column.Spacing, column.StretchAcross) = (LineSpacing, true));
        list.Add<SizeFitter>(fitter => fitter.Height = true);
        screen._ClueText = InfoHeader.Build(list, TitleHeight);
        screen._ClueText.SetupIcon(GenericIcons.Stacks);
        screen._HintLine = new Node("Clue", list).Sized(900, 60);
        screen._HintLine.Add<Column>(column => column.StretchAcross = true);
        for (var i = 0; i < WordLines.MostBesideBoard; i++)
        {
            var line = new Node($"Line{i}", list).Sized(900, LargestLetter);
            line.Add<Row>(row => row.Spacing = WordSpacing);
            line.Add<LayoutElement>();
            screen._TopInfoLines.Add(line);
        }
        screen._SelectedWord = SelectedWord.Build(root);
        screen._SelectedWord.Node.Add(new OverBoard(PillAboveWall));
    }

    protected override void OnSetup()
    {
        base.OnSetup();
        _WordsPool = new ObjectPool(MainWord.Template, 5, ObjectPool.CreatePoolContainer(Node, "InfoWord_Container"));
    }

    /// <summary>The list is as high as it must be, and the wall gets the rest.</summary>
    private void LayOut()
    {
        _ClueText.SetNarrow(IsBesideBoard);
        _TopInfo.Width = ListWidth;
        _TopInfo.Get<Column>()!.Padding = new Padding(ListSides, ListPadding);
        Layout.Rebuild(_TopInfo);
        PlaceAround(_TopInfo, _TopInfo.Height);
    }
}
