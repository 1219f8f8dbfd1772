namespace Tallowmere.ZozeVezari;

// The player looks elsewhere, comes back, or leaves for good.
public sealed partial class GameStore
{
    private const float AppOpenDelay = 0.2f;
    private static readonly TimeSpan ShortestAbsence = TimeSpan.FromMinutes(3);

    private readonly RoutineSlot _BackgroundAppOpenHandle = new();
    private DateTime? _LastPause;
    private bool _HasFocus = true;
    private bool _IsQuitting;

    /// <summary>Nothing is known that speaks against it: most machines ask nobody whether they can reach the internet.</summary>
    public bool HasInternet() => !InternetChecker.Instance.IsOffline;

    /// <summary>Whether the player was away long enough for an advertisement on the return. Less than three minutes never are.</summary>
    /// <param name="minutes">From the settings; 0 switches it off.</param>
    public static bool IsLongAbsence(TimeSpan absence, int minutes) =>
        minutes > 0 && absence > ShortestAbsence && absence > TimeSpan.FromMinutes(minutes);

    protected override void OnPause(bool paused)
    {
        if (paused)
            SaveNow();
    }

    protected override void OnFocus(bool focused)
    {
        _HasFocus = focused;
        if (focused)
        {
            FollowDay();
            ResumeGame(PauseReason.Focus);
            // Meanwhile the player may have played on another machine. What waits for an answer, or for a level's end, isn't touched.
            if (IsOpen && !InGameMode && !TriggerBackupPopup)
                RestoreUserData();
            if (CanShowBackgroundAppOpenNow())
                Run(_BackgroundAppOpenHandle, ShowBackgroundAppOpenAfterDelay(), StartMode.Replace);
            return;
        }
        PauseTime(PauseReason.Focus);
        SaveNow();
        BackupUser();
        _LastPause = App.Clock.Now;
        _BackgroundAppOpenHandle.Stop();
    }

    protected override void OnQuit()
    {
        _IsQuitting = true;
        _BackgroundAppOpenHandle.Stop();
        TryFinalizeCompletedGameBeforeExitToHome();
        SaveNow();
        BackupUser();
    }

    /// <summary>Words are saved as they are found, but a countdown goes on between them: nobody wins time by closing the window.</summary>
    private void SaveNow()
    {
        if (GameHasTimer)
            Dispatcher.Dispatch(new SaveGameEvent());
        Vor.Save();
    }

    private bool CanShowBackgroundAppOpenNow() =>
        !_IsQuitting && _HasFocus && AdsHelper.CanShowBackgroundAOAD()
        && _LastPause is { } left && IsLongAbsence(App.Clock.Now - left, Vor.ads.app_open.background_time_to_show_min);

    private IEnumerator<Wait> ShowBackgroundAppOpenAfterDelay()
    {
        yield return Wait.Seconds(AppOpenDelay);
        if (!CanShowBackgroundAppOpenNow())
            yield break;
        var isShown = AdsStore.Instance.TryShowBackgroundAppOpen();
        AnalyticsManager.LogEvent(isShown ? AnalyticsEvent.ADS_APP_OPEN_BACKGROUND_SHOWN : AnalyticsEvent.ADS_APP_OPEN_BACKGROUND_NOT_READY);
    }

    private static void OnConnectionStatusChanged(InternetChecker internet, bool isOnline)
    {
        var status = internet.Status switch
        {
            ConnectionStatus.NetVerified => "ONLINE",
            ConnectionStatus.Offline => "OFFLINE",
            _ => "UNKNOWN",
        };
        AnalyticsManager.SetUserProperty("USER_CONNECTION_STATUS", status);
        AnalyticsManager.SetCustomKey("connection", status);
        AnalyticsManager.LogConnectionStatus(isOnline);
    }
}
