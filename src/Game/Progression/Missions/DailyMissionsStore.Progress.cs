namespace Tallowmere;

// What is played advances the missions.
public sealed partial class DailyMissionsStore
{
    private void OnGameFinish(GameFinishEvent end)
    {
        if (!end.Success)
            return;
        var modeMission = end.GameMode switch
        {
            GameMode.BlocksCampaign or GameMode.BlocksQuotes => DailyMissionType.PlayBlocks,
            GameMode.Draggable => DailyMissionType.PlayDrag,
            GameMode.SearchCompetitive => DailyMissionType.PlayCompetitive,
            _ => DailyMissionType.None,
        };
        var hasUsedHints = GameStore.Instance.Record.hintsUsed > 0;
        var endsCategory = end.GameMode == GameMode.SearchCampaign && EndsCategory(end.Level);
        Advance(mission => mission.Type switch
        {
            DailyMissionType.PlayGames => true,
            DailyMissionType.PlayGamesNoHints => !hasUsedHints,
            DailyMissionType.CompleteCategory => endsCategory,
            DailyMissionType.None => false,
            var type => type == modeMission,
        });
    }

    /// <summary>Playing an old level again completes nothing.</summary>
    private static bool EndsCategory(int level) =>
        level > GameStore.Instance.SearchCampaignGameManager.LastCompletedLevelNumber
        && GameStore.Instance.GetSubChapterForLevel(level)?.EndLevel == level;

    /// <summary>The search board tells of a bonus word twice: as a word, and as a bonus word. It counts once.</summary>
    private void OnWordFound(WordFoundEvent found)
    {
        if (!found.StartOfGame && !GameStore.Instance.Record.extraWordsFound.Contains(found.FoundWord))
            AdvanceByWord(found.FoundWord, DailyMissionType.FindWords);
    }

    private void OnExtraWordFound(ExtraWordFoundEvent found) => AdvanceByWord(found.FoundWord, DailyMissionType.FindExtraWords);

    private void OnAvatarRewardUnlocked(AvatarRewardUnlockedEvent unlocked)
    {
        var type = unlocked.PreviousUnlockedCount == 0 ? DailyMissionType.FirstAvatar : DailyMissionType.Avatar;
        Advance(mission => mission.Type == type);
    }

    private void AdvanceByWord(string word, DailyMissionType kind)
    {
        if (word.Length > 0)
        {
            Advance(mission => mission.Type switch
            {
                DailyMissionType.FindWordLength => mission.WordLength == word.Length,
                DailyMissionType.FindWordStart => mission.WordStart == ComingWords.StartOf(word),
                var type => type == kind,
            });
        }
    }

    /// <summary>Takes all missions that something counts for a step further. Completed ones are saved at once.</summary>
    private void Advance(Predicate<ActiveDailyMission> counts)
    {
        if (!IsAvailable || !Data.HasActiveMissions)
            return;
        var advanced = Data.ActiveMissions.FindAll(mission => mission.IsActive && counts(mission));
        var completed = advanced.FindAll(mission => mission.AddProgress(1));
        if (completed.Count > 0)
            Vor.Save();
        else if (advanced.Count > 0)
            Vor.ScheduleSave();
        foreach (var mission in completed)
        {
            AnalyticsManager.LogDailyMissionCompleted(mission.ID, mission.Type.ToString());
            Announce(mission);
        }
        if (completed.Count > 0 && Data.AreAllMissionsCompleted())
            Emit(new AllDailyMissionsCompletedEvent());
    }

    private void Announce(ActiveDailyMission mission)
    {
        Emit(new DailyMissionCompletedEvent(mission.ID, mission.Type));
        Dispatcher.Dispatch(new ShowOverlayNotificationEvent(mission));
    }
}
