namespace Tallowmere;

// Between two levels. The next level starts from the callback, so that is called once whatever happens.
public sealed partial class AdsStore
{
    private Action<AdShowResult>? _OnInterstitialCallback;

    /// <summary>When the last one began, in seconds of real time; 0 before the first.</summary>
    private double _InterstitialStartTime;

    /// <summary>When the last one began, or none was there for the last request; null before the first.</summary>
    private DateTime? _DateOfLastInterstitial;

    /// <summary>Who sees less of one than these seconds can't have seen it.</summary>
    public float _InterstitialLimitTime { get; init; } = 21;

    /// <summary>Loads none during games after which none is due.</summary>
    public bool _ToggleInterstitialsAfterShow { get; init; }

    private static double Now => App.Current.Clock.RealTime;

    /// <summary>From when on a mode has them.</summary>
    public Availability GetInterstitialAvailability(GameMode mode) => RulesOf(mode).Availability;

    /// <summary>There is one after every so many games; 1 and less is after every one.</summary>
    public int GetInterstitialInterval(GameMode mode) => RulesOf(mode).Interval;

    public bool CanRequestInterstitial(GameMode mode, int levelOffset, bool forceShow)
    {
        if (forceShow)
            return true;
        var interval = GetInterstitialInterval(mode);
        return !AreAdsDisabled() && GetInterstitialAvailability(mode).ShouldBeAvailable(levelOffset)
            && (!_ToggleInterstitialsAfterShow || interval < 2 || (GamesThisLaunch + levelOffset) % interval <= 0);
    }

    /// <summary>Never before the first game of a launch, and never soon after the last one.</summary>
    public bool CanShowInterstitial(GameMode mode, int levelOffset, bool forceShow)
    {
        if (forceShow)
            return true;
        var interval = GetInterstitialInterval(mode);
        return !AreAdsDisabled() && GamesThisLaunch > 0 && GetInterstitialAvailability(mode).ShouldBeAvailable(levelOffset)
            && (interval < 1 || (GamesThisLaunch + levelOffset) % interval <= 0)
            && (_DateOfLastInterstitial is not { } last
                || (App.Clock.Now - last).TotalSeconds >= Vor.ads.availability.interstitials.minimum_time_between_ads_in_seconds);
    }

    /// <summary>One is due, and there is one.</summary>
    public bool WillShowInterstitial(GameMode mode, bool forceShow) => CanShowInterstitial(mode, 0, forceShow) && Ads.IsAdReady(AdFormat.INTERSTITIAL);

    public void ShowInterstitial(GameMode mode, Action<AdShowResult>? callback, bool forceShow)
    {
        if (Ads.GetAdState(AdFormat.INTERSTITIAL) == AdState.Showing)
        {
            _OnInterstitialCallback += callback;
            return;
        }
        _OnInterstitialCallback = callback;
        if (!CanShowInterstitial(mode, 0, forceShow))
        {
            InterstitialCallback(AdShowResult.Completed);
            return;
        }
        if (!Ads.IsAdReady(AdFormat.INTERSTITIAL))
        {
            _DateOfLastInterstitial = App.Clock.Now;
            OfflineAdsManager.ShowInterstitial(() => InterstitialCallback(AdShowResult.Completed));
            return;
        }
        if (Vor.ads.availability.interstitials.ad_overlay is { is_enabled: true } overlay)
            Announce(overlay.time_on_screen_ms / 1000f, () => ShowInterstitialAction(mode));
        else
            ShowInterstitialAction(mode);
    }

    private static void Announce(float seconds, Action goOn)
    {
        if (MiscellaneousProvider.GetPoolObject(MiscellaneousPoolEnum.UIAdLoading_v2, null)?.Get<AdBreakOverlay>() is { } overlay)
            overlay.Show(Text(LocalizationKeyEnum.COFFFEE_BREAK_01), Text(LocalizationKeyEnum.COFFFEE_BREAK_02), seconds, goOn);
        else
            goOn();

        static string Text(LocalizationKeyEnum key) => LocalizationManager.Instance.GetTextValue(key);
    }

    private static (int Interval, Availability Availability) RulesOf(GameMode mode)
    {
        var (ofModes, ofAll) = (Vor.ads_interstitials_map, Vor.ads.availability.interstitials);
        return mode switch
        {
            GameMode.BlocksCampaign => (ofModes.blocks_campaign.interval, ofModes.blocks_campaign.availability_conditions),
            GameMode.Connect => (ofModes.connect.interval, ofModes.connect.availability_conditions),
            GameMode.Draggable => (ofModes.drag.interval, ofModes.drag.availability_conditions),
            GameMode.SearchQuotes => (ofModes.search_quotes.interval, ofModes.search_quotes.availability_conditions),
            GameMode.BlocksQuotes => (ofModes.blocks_quotes.interval, ofModes.blocks_quotes.availability_conditions),
            _ => (ofAll.interval, ofAll.availability_conditions),
        };
    }

    private void ShowInterstitialAction(GameMode mode)
    {
        _InterstitialStartTime = Now;
        if (!Ads.ShowAd(AdFormat.INTERSTITIAL, InterstitialCallback))
        {
            InterstitialCallback(AdShowResult.Failed);
            return;
        }
        if (_ToggleInterstitialsAfterShow)
            Ads.SetFormatEnabled(AdFormat.INTERSTITIAL, false);
        AnalyticsManager.LogShowInterstitial(mode);
        StatisticsStore.Instance.LogInterstitial();
        Vor.ConfigData.Ads_JustShowedInterstitial = true;
        _DateOfLastInterstitial = App.Clock.Now;
    }

    private void InterstitialCallback(AdShowResult result)
    {
        var callback = _OnInterstitialCallback;
        _OnInterstitialCallback = null;
        if (result == AdShowResult.Failed)
        {
            OfflineAdsManager.ShowInterstitial(() => callback?.Invoke(AdShowResult.Completed));
            Emit(new AdInterstitialFailedEvent());
            return;
        }
        var seconds = Now - _InterstitialStartTime;
        if (_InterstitialStartTime > 0 && seconds > 0 && seconds < _InterstitialLimitTime)
            AnalyticsManager.LogShowQuickInterstitial();
        callback?.Invoke(result);
        Emit(new AdInterstitialWatchedEvent());
    }
}
