/*
 * Fills the mission list and moves its rows. UpdateContent builds everything anew in the order
 * claimable, in progress, collected, and the Spawn methods add single rows to both the scroll
 * content and _MissionItems. A mission that pays leaves through _AnimateMissionRemoval, which runs
 * over several frames and gives up when _listing shows that the list was rebuilt. Missions held
 * back by their IDs wait in _DeferredClaimableMissions until they are put on top.
 */
using System.Globalization;

namespace Tallowmere;

// The list: a row for each mission, with gaps between the groups, and how a row moves to those that have paid.
public sealed partial class UIMissionsPanelController
{
    private const float _DeferredClaimableEntryStagger = 0.12f;
    private const float HeightSeconds = 0.2f;

    /// <summary>
    /// These are the IDs that were asked for; the list below has the missions among them that
    /// UpdateContent found ready to claim.
    /// </summary>
    private readonly List<int> _DeferredClaimableMissionIDs = [];
    private readonly List<ActiveDailyMission> _DeferredClaimableMissions = [];

    /// <summary>Between the missions to claim and those on their way.</summary>
    private Node? _SpawnedSpacer;

    /// <summary>Before the missions that have paid.</summary>
    private Node? _CompletedSpacer;

    /// <summary>Rows that are on their way to those that have paid.</summary>
    private int _moving;

    /// <summary>Which list this is: rows of an earlier one don't move on.</summary>
    private int _listing;

    /// <summary>Holds back missions that can be claimed, until <see cref="TrySpawnDeferredClaimableMissions"/>. Asked for before the panel opens.</summary>
    public void SetDeferredClaimableMissionIDs(IEnumerable<int>? missionIDs)
    {
        _DeferredClaimableMissionIDs.Clear();
        _DeferredClaimableMissionIDs.AddRange(missionIDs ?? []);
    }

    public bool TryPlayDeferredClaimableMissionsEntryAnimation() => TrySpawnDeferredClaimableMissions(animated: true);

    /// <summary>Puts the missions that were held back at the top of the list. False when there are none.</summary>
    public bool TrySpawnDeferredClaimableMissions(bool animated)
    {
        if (_DeferredClaimableMissions.Count == 0)
            return false;
        // Counts only the rows put on top, so it is both the position of the next one and its turn
        // to enter.
        var place = 0;
        foreach (var mission in _DeferredClaimableMissions)
        {
            // It may have been paid while it was held back. Then it gets a collected row and takes
            // no place at the top.
            if (mission.IsCollected)
            {
                SpawnCompletedMission(mission);
                continue;
            }
            var row = SpawnMission(mission);
            // A new row is added at the end, so it is moved up: the first one to 0, the second to
            // 1, in the order they were held back.
            row.Node.SiblingIndex = place;
            // The first row enters at once, the second after 0.12 seconds, the third after 0.24.
            if (animated)
                Enter(row, place * _DeferredClaimableEntryStagger);
            place++;
        }
        _DeferredClaimableMissions.Clear();
        // Otherwise the next UpdateContent would hold the same missions back again.
        _DeferredClaimableMissionIDs.Clear();
        return true;
    }

    private static string IdOf(ActiveDailyMission mission) => mission.ID.ToString(CultureInfo.InvariantCulture);

    /// <summary>
    /// During the move a mission can have two rows with the same ID, the old one and its collected
    /// copy; CanBeCollected tells them apart.
    /// </summary>
    private NotificationButton? FindRow(ActiveDailyMission mission) => _MissionItems.Find(row => row.ID == IdOf(mission) && row.CanBeCollected);

    private void UpdateContent()
    {
        _ScrollContent.DestroyChildren();
        _MissionItems.Clear();
        _DeferredClaimableMissions.Clear();
        (_SpawnedSpacer, _CompletedSpacer, _moving) = (null, null, 0);
        // Animations of the earlier list see the new number after their wait and stop without
        // lowering _moving, which is why that was set to 0 above. It is raised before the check
        // for availability so that they stop for an empty list too.
        _listing++;
        if (!IsAvailable)
            return;
        var claimable = Data.ActiveMissions.FindAll(static mission => mission is { IsCompleted: true, IsCollected: false });
        var inProgress = Data.ActiveMissions.FindAll(static mission => !mission.IsCompleted);
        var collected = _ShowCompleted ? Data.ActiveMissions.FindAll(static mission => mission is { IsCompleted: true, IsCollected: true }) : [];
        foreach (var mission in claimable)
        {
            if (_DeferredClaimableMissionIDs.Contains(mission.ID))
                _DeferredClaimableMissions.Add(mission);
            else
                SpawnMission(mission);
        }
        // Missions held back count as well, so the gap is already there when their rows are put
        // above it.
        if (claimable.Count > 0 && inProgress.Count > 0)
            _SpawnedSpacer = SpawnGap();
        inProgress.ForEach(mission => SpawnMission(mission));
        if (collected.Count > 0 && claimable.Count + inProgress.Count > 0)
            _CompletedSpacer = SpawnGap();
        collected.ForEach(mission => SpawnCompletedMission(mission));
    }

    private NotificationButton SpawnMission(ActiveDailyMission mission) => Fill(
        mission.IsCompleted ? NotificationButton.Build(_ScrollContent) : NotificationButton.BuildStandby(_ScrollContent), mission, () => OnClaimButton(mission));

    private NotificationButton SpawnCompletedMission(ActiveDailyMission mission)
    {
        // Without a claim callback, as there is nothing left to collect.
        var row = Fill(NotificationButton.BuildCollected(_ScrollContent), mission, claim: null);
        row.Collected = true;
        return row;
    }

    private NotificationButton Fill(NotificationButton row, ActiveDailyMission mission, Action? claim)
    {
        row.Initialize(mission, claim);
        _MissionItems.Add(row);
        return row;
    }

    private Node SpawnGap()
    {
        var gap = new Node("Gap", _ScrollContent);
        gap.Add<LayoutElement>(element => element.PreferredHeight = GapHeight);
        return gap;
    }

    /// <summary>The mission says goodbye, and comes back below among those that have paid.</summary>
    private IEnumerator<Wait> _AnimateMissionRemoval(ActiveDailyMission mission, NotificationButton row)
    {
        _moving++;
        var listing = _listing;
        yield return Wait.Seconds(row.PlayOutro(instant: false));
        if (listing != _listing)
            yield break;
        // The old row shrinks while its copy below waits hidden at height 0, so the list closes
        // smoothly and doesn't jump.
        row.SetHeight(0, instant: false);
        NotificationButton? collected = null;
        if (_ShowCompleted)
        {
            // The first mission to pay finds no gap yet; later ones use the same.
            _CompletedSpacer ??= SpawnGap();
            collected = SpawnCompletedMission(mission);
            collected.PlayOutro(instant: true);
            collected.SetHeight(0);
        }
        // The row is destroyed only when it has finished shrinking.
        yield return Wait.Seconds(HeightSeconds);
        if (listing != _listing)
            yield break;
        _MissionItems.Remove(row);
        row.Node.Destroy();
        if (collected != null)
        {
            Enter(collected, 0);
            yield return Wait.Seconds(HeightSeconds);
            if (listing != _listing)
                yield break;
        }
        _moving--;
        // The gap belongs to the missions to claim and goes with the last of them. Setting it to
        // null keeps a later removal from destroying it again.
        if (HasClaimable)
            yield break;
        _SpawnedSpacer?.Destroy();
        _SpawnedSpacer = null;
    }

    private void Enter(NotificationButton row, float delay)
    {
        // Hidden and flat from the start, so that nothing shows of the row during the delay.
        row.PlayOutro(instant: true);
        row.SetHeight(0);
        row.After(delay, () =>
        {
            row.SetHeight(instant: false);
            row.PlayIntro(instant: false);
        });
    }
}
