/*
 * Builds the two faces of the workshop screen, a pad for the code and a panel with a console above
 * a list of buttons. Build creates both once; OnPush then shows the pad, and Open swaps it for the
 * panel when OnConfirm has recognised a code. The fields are filled by Build, BuildDial and
 * BuildTools, so these have to run before the screen is pushed.
 */
using System.Numerics;

namespace Tallowmere;

public sealed partial class UIDebugScreen
{
    /// <summary>
    /// Two columns with a gap of 20 make each tool (932 - 20) / 2 = 456 wide.
    /// </summary>
    private const float PanelWidth = 932;

    private Node _DialPanel = null!;
    private Node _DebugPanel = null!;
    private Label _ShowText = null!;
    private Label _DebugShowText = null!;
    private Node _ConsolePanel = null!;
    private Node _ButtonsPanel = null!;

    internal static void Build(Node root)
    {
        // The screen is kept between visits, so text, buttons and console lines outlast a closing.
        // OnPush and Open must therefore reset what should start anew.
        var screen = root.Add<UIDebugScreen>(it => it.KeepCached = true);
        var (page, header) = Kit.Page(screen);
        header.SetupTitle("Workshop");
        // Each part has to be assigned before its build method runs, since that method adds its
        // children to the field.
        screen._DialPanel = Part("Dial");
        screen.BuildDial();
        screen._DebugPanel = Part("Tools");
        screen.BuildTools();

        Node Part(string name)
        {
            var part = new Node(name, page);
            part.Add<LayoutElement>(element => element.FlexibleHeight = 1);
            return part;
        }
    }

    private void BuildDial()
    {
        _DialPanel.Add<Column>(column => column.Spacing = 36);
        _ShowText = Kit.Title(Kit.Inset(_DialPanel, "Code").Sized(620, 130), "Text", "", 64);
        _ShowText.Node.Stretch(30, 10, 30, 10);
        var keys = new Node("Keys", _DialPanel);
        keys.Add<Grid>(grid => (grid.Columns, grid.CellSize, grid.Spacing) = (3, new Vector2(188, 130), 28));
        // Twelve keys in three columns give four rows. Each lambda keeps its own key but reads
        // _Code at the press, so the key is added to what has been typed by then.
        foreach (var key in "123456789*0#")
            DevParts.Button(keys, $"{key}", ButtonColor.White, () => Type(_Code + key), 56);
        Kit.TextButton(_DialPanel, "Confirm", LocalizationKeyEnum.CONFIRM).AddOnClickListener(OnConfirm);
    }

    private void BuildTools()
    {
        _ConsolePanel = Kit.Inset(_DebugPanel, "Console");
        var lines = Kit.ScrollingColumn(_ConsolePanel, "Lines");
        // The 124 at the lower end keep the lines clear of the clear button, which reaches up to
        // 24 + 84 = 108.
        lines.Node.Stretch(30, 24, 30, 124);
        _DebugShowText = Kit.Text(lines.Content, "Text", "", 32);
        (_DebugShowText.Align, _DebugShowText.Place, _DebugShowText.LeastSize) = (TextAlign.Left, TextPlace.Top, 32);
        var clear = DevParts.Button(_ConsolePanel, "Clear", ButtonColor.Coral, ClearConsole).Node;
        clear.At(1, 0, -20, 24, new Vector2(1, 0)).Sized(200, 84);
        _ButtonsPanel = Kit.ScrollingColumn(_DebugPanel, "Buttons").Node;
    }

    /// <summary>Puts other tools in the place of the pad.</summary>
    /// <param name="share">Where the buttons end and the console begins, from the lower end.</param>
    private void Open(float share, (string, Action)[] tools)
    {
        (_DialPanel.Active, _DebugPanel.Active) = (false, true);
        (_ConsolePanel.AnchorMin, _ConsolePanel.AnchorMax) = (new Vector2(0, share), Vector2.One);
        (_ButtonsPanel.AnchorMin, _ButtonsPanel.AnchorMax) = (Vector2.Zero, new Vector2(1, share));
        // Both areas meet at the height of share, and the inset of 16 on each side leaves 32
        // between them. A share of 0.7 gives the buttons the lower 70 percent and the console the
        // rest.
        foreach (var area in (ReadOnlySpan<Node>)[_ConsolePanel, _ButtonsPanel])
            (area.OffsetMin, area.OffsetMax) = (new Vector2(0, 16), new Vector2(0, -16));
        var content = _ButtonsPanel.Get<ScrollView>()!.Content;
        // Tools of an earlier code may still be here, and without this the new ones would be added
        // below them.
        content.DestroyChildren();
        DevParts.Buttons(content, PanelWidth, tools);
    }
}
