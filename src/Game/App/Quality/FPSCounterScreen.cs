/*
 * Builds a hidden label on an overlay, then has a repeating refresh show it with the current frame
 * rate, or hide it, as the player's setting says.
 */
namespace Tallowmere;

/// <summary>Shows the frames per second to whoever has switched that on.</summary>
public sealed class FPSCounterScreen : Component
{
    private const float Interval = 0.5f;

    public Label _Counter { get; set; } = null!;

    internal static void Build(Node parent)
    {
        // The component sits on this outer node and only the label's node is switched, so hiding
        // the counter leaves the refresh's own node active.
        var node = new Node(nameof(FPSCounterScreen), parent) { Sorting = new Sorting(Constants.OVERLAY_EFFECTS_LAYER, 100), CatchesPointer = false }.Stretch();
        var label = new Node("Counter", node, active: false).At(0, 1, 24, -16).Sized(120, 60).Add(new Label("", 44, FontWeight.ExtraBold));
        (label.Align, label.Outline) = (TextAlign.Left, new TextOutline(Palette.Night, 8));
        node.Add<FPSCounterScreen>(screen => screen._Counter = label);
    }

    public void ShowCounter() => _Counter.Node.Active = true;

    public void HideCounter() => _Counter.Node.Active = false;

    protected override void OnStart() => Every(Interval, Refresh);

    private void Refresh()
    {
        // Checked from left to right: the setting is read only once Vor is initialized.
        if (!Vor.Initialized || !Vor.ConfigData.FPSCounterOn || !QualityManager.Instantiated)
        {
            HideCounter();
            return;
        }
        ShowCounter();
        // Rounded to a whole number: 59.7 shows as 60.
        _Counter.Text = $"{QualityManager.Instance.FPS:0}";
    }
}
