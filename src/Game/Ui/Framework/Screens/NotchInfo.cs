using Fernhollow.Engine;
using Tallowmere.Essentials;

namespace Tallowmere;

/// <summary>The time of day, in the strip beside a camera that the device keeps free. Without such a strip it isn't there.</summary>
public sealed class NotchInfo : Component
{
    private const float Interval = 60;

    public Node _Container { get; set; } = null!;
    public Label _TimeText { get; set; } = null!;

    protected override void OnStart()
    {
        _Container.Active = Utilities.HasNotch();
        if (!_Container.Active)
            return;
        UpdateUIElements();
        Every(Interval, UpdateUIElements);
    }

    private void UpdateUIElements() => _TimeText.Text = $"{App.Options.WallClock.GetLocalNow():HH:mm}";
}
