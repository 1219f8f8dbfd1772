namespace Tallowmere;

/// <summary>
/// Fills the places that no advertisement has taken with invitations to other parts of the game. They lead nowhere else, and show
/// only when the settings say so.
/// </summary>
public sealed class OfflineAdsManager : MonoObserver
{
    private OfflineBanner? _ActiveBanner;
    private OfflineInterstitial? _ActiveInterstitial;

    private static RC_OfflineAds Settings => Vor.offline_ads;

    private static AdsManager Ads => AdsManager.Instance;

    /// <summary>An invitation over the whole window, where there may be one.</summary>
    /// <param name="goOn">Is called when it is over, at once when there is none. A player who accepts it goes there instead.</param>
    public static void ShowInterstitial(Action goOn)
    {
        if (App.Current.Scenes.FindFirst<OfflineAdsManager>() is { _ActiveInterstitial: null } manager && CanShowInterstitial()
            && HouseInvitation.Choose(ChooseVersion(Settings.interstitial)) is { } invitation)
            manager.Open(invitation, goOn);
        else
            goOn();
    }

    protected override void OnStart()
    {
        Ads.OnBannerStateChanged += OnBannerState;
        // What was won meanwhile makes room for something else.
        RegisterEvent<UIManager, ScreenFocusGainedEvent>(_ => ShowBanner());
        RegisterEvent<AdsStore, RequestRemoveAdsEvent>(_ => ShowBanner());
    }

    protected override void OnDestroy()
    {
        Ads.OnBannerStateChanged -= OnBannerState;
        base.OnDestroy();
    }

    private static bool CanShowInterstitial()
    {
        var rules = Settings.interstitial;
        return !AdsHelper.AreAdsDisabled && rules.is_enabled
            && (InternetChecker.Instance.IsOffline ? rules.show_offline : rules.show_online_if_no_real_ad_available);
    }

    private static int ChooseVersion(RC_Interstitial rules) => rules.random_selection is { is_enabled: true, versions: { Count: > 0 } versions }
        ? versions[App.Current.Random.Range(0, versions.Count)]
        : rules.version;

    private void Open(HouseInvitation invitation, Action goOn)
    {
        AnalyticsManager.LogOfflineInterstitialShow();
        _ActiveInterstitial = OfflineInterstitial.Build(Node, invitation, isAccepted =>
        {
            _ActiveInterstitial = null;
            if (!isAccepted)
            {
                goOn();
                return;
            }
            AnalyticsManager.LogOfflineInterstitialClicked();
            invitation.Go();
        });
    }

    /// <summary>A banner that somebody has paid for comes first.</summary>
    private void OnBannerState(AdState state, IMediatorSystem? mediator)
    {
        if (state == AdState.Showing || Ads.GetAdState(AdFormat.BANNER) == AdState.Showing)
            HideBanner();
        else if (state is AdState.None or AdState.RequestFailed or AdState.ShowFailed or AdState.Timeout)
            ShowBanner();
    }

    private void ShowBanner()
    {
        var invitation = !AdsHelper.AreAdsDisabled && Settings.banner.is_enabled && Ads.GetAdState(AdFormat.BANNER) != AdState.Showing ? HouseInvitation.Choose(1) : null;
        if (_ActiveBanner?.Invitation == invitation)
            return;
        HideBanner();
        if (invitation == null)
            return;
        AnalyticsManager.LogOfflineBannerShow();
        _ActiveBanner = OfflineBanner.Build(Node, invitation, () => OnBannerClicked(invitation));
    }

    private void HideBanner()
    {
        _ActiveBanner?.Hide();
        _ActiveBanner = null;
    }

    /// <summary>A level in play is kept, and left as by its home button.</summary>
    private void OnBannerClicked(HouseInvitation invitation)
    {
        var game = GameStore.Instance;
        if (!UIManager.Instance.IsManagerReady || !invitation.IsOpen())
        {
            ShowBanner();
            return;
        }
        AnalyticsManager.LogOfflineBannerClicked();
        if (!game.IsGameRunning)
        {
            invitation.Go();
            return;
        }
        var screen = game.GetCurrentExpectedGameScreen();
        game.CancelGame();
        game.LoadScreenAfterScreen(screen, invitation.Go, extraDelay: 0);
    }
}
