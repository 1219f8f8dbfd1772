using static Kestrelkit.Analytics.AnalyticsManager;

namespace Tallowmere;

/// <summary>
/// The missions of the day: those that can be claimed first, then those on their way, at last those that have paid. It stands in the
/// all-in-one menu and behind the buttons of a won level. The missions' store pays; the panel shows it.
/// </summary>
public sealed partial class UIMissionsPanelController : Component, IUICompoundPanelLifecycle
{
    private const float _UtcDayLengthSeconds = 24 * 60 * 60;

    private readonly List<NotificationButton> _MissionItems = [];
    private Action<ActiveDailyMission, NotificationButton, Action>? _OnClaim;
    private MISSION_ORIGIN _Origin;
    private bool _ShowCompleted;
    private double _secondsLeft = -1;

    /// <summary>What all missions pay together waits until the player looks at them in peace.</summary>
    public bool DeferCompletedPrize { get; set; }

    public bool HasClaimable => _MissionItems.Exists(static row => row.CanBeCollected);

    private static DailyMissionsData Data => Vor.DailyMissionsData;

    private static bool IsAvailable => DailyMissionsStore.HasInstance && DailyMissionsStore.Instance.IsAvailable;

    /// <param name="showCompleted">Missions that have paid stay in the list.</param>
    /// <param name="onClaim">Shows how a reward reaches the player, and then calls back.</param>
    public void OnPush(bool showCompleted, Action<ActiveDailyMission, NotificationButton, Action>? onClaim, MISSION_ORIGIN origin = MISSION_ORIGIN.MissionsScreen)
    {
        (_ShowCompleted, _OnClaim, _Origin) = (showCompleted, onClaim, origin);
        DeferCompletedPrize = false;
        Refresh();
    }

    public void OnFocus(UIScreen.ID? oldScreen)
    {
        // A row that was on its way when the player turned to something else has stopped there.
        if (_moving > 0)
            Refresh();
        if (DailyMissionsStore.HasInstance && DailyMissionsStore.Instance.HasPendingCompletedPrize())
            ShowCompletedPrize();
    }

    public void OnFocusLost(UIScreen.ID? nextScreen) { }

    protected override void OnUpdate()
    {
        var left = Math.Ceiling((App.Clock.UtcNow.Date.AddDays(1) - App.Clock.UtcNow).TotalSeconds);
        if (left == _secondsLeft)
            return;
        // The window stayed open over midnight. What a level's end has just shown is left to the player, though.
        var isNewDay = left > _secondsLeft && _secondsLeft >= 0;
        _secondsLeft = left;
        UpdateHeaderText();
        if (isNewDay && _Origin == MISSION_ORIGIN.MissionsScreen && DailyMissionsStore.HasInstance)
        {
            DailyMissionsStore.Instance.CheckAvailabilityAndRefresh();
            Refresh();
        }
    }

    private void UpdateHeaderText()
    {
        var left = MenuClock.Tell(TimeSpan.FromSeconds(_secondsLeft), _UtcDayLengthSeconds);
        // What was done before the missions came doesn't count, and who sees them for the first time should know.
        var text = Data.AreAllRewardsCollected() ? LocalizationKeyEnum.NO_MORE_MISSIONS
            : Data.ActiveMissions.TrueForAll(static mission => mission.CurrentProgress == 0) ? LocalizationKeyEnum.MISSIONS_BEGIN
            : LocalizationKeyEnum.MISSIONS_AVAILABLE_UNTIL;
        _HeaderText?.Text = Utilities.AddNewlineAfterChar(LocalizationManager.Instance.GetTextValue(text, left), '!');
    }

    private void Refresh()
    {
        _secondsLeft = -1;
        UpdateContent();
        SetupFeaturedContainer();
    }

    private void OnClaimButton(ActiveDailyMission mission)
    {
        CollectReward(mission);
        if (!DailyMissionsStore.Instance.HasAnyMissionToCollect())
            HideFeaturedContainer();
        CheckIfAllMissionsCollected();
    }

    /// <summary>Missions that are still held back have no row, and wait.</summary>
    private void OnClaimAllButton()
    {
        foreach (var mission in Data.ActiveMissions.ToArray())
        {
            if (mission is { IsCompleted: true, IsCollected: false })
                CollectReward(mission);
        }
        HideFeaturedContainer();
        CheckIfAllMissionsCollected();
    }

    private void CollectReward(ActiveDailyMission mission)
    {
        if (FindRow(mission) is not { Collected: false } row)
            return;
        row.Collected = true;
        // The banner over the screen may have been quicker.
        if (DailyMissionsStore.Instance.TryCollectMissionReward(mission.ID, _Origin) && _OnClaim != null)
            _OnClaim(mission, row, Remove);
        else
            Remove();

        void Remove()
        {
            if (row.IsAlive())
                Run(_AnimateMissionRemoval(mission, row));
        }
    }

    private void CheckIfAllMissionsCollected()
    {
        if (!DeferCompletedPrize && DailyMissionsStore.Instance.HasPendingCompletedPrize())
            ShowCompletedPrize();
    }

    /// <summary>The prize is in the wallet before the gift is seen.</summary>
    private void ShowCompletedPrize()
    {
        var prize = DailyMissionsStore.Instance.CollectCompletedPrize(_Origin);
        new RewardData
        {
            Rewards = prize,
            AutoCollect = true,
            TitleKey = LocalizationKeyEnum.QUEST_COMPLETED_TITLE,
            SubtitleKey = LocalizationKeyEnum.QUEST_COMPLETED_SUBTITLE,
            OldScreen = ScreenIDs.COMPOUND_SCREEN,
            OnScreenPop = static _ => GameStore.Instance.PayOwed(OwedFor.Quests),
        }.Open();
    }
}
