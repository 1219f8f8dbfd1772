using System.Numerics;

namespace Tallowmere;

/// <summary>A plaque on the path that names the place that begins behind it, with a picture of it. What is still far keeps its secret.</summary>
public sealed class PathBackground : Component
{
    private const float Radius = 34;
    private const float Widest = 410;
    private const float BesideText = 126;

    private LevelBackgroundView? _Background;
    private Label? _Label;

    public void Setup((LevelBackground? Background, string Title) place)
    {
        _Background?.Background = place.Background;
        if (_Label == null)
            return;
        Node.Width = Widest;
        _Label.Text = place.Title;
        // As wide as its lines, and a little more, so that they stay as they are.
        Node.Width = Math.Min(Widest, BesideText + _Label.TextSize.X + 38);
    }

    /// <summary>Frees the picture's memory.</summary>
    protected override void OnDisable() => _Background?.Background = null;

    internal static void Build(Node node, bool isCurrent)
    {
        var plaque = Kit.Slab(node.Sized(Widest, 124), "Plaque", Radius).Stretch();
        node.CatchesPointer = false;
        var frame = new Node("Frame", plaque) { ClipRadius = 24 }.At(0, 0.5f, 14, 0).Sized(96, 96);
        var picture = new Node("Place", frame).Stretch().Add<LevelBackgroundView>();
        var label = Kit.Text(plaque, "Title", "", 34, FontWeight.Bold, isCurrent ? null : Palette.SecondInk);
        label.Node.Stretch(BesideText, 10, 22, 10);
        (label.Align, label.Balanced, label.LineSpacing) = (TextAlign.Left, true, 0.9f);
        node.Add<PathBackground>(it => (it._Background, it._Label) = (picture, label));
    }

    internal static void BuildLocked(Node node)
    {
        node.Sized(96, 96).CatchesPointer = false;
        var plaque = Kit.Slab(node, "Plaque", Radius).Stretch();
        Kit.Icon(plaque, "Lock", GenericIcons.Lock, 58, Color.White).Node.Themed(Palette.QuietInk);
        node.Add<PathBackground>();
    }
}
