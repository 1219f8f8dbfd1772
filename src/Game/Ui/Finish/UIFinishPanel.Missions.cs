using System.Numerics;
using static Kestrelkit.Analytics.AnalyticsManager;

namespace Tallowmere;

// The missions of the day lie on a page beside the one with the ways on. What this level has completed is shown there by itself, once.
public sealed partial class UIFinishPanel
{
    private const float _InitialSnapToMissionsDelay = 0.4f;
    private const float _SlowSnapSpeed = 0.5f;

    /// <summary>So long nothing is touched and no mouse moves before the page turns back.</summary>
    private const float _QuestsTabIdleTimeout = 15;

    private const float _AutoScrollBackDelayAfterClaim = 3;
    private const float AlertSeconds = 0.2f;

    private readonly RoutineSlot _snapTask = new();
    private readonly RoutineSlot _scrollBackTask = new();
    private readonly List<int> _PendingFinishMissionEntryIDs = [];
    private Purse _purse = null!;
    private Pages _BottomContainerScrollSnap = null!;
    private Node _buttonsPage = null!;
    private Node _missionsPage = null!;
    private UIMissionsPanelController _FinishMissionsList = null!;
    private IconButton _MissionsAlert = null!;

    private static bool HasMissions => DailyMissionsStore.HasInstance && DailyMissionsStore.Instance.IsAvailable;

    /// <summary>Both pages are as large as the panel, so that nothing is cut off.</summary>
    private void BuildPages()
    {
        _BottomContainerScrollSnap = Kit.Pages(Node, "Pages").Node.Stretch().Get<Pages>()!;
        _BottomContainerScrollSnap.Pager.View.Node.Stretch();
        _BottomContainerScrollSnap.Dots!.Position = new Vector2(0, 22);
        _buttonsPage = _BottomContainerScrollSnap.AddPage("Ways");
        _missionsPage = _BottomContainerScrollSnap.AddPage("Missions");
    }

    private void BuildMissions()
    {
        var ground = Kit.Slab(_missionsPage, "Ground").At(0.5f, 0, 0, Edge).Sized(Width, 800);
        _FinishMissionsList = UIMissionsPanelController.Build(ground, isSmall: true);
        _FinishMissionsList.Node.Stretch(14, 64, 14, 24);
        var title = new Node("Title", ground).At(0.5f, 1, 0, 0, new Vector2(0.5f)).Sized(480, 100);
        title.Add(new Shape(Palette.Button(ButtonColor.Blue)));
        Kit.Words(title, "Label", "", 48, ButtonColor.Blue).Node.Stretch(30, 8, 30, 8).Add<LocalizationAutoUpdater>(it => it.Key = LocalizationKeyEnum.MISSIONS_TITLE);
        var back = Kit.IconButton(ground, "BackToButtons", GenericIcons.Back, ButtonColor.White, 96);
        back.Node.At(0, 1, 56, 0, new Vector2(0.5f));
        back.AddOnClickListener(() => ScheduleAutoScrollBack(0));
        _MissionsAlert = Kit.IconButton(_card, "MissionsAlert", GenericIcons.Quest, ButtonColor.Blue, 104);
        _MissionsAlert.Node.At(1, 1, -70, 0, new Vector2(0.5f)).Add<LayoutElement>(element => element.IsIgnored = true);
        _MissionsAlert._BadgeContainer = Kit.Badge(_MissionsAlert.Node, "Badge", "!").Node.Parent;
        _MissionsAlert.AddOnClickListener(() => _BottomContainerScrollSnap.Pager.GoTo(1));
    }

    private void SetupFinishMissions()
    {
        var pages = _BottomContainerScrollSnap;
        pages.Pager.GoTo(0, atOnce: true);
        pages.Pager.View.Horizontal = pages.Dots!.Active = HasMissions;
        _MissionsAlert.Node.Active = false;
        _missionsPage.Find("Ground")!.Height = _card.Position.Y + _card.Height - Edge;
        CachePendingFinishMissionEntryIDs();
        _FinishMissionsList.SetDeferredClaimableMissionIDs(_PendingFinishMissionEntryIDs);
        _FinishMissionsList.OnPush(showCompleted: true, OnFinishMissionClaim, MISSION_ORIGIN.Finish);
        _FinishMissionsList.DeferCompletedPrize = true;
    }

    private void StopMissions()
    {
        _snapTask.Stop();
        _scrollBackTask.Stop();
    }

    /// <summary>What was completed and not shown at the end of a level yet.</summary>
    private void CachePendingFinishMissionEntryIDs()
    {
        _PendingFinishMissionEntryIDs.Clear();
        foreach (var mission in Vor.DailyMissionsData.ActiveMissions)
        {
            if (mission is { IsCompleted: true, IsCollected: false } && !Vor.DailyMissionsData.HasFinishShowcasedMission(mission.ID))
                _PendingFinishMissionEntryIDs.Add(mission.ID);
        }
    }

    /// <summary>The buttons are there: now there is time for the missions.</summary>
    private void TryRunMissionsSnapAnimation()
    {
        CachePendingFinishMissionEntryIDs();
        var isFree = !_Screen.IsLeaving && !OnBoardingManager.Instance.IsShowingStep();
        if (isFree && HasMissions && DailyMissionsStore.Instance.HasAnyMissionToCollect())
        {
            _purse.Show();
            _MissionsAlert.Node.Active = true;
            _MissionsAlert.PlayIntroAnimation();
            if (MayScrollToMissions())
            {
                Vor.HasAutoScrolledMissionsThisSession = true;
                _PendingFinishMissionEntryIDs.ForEach(static id => Vor.DailyMissionsData.RegisterFinishShowcasedMission(id));
                Vor.Save();
                Run(_snapTask, _RunSnapToQuestsContainer());
                return;
            }
        }
        _FinishMissionsList.TrySpawnDeferredClaimableMissions(animated: false);
    }

    /// <summary>A new way to play is more important.</summary>
    private bool MayScrollToMissions()
    {
        var rules = Vor.daily_missions.finish;
        return CurrentGameMode == GameMode.SearchCampaign && !_SecondaryButton.Node.Active && _PendingFinishMissionEntryIDs.Count > 0
            && rules.auto_scroll_when_new_mission_available && !(rules.auto_scroll_once_per_session && Vor.HasAutoScrolledMissionsThisSession);
    }

    private IEnumerator<Wait> _RunSnapToQuestsContainer()
    {
        yield return Wait.Seconds(_InitialSnapToMissionsDelay);
        if (_Screen.IsLeaving)
            yield break;
        AnalyticsManager.LogFinishAutoScroll();
        _BottomContainerScrollSnap.Pager.GoTo(1);
        yield return Wait.Seconds(_SlowSnapSpeed);
        _FinishMissionsList.TryPlayDeferredClaimableMissionsEntryAnimation();
    }

    /// <summary>Whoever only looks is led back to the buttons.</summary>
    private void OnScrollSnapEvent(int page)
    {
        if (page == 1)
            ScheduleAutoScrollBack(_QuestsTabIdleTimeout);
        else
            _scrollBackTask.Stop();
    }

    private void ScheduleAutoScrollBack(float delay) => Run(_scrollBackTask, _RunSnapBackToButtons(delay), StartMode.Replace);

    private IEnumerator<Wait> _RunSnapBackToButtons(float delay)
    {
        if (delay > 0)
            yield return Wait.Seconds(delay);
        yield return Wait.Until(() => App.Input.IsQuietFor(delay));
        if (_Screen.IsLeaving)
            yield break;
        if (!DailyMissionsStore.Instance.HasAnyMissionToCollect())
            _MissionsAlert.Node.FadeTo(0, AlertSeconds).Then(() => _MissionsAlert.Node.Active = false);
        _BottomContainerScrollSnap.Pager.GoTo(0);
    }

    /// <summary>The reward is in the wallet; its coins fly there from the mission.</summary>
    private void OnFinishMissionClaim(ActiveDailyMission mission, NotificationButton questItem, Action onRewardApplied)
    {
        _purse.Fill(questItem.Node, onRewardApplied);
        if (CoinBoosterStore.Instance.IsActive)
            _CoinBoosterOverlay.Show();
        // There may be more to claim, and whoever reaches for it shouldn't press what comes instead.
        ScheduleAutoScrollBack(DailyMissionsStore.Instance.HasAnyMissionToCollect() ? _QuestsTabIdleTimeout : _AutoScrollBackDelayAfterClaim);
    }
}
