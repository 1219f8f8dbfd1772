using System.Numerics;

namespace Tallowmere;

/// <summary>Parts of the developers' screens: small, plain, many on a page.</summary>
internal static class DevParts
{
    private const float ButtonHeight = 96;

    /// <summary>A button with few words. It heeds every press, however quick.</summary>
    public static (Node Node, Label Label) Button(Node parent, string text, ButtonColor color, Action onClick, float size = 34)
    {
        var (node, face) = Kit.Body(parent, text.Replace(" ", ""), color, 24);
        node.Sized(0, ButtonHeight).Add<LayoutElement>(element => (element.PreferredHeight, element.FlexibleWidth) = (ButtonHeight, 1));
        var label = Kit.Words(face, "Label", text, size, color);
        label.Wraps = true;
        label.Node.Stretch(10, 4, 10, 12);
        node.Get<Button>().AddOnClickListener(onClick, mayFollow: true);
        return (node, label);
    }

    /// <summary>Buttons in two columns.</summary>
    public static void Buttons(Node parent, float width, params ReadOnlySpan<(string Name, Action Run)> actions)
    {
        const float Gap = 20;
        var grid = new Node("Actions", parent);
        grid.Add<Grid>(it => (it.Columns, it.CellSize, it.Spacing) = (2, new Vector2((width - Gap) / 2, ButtonHeight), Gap));
        foreach (var (name, run) in actions)
            Button(grid, name, ButtonColor.White, run);
    }

    /// <summary>Room over everything else, which outlives the scenes.</summary>
    public static Node Overlay(string name, int order) =>
        new Node(name, App.Current.Scenes.Kept.Root) { Sorting = new Sorting(Constants.OVERLAY_EFFECTS_LAYER, order) }.Stretch();

    /// <summary>Covers the game, so that white letters can be read.</summary>
    public static void Darken(Node overlay) => new Node("Background", overlay).Add(new Backdrop(Color.Black.WithAlpha(0.96f)));

    /// <summary>A few words for a moment, over everything.</summary>
    public static void Say(string text)
    {
        const float seconds = 3;
        var overlay = Overlay("Word", 990);
        overlay.CatchesPointer = false;
        var slab = Kit.Slab(overlay, "Slab").At(0.5f, 0.2f).Sized(860, 150);
        Kit.Text(slab, "Text", text, 36).Node.Stretch(30, 16, 30, 16);
        App.Current.Timers.After(seconds, () => overlay.FadeTo(0, 0.3f).Then(overlay.Destroy));
    }
}
