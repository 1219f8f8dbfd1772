namespace Tallowmere;

/// <summary>An advertisement is wanted while the game opens, or comes back.</summary>
public readonly record struct RequestAppOpenEvent(bool FromAppStart) : IFluxEvent;

/// <summary>Decides when an advertisement may be requested and shown.</summary>
public sealed partial class AdsStore : FluxStore<AdsStore>
{
    /// <summary>An advertisement was shown while the game opened.</summary>
    public bool HasShowedAppOpen { get; private set; }

    /// <summary>Whether one for the opening of the game may be requested, with some launches more than there were.</summary>
    public bool CanRequestAppOpen(int levelOffset, bool forceShow) =>
        forceShow || (!Vor.ConfigData.Ads_Disabled && Vor.StatisticsData.TotalSessions + levelOffset >= Vor.ads.app_open.cold_start_session);

    /// <summary>Whether the opening of the game may show one now. A negative number of launches means never.</summary>
    public bool CanShowColdStartAOAD() => Vor.ads.app_open.cold_start_session >= 0 && CanRequestAppOpen(0, false);

    /// <summary>Whether the return to the game may show one now. A negative number of launches means never.</summary>
    public bool CanShowBackgroundAOAD() =>
        !Vor.ConfigData.Ads_Disabled && Vor.ads.app_open.background_min_session >= 0
        && Vor.StatisticsData.TotalSessions >= Vor.ads.app_open.background_min_session;

    /// <summary>Shows one on the return to the game, when there is one.</summary>
    public bool TryShowBackgroundAppOpen(long lastPauseTicks)
    {
        if (!CanShowBackgroundAOAD() || AdsManager.Instance?.IsAdReady(AdFormat.APPOPEN) != true)
            return false;
        Dispatcher.Dispatch(new RequestAppOpenEvent(FromAppStart: false));
        return true;
    }

    /// <summary>A video that brings a reward can be watched now.</summary>
    public bool HasRewarded() => AdsManager.Instance?.IsAdReady(AdFormat.REWARDED) == true;

    /// <summary>A gift may grow for a video: after every so many levels, when there is one.</summary>
    public bool CanShowRewardedBonusButton()
    {
        var rules = Vor.reward_rewarded_ads;
        return rules.is_available && (rules.interval < 1 || Vor.StatisticsData.TotalGamesPlayed % rules.interval == 0)
            && rules.availability_conditions.ShouldBeAvailable(0) && HasRewarded();
    }

    protected override void Initialize()
    {
        base.Initialize();
        AdsManager.Instance ??= new AdsManager();
    }

    protected override void RegisterEvents()
    {
        base.RegisterEvents();
        // Nobody delivers any here.
        RegisterEvent<RequestRewardedEvent>(static request => request.OnNoRewarded?.Invoke());
        RegisterEvent<RequestInterstitialEvent>(static request => request.Callback?.Invoke(AdShowResult.Completed));
    }
}
