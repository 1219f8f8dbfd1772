/*
 * Tests FacebookManager and the login through AuthManager, with the test class itself as the
 * Facebook library, the account service and the provider of advertisement data. Calls to the
 * library are written to _told, which Hear reads and empties. The callbacks it receives are kept
 * in fields, and a test runs them when the answer should come. Start completes the initialization,
 * and Open brings both managers to the point where somebody can log in.
 */
using System.Globalization;
using System.Linq;
using Kestrelkit.Ads;

namespace Fernhollow.Game.Tests;

/// <summary>Signing in, reports and links, with a library that answers when a test lets it.</summary>
public sealed class FacebookTests : GameTest, IFacebookLibrary, IAccountService, IAdManagerDataProvider
{
    private readonly List<string> _told = [];
    private readonly List<string> _tokens = [];
    /// <summary>
    /// Kept from Initialize and run by Start. The callbacks do nothing until the manager has handed
    /// over its own.
    /// </summary>
    private Action _onComplete = static () => { };
    private Action<bool> _onGameShown = static _ => { };
    private Action _onLogin = static () => { };
    private bool _isStarted;
    private bool _isLoggedIn;
    private string _player = "";
    /// <summary>
    /// When it is not null, Initialize throws with this text and keeps no callbacks.
    /// </summary>
    private string? _problem;
    private FacebookShare _share = new(false, "", "");

    /// <summary>
    /// Must happen before a test calls Network.Initialize, which is to find this library and no
    /// other.
    /// </summary>
    public FacebookTests() => AdLibraries.Here.Facebook = this;

    private static FacebookManager Network => FacebookManager.Instance;

    [Fact]
    public void The_network_hears_that_somebody_plays_once_it_has_started_and_whenever_they_come_back()
    {
        var ads = AdsManager.Instance;
        // Asked for before the library has started, so the manager must hold it back. It is heard
        // only after Start, as "tracking True".
        Network.SetTracking(true);
        Network.Initialize(ads);
        // The token is empty until the start is complete, although the library here would give
        // "token of Ada" at any time.
        Assert.Equal(("start", ""), (Hear(), Network.GetAccessTokenString()));
        Start();
        Assert.Equal("active, fb_mobile_activate_app, tracking True", Hear());
        App.NotifyPause(true);
        App.NotifyPause(false);
        // Coming back reports the activity again, but not the tracking, which was already told.
        Assert.Equal("active, fb_mobile_activate_app", Hear());

        var source = new AdSource("one", 1);
        ads.Initialize([source], this);
        // The payment is in millionths: 2500 / 1,000,000 = 0.0025 USD.
        source.Pay(AdFormat.BANNER, 2500);
        Assert.Equal("AdImpression 0.0025 USD", Hear());

        _onGameShown(false);
        // While the network covers the game the clock stands still, and it runs at scale 1 again
        // afterwards.
        Assert.Equal(0, App.Clock.Scale);
        _onGameShown(true);
        Assert.Equal(1, App.Clock.Scale);
    }

    [Fact]
    public void A_library_that_fails_is_reported_and_harms_nobody()
    {
        var reported = new List<string>();
        new AnalyticsManager(new Listener(reported)).Initialize();
        _problem = "No key";
        Network.Initialize(AdsManager.Instance);
        // Coming back tries to initialize again because the library never started, so the same
        // problem is reported a second time under another heading.
        App.NotifyPause(false);
        Assert.Equal(["[FacebookManager] Initialize Exception: No key", "[FacebookManager] Resume Session Exception: No key"], reported);
        var heard = new List<bool>();
        Network.LoginEvent += heard.Add;
        // Without a started library the answer is false at once. Nobody is left waiting for a
        // callback that cannot come.
        Network.Login();
        Assert.Equal([false], heard);
    }

    [Theory]
    [InlineData(false, "", false)]
    [InlineData(true, "", true)]
    [InlineData(false, "No page", true)]
    public void Whoever_shares_a_link_hears_whether_that_came_to_nothing(bool isCancelled, string error, bool isInVain)
    {
        _share = new FacebookShare(isCancelled, error, "");
        var heard = new List<bool>();
        Network.PostEvent += heard.Add;
        App.Settings.Set("StorePage", "https://example.org/play");
        Network.Share();
        // The event carries true when the sharing failed, either by cancelling or by an error
        // text, and false when it worked.
        Assert.Equal(("https://example.org/play", isInVain), (Hear(), Assert.Single(heard)));
    }

    [Fact]
    public void Whoever_logs_in_at_the_network_is_let_in_with_its_word()
    {
        var accounts = Open();
        var heard = new List<bool>();
        var changes = 0;
        accounts.OnStatusChanged += () => changes++;
        foreach (var isWilling in (bool[])[false, true])
        {
            accounts.Login(AuthManager.PLATFORMS.FACEBOOK, AuthManager.ORIGIN.POPUP, heard.Add);
            // Set before the callback runs, because the result carries no outcome of its own and
            // the manager has to look at IsLoggedIn. The first round ends in a refusal, the second
            // lets Ada in.
            _isLoggedIn = isWilling;
            _onLogin();
        }
        Assert.Equal([false, true], heard);
        // Two attempts, but one token and one change of status: the refusal never reaches the
        // account service.
        Assert.Equal(("token of Ada", 1, "Ada"), (Assert.Single(_tokens), changes, accounts.GetUserID()));
        accounts.Logout();
        // Logging out ends both sides, the session at the network and the account in the game.
        Assert.Equal((false, false), (_isLoggedIn, accounts.IsUserLogged()));
    }

    [Fact]
    public void Whoever_is_still_logged_in_when_the_game_starts_is_let_in_at_once()
    {
        // Must be set before Open, since the accounts look for an existing login while they
        // initialize.
        _isLoggedIn = true;
        Assert.Equal("Ada", Open().GetUserID());
    }

    bool IFacebookLibrary.IsInitialized => _isStarted;

    bool IFacebookLibrary.IsLoggedIn => _isLoggedIn;

    string IFacebookLibrary.AccessToken => "token of Ada";

    FacebookProfile? IFacebookLibrary.Profile => null;

    void IFacebookLibrary.Initialize(Action onComplete, Action<bool> onGameShown)
    {
        if (_problem != null)
            throw new InvalidOperationException(_problem);
        _told.Add("start");
        (_onComplete, _onGameShown) = (onComplete, onGameShown);
    }

    void IFacebookLibrary.ActivateApp() => _told.Add("active");

    void IFacebookLibrary.LogAppEvent(string name, double? value, params IReadOnlyList<LoggerParameter> parameters) =>
        _told.Add(string.Create(CultureInfo.InvariantCulture, $"{name} {value} {string.Join(' ', parameters.Select(static it => it.ValueText))}").TrimEnd());

    void IFacebookLibrary.SetAdvertiserTracking(bool enabled) => _told.Add($"tracking {enabled}");

    void IFacebookLibrary.LogIn(IReadOnlyList<string> permissions, Action onResult) => _onLogin = onResult;

    void IFacebookLibrary.LogOut() => _isLoggedIn = false;

    void IFacebookLibrary.ShareLink(string address, Action<FacebookShare> onResult)
    {
        _told.Add(address);
        // Answers within the call, so a test can check PostEvent right after Share.
        onResult(_share);
    }

    string IAccountService.CurrentUser => _player;

    void IAccountService.SignIn(string accessToken, Action callback)
    {
        _tokens.Add(accessToken);
        _player = "Ada";
        callback();
    }

    void IAccountService.SignOut() => _player = "";

    LTVReportConfig? IAdManagerDataProvider.GetLTVConfig() => null;

    AdRequestData IAdManagerDataProvider.GetAdRequestData() => new();

    string IAdManagerDataProvider.GetAdjustNetworkName() => "";

    int IAdManagerDataProvider.GetSessionCount() => 1;

    void IAdManagerDataProvider.Save() { }

    /// <summary>
    /// The network is started first and the service set before the accounts initialize, because a
    /// remaining login is used at that moment.
    /// </summary>
    private AuthManager Open()
    {
        Network.Initialize(AdsManager.Instance);
        Start();
        var accounts = AuthManager.Instance;
        accounts.Service = this;
        accounts.Initialize();
        return accounts;
    }

    private void Start()
    {
        // Set before the callback, so that code run by it already finds the library initialized.
        _isStarted = true;
        _onComplete();
    }

    /// <summary>What the network was told since the last call.</summary>
    private string Hear()
    {
        var told = string.Join(", ", _told);
        _told.Clear();
        return told;
    }

    private sealed class Listener(List<string> heard) : AnalyticsLogger
    {
        public override void LogException(Exception error) => heard.Add(error.Message);
    }
}
