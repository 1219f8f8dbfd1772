using System.Numerics;
using Fernhollow.Engine;
using Kestrelkit.Localization;

namespace Tallowmere;

public sealed partial class ThemesPanel
{
    private static readonly Vector2 CardSize = new(260, 372);

    /// <param name="showsTitle">Off where the title of what holds the panel says it already.</param>
    internal static ThemesPanel Build(Node parent, bool showsTitle = true)
    {
        var root = new Node("ThemesPanel", parent);
        root.Add<Column>(column => (column.Spacing, column.StretchAcross) = (30, true));
        var header = Kit.Header(root);
        var cards = new Node("Themes", root);
        cards.Add<Row>(row => row.Spacing = 24);
        var background = Kit.ToggleRow(root, "Background", GenericIcons.Backgrounds, ButtonColor.Leaf);
        var choice = new Node("Choice", root);
        choice.Add<Column>(column => (column.Spacing, column.StretchAcross) = (18, true));
        var inUse = Kit.Text(choice, "InUse", "", 36);
        var change = Kit.TextButton(choice, "Change", LocalizationKeyEnum.BACKGROUND_SELECT, ButtonColor.Green, 46);
        return root.Add<ThemesPanel>(panel =>
        {
            panel._ThemeHeader = header;
            panel._ShowsTitle = showsTitle;
            foreach (var theme in Enum.GetValues<Theme>())
                panel._ThemeButtons.Add(BuildCard(cards, theme));
            (panel._BackgroundButton, panel._BackgroundChoice) = (background, choice);
            (panel._BackgroundChangeText, panel._BackgroundChangeButton) = (inUse, change);
        });
    }

    /// <summary>A little view of a theme: its light over the woods, its page and its letters.</summary>
    private static RadioButton BuildCard(Node parent, Theme theme)
    {
        var card = new Node(theme.ToString(), parent).Sized(CardSize.X, CardSize.Y);
        Kit.AddButton(card);
        var frame = new Node("Frame", card).Stretch(-10, -10, -10, -10);
        frame.Add(new Shape(new ShapeStyle("#8FE39A", "#3FAE63"), 62));
        var view = new Node("View", card) { ClipRadius = 52, IsStill = true, Lighting = Woodland.Light.Of(theme) }.Stretch();
        view.Add(new Shape(new ShapeStyle("#FFE7B0", "#8FD0B4"), 52));
        Place("tree-oak-summer", 52, 128, 0.55f);
        Place("tree-pine-summer", 214, 122, 0.62f);
        Place("hill-1", 120, -60, 0.5f);
        Place("fern-1", 236, -14, 0.9f);

        var style = theme switch { Theme.Light => Palette.Board.Light, Theme.Dark => Palette.Board.Dark, _ => Palette.Board.Nature };
        var page = new Node("Page", card).At(0.5f, 0.5f, 0, 14).Sized(176, 176);
        page.Add(new Shape(style, 36));
        var word = new Node("Word", page).At(0.5f, 1, 0, -14).Sized(150, 68);
        word.Add(new Shape(new ShapeStyle((theme == Theme.Dark ? "#099966" : (Color)"#93D29A").WithAlpha(0.8f))));
        string[] letters = ["F", "E", "R", "N"];
        for (var i = 0; i < letters.Length; i++)
        {
            Kit.Caption(page, letters[i], letters[i], 58, Palette.Ink.Of(theme)).Node
                .At(0.5f, 1, i % 2 * 72 - 36, -48 - i / 2 * 78, new Vector2(0.5f)).Sized(72, 72);
        }
        var label = Kit.Caption(card, "Label", "", 38, Color.White);
        label.Shadow = new Shadow(Palette.Night.WithAlpha(0.6f), 3, 8);
        label.Node.At(0.5f, 0, 0, 14).Sized(230, 56);
        var check = new Node("Check", card).At(1, 1, -26, -26, new Vector2(0.5f)).Sized(68, 68);
        check.Add(new Shape(Palette.Button(ButtonColor.Green)));
        Kit.Icon(check, "Icon", GenericIcons.Submit, 44, Color.White);
        return card.Add<RadioButton>(it =>
        {
            it._LabelText = label;
            it._AnimationHelper = card.Add(new AnimationHelper(
                new Clip("Off", 0, (_, _) => Choose(0)),
                new Clip("TurnOn", 0.4f, (_, t) => Choose(Eases.OutBack(t))),
                new Clip("TurnOff", 0.2f, (_, t) => Choose(1 - t)),
                new Clip("On", 0, (_, _) => Choose(1))));
        });

        void Place(string name, float x, float y, float scale)
        {
            var picture = new Picture($"art/nature/{name}");
            var size = card.App.Pictures.Get(picture.Name).Size * scale;
            new Node(name, view).At(0, 0, x, y, new Vector2(0.5f, 0)).Sized(size.X, size.Y).Add(picture);
        }

        void Choose(float share) => (frame.Opacity, check.Opacity, check.Scale) = (share, share, new Vector2(0.4f + 0.6f * share));
    }
}
