using Fernhollow.Engine;

namespace Tallowmere;

/// <summary>The time of day, in the strip beside a camera that the device keeps free.</summary>
public sealed class NotchInfo : Component
{
    private const float Interval = 60;

    public Label _TimeText { get; set; } = null!;

    protected override void OnStart()
    {
        UpdateUIElements();
        Every(Interval, UpdateUIElements);
    }

    private void UpdateUIElements() => _TimeText.Text = $"{App.Options.WallClock.GetLocalNow():HH:mm}";
}
