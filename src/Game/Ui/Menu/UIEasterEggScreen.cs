/*
 * Sends the hour chosen on a slider as a DebugDayNightCycleEvent that takes effect at once.
 * OnSetup sets the range, which ends just below 24, and connects the slider to the dispatcher.
 */
namespace Tallowmere;

/// <summary>Lets a developer see the woods at any hour.</summary>
public sealed class UIEasterEggScreen : UIScreen
{
    private Slider _CycleSlider = null!;

    internal static void Build(Node root) => root.Add<UIEasterEggScreen>(screen =>
    {
        screen._CycleSlider = Kit.Slider(root, "Hour");
        screen._CycleSlider.Node.At(0.5f, 0, 0, 420).Sized(800, 80);
    });

    public override void OnPush(Data? data)
    {
        // Minutes are dropped: at 14:45 the slider starts at 14.
        _CycleSlider.Value = App.Clock.Now.Hour;
        PushFinished();
    }

    public override void OnPop() => PopFinished();

    public override void OnBackButton() => OnCloseButton();

    protected override void OnSetup()
    {
        (_CycleSlider.Least, _CycleSlider.Most) = (0, 23.99f);
        _CycleSlider.Changed += hour => Dispatcher.Dispatch(new DebugDayNightCycleEvent(hour, Instant: true));
    }
}
