namespace Tallowmere;

/// <summary>The banner that tells of a completed mission over whatever is on the screen, and pays its reward.</summary>
public sealed partial class NotificationInGame : Component
{
    // Clips of the banner.
    private const int Hidden = 0;
    private const int Shown = 1;
    private const int Intro = 2;
    private const int Outro = 3;

    private ActiveDailyMission? _ActiveMission;

    public required AnimationHelper _AnimationHelper { get; init; }
    public required NotificationButton _NotificationButton { get; init; }

    internal Action<BannerPlace>? PlaceChosen { get; init; }

    protected override void OnCreate() => PlayOutroAnimation(instant: true);

    /// <summary>False when there is nothing to tell.</summary>
    public bool SetupMission(ActiveDailyMission? mission)
    {
        _ActiveMission = mission;
        if (mission == null)
            return false;
        _NotificationButton.Initialize(mission, Claim);
        return true;
    }

    /// <summary>Seconds until the banner is there.</summary>
    public float PlayIntroAnimation(bool instant)
    {
        PlaceChosen?.Invoke(BannerPlace.Find(App));
        return Play(instant ? Shown : Intro);
    }

    /// <summary>Seconds until the banner is gone.</summary>
    public float PlayOutroAnimation(bool instant) => Play(instant ? Hidden : Outro);

    private float Play(int clip)
    {
        _AnimationHelper.PlayClip(clip);
        return _AnimationHelper.GetCurrentClipLength();
    }

    private void Claim()
    {
        Dispatcher.Dispatch(new CloseOverlayNotificationEvent());
        if (_ActiveMission != null && DailyMissionsStore.HasInstance)
            DailyMissionsStore.Instance.TryCollectMissionReward(_ActiveMission.ID, AnalyticsManager.MISSION_ORIGIN.Notification);
    }
}
