namespace Kestrelkit.Ads;

/// <summary>
/// Stands in for the social network. Whoever sits at this machine may log in and proves nothing to anybody; what the network would hear
/// goes into the reports, and a link to be shared goes to the clipboard.
/// </summary>
internal sealed class LocalFacebook : IFacebookLibrary
{
    public bool IsInitialized { get; private set; }

    public bool IsLoggedIn { get; private set; }

    public string AccessToken => "";

    public FacebookProfile? Profile => null;

    public void Initialize(Action onComplete, Action<bool> onGameShown)
    {
        IsInitialized = true;
        onComplete();
    }

    /// <summary>The game says the same in an event.</summary>
    public void ActivateApp() { }

    public void LogAppEvent(string name, double? value, params IReadOnlyList<LoggerParameter> parameters) =>
        PartnerReports.Event("facebook", name, value is { } sum ? [new("value", sum), .. parameters] : parameters);

    public void SetAdvertiserTracking(bool enabled) { }

    public void LogIn(IReadOnlyList<string> permissions, Action onResult)
    {
        IsLoggedIn = true;
        onResult();
    }

    public void LogOut() => IsLoggedIn = false;

    public void ShareLink(string address, Action<FacebookShare> onResult)
    {
        if (address.Length > 0)
            App.Current.Input.Clipboard.Text = address;
        onResult(new FacebookShare(false, address.Length > 0 ? "" : "There is no page to share.", ""));
    }
}
