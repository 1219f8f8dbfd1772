using Tallowmere.ZozeVezari.DataV2;

namespace Tallowmere;

/// <summary>The daily challenge: seven levels against the clock, or the phrase of the day.</summary>
public sealed class DailyGameManager : BaseGameManager
{
    private readonly DailyGameData _Data = DailyGameData.Load("daily_data");

    public DailyGameManager(GameStore store) : base(store)
    {
        _Data.Initialize();
        _Data.Save(false);
        CheckTime();
    }

    /// <summary>The player bought more time for the level in play.</summary>
    public bool UsedExtraTime { get; private set; }

    private DailyLevel? _CurrentLevel { get; set; }

    /// <summary>The phrase of the day, while it is played.</summary>
    private WSLevel? _PhraseLevel { get; set; }

    public override int GetLevelIndex() => _CurrentLevel?.index ?? 0;

    /// <summary>The number of the phrase in play; 0 when none is.</summary>
    public int GetPhraseId() => _PhraseLevel?.Index ?? 0;

    /// <summary>On a new day nothing is won yet.</summary>
    public void CheckTime()
    {
        if (_Data.StartupDate.Date == App.Current.Clock.Now.Date)
            return;
        _Data.ResetGameState();
        _Data.Save(false);
    }

    public DailyLevel? GetLevel(int index) => index >= 0 && index < _Data.LevelsProgress.Count ? _Data.LevelsProgress[index] : null;

    public DailyLevel? GetCurrentLevel() => _CurrentLevel ?? GetNextLevelToCollect();

    /// <summary>The one after the level in play; null after the last.</summary>
    public DailyLevel? GetNextLevel() => _CurrentLevel == null ? GetNextLevelToCollect() : GetLevel(_CurrentLevel.index + 1);

    public DailyLevel? GetNextLevelToCollect() => FirstOpen(0);

    public bool IsLevelSolved(DailyLevel level) => GetLevel(level.index)?.isCollected == true;

    public bool IsCurrentLevelSolved() => _CurrentLevel != null && IsLevelSolved(_CurrentLevel);

    public bool IsDailyCompleted() => GetNextLevelToCollect() == null;

    public int LevelCount => _Data.LevelsProgress.Count;

    /// <summary>Sets the prizes of the levels. Whoever calls it saves.</summary>
    public void UpdateLevelsRewards(IReadOnlyList<RC_DailyChallengeV2_Days> days) => _Data.UpdateLevelsRewards(days);

    /// <summary>Nothing is won yet today.</summary>
    public void ResetProgress()
    {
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

    public override void SaveProgress() => _Data.Save(false);

    private DailyLevel? FirstOpen(int from)
    {
        for (var i = from; i < _Data.LevelsProgress.Count; i++)
        {
            if (!_Data.LevelsProgress[i].isCollected)
                return _Data.LevelsProgress[i];
        }
        return null;
    }
}
