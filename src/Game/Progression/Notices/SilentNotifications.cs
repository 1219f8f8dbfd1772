namespace Tallowmere;

/// <summary>Keeps the notices to itself: a game that was closed stays quiet.</summary>
public sealed class SilentNotifications : ILocalNotifications
{
    public List<LocalNotification> Scheduled { get; } = [];

    public string LaunchPayload { get; set; } = "";

    public bool IsPermitted { get; set; } = true;

    public void RequestPermission(Action<bool> answer) => App.Current.Post(() => answer(IsPermitted));

    public void Schedule(LocalNotification notification) => Scheduled.Add(notification);

    public void CancelAll() => Scheduled.Clear();
}
