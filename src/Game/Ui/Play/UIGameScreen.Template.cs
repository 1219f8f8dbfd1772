using System.Numerics;

namespace Tallowmere;

public sealed partial class UIGameScreen
{
    private const float TitleHeight = 62;
    private const float NarrowTitleHeight = 116;
    private const float LineHeight = 68;
    private const float TimerHeight = 78;
    private const float TimerSize = 62;
    private const float ListPadding = 18;

    /// <summary>The list's own letters are that much smaller than the sizes that its layout speaks of.</summary>
    private const float LetterShare = 0.9f;

    // The pill lies over the edge of the page, but not over a letter.
    private const float PillAbovePage = 14;

    private readonly List<Node> _TopInfoLines = [];
    private Node _TopInfo = null!;
    private AnimationHelper _TopInfoContainer = null!;
    private InfoHeader _TopInfoCategory = null!;
    private TimerLine _Timer = null!;
    private Node _HintLine = null!;
    private SelectedWord _SelectedWord = null!;
    private ObjectPool _WordsPool = null!;

    internal static void Build(Node root)
    {
        var screen = root.Add<UIGameScreen>(it => it.KeepCached = true);
        screen.BuildAround(root);
        screen.BuildHints();
        var list = screen._TopInfo = Kit.Panel(root, "WordsToFind").At(0.5f, 1, 0, -ListTop).Sized(1000, 260);
        screen._TopInfoContainer = GamePartMotion.AddTo(list, 90);
        list.Add<Button>();
        list.Add<Column>(column => (column.Padding, column.StretchAcross) = (new Padding(30, ListPadding), true));
        screen._TopInfoCategory = InfoHeader.Build(list, TitleHeight);
        var time = Kit.Text(list, "Timer", "", TimerSize, FontWeight.ExtraBold);
        time.Node.Add<LayoutElement>(element => element.PreferredHeight = TimerHeight);
        screen._Timer = time.Node.Add(new TimerLine { _Label = time });
        screen._HintLine = new Node("Clue", list);
        screen._HintLine.Add<Column>(column => column.StretchAcross = true);
        for (var i = 0; i < WordLines.MostBesideBoard; i++)
        {
            var line = new Node($"Line{i}", list).Sized(900, LineHeight);
            line.Add<Row>(row => row.Spacing = 42);
            line.Add<LayoutElement>(element => element.PreferredHeight = LineHeight);
            screen._TopInfoLines.Add(line);
        }
        screen._SelectedWord = SelectedWord.Build(root);
        screen._SelectedWord.Node.Add(new OverBoard(PillAbovePage));
    }

    protected override void OnSetup()
    {
        base.OnSetup();
        _TopInfo.Get<Button>()!.AddOnClickListener(OnTopInfoButton);
        _WordsPool = new ObjectPool(GameWord.Template, 6, ObjectPool.CreatePoolContainer(Node, "InfoWord_Container"));
    }

    /// <summary>The list is as high as it must be, and the board gets the rest. Beside the board its letters are as large as it is wide.</summary>
    private void LayOut(int lines, int size)
    {
        var scale = IsBesideBoard ? Math.Min(ListWidth / SideList, RoomBesideBoard / (NarrowTitleHeight + TimerHeight + lines * LineHeight + 2 * ListPadding)) : 1;
        var titleHeight = scale * (IsBesideBoard ? NarrowTitleHeight : TitleHeight);
        var lineHeight = scale * LineHeight;
        _TopInfoCategory.SetNarrow(IsBesideBoard, scale);
        _TopInfoCategory.Get<LayoutElement>()!.PreferredHeight = titleHeight;
        _TopInfoLines.ForEach(line => line.Get<LayoutElement>()!.PreferredHeight = lineHeight);
        (_Timer._Label.Size, _Timer.Get<LayoutElement>()!.PreferredHeight) = (scale * TimerSize, scale * TimerHeight);
        _Words.ForEach(word => word.SetFontSize(size * scale * LetterShare));
        _TopInfo.Width = ListWidth;
        Layout.Rebuild(_TopInfo);
        var height = titleHeight + lines * lineHeight + 2 * ListPadding
            // The clue's line itself may still be squeezed into the list of the level before.
            + (_Timer.Node.Active ? scale * TimerHeight : 0) + (_HintLine.Active ? _HintHeader!.Node.Height : 0);
        PlaceAround(_TopInfo, height);
    }
}
