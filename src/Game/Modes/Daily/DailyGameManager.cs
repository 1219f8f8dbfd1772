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

    private DailyLevel? _CurrentLevel { get; set; }

    public override int GetLevelIndex() => _CurrentLevel?.index ?? 0;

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

    public DailyLevel? GetNextLevelToCollect() => FirstOpen(0);

    public bool IsLevelSolved(DailyLevel level) => GetLevel(level.index)?.isCollected == true;

    public bool IsCurrentLevelSolved() => _CurrentLevel != null && IsLevelSolved(_CurrentLevel);

    public bool IsDailyCompleted() => GetNextLevelToCollect() == null;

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
