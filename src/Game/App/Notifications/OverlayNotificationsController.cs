namespace Tallowmere;

/// <summary>
/// Shows a banner for each mission that was completed, one after the other. Each leaves by itself after a while, or when the
/// player claims its reward.
/// </summary>
public sealed class OverlayNotificationsController : MonoObserver
{
    private const float _OnScreenDelay = 2;
    private const float _ShowDelay = 0.2f;

    private readonly Queue<ActiveDailyMission?> _QueuedNotifications = new();
    private NotificationInGame? _ActiveNotification;
    private Node? _ActiveNotificationObject;
    private Timer? _AutoCloseHandle;
    private Timer? _ReturnToPoolHandle;
    private bool _IsShowing;

    /// <summary>Where the banners hang.</summary>
    public required Node _NotificationRoot { get; init; }

    /// <summary>The banners come in front of everything, but keep clear of a device's edges.</summary>
    public static void Build(Node node)
    {
        node.Stretch().Sorting = new Sorting(Constants.OVERLAY_EFFECTS_LAYER, 0);
        var root = new Node("Banners", node).Stretch();
        root.Add<SafeArea>();
        node.Add(new OverlayNotificationsController { _NotificationRoot = root });
    }

    protected override void OnStart()
    {
        RegisterEvent<GameStore, ShowOverlayNotificationEvent>(show => ShowNotification(show.Mission));
        RegisterEvent<GameStore, CloseOverlayNotificationEvent>(_ => CloseNotification());
    }

    protected override void OnDestroy()
    {
        ReturnToPool();
        base.OnDestroy();
    }

    private void ShowNotification(ActiveDailyMission? mission)
    {
        _QueuedNotifications.Enqueue(mission);
        if (!_IsShowing)
            ProcessNextQueued();
    }

    /// <summary>Shows the first banner that can be shown; those that can't be are passed over.</summary>
    private void ProcessNextQueued()
    {
        while (_QueuedNotifications.TryDequeue(out var mission))
        {
            if (!SpawnFromPool() || !_ActiveNotification!.SetupMission(mission))
            {
                ReturnToPool();
                continue;
            }
            _IsShowing = true;
            _ActiveNotification.PlayOutroAnimation(instant: true);
            _AutoCloseHandle = After(_ShowDelay, () =>
            {
                if (_ActiveNotification.IsAlive())
                    _ActiveNotification.PlayIntroAnimation(instant: false);
                _AutoCloseHandle = After(_OnScreenDelay, CloseNotification);
            });
            return;
        }
    }

    /// <summary>Asked again while the banner is leaving, it does so once more.</summary>
    private void CloseNotification()
    {
        if (_ActiveNotificationObject == null)
            return;
        _AutoCloseHandle?.Stop();
        _ReturnToPoolHandle?.Stop();
        var length = _ActiveNotification.IsAlive() ? _ActiveNotification.PlayOutroAnimation(instant: false) : 0;
        _ReturnToPoolHandle = After(length, () =>
        {
            ReturnToPool();
            _ReturnToPoolHandle = After(_ShowDelay, () =>
            {
                _IsShowing = false;
                ProcessNextQueued();
            });
        });
    }

    private bool SpawnFromPool()
    {
        _ActiveNotificationObject = MiscellaneousProvider.GetPoolObject(MiscellaneousPoolEnum.Notification, _NotificationRoot);
        _ActiveNotification = _ActiveNotificationObject?.Get<NotificationInGame>();
        return _ActiveNotification != null;
    }

    private void ReturnToPool()
    {
        MiscellaneousProvider.ReturnObjectToPool(MiscellaneousPoolEnum.Notification, _ActiveNotificationObject);
        (_ActiveNotification, _ActiveNotificationObject) = (null, null);
    }
}
