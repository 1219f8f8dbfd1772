namespace Tallowmere;

/// <summary>
/// Calls the player back. Whenever the player leaves, every kind of notice that has a reason is scheduled; whoever comes back before
/// sees none. What a notice leads to is up to the game store.
/// </summary>
public sealed class LocalPushManager : Singleton<LocalPushManager>
{
    private const string FileName = "local_push_data";

    private readonly LocalPush[] _LocalPushes =
    [
        new LocalPushGame(), new LocalPushGameClue(), new LocalPushDailyChallenge(), new LocalPushDailyReward(), new LocalPushDailyQuests(),
        new LocalPushReturnBrain(), new LocalPushReturnApp(),
    ];

    private LocalPushData? _Data;
    private bool _isAway;

    /// <summary>Whoever shows notices on the player's machine.</summary>
    public static ILocalNotifications Platform
    {
        get => App.Current.Own<Home>().Platform;
        set => App.Current.Own<Home>().Platform = value;
    }

    public LocalPushData Data => _Data ??= LocalPushData.Load(FileName, out _);

    /// <summary>The player was asked whether notices are welcome.</summary>
    public bool IsInitialized => Data.CheckedForPermissions;

    /// <summary>Another platform than last time may not know yet that notices are welcome.</summary>
    public void Initialize()
    {
        if (IsInitialized && Vor.ConfigData.NotificationsOn && !Platform.IsPermitted)
            Platform.RequestPermission(static _ => { });
    }

    public void RequestPermision()
    {
        Data.CheckedForPermissions = true;
        Save();
        Platform.RequestPermission(static isPermitted =>
        {
            AnalyticsManager.LogPushPermission(isPermitted);
            Dispatcher.Dispatch(new SetNotificationSettingEvent(isPermitted));
        });
    }

    /// <summary>What the notice is about that opened the game; empty when none did.</summary>
    public string ProcessInitPayload()
    {
        var payload = Platform.LaunchPayload;
        if (payload.Length > 0)
            AnalyticsManager.LogOpenFromPush(payload);
        Platform.CancelAll();
        return payload;
    }

    public void SetProperties(LocalPushType type, bool enabled, int deltaTime, int interval, bool giveHints, int minimumLevel)
    {
        foreach (var push in _LocalPushes)
        {
            if (push.Type == type)
                (push.IsEnabled, push.TimeDelta, push.Interval, push.GiveHints, push.MinimumLevel) = (enabled, deltaTime, interval, giveHints, minimumLevel);
        }
    }

    protected override void OnFocus(bool focused)
    {
        if (!focused)
            Leave();
        else if (_isAway)
            Platform.CancelAll();
        _isAway = !focused;
    }

    /// <summary>A window can be closed without having lost the focus.</summary>
    protected override void OnQuit()
    {
        if (!_isAway)
            Leave();
    }

    private void Leave()
    {
        if (!IsInitialized || !GameStore.HasInstance || !Vor.ConfigData.NotificationsOn || !Platform.IsPermitted)
            return;
        foreach (var push in _LocalPushes)
        {
            if (push.IsAvailable())
                CreatePush(push);
        }
        Save();
    }

    private void CreatePush(LocalPush push)
    {
        if (push.GetTimeUntilPush() is not (> 0 and var seconds))
            return;
        Platform.Schedule(new LocalNotification(push.GetTitle(), push.GetSubTitle(), TimeSpan.FromSeconds(seconds), push.GetPayload(), push.Picture));
        push.Remember(Data);
        AnalyticsManager.LogEvent(AnalyticsEvent.LOCAL_PUSH, [new(AnalyticsParam.ORIGIN, push.Type.ToString())]);
    }

    private void Save() => Data.Save(false);

    private sealed class Home
    {
        public ILocalNotifications Platform { get; set; } = new SilentNotifications();
    }
}
