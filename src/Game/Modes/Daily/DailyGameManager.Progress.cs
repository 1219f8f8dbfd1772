namespace Tallowmere;

// Which levels of the day are won, and what is asked about them.
public sealed partial class DailyGameManager
{
    private readonly DailyGameData _Data = DailyGameData.Load("daily_data");

    public int LevelCount => _Data.LevelsProgress.Count;

    /// <summary>On a new day nothing is won yet. Yesterday's last win is registered first.</summary>
    public void CheckTime()
    {
        GameDay.Begin(_Data.StartupDate);
        if (Vor.UserData.WonLevel?.mode == GameMode.Daily || _Data.StartupDate.Date == GameDay.Today)
            return;
        ResetProgress();
        Dispatcher.Dispatch(new NewDayEvent());
    }

    public DailyLevel? GetLevel(int index) => index >= 0 && index < LevelCount ? _Data.LevelsProgress[index] : null;

    /// <summary>The level in play, else the first one that isn't won.</summary>
    public DailyLevel? GetCurrentLevel() => _CurrentLevel ?? GetNextLevelToCollect();

    /// <summary>The one after the level in play; null after the last.</summary>
    public DailyLevel? GetNextLevel() => _CurrentLevel == null ? GetNextLevelToCollect() : GetLevel(_CurrentLevel.index + 1);

    /// <summary>The first level that isn't won; null when all are.</summary>
    public DailyLevel? GetNextLevelToCollect()
    {
        foreach (var level in _Data.LevelsProgress)
        {
            if (!level.isCollected)
                return level;
        }
        return null;
    }

    public bool IsLevelSolved(DailyLevel level) => GetLevel(level.index)?.isCollected == true;

    public bool IsCurrentLevelSolved() => _CurrentLevel != null && IsLevelSolved(_CurrentLevel);

    public bool IsDailyCompleted() => GetNextLevelToCollect() == null;

    public bool IsFirstLevelCompleted() => GetLevel(0)?.isCollected == true;

    /// <summary>How much of the day's challenge is won, from 0 to 1.</summary>
    public float GetDailyPercentage() => (float)CountWon() / LevelCount;

    /// <summary>Coins for winning all levels of a day.</summary>
    public int GetMaxCoinPrize() => Vor.ConfigData.DailyChallengeReward;

    /// <summary>Hours, minutes and seconds until the next day.</summary>
    public string GetTimeUntilNextChallenge() => Essentials.Utilities.FormatTimeSpan(UntilTomorrow, true);

    /// <summary>Hours and minutes; seconds in the last minute.</summary>
    public string GetTimeUntilNextChallengeSmall() => Essentials.Utilities.FormatTimeSpanLimited(UntilTomorrow);

    /// <summary>The number of the phrase in play; 0 when none is.</summary>
    public int GetPhraseId() => _PhraseLevel?.Index ?? 0;

    public ISaying? Saying => _PhraseLevel;

    /// <summary>Such a phrase has no clue.</summary>
    public string GetTeaser() => "";

    public string GetFormatterQuoteTeaser() => _PhraseLevel?.QuoteAuthor ?? "";

    /// <summary>Sets the prizes of the levels. Whoever calls it saves.</summary>
    public void UpdateLevelsRewards(IReadOnlyList<RC_DailyChallengeV2_Days> days) => _Data.UpdateLevelsRewards(days);

    /// <summary>Nothing is won yet today, and nobody can go on with the boards of other days.</summary>
    public void ResetProgress()
    {
        Vor.UserData.DeleteBoards(BoardPrefix);
        _Data.ResetGameState();
        _Data.Save(false);
    }

    /// <summary>A developer's way to win the first levels of the day.</summary>
    public void DebugComplete(int count)
    {
        foreach (var level in _Data.LevelsProgress)
            level.isCollected = level.index < count;
        _Data.Save(false);
    }

    private static TimeSpan UntilTomorrow => TimeSpan.FromDays(1) - App.Current.Clock.Now.TimeOfDay;

    private int CountWon()
    {
        var won = 0;
        foreach (var level in _Data.LevelsProgress)
            won += level.isCollected ? 1 : 0;
        return won;
    }
}
