using System.Numerics;

namespace Tallowmere;

public sealed partial class UIGameScreen
{
    private const float ListTop = 204;

    // For the pill with the traced word, and for what stands below the board.
    private const float RoomAboveBoard = 80;
    private const float RoomBelowBoard = 270;

    // The pill lies over the edge of the page, but not over a letter.
    private const float PillAbovePage = 14;

    private Button _HomeButton = null!;
    private Label _LevelNumber = null!;
    private Label _LevelName = null!;
    private SelectedWord _SelectedWord = null!;
    private Node _TopInfo = null!;
    private readonly List<Node> _TopInfoLines = [];
    private ObjectPool _WordsPool = null!;

    internal static void Build(Node root)
    {
        var screen = root.Add<UIGameScreen>(it => it.KeepCached = true);
        var header = new Node("Header", root).At(0.5f, 1, 0, -60).Sized(1000, 112);
        var home = Kit.IconButton(header, "HomeButton", GenericIcons.Home);
        home.Node.At(0, 0.5f);
        screen._HomeButton = home.Button;
        screen._LevelNumber = OnPlace(header, "Level", 34, Palette.SecondInk);
        screen._LevelNumber.Spacing = 0.08f;
        screen._LevelNumber.Node.At(0.5f, 1).Sized(500, 48);
        screen._LevelName = OnPlace(header, "Name", 50, Palette.Ink);
        screen._LevelName.Node.At(0.5f, 0).Sized(500, 68);

        screen._TopInfo = Kit.Panel(root, "WordsToFind").At(0.5f, 1, 0, -ListTop).Sized(1000, 238);
        screen._TopInfo.Add<Column>(column => (column.Padding, column.StretchAcross) = (new Padding(30, ListPadding), true));
        for (var i = 0; i < WordLines.Most; i++)
        {
            var line = new Node($"Line{i}", screen._TopInfo).Sized(900, LineHeight);
            line.Add<Row>(row => row.Spacing = 50);
            line.Add<LayoutElement>(element => element.PreferredHeight = LineHeight);
            screen._TopInfoLines.Add(line);
        }
        screen._SelectedWord = SelectedWord.Build(root);
    }

    private static Label OnPlace(Node parent, string name, float size, ThemeColors ink)
    {
        var label = Kit.Caption(parent, name, "", size, ink.Nature);
        label.Node.Add<PlaceInk>(it => it.Ink = ink);
        return label;
    }

    protected override void OnSetup()
    {
        _HomeButton.AddOnClickListener(OnHomeButton);
        var free = ObjectPool.CreatePoolContainer(Node, "InfoWord_Container");
        _WordsPool = new ObjectPool(GameWord.Template, 6, free);
    }

    /// <summary>The board celebrates, and nothing shall stand beside it.</summary>
    private void HideInterface() { }
}
