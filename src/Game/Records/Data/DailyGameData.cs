namespace Tallowmere;

/// <summary>The seven levels of today's challenge.</summary>
public sealed class DailyGameData : PersistentDataHelper<DailyGameData>
{
    public const int LevelCount = 7;

    private List<DailyLevel> _LevelsProgress = [];
    private long _StartupDate;
    private bool _Migrated;

    /// <summary>Set once this form of the save has begun. An older challenge is not taken over: it lasts a day.</summary>
    public bool Migrated => _Migrated;

    public IReadOnlyList<DailyLevel> LevelsProgress => _LevelsProgress;

    /// <summary>The day on which the challenge was last begun.</summary>
    public DateTime StartupDate => new(_StartupDate);

    public void Initialize()
    {
        if (_LevelsProgress.Count != LevelCount)
            InitializeLevelsArray();
        _Migrated = true;
    }

    public void InitializeLevelsArray() => _LevelsProgress =
    [
        new() { index = 0, difficultyIndex = 0, time = 45 },
        new() { index = 1, difficultyIndex = 1, time = 40 },
        new() { index = 2, difficultyIndex = 2, time = 60 },
        new() { index = 3, difficultyIndex = 2, time = 55 },
        new() { index = 4, difficultyIndex = 3, time = 75 },
        new() { index = 5, difficultyIndex = 3, time = 70 },
        new() { index = 6, difficultyIndex = 4, time = 80 },
    ];

    public void RegisterGameStart() => _StartupDate = GameDay.Today.Ticks;

    public void RegisterGameFailure(int boardID) => Finish(boardID, won: false);

    public void RegisterGameSuccess(int boardID) => Finish(boardID, won: true);

    /// <summary>Keeps the clock of a level in play.</summary>
    public void SaveGameState(DailyLevel currentLevel, float timeLeft) =>
        _LevelsProgress.Find(level => level.index == currentLevel.index)?.timeInProgress = timeLeft;

    /// <summary>A new day: nothing is won yet.</summary>
    public void ResetGameState()
    {
        if (_LevelsProgress.Count == 0)
            InitializeLevelsArray();
        foreach (var level in _LevelsProgress)
            level.isCollected = false;
        RegisterGameStart();
    }

    /// <summary>Gives the levels other countdowns, in whole seconds.</summary>
    public void UpdateLevelsProgress(IReadOnlyList<int> times)
    {
        for (var i = 0; i < times.Count && i < _LevelsProgress.Count; i++)
            _LevelsProgress[i].time = times[i];
    }

    /// <summary>Sets the prizes, by their place in the list.</summary>
    public void UpdateLevelsRewards(IReadOnlyList<RC_DailyChallengeV2_Days> days)
    {
        if (_LevelsProgress.Count != LevelCount)
            InitializeLevelsArray();
        for (var i = 0; i < days.Count && i < _LevelsProgress.Count; i++)
            _LevelsProgress[i].SetRewardsAmmount(days[i].coins, days[i].hint, days[i].fan, days[i].bomb);
    }

    private void Finish(int boardID, bool won)
    {
        foreach (var level in _LevelsProgress)
        {
            if (level.index == boardID)
                (level.isCollected, level.timeInProgress) = (won, 0);
        }
    }
}
