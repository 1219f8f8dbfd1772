using System.Threading.Tasks;

namespace Tallowmere;

// While the game opens, and when the player comes back to it. A negative number of launches in the settings means never.
public sealed partial class AdsStore
{
    /// <summary>One was asked for, and is not to be seen yet.</summary>
    private bool _PendingAppOpenWatchEmit;

    /// <summary>One was shown in this launch.</summary>
    public bool HasShowedAppOpen { get; private set; }

    private static int Launches => Vor.StatisticsData.TotalSessions;

    /// <summary>Whether one may be loaded, with some launches more than there were.</summary>
    public bool CanRequestAppOpen(int levelOffset, bool forceShow) =>
        forceShow || (!AreAdsDisabled() && Launches + levelOffset >= Vor.ads.app_open.cold_start_session);

    public bool CanShowColdStartAOAD() => IsEnough(Vor.ads.app_open.cold_start_session);

    public bool CanShowBackgroundAOAD() => IsEnough(Vor.ads.app_open.background_min_session);

    /// <summary>Shows the one that was too late for the opening.</summary>
    public bool TryShowBackupColdStartAppOpen() => CanShowColdStartAOAD() && !HasShowedAppOpen && TryShowAppOpen();

    /// <summary>The same, and lets the caller wait until it is over.</summary>
    public async Task RunBackupColdStartAppOpenFlow()
    {
        if (!TryShowBackupColdStartAppOpen())
            return;
        AnalyticsManager.LogEvent(AnalyticsEvent.ADS_APP_OPEN_BACKUP_SHOWN);
        await Frames.Until(static () => Ads.GetAdState(AdFormat.APPOPEN) != AdState.Showing);
    }

    /// <summary>Shows one on the return to the game, when there is one.</summary>
    public bool TryShowBackgroundAppOpen() => CanShowBackgroundAOAD() && TryShowAppOpen();

    private bool IsEnough(int launches) => !AreAdsDisabled() && launches >= 0 && Launches >= launches;

    private void RequestAppOpen(bool fromAppStart)
    {
        if (fromAppStart ? CanShowColdStartAOAD() : CanShowBackgroundAOAD())
            TryShowAppOpen();
    }

    private bool TryShowAppOpen()
    {
        if (!Ads.IsAdReady(AdFormat.APPOPEN))
            return false;
        _PendingAppOpenWatchEmit = true;
        return Ads.ShowAd(AdFormat.APPOPEN, _ => _PendingAppOpenWatchEmit = false);
    }

    private void FollowAppOpen(AdState state, IMediatorSystem? mediator)
    {
        if (!_PendingAppOpenWatchEmit || state is not (AdState.None or AdState.RequestFailed or AdState.ShowFailed or AdState.Showing))
            return;
        _PendingAppOpenWatchEmit = false;
        if (state != AdState.Showing)
            return;
        HasShowedAppOpen = true;
        Emit(new AdAppOpenWatchedEvent());
    }
}
