namespace Tallowmere;

/// <summary>The time of day and the battery, in the strip beside a camera that the device keeps free.</summary>
public sealed class NotchInfo : MonoObserver
{
    private const float Interval = 60;
    private const int _ClicksToTriggerEasterEgg = 7;

    /// <summary>Clicks on the time since a screen was pushed.</summary>
    private int _EasterEggClicked;

    public Label _TimeText { get; set; } = null!;
    public Label _BatteryText { get; set; } = null!;
    public ProgressBar _BatteryFill { get; set; } = null!;

    /// <summary>Hidden where there is no battery.</summary>
    public Node _BatteryContainer { get; set; } = null!;

    /// <summary>Nobody sees that the time can be pressed: seven clicks open what developers look at.</summary>
    public Button _EasterEggButton { get; set; } = null!;

    protected override void OnStart()
    {
        RegisterEvent<UIManager, ScreenPushedEvent>(_ => _EasterEggClicked = 0);
        if (!QualityManager.Instantiated || QualityManager.Instance.IsAtLeastDefaultQuality(QualityLevel.Medium))
            _EasterEggButton.AddOnClickListener(OnEasterEggClicked);
        UpdateUIElements();
        Every(Interval, UpdateUIElements);
    }

    private void UpdateUIElements()
    {
        _TimeText.Text = $"{App.Options.WallClock.GetLocalNow():HH:mm}";
        var battery = App.Device.ReadBattery();
        _BatteryContainer.Active = battery != null;
        _BatteryFill.Value = battery ?? 0;
        _BatteryText.Text = $"{MathF.Round((battery ?? 0) * 100)}";
    }

    private void OnEasterEggClicked()
    {
        if (++_EasterEggClicked < _ClicksToTriggerEasterEgg)
            return;
        _EasterEggClicked = 0;
        UIManager.Instance.QueuePush(ScreenIDs.DEBUG_SCREEN);
    }
}
