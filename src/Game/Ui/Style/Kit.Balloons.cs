using System.Numerics;

namespace Tallowmere;

public static partial class Kit
{
    public const float NoticeWidth = 860;
    public static readonly Padding NoticePadding = new(56, 44);

    /// <summary>A balloon with a pointer to whoever speaks or whatever it tells of. What is put into its body stands in a column.</summary>
    public static Balloon Balloon(Node parent, string name, float width = 720)
    {
        var node = new Node(name, parent).Sized(width, 0);
        node.Add<Column>(column => column.StretchAcross = true);
        node.Add<SizeFitter>(fitter => fitter.Height = true);
        var pointer = new Node("Pointer", node) { Rotation = 45 }.Sized(Tallowmere.Balloon.PointerSize, Tallowmere.Balloon.PointerSize);
        pointer.Add(new Shape(Palette.Balloon.Nature, 10));
        pointer.Themed(Palette.Balloon).Add<LayoutElement>(element => element.IsIgnored = true);
        var body = new Node("Body", node);
        body.Add(new Shape(Palette.Balloon.Nature, 48));
        body.Themed(Palette.Balloon);
        body.Add<Column>(column => (column.Spacing, column.Padding, column.StretchAcross) = (12, new Padding(44, 34), true));
        return node.Add<Balloon>(balloon => (balloon.Body, balloon.Pointer) = (body, pointer));
    }

    /// <summary>
    /// A ground for a line or two over the game, in the middle until it is moved. It lets the pointer through. What is put into its
    /// body stands in a column.
    /// </summary>
    public static (Node Container, Node Body) Notice(Node screen)
    {
        var container = new Node(ScreenMotion.Window, screen) { CatchesPointer = false }.Sized(NoticeWidth, 0);
        container.Add<Column>(column => column.StretchAcross = true);
        container.Add<SizeFitter>(fitter => fitter.Height = true);
        var body = new Node("Body", container);
        body.Add(new Shape(Palette.Balloon.Nature, PanelRadius));
        body.Themed(Palette.Balloon);
        body.Add<Column>(column => (column.Spacing, column.Padding, column.StretchAcross) = (10, NoticePadding, true));
        return (container, body);
    }
}
