namespace Tallowmere;

/// <summary>Lets things at home follow the tilt of the device, as long as the player wants the picture to move. Where no tilt can be felt, it rests.</summary>
public sealed class GyroWorldParallax : MonoObserver
{
    private bool _InCorrectScreen;
    private bool _InUse;

    public List<GyroUIParallaxItem> elements { get; } = [];

    private static bool IsWanted => Vor.ConfigData.ScreenShakeOn;

    public void EnableGyro() => Use(true);

    /// <summary>Everything returns to its place.</summary>
    public void DisableGyro() => Use(false);

    protected override void OnStart()
    {
        elements.ForEach(static item => item.StoreInitialPosition());
        Enabled = App.Device.Gravity != null;
        RegisterEvent<GameStore, EnableGyroEvent>(_ => EnableGyro());
        RegisterEvent<GameStore, DisableGyroEvent>(_ => DisableGyro());
        RegisterEvent<GameStore, SwitchShakeScreenSettingEvent>(_ => Use(IsWanted));
        RegisterEvent<UIManager, HomeScreenGainedFocusEvent>(_ => _InCorrectScreen = true);
        RegisterEvent<UIManager, HomeScreenLostFocusEvent>(_ => _InCorrectScreen = false);
    }

    protected override void OnUpdate()
    {
        if (!_InUse || !_InCorrectScreen || !IsWanted || App.Device.Gravity is not { } gravity)
            return;
        foreach (var item in elements)
        {
            if (item.element.ActiveInTree)
                item.UpdatePosition(gravity);
        }
    }

    private void Use(bool isUsed)
    {
        if (_InUse == isUsed)
            return;
        _InUse = isUsed;
        elements.ForEach(static item => item.ResetPosition());
    }
}
