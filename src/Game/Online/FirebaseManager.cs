using System.Globalization;
using Kestrelkit.GameServices;

namespace Tallowmere;

/// <summary>The cloud that backups and messages go through. Its local stand-in is ready one frame after it was made, and brings no messages.</summary>
public sealed class FirebaseManager : Singleton<FirebaseManager>
{
    private IReadOnlyDictionary<string, string>? _pendingMessage;

    public enum STATUS
    {
        INITIALIZING = 0,
        OK = 1,
        ERROR = 2,
    }

    public static STATUS Status
    {
        get => App.Current.Own<State>().Status;
        private set => App.Current.Own<State>().Status = value;
    }

    /// <summary>There is none yet.</summary>
    public IPushService? PushService { get; set; }

    public void AskForPermissions() => PushService?.AskForPermissions();

    /// <summary>Lets messages come in.</summary>
    public void SetupMessaging()
    {
        var app = App;
        PushService?.Start(
            token => app.Post(() => GameServicesTracker.OnPushTokenChanged(token)),
            message => app.Post(() => OnMessageReceived(message)));
    }

    /// <summary>The message that came before the game was open; null for none.</summary>
    public IReadOnlyDictionary<string, string>? TakePendingMessage()
    {
        var message = _pendingMessage;
        _pendingMessage = null;
        return message;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        App.Routines.Start(Check(), Node);
    }

    private static IEnumerator<Wait> Check()
    {
        yield return Wait.Frame;
        Status = STATUS.OK;
        var data = FirebaseData.Load(FirebaseData.FileName, out _);
        if (data.timestamp < 0 && Vor.StatisticsData.TotalSessions <= 1)
        {
            data.timestamp = App.Current.Clock.UtcNow.ToFileTimeUtc();
            data.Save(false);
        }
        AnalyticsManager.SetUserProperty("FIRST_SESSION_TIMESTAMP", data.timestamp.ToString(CultureInfo.InvariantCulture));
    }

    private void OnMessageReceived(IReadOnlyDictionary<string, string> message)
    {
        if (message.Count == 0)
            return;
        if (GameStore.HasInstance && GameStore.Instance.IsOpen)
            GameStore.Instance.ProcessPushData(message);
        else
            _pendingMessage = message;
    }

    private sealed class State
    {
        public STATUS Status { get; set; }
    }
}

/// <summary>What the game remembers of its first day, for the cloud.</summary>
public sealed class FirebaseData : PersistentDataHelper<FirebaseData>
{
    public const string FileName = "firebase";

    /// <summary>When the player came for the first time, as a file time; −1 for before this was noted.</summary>
    public long timestamp = -1;
}
