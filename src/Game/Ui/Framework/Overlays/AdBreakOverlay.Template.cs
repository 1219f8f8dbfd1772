namespace Tallowmere;

public sealed partial class AdBreakOverlay
{
    // Dark in every theme: the first line shines.
    private static readonly ShapeStyle Ground = Palette.Solid("#2B7467", Palette.DeepGreen, "#0A2824") with
    {
        Shine = 0.1f,
        Shadow = new Shadow(Palette.Night.WithAlpha(0.4f), 16, 52),
    };

    public static void Build(Node node)
    {
        node.Stretch().Sorting = new Sorting(Constants.OVERLAY_EFFECTS_LAYER, 0);
        Kit.Dim(node);
        var plate = new Node("Plate", node).Sized(820, 420);
        plate.Add(new Shape(Ground, Kit.PanelRadius));
        new Node("Mascot", plate).At(0.5f, 1, 0, 90).Sized(210, 210).Add(new Picture("art/brain"));
        var message = Kit.Caption(plate, "Message", "", 54, Color.White);
        (message.Wraps, message.Balanced) = (true, true);
        message.Node.Stretch(60, 130, 60, 50);
        node.Add(new AdBreakOverlay { _Plate = plate, _MessageText = message });
    }
}
