using System.Numerics;

namespace Tallowmere;

public static partial class Kit
{
    private static readonly ShapeStyle Knob = Palette.Solid("#FFFFFF", "#EAF3EE", "#B5CCC0") with
    {
        Depth = 5, Shine = 0, Shadow = new Shadow(Palette.Night.WithAlpha(0.3f), 8, 12),
    };
    private static readonly ShapeStyle GreenFill = new("#8FE39A", "#3FAE63");

    /// <summary>A switch: a knob that runs in a groove.</summary>
    public static Toggle Switch(Node parent, string name, bool isOn)
    {
        var (node, fill, knob) = SwitchParts(parent, name);
        var toggle = node.Add<Toggle>();
        toggle.SetQuietly(isOn);
        node.Add<SwitchLook>(look => (look.Fill, look.Knob) = (fill, knob));
        return toggle;
    }

    /// <summary>One of several choices: a ring that is filled when it is chosen.</summary>
    public static Toggle Choice(Node parent, string name, string text, ToggleGroup group, bool isOn)
    {
        var node = new Node(name, parent).Sized(300, 84);
        var (fill, label) = ChoiceParts(node);
        label.Text = text;
        var toggle = node.Add<Toggle>(it => it.Group = group);
        toggle.SetQuietly(isOn);
        node.Add<SwitchLook>(look => look.Fill = fill);
        return toggle;
    }

    public static Slider Slider(Node parent, string name)
    {
        var node = new Node(name, parent).Sized(600, 84);
        node.Add<HitArea>();
        var groove = new Node("Groove", node);
        groove.AnchorMin = new Vector2(0, 0.5f);
        groove.AnchorMax = new Vector2(1, 0.5f);
        groove.SizeDelta = new Vector2(0, 32);
        groove.Add(new Shape(Palette.Groove.Nature));
        groove.Themed(Palette.Groove);
        var fill = new Node("Fill", groove).Stretch();
        fill.Add(new Shape(GreenFill));
        var knob = new Node("Knob", node).Sized(68, 68);
        knob.Add(new Shape(Knob));
        return node.Add<Slider>(slider =>
        {
            slider.Fill = fill;
            slider.Handle = knob;
            slider.Margin = knob.Width / 2;
        });
    }

    /// <summary>A bar that fills from the left. The fill never gets narrower than it is high, so that its ends stay round.</summary>
    public static ProgressBar Bar(Node parent, string name, ShapeStyle? fillStyle = null)
    {
        var node = new Node(name, parent).Sized(600, 44);
        node.Add(new Shape(Palette.Groove.Nature));
        node.Themed(Palette.Groove);
        node.ClipRadius = 22;
        var fill = new Node("Fill", node).Stretch();
        fill.Add(new Shape(fillStyle ?? GreenFill));
        var shine = new Node("Shine", fill);
        (shine.AnchorMin, shine.AnchorMax) = (new Vector2(0, 0.55f), new Vector2(1, 0.82f));
        (shine.OffsetMin, shine.OffsetMax) = (new Vector2(16, 0), new Vector2(-16, 0));
        shine.Add(new Shape(new ShapeStyle(Color.White.WithAlpha(0.4f))));
        return node.Add<ProgressBar>(bar => (bar.Fill, bar.IsRound) = (fill, true));
    }

    /// <summary>A line to type in, or room for several.</summary>
    public static TextField Field(Node parent, string name, string placeholder = "", int lines = 1)
    {
        var node = Inset(parent, name).Sized(600, 44 + 56 * lines);
        var top = lines > 1 ? 1 : 0.5f;
        var rim = lines > 1 ? 20 : 8;
        var room = new Node("Room", node).Stretch(34, rim, 34, rim);
        room.ClipRadius = 0;
        var selection = new Node("Selection", room, active: false).At(0, top).Sized(0, 60);
        selection.Add(new Shape(new ShapeStyle(GreenFill.Top.WithAlpha(0.45f)), 10));
        var label = Hang(Text(room, "Text", "", 42, FontWeight.Bold));
        var hint = Hang(Text(room, "Placeholder", placeholder, 42, FontWeight.SemiBold, Palette.QuietInk));
        var caret = new Node("Caret", room).At(0, top).Sized(5, 54);
        caret.Add(new Shape(new ShapeStyle("#3FAE63")));
        return node.Add<TextField>(field =>
        {
            field.Room = room;
            field.Label = label;
            field.Placeholder = hint.Node;
            field.Caret = caret;
            field.Selection = selection;
            field.IsTall = lines > 1;
        });

        Label Hang(Label text)
        {
            text.Align = TextAlign.Left;
            text.Wraps = false;
            text.Place = lines > 1 ? TextPlace.Top : TextPlace.Middle;
            text.Node.At(0, top).Sized(3000, 80);
            return text;
        }
    }

    /// <summary>A window on a longer content, with soft corners.</summary>
    public static ScrollView Scroll(Node parent, string name, bool vertical = true, float softEdge = 48)
    {
        var node = new Node(name, parent);
        node.ClipRadius = 0;
        node.ClipSlack = vertical ? new Vector2(40, 0) : new Vector2(0, 40);
        node.Add<HitArea>();
        var content = new Node("Content", node);
        content.AnchorMin = new Vector2(0, 1);
        content.AnchorMax = vertical ? Vector2.One : new Vector2(0, 1);
        content.Pivot = new Vector2(0, 1);
        content.SizeDelta = Vector2.Zero;
        return node.Add<ScrollView>(view =>
        {
            view.Content = content;
            view.Vertical = vertical;
            view.Horizontal = !vertical;
            view.SoftEdge = softEdge;
        });
    }

    private static (Node Groove, Node Fill, Node Knob) SwitchParts(Node parent, string name)
    {
        var groove = new Node(name, parent).Sized(152, 84);
        groove.Add(new Shape(Palette.Groove.Nature));
        groove.Themed(Palette.Groove);
        var fill = new Node("On", groove).Stretch();
        fill.Add(new Shape(GreenFill));
        var knob = new Node("Knob", groove).Sized(68, 68);
        knob.Add(new Shape(Knob));
        return (groove, fill, knob);
    }

    private static (Node Fill, Label Label) ChoiceParts(Node node)
    {
        node.Add<HitArea>();
        var ring = new Node("Ring", node).At(0, 0.5f).Sized(64, 64);
        ring.Add(new Shape(Palette.Groove.Nature));
        ring.Themed(Palette.Groove);
        var fill = new Node("On", ring).Stretch(10, 10, 10, 10);
        fill.Add(new Shape(GreenFill));
        var label = Text(node, "Label", "", 40, FontWeight.Bold);
        (label.Align, label.Wraps) = (TextAlign.Left, false);
        label.Node.Stretch(84);
        return (fill, label);
    }
}
