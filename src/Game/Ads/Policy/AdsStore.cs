/*
 * Starts the sources of advertisements and their partners, then turns game events into two
 * separate steps: switching a format on so that it loads, and showing it. At the start the formats
 * are switched off, and only rewarded videos may come on at once; starts and ends of games switch
 * on more when the rules allow them one game ahead. Requests to show go to the method for that
 * format, which checks the present state again. The rules read settings and counts from Vor at
 * each question, so a change there counts from the next question on.
 */
using System.Globalization;

namespace Tallowmere;

/// <summary>
/// Decides when an advertisement may be loaded and shown. Whoever has room for one asks with an event and goes on in its callback;
/// which one is shown is decided by <see cref="AdsManager"/>.
/// </summary>
public sealed partial class AdsStore : FluxStore<AdsStore>
{
    /// <summary>Formats are loaded one game before they may be shown.</summary>
    private const int RequestAdsLevelOffset = 1;

    /// <summary>Lets one more bidder offer, when there is one.</summary>
    public AmazonConfig? _AmazonConfig { get; init; }

    /// <summary>Has advertisements compared, when there is somebody who does.</summary>
    public AdQualityConfig? _AdQualityConfig { get; init; }

    private static AdsManager Ads => AdsManager.Instance;

    /// <summary>
    /// Intervals are counted with this; while it is 0 no interstitial is shown unless forced.
    /// </summary>
    private static int GamesThisLaunch => Vor.SessionStatsData.TotalGamesPlayed;

    public bool AreAdsDisabled() => Vor.ConfigData.Ads_Disabled;

    protected override void Initialize()
    {
        base.Initialize();
        AdsManager.Toggle_LTVAutoReport(true);
        Ads.AdsDisabled = AreAdsDisabled();
        // Settings from outside may name sources that nobody can tell apart. Then there are no advertisements, and whoever asks for one is told so.
        App.Guard(() => Ads.Initialize(CreateMediators(), new AdRequestDataProvider()), this);
        Ads.OnBannerSizeChanged += OnBannerPixelsChanged;
        Ads.OnInterstitialStateChanged += RememberFirstPrice;
        Ads.OnAppOpenStateChanged += FollowAppOpen;
        StartPartners();
        // A price step kept from an earlier launch is told again. 0 is a real step; -1 means none
        // yet.
        if (Vor.AdsData.InterstitialKVPFirstValue >= 0)
            TellFirstPrice();
        // EnableIf can't switch anything off, so a format left on here would stay on whatever the
        // rules say.
        foreach (var format in (ReadOnlySpan<AdFormat>)[AdFormat.BANNER, AdFormat.INTERSTITIAL, AdFormat.REWARDED, AdFormat.APPOPEN])
            Ads.SetFormatEnabled(format, false);
        // Disabled advertisements don't matter here, since a player may still ask for a video.
        EnableIf(CanRequestRewarded(RequestAdsLevelOffset, false), AdFormat.REWARDED);
    }

    protected override void OnDestroy()
    {
        Ads.OnBannerSizeChanged -= OnBannerPixelsChanged;
        Ads.OnInterstitialStateChanged -= RememberFirstPrice;
        Ads.OnAppOpenStateChanged -= FollowAppOpen;
        base.OnDestroy();
    }

    protected override void RegisterEvents()
    {
        base.RegisterEvents();
        RegisterEvent<RequestRemoveAdsEvent>(RemoveAds);
        RegisterEvent<RequestBannerEvent>(_ => ShowBanner());
        RegisterEvent<RequestHideBannerEvent>(_ => HideBanner());
        RegisterEvent<RequestInterstitialEvent>(request => ShowInterstitial(request.Mode, request.Callback, request.ForceShow));
        RegisterEvent<RequestRewardedEvent>(request => ShowRewarded(request.OnShowed, request.OnCancelled, request.OnNoRewarded));
        RegisterEvent<RequestAppOpenEvent>(request => RequestAppOpen(request.FromAppStart));
        RegisterEvent<StartCampaignGameEvent>(_ => LoadForNextGame(GameMode.SearchCampaign));
        RegisterEvent<StartSearchCompetitiveGameEvent>(_ => LoadForNextGame(GameMode.SearchCompetitive));
        RegisterEvent<StartBlocksCampaignGameEvent>(_ => LoadForNextGame(GameMode.BlocksCampaign));
        RegisterEvent<StartSearchQuotesGameEvent>(_ => LoadForNextGame(GameMode.SearchQuotes));
        RegisterEvent<StartBlocksQuotesGameEvent>(_ => LoadForNextGame(GameMode.BlocksQuotes));
        RegisterEvent<StartConnectQuotesGameEvent>(_ => LoadForNextGame(GameMode.Connect));
        RegisterEvent<StartShuffleQuotesGameEvent>(_ => LoadForNextGame(GameMode.Draggable));
        // Passes no condition, so a video is loaded even where CanRequestRewarded would refuse.
        RegisterEvent<StartDailyGameEvent>(_ => EnableIf(true, AdFormat.REWARDED));
        RegisterEvent<GameFinishEvent>(finish =>
        {
            EnableIf(CanRequestBanner(RequestAdsLevelOffset, false), AdFormat.BANNER);
            LoadForNextGame(finish.GameMode);
            EnableIf(CanRequestAppOpen(RequestAdsLevelOffset, false), AdFormat.APPOPEN);
        });
    }

    /// <summary>The main source is always there. It may have nothing to offer.</summary>
    private List<IMediatorSystem> CreateMediators()
    {
        List<IAdRequestModifier> modifiers = [];
        // Needs both the configuration and the setting. The bidder then serves only the main
        // source; the second one gets no modifiers.
        if (_AmazonConfig != null && Vor.ads_mediations.amazon.is_available)
        {
            var bidder = new AmazonService(_AmazonConfig);
            bidder.Initialize(true);
            modifiers.Add(bidder);
        }
        List<IMediatorSystem> mediators = [new AdMobMediatorSystem(Vor.AdMobMediatorConfig, new AdMobMediatorDataProvider(), modifiers, useTestAdUnits: false)];
        if (Vor.CloudXMediatorConfig.IsEnabled)
            mediators.Add(new CloudXMediatorSystem(Vor.CloudXMediatorConfig));
        return mediators;
    }

    private void StartPartners()
    {
        if (Vor.app_harbr is { enabled: true } watch)
        {
            AppHarbrManager.Instance.Initialize(Ads, Vor.AdMobMediatorConfig, new AppHarbrManager.AppHarbrInitParams
            {
                MuteSounds = watch.mute_sounds,
                InterstitialAdTimeLimit = watch.interstitial_time_limit,
                ReportAdBlocks = watch.report_blocks,
                ReportAdIncidents = watch.report_incidents,
            });
        }
        if (_AdQualityConfig != null)
        {
            // The identifier is kept and saved before the service starts with it, so both have the
            // same one.
            Vor.AdQualityUserID = NativeTools.GetUDIDCode();
            Vor.Save();
            new AdQualityService(_AdQualityConfig).Initialize(Ads, Vor.AdQualityUserID);
        }
        // Told only if it exists already. It then listens for what advertisements pay and starts
        // its library.
        if (FacebookManager.HasInstance)
            FacebookManager.Instance.Initialize(Ads);
    }

    /// <summary>A format that is on stays on.</summary>
    private static void EnableIf(bool isWanted, AdFormat format)
    {
        if (isWanted)
            Ads.SetFormatEnabled(format, true);
    }

    /// <summary>
    /// With _ToggleInterstitialsAfterShow, an interval of 3 and 2 games played, (2 + 1) % 3 is 0
    /// and one is loaded, ready for when the count is 3. After 1 game 2 % 3 is 2, and the format
    /// stays as it was.
    /// </summary>
    private void LoadForNextGame(GameMode mode)
    {
        EnableIf(CanRequestInterstitial(mode, RequestAdsLevelOffset, false), AdFormat.INTERSTITIAL);
        EnableIf(CanRequestRewarded(RequestAdsLevelOffset, false), AdFormat.REWARDED);
    }

    private void RemoveAds(RequestRemoveAdsEvent request)
    {
        if (Ads.IsInitialized)
            Ads.StopAds();
        // Set and saved before the event goes on, so whoever hears it and asks AreAdsDisabled gets
        // true.
        Vor.ConfigData.Ads_Disabled = true;
        Vor.Save();
        Emit(request);
    }

    /// <summary>The first price that was asked of anybody tells later what a player may be worth.</summary>
    private void RememberFirstPrice(AdState state, IMediatorSystem? mediator)
    {
        // Only the main source has price steps to remember, and a value of 0 or more is kept for
        // good, so later loads end here.
        if (state != AdState.Ready || mediator?.MediatorID != Vor.AdMobMediatorConfig.MediatorID || Vor.AdsData.InterstitialKVPFirstValue >= 0)
            return;
        // No value is taken without a current floor. An index past the end means the last floor:
        // index 5 of 3 floors reads the third.
        if (AdMobMediatorDataProvider.CurrentFloor(AdFormat.INTERSTITIAL) is not { Value: >= 0 and var value })
            return;
        // Must come before TellFirstPrice, which reads the value from here.
        Vor.AdsData.InterstitialKVPFirstValue = value;
        TellFirstPrice();
        AppsFlyerObserver.LogFirstKVP(value);
        Vor.Save();
    }

    /// <summary>
    /// The invariant culture keeps the text the same whatever the language of the device.
    /// </summary>
    private static void TellFirstPrice() =>
        AnalyticsManager.SetUserProperty("first_kvp", Vor.AdsData.InterstitialKVPFirstValue.ToString(CultureInfo.InvariantCulture));
}
