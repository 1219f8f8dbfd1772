using System.Globalization;
using static Tallowmere.UserData;

namespace Tallowmere;

// How a day gets its missions.
public sealed partial class DailyMissionsStore
{
    /// <summary>A category with fewer levels left is too little for a day.</summary>
    private const int FewestLevelsOfCategory = 4;

    private static DailyMissionsDatabase Database => LevelContent.Current.Missions;

    /// <summary>Gives the player new missions when there are none or those of another day.</summary>
    public void CheckAvailabilityAndRefresh()
    {
        IsAvailable = Rules.is_available && Rules.availability_conditions.ShouldBeAvailableViaCampaign(0);
        if (!IsAvailable)
            return;
        if (Data.AreMissionsExpired())
            HandleExpiredMissions();
        if (!Data.HasActiveMissions)
            GenerateMissions(Rules.missions_count);
    }

    /// <summary>The day is over. What wasn't done is lost, what was done is paid, and only a complete set counts for harder ones.</summary>
    private void HandleExpiredMissions()
    {
        PayUnclaimed();
        foreach (var mission in Data.ActiveMissions)
        {
            if (!mission.IsCompleted)
                AnalyticsManager.LogDailyMissionFailed(mission.ID, mission.Type.ToString());
        }
        Data.ConsecutiveDays = Data.AreAllMissionsCompleted() ? Data.ConsecutiveDays + 1 : 0;
        Data.IsFirstSet = false;
        Clear();
        Vor.Save();
    }

    private static void Clear()
    {
        Data.ActiveMissions = [];
        Data.GenerationDate = "";
        Data.CollectedCompletedPrize = false;
        Data.ClearFinishShowcasedMissions();
    }

    private void GenerateMissions(int count)
    {
        var coming = new ComingWords();
        var candidates = (Data.IsFirstSet ? Database.FirstSessionMissions : Database.Missions).FindAll(CanUse);
        if (candidates.Count == 0)
            return;
        var priority = Data.IsFirstSet ? candidates : CollectEligiblePriorityMissions(candidates);
        var others = candidates.FindAll(mission => !priority.Contains(mission));
        var picked = new DailyMissionPicker(CanUse).Pick(
            priority, others, Math.Max(count, 0), Rules.use_harder_missions_on_consecutive_days ? Data.ConsecutiveDays : 0);
        Start(picked.ConvertAll(mission => Make(mission, coming)));
        foreach (var mission in Data.ActiveMissions)
            AnalyticsManager.LogDailyMissionActive(mission.ID, mission.Type.ToString());

        bool CanUse(DailyMissionDefinition mission) => mission.IsAvailable && CanUseMissionDefinition(mission, coming);
    }

    private static void Start(List<ActiveDailyMission> missions)
    {
        Clear();
        Data.ActiveMissions = missions;
        Data.RecordAntiRepeatTypes(missions);
        Data.GenerationDate = App.Current.Clock.UtcNow.ToString("yyyy-MM-dd", CultureInfo.InvariantCulture);
        Data.IsFirstSet = false;
        Vor.Save();
    }

    private static ActiveDailyMission Make(DailyMissionDefinition definition, ComingWords coming)
    {
        var reward = DailyMissionRewards.PickRandomReward(definition.Type, Rules.rewards.individual, DailyMissionRewards.IsRewardUnlocked);
        return new ActiveDailyMission
        {
            ID = definition.ID,
            TargetValue = definition.TargetValue,
            Type = definition.Type,
            LocalizationKey = DailyMissionVisuals.Of(definition.Type).Text,
            WordLength = definition.WordLength,
            WordStart = definition.Type == DailyMissionType.FindWordStart ? Utilities.GetRandomElement(coming.GetStarts(definition.Value)) : '\0',
            RewardType = reward.Type,
            RewardAmount = reward.Amount,
        };
    }

    /// <summary>One of each kind. What the last day asked for waits a day.</summary>
    private static List<DailyMissionDefinition> CollectEligiblePriorityMissions(List<DailyMissionDefinition> candidates)
    {
        var eligible = new List<DailyMissionDefinition>();
        foreach (var mission in candidates)
        {
            if (mission.HasPriority && IsPriorityMissionEligible(mission.Type) && !eligible.Exists(other => other.Type == mission.Type)
                && !(DailyMissionsData.IsAntiRepeatType(mission.Type) && Data.WasTypeInPreviousGeneration(mission.Type)))
                eligible.Add(mission);
        }
        return eligible;
    }

    /// <summary>Whether the player can complete such a mission now. One without a difficulty only comes when its moment has come.</summary>
    private static bool CanUseMissionDefinition(DailyMissionDefinition mission, ComingWords coming) => mission.Type switch
    {
        DailyMissionType.FindWordStart => coming.GetStarts(mission.Value).Count > 0,
        // The first set was chosen for the first levels, and there is nothing to take its place.
        DailyMissionType.FindWordLength => Data.IsFirstSet || coming.CountOfLength(mission.WordLength) >= mission.Value,
        DailyMissionType.FirstAvatar => AvatarStore.IsAnyAvatarInProgress() && Vor.AvatarData.UnlockedAvatars.Count == 0,
        DailyMissionType.Avatar => Vor.AvatarData.UnlockedAvatars.Count > 0
            && AvatarStore.CanUnlockAvatarOnCampaignLevel(GameStore.Instance.GetNextCampaignLevel(), AvatarStore.GetWordsUntilNextAvatar()),
        _ => mission.Difficulty != DailyMissionDifficulty.None || IsPriorityMissionEligible(mission.Type),
    };

    private static bool IsPriorityMissionEligible(DailyMissionType type) => type switch
    {
        DailyMissionType.PlayCompetitive => HasLevelOf(ExtraGameModes.Competitive),
        DailyMissionType.PlayBlocks => HasLevelOf(ExtraGameModes.Blocks),
        DailyMissionType.PlayDrag => HasLevelOf(ExtraGameModes.Draggable),
        DailyMissionType.CompleteCategory => HasEnoughLevelsForCategoryCompletion(),
        _ => true,
    };

    private static bool HasLevelOf(ExtraGameModes mode) => ExtraModesStore.HasInstance && ExtraModesStore.Instance.HasLevelToPlay(mode);

    private static bool HasEnoughLevelsForCategoryCompletion()
    {
        var (completed, all) = GameStore.Instance.GetCurrentSubChapterProgress(GameMode.SearchCampaign);
        return all - completed >= FewestLevelsOfCategory;
    }
}
