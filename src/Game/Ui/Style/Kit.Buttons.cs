using System.Numerics;

namespace Tallowmere;

public static partial class Kit
{
    /// <summary>A button that says a text of the game.</summary>
    public static TextButton TextButton(Node parent, string name, LocalizationKeyEnum key, ButtonColor color = ButtonColor.Green, float size = 48)
    {
        var button = TextButton(parent, name, "", color, size);
        button.Initialize(key);
        return button;
    }

    /// <summary>
    /// A button with words on it that are the same in every language. It has places for a sign before the words, a number behind
    /// them and a tag on its corner, which show themselves when they are filled.
    /// </summary>
    public static TextButton TextButton(Node parent, string name, string text, ButtonColor color = ButtonColor.Green, float size = 48)
    {
        var (node, face) = Body(parent, name, color, Shape.Round);
        face.Add<Row>(row => (row.Spacing, row.Padding) = (size * 0.35f, new Padding(36, 12)));
        var sign = Icon(face, "Icon", new GenericIcon(""), size * 1.4f, Palette.OnButton(color));
        var label = Words(face, "Label", text, size, color);
        label.Node.Add<LayoutElement>(element => element.FlexibleHeight = 1);
        var number = Pill(face, "Number", new ShapeStyle(Palette.Night.WithAlpha(0.2f)), size * 1.4f, Palette.OnButton(color));
        var tag = Tag(face, "Tag", 52);
        var corner = tag.Node.Parent!.At(1, 1, -34, -4, new Vector2(1, 0.5f));
        return node.Add<TextButton>(it =>
        {
            (it._Label, it.Icon._IconMain) = (label, sign);
            (it._LiteralLabel, it._LiteralContainer) = (number, number.Node.Parent);
            (it._SecondLabel, it._SecondLabelContainer) = (tag, corner);
            it.Icon.Enable(false);
            it.EnableLiteral(false);
            it.EnableSecondLabel(false);
        });
    }

    /// <summary>A square button with a sign on it.</summary>
    public static IconButton IconButton(Node parent, string name, GenericIcon icon, ButtonColor color = ButtonColor.White, float size = 112)
    {
        var (node, face) = Body(parent, name, color, size * 0.34f);
        node.Sized(size, size);
        var sign = Icon(face, "Icon", icon, size * 0.62f, Palette.OnButton(color));
        return node.Add<IconButton>(it => it.Icon._IconMain = sign);
    }

    /// <summary>The way out of a window, for its upper right corner.</summary>
    public static Button CloseButton(Node window)
    {
        var button = IconButton(window, "CloseButton", "Close", ButtonColor.White, 96);
        button.Node.At(1, 1, -20, -20, new Vector2(0.5f)).Add<LayoutElement>(element => element.IsIgnored = true);
        return button.Button;
    }

    /// <summary>A setting that is on or off: a sign, its name, a line about it, and a switch. The whole row takes the click.</summary>
    public static ToggleButton ToggleRow(Node parent, string name, GenericIcon icon, ButtonColor color)
    {
        var node = new Node(name, parent).Sized(800, 110);
        node.Add<HitArea>();
        node.Add<Row>(row => (row.Spacing, row.Align) = (30, new Vector2(0, 0.5f)));
        Tile(node, "Sign", icon, color, 92);
        var texts = new Node("Texts", node);
        texts.Add<Column>(column => column.StretchAcross = true);
        texts.Add<LayoutElement>(element => (element.PreferredWidth, element.FlexibleWidth) = (0, 1));
        var main = Text(texts, "Main", "", 42, FontWeight.Bold);
        var second = Text(texts, "Second", "", 32, ink: Palette.QuietInk);
        (main.Align, second.Align) = (TextAlign.Left, TextAlign.Left);
        (second.LineSpacing, second.Balanced) = (0.9f, true);
        var (_, fill, knob) = SwitchParts(node, "Switch");
        AddButton(node);
        node.Add<SwitchLook>(look => (look.Fill, look.Knob) = (fill, knob));
        return node.Add<ToggleButton>(it => (it._LabelMainText, it._LabelSecondaryText) = (main, second));
    }

    /// <summary>One of several choices, with a ring that is filled when it is chosen.</summary>
    public static RadioButton Radio(Node parent, string name)
    {
        var node = new Node(name, parent).Sized(300, 84);
        var (fill, label) = ChoiceParts(node);
        AddButton(node).WithRim();
        return node.Add<RadioButton>(it =>
        {
            it._LabelText = label;
            it._AnimationHelper = node.Add(new AnimationHelper(
                new Clip("Off", 0, (_, _) => Show(0)),
                new Clip("TurnOn", 0.2f, (_, t) => Show(Eases.OutBack(t))),
                new Clip("TurnOff", 0.15f, (_, t) => Show(1 - t)),
                new Clip("On", 0, (_, _) => Show(1))));
        });

        void Show(float share) => (fill.Opacity, fill.Scale) = (share, new Vector2(0.5f + 0.5f * share));
    }

    /// <summary>The bare surface of a button and the node that its words and signs go on.</summary>
    public static (Node Button, Node Face) Body(Node parent, string name, ButtonColor color, float radius)
    {
        var node = new Node(name, parent).Sized(420, 120);
        node.Add(new Shape(Palette.Button(color), radius));
        var face = new Node("Face", node).Stretch();
        AddButton(node);
        node.Add<PressLook>(look => (look.Color, look.Face) = (color, face));
        return (node, face);
    }

    /// <summary>Makes a node something to press, with the sound of it.</summary>
    public static Button AddButton(Node node)
    {
        node.Add<SFXAutoPlay>(it => it._SfxProfiles.Add(new SFXAutoPlayElement(AutoPlayType.Click, SFXKeysEnum.Button_Click_Generic)));
        return node.Add<Button>();
    }
}
