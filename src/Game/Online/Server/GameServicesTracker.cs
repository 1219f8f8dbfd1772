namespace Kestrelkit.GameServices;

/// <summary>
/// The way to the game's own server. There is one only when the settings name its address; otherwise nothing is sent, nothing is kept for
/// later, and nobody gets an answer.
/// </summary>
public static class GameServicesTracker
{
    public const string AddressSetting = "ServerAddress";

    /// <summary>The page for which the game says that it speaks; the server's own unless another is named.</summary>
    public const string OriginSetting = "ServerOrigin";

    public const string AppID = Constants.AppID;

    /// <summary>There is a server. What it is told before the game is up is lost.</summary>
    public static bool IsAvailable => Here.Server != null;

    private static Home Here => App.Current.Own<Home>();

    /// <param name="locale">The language that the machine speaks.</param>
    public static void Initialize(string locale)
    {
        var home = Here;
        if (home.Network != null || home.Server is not { } server)
            return;
        home.Network = new NetworkManager(server, locale);
        OnPushTokenChanged(home.PushToken);
        home.PushToken = "";
    }

    /// <summary>Sends a request when its turn comes. The request itself tells how it went.</summary>
    public static void GetService(BaseServiceRequest request, Action? onComplete = null) => Here.Network?.Dispatch(request, onComplete);

    /// <summary>How much of a form has been uploaded, from 0 to 1; -1 while nothing of that request is on its way.</summary>
    public static float GetRequestProgress(string id) => Here.Network?.GetRequestProgress(id) ?? NetworkManager.NoProgress;

    /// <summary>Messages for the player can be sent to another place.</summary>
    public static void OnPushTokenChanged(string pushToken)
    {
        if (pushToken.Length == 0)
            return;
        if (Here.Network is { } network)
            network.OnPushTokenChanged(pushToken);
        else
            Here.PushToken = pushToken;
    }

    /// <summary>Only this machine itself may be spoken to in the open.</summary>
    public static bool IsTrusted(string address, out Uri uri) =>
        Uri.TryCreate(address, UriKind.Absolute, out uri!) && (uri.Scheme == Uri.UriSchemeHttps || (uri.Scheme == Uri.UriSchemeHttp && uri.IsLoopback));

    private sealed class Home : IDisposable
    {
        public Home()
        {
            // What is still unsent at the end is written then, so whoever writes must outlive this.
            _ = SaveQueue.Here;
            var address = App.Current.Settings.Get(AddressSetting);
            if (IsTrusted(address, out var server))
                Server = server;
            else if (address.Length > 0)
                App.Current.Log.Error($"[GameServices] '{address}' is no https address, so nothing is sent there.");
        }

        public Uri? Server { get; }

        public NetworkManager? Network { get; set; }

        /// <summary>Came before there was anybody to tell.</summary>
        public string PushToken { get; set; } = "";

        public void Dispose() => Network?.Dispose();
    }
}
