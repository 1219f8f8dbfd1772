namespace Tallowmere;

/// <summary>
/// The social network: it hears that somebody plays and what advertisements have paid, knows who the player is, and lets them share a link.
/// </summary>
public sealed class FacebookManager : SelfCreatingSingleton<FacebookManager>
{
    private static readonly string[] Permissions = ["public_profile", "email"];

    private IAdsManager? _AdsManager;
    private bool _TrackingEnabled;

    /// <summary>The player has logged in or won't, with whether somebody is logged in now.</summary>
    public event Action<bool>? LoginEvent;

    /// <summary>A link was to be shared, with whether that was given up or failed.</summary>
    public event Action<bool>? PostEvent;

    private static IFacebookLibrary Library => AdLibraries.Here.Facebook;

    public static bool IsUserLogged() => Library is { IsInitialized: true, IsLoggedIn: true };

    public static void Logout() => Library.LogOut();

    public void Initialize(IAdsManager adsManager)
    {
        _AdsManager = adsManager;
        adsManager.OnUserLTVChanged += OnPaid;
        Begin("Initialize");
    }

    public void Login()
    {
        if (Library.IsInitialized)
            Library.LogIn(Permissions, Answer);
        else
            Answer();

        void Answer() => LoginEvent?.Invoke(IsUserLogged());
    }

    /// <summary>Proves to others who is logged in; empty for nobody.</summary>
    public string GetAccessTokenString() => IsUserLogged() ? Library.AccessToken : "";

    public FacebookProfile? GetUserProfile() => Library.Profile;

    /// <summary>Whether advertisers may recognise the player. Unless somebody says so they may not.</summary>
    public void SetTracking(bool enabled)
    {
        _TrackingEnabled = enabled;
        if (Library.IsInitialized)
            Library.SetAdvertiserTracking(enabled);
    }

    /// <summary>Lets the player recommend the game's page.</summary>
    public void Share() => Library.ShareLink(AppInfo.ShareLink, result => PostEvent?.Invoke(result.IsCancelled || result.Error.Length > 0));

    protected override void OnPause(bool paused)
    {
        if (!paused && _AdsManager != null)
            Begin("Resume Session");
    }

    protected override void OnDestroy()
    {
        _AdsManager?.OnUserLTVChanged -= OnPaid;
        _AdsManager = null;
    }

    private static void Activate()
    {
        Library.ActivateApp();
        Library.LogAppEvent("fb_mobile_activate_app", null);
    }

    private static void OnPaid(UserLTVChangedData change) =>
        Library.LogAppEvent("AdImpression", change.Revenue.AmountMicros / 1_000_000d, new LoggerParameter("fb_currency", change.Revenue.Currency));

    /// <summary>Whatever is wrong with the library, the game goes on.</summary>
    private static void Try(string what, Action step)
    {
        try
        {
            step();
        }
        catch (Exception error)
        {
            AnalyticsManager.LogException(new InvalidOperationException($"[FacebookManager] {what} Exception: {error.Message}", error));
        }
    }

    private void Begin(string what) => Try(what, () =>
    {
        if (Library.IsInitialized)
            Activate();
        else
            Library.Initialize(() => Try(what, OnStarted), OnGameShown);
    });

    private void OnStarted()
    {
        if (!Library.IsInitialized)
            return;
        Activate();
        Library.SetAdvertiserTracking(_TrackingEnabled);
    }

    /// <summary>The game stands still while the player can't see it.</summary>
    private void OnGameShown(bool isShown) => App.Clock.Scale = isShown ? 1 : 0;
}
