/*
 * Builds the themes panel as a tree of nodes: a header, a row of theme cards, the background
 * switch, and the name and button for the chosen background. Build makes these parts first and
 * then hands them to the panel, which works through those references alone. BuildCard layers one
 * card from BuildWoods and BuildPage and ties its tick and frame to a radio button. Click handlers
 * and theme names come later, when the panel is first pushed.
 */
using System.Numerics;

namespace Tallowmere;

public sealed partial class ThemesPanel
{
    private const float CardRadius = 52;

    /// <summary>
    /// Three cards with two gaps of 24 make a row 828 wide.
    /// </summary>
    private static readonly Vector2 CardSize = new(260, 330);

    /// <param name="showsTitle">Off where the title of what holds the panel says it already.</param>
    internal static ThemesPanel Build(Node parent, bool showsTitle = true)
    {
        var root = new Node("ThemesPanel", parent);
        root.Add<Column>(column => (column.Spacing, column.StretchAcross) = (24, true));
        var header = Kit.Header(root);
        var cards = new Node("Themes", root);
        cards.Add<Row>(row => row.Spacing = 24);
        var background = Kit.ToggleRow(root, "Background", GenericIcons.Backgrounds, ButtonColor.Leaf);
        var choice = new Node("Choice", root);
        choice.Add<Column>(column => (column.Spacing, column.StretchAcross) = (18, true));
        var change = Kit.TextButton(choice, "Change", LocalizationKeyEnum.BACKGROUND_SELECT, ButtonColor.Green, 46);
        var inUse = Kit.Text(choice, "InUse", "", 36);
        return root.Add<ThemesPanel>(panel =>
        {
            panel._ThemeHeader = header;
            panel._ShowsTitle = showsTitle;
            // The panel finds a card by the number of its theme, so the list must keep this order.
            // GetValues sorts by value: Nature 0, Light 1, Dark 2.
            foreach (var theme in Enum.GetValues<Theme>())
                panel._ThemeButtons.Add(BuildCard(cards, theme));
            panel._BackgroundButton = background;
            (panel._BackgroundChangeText, panel._BackgroundChangeButton) = (inUse, change);
        });
    }

    /// <summary>A little view of a theme, with a frame and a tick when it is worn.</summary>
    private static RadioButton BuildCard(Node parent, Theme theme)
    {
        var card = new Node(theme.ToString(), parent).Sized(CardSize.X, CardSize.Y);
        Kit.AddButton(card).WithRim(CardRadius);
        // Reaches 10 beyond the card on each side; the corner radius grows by the same 10, to 62,
        // so that the rim keeps an even width.
        var frame = new Node("Frame", card).Stretch(-10, -10, -10, -10);
        frame.Add(new Shape(new ShapeStyle("#8FE39A", "#3FAE63"), CardRadius + 10));
        BuildWoods(card, theme);
        // The name stands on ferns, in the light theme on pale ones.
        new Node("Dusk", card).At(0.5f, 0).Sized(CardSize.X, 150).Add(new Shape(new ShapeStyle(Palette.Night.WithAlpha(0), Palette.Night.WithAlpha(0.55f)), CardRadius));
        BuildPage(card, theme);
        // Empty until InitializeButtons passes the key of the theme's name to the button.
        var label = Kit.Caption(card, "Label", "", 38, Color.White);
        label.Shadow = new Shadow(Palette.Night.WithAlpha(0.6f), 3, 8);
        label.Node.At(0.5f, 0, 0, 14).Sized(230, 56);
        var check = new Node("Check", card).At(1, 1, -26, -26, new Vector2(0.5f)).Sized(68, 68);
        check.Add(new Shape(Palette.Button(ButtonColor.Green)));
        Kit.Icon(check, "Icon", GenericIcons.Submit, 44, Palette.OnButton(ButtonColor.Green));
        return card.Add<RadioButton>(it =>
        {
            it._LabelText = label;
            it._AnimationHelper = card.Add(new AnimationHelper(
                new Clip("Off", 0, (_, _) => Choose(0)),
                new Clip("TurnOn", 0.4f, (_, t) => Choose(Eases.OutBack(t))),
                new Clip("TurnOff", 0.2f, (_, t) => Choose(1 - t)),
                new Clip("On", 0, (_, _) => Choose(1))));
        });

        // Share 0 hides frame and tick, 1 shows them in full. The tick grows from 0.4 to 1, so
        // half a share gives 0.7; OutBack runs past 1 for a moment, which makes it swell before it
        // settles.
        void Choose(float share) => (frame.Opacity, check.Opacity, check.Scale) = (share, share, new Vector2(0.4f + 0.6f * share));
    }

    private static void BuildWoods(Node card, Theme theme)
    {
        // The scenery is the same on each card; only the lighting tells the themes apart. The clip
        // keeps trees and hill inside the rounded corners.
        var woods = new Node("Woods", card) { ClipRadius = CardRadius, IsStill = true, Lighting = Woodland.Light.Of(theme) }.Stretch();
        woods.Add(new Shape(new ShapeStyle("#FFE7B0", "#8FD0B4"), CardRadius));
        Woodland.Thing(woods, "tree-oak-summer", -78, 0.34f, 0.55f);
        Woodland.Thing(woods, "tree-pine-summer", 84, 0.33f, 0.62f);
        Woodland.Thing(woods, "hill-1", -10, -0.16f, 0.5f);
        Woodland.Thing(woods, "fern-1", 106, -0.04f, 0.9f);
    }

    /// <summary>Four letters of a board, two of them found.</summary>
    private static void BuildPage(Node card, Theme theme)
    {
        var page = new Node("Page", card).At(0.5f, 0.5f, 0, 14).Sized(176, 176);
        page.Add(new Shape(Palette.Board.Of(theme), 36));
        var word = new Node("Word", page).At(0.5f, 1, 0, -14).Sized(150, 68);
        word.Add(new Shape(new ShapeStyle(new ColorProfile("#93D29A", "#099966").Under(theme).WithAlpha(0.8f))));
        const string letters = "FERN";
        // Fills two columns, at -36 and 36, and two rows, at -48 and -126. F and E land on the
        // strip, whose middle is also at -48 (14 + 68 / 2); N, with i = 3, goes to 36, -126.
        for (var i = 0; i < letters.Length; i++)
        {
            Kit.Caption(page, $"{letters[i]}", $"{letters[i]}", 58, Palette.Ink.Of(theme)).Node
                .At(0.5f, 1, i % 2 * 72 - 36, -48 - i / 2 * 78, new Vector2(0.5f)).Sized(72, 72);
        }
    }
}
