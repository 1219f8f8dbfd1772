namespace Tallowmere.ZozeVezari;

// The daily challenge: the phrase of the day, or else seven levels against the clock.
public sealed partial class GameStore
{
    /// <summary>The phrase of the day or the seven levels are offered.</summary>
    public bool IsDailyChallengeAvailable() =>
        HiddenPhraseHandler.HasContentForDaily()
        || (Vor.daily_challenge_v2.is_available && Vor.daily_challenge_v2.availability_conditions.ShouldBeAvailableViaCampaign(1));

    public bool IsDailyChallengeCompleted() =>
        HiddenPhraseHandler.GetDayState() == HiddenPhraseHandler.DayState.CompletedToday || DailyGameManager.IsDailyCompleted();

    /// <summary>The level in play, from 1; 1 when none is.</summary>
    public int GetCurrentDailyLevel() => DailyGameManager.GetLevelIndex() + 1;

    public DailyLevel? GetNextDailyLevel() => DailyGameManager.GetNextLevel();

    /// <summary>The next level, from 1; 0 after the last.</summary>
    public int GetNextDailyLevelIndex() => GetNextDailyLevel() is { } next ? next.index + 1 : 0;

    public int GetTotalDailySteps() => DailyGameManager.LevelCount;

    /// <summary>What the level in play, or else the next one, is worth to this player; null when all are won.</summary>
    public WSReward[]? GetCurrentDailyReward() => DailyGameManager.GetCurrentLevel()?.GetRewards();

    public int GetCurrentDailyCoinsReward() =>
        Array.Find(GetCurrentDailyReward() ?? [], static prize => prize.Type == WSReward.REWARD_TYPE.COINS)?.ammount ?? 0;

    /// <summary>Plays a level of the day, or the day's phrase. Who can't play it stays where they are.</summary>
    public void PlayDailyLevel(DailyLevel? level) => Dispatcher.Dispatch(new StartDailyGameEvent(level, StartGameMode.Default));

    /// <summary>For trying it out: the day begins anew, with another phrase.</summary>
    public void ResetDailyChallenge()
    {
        DailyGameManager.ResetProgress();
        HiddenPhraseHandler.DebugResetToday();
    }

    /// <summary>For trying it out: today gets the next phrase.</summary>
    public void ForceNextDailyQuote() => HiddenPhraseHandler.DebugAssignNextUnusedQuote();

    public void ResetDailyQuoteHistory() => HiddenPhraseHandler.DebugClearPlayedQuotes();

    public void CompleteDailyChallenge() => DailyGameManager.DebugComplete(DailyGameData.LevelCount);

    public void CollectDailyChallengeTo6Day() => DailyGameManager.DebugComplete(DailyGameData.LevelCount - 1);

    private void UpdateDailyChallengeInfo() => DailyGameManager.UpdateLevelsRewards(Vor.daily_challenge_v2.days);
}
