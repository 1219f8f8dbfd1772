using System.Numerics;

namespace Tallowmere;

// Numbers and few words on grounds that are as wide as they need. The label is answered; the ground is its parent.
public static partial class Kit
{
    private static readonly ShapeStyle WhiteTag = new(Color.White) { Shadow = new Shadow(Palette.Night.WithAlpha(0.25f), 4, 12) };
    private static readonly ShapeStyle DarkPill = new(Palette.DeepGreen.WithAlpha(0.82f)) { Shadow = new Shadow(Palette.Night.WithAlpha(0.28f), 10, 28) };

    /// <summary>A white tag that hangs on the edge of something, such as a price, with a picture before it where one is named.</summary>
    public static Label Tag(Node parent, string name, float height, string picture = "")
    {
        var label = Pill(parent, name, WhiteTag, height, Palette.DarkInk, picture);
        var tag = label.Node.Parent!;
        tag.Get<LayoutElement>()!.IsIgnored = true;
        tag.Add<SizeFitter>(fitter => fitter.Width = true);
        return label;
    }

    /// <summary>A picture with a number below it: what a gift holds, or what the player has.</summary>
    public static Label Amount(Node parent, string name, string picture, string text, float size = 130)
    {
        var node = new Node(name, parent).Sized(size * 1.3f, size * 1.5f);
        new Node("Picture", node).At(0.5f, 1).Sized(size, size).Add(new Picture(picture));
        var label = Title(node, "Number", text, size * 0.36f);
        label.Wraps = false;
        label.Node.At(0.5f, 0).Sized(size * 1.3f, size * 0.46f);
        return label;
    }

    /// <summary>The player's coins in a dark pill.</summary>
    public static Label CoinPill(Node parent, string name, string text)
    {
        var node = new Node(name, parent).Sized(240, 88);
        node.Add(new Shape(DarkPill));
        new Node("Coin", node).At(0, 0.5f, 46, 0, new Vector2(0.5f)).Sized(70, 70).Add(new Picture("art/coin"));
        var label = Caption(node, "Amount", text, 44, Palette.CoinText);
        label.Align = TextAlign.Right;
        label.Node.Stretch(86, 6, 34, 6);
        return label;
    }

    /// <summary>The same to press: the way to the store, and where won coins fly to.</summary>
    public static IconButton CoinButton(Node parent, string name)
    {
        var label = CoinPill(parent, name, "");
        var node = label.Node.Parent!;
        AddButton(node).WithRim();
        return node.Add<IconButton>(it => it._LiteralLabel = label);
    }

    public static Label Pill(Node parent, string name, ShapeStyle style, float height, Color ink, string picture = "")
    {
        var pill = new Node(name, parent).Sized(height, height);
        pill.Add(new Shape(style));
        pill.Add<Row>(row => (row.Spacing, row.Padding) = (height * 0.1f, new Padding(height * (picture == "" ? 0.34f : 0.12f), 0, height * 0.34f, 0)));
        pill.Add<LayoutElement>(element => element.PreferredHeight = height);
        if (picture != "")
            new Node("Picture", pill).Sized(height * 0.82f, height * 0.82f).Add(new Picture(picture));
        return Caption(pill, "Label", "", height * 0.62f, ink);
    }
}
