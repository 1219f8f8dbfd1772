namespace Tallowmere;

public sealed partial class UserData
{
    /// <summary>The modes whose levels the campaign map unlocks one by one.</summary>
    public enum ExtraGameModes
    {
        Competitive = 1,
        Blocks = 2,
        /// <summary>The active quote mode.</summary>
        Draggable = 3,
    }

    /// <summary>The extra levels of one language: those that wait on the map, and those that are done.</summary>
    public sealed class ExtraModeFullData
    {
        public string Language = "";
        public List<ExtraModeLevelData> Levels = [];
        public List<ExtraModeCompletedLevelData> LevelsCompleted = [];
    }

    /// <summary>The waiting levels of one mode.</summary>
    public sealed class ExtraModeLevelData
    {
        public ExtraGameModes mode;
        public List<ExtraModeLevel> levels = [];
    }

    public sealed class ExtraModeLevel
    {
        /// <summary>The campaign level beside which it stands on the map.</summary>
        public int MapLevel;

        /// <summary>Its number within the mode, from 1.</summary>
        public int ModeLevel;
    }

    public sealed class ExtraModeCompletedLevelData
    {
        public ExtraGameModes Mode;

        /// <summary>The campaign level beside which it stood.</summary>
        public int Level;

        public ExtraModeCompletedLevelData()
        {
        }

        public ExtraModeCompletedLevelData(ExtraGameModes mode, int level)
        {
            Mode = mode;
            Level = level;
        }
    }

    public ExtraModeFullData GetExtraModeDataForCurrentLanguage()
    {
        var language = ConfigData.LanguageOfPlay;
        if (_ExtraModesLevels.Find(data => data.Language == language) is { } known)
            return known;
        var made = new ExtraModeFullData { Language = language };
        _ExtraModesLevels.Add(made);
        return made;
    }

    /// <summary>Whether an extra level waits beside a campaign level.</summary>
    public bool HasExtraMode(int level) => FindPoolAt(level) != null;

    /// <summary>Whether that level can be played now.</summary>
    public bool IsExtraModeAvailable(int level) => FindPoolAt(level) is { } pool && PlayProgress.Source.IsExtraModeAvailable(pool.mode);

    /// <summary>Where a waiting level stands on the map, -1 when it doesn't wait.</summary>
    public int GetMapLevelForModeLevel(ExtraGameModes mode, int modeLevel) =>
        FindPool(mode)?.levels.Find(waiting => waiting.ModeLevel == modeLevel)?.MapLevel ?? -1;

    /// <summary>Moves a waiting level to the completed ones.</summary>
    public void RemoveExtraModeLevel(ExtraGameModes mode, int level)
    {
        if (FindPool(mode) is not { } pool || pool.levels.Find(waiting => waiting.MapLevel == level) is not { } done)
            return;
        pool.levels.Remove(done);
        GetExtraModeDataForCurrentLanguage().LevelsCompleted.Add(new ExtraModeCompletedLevelData(mode, level));
    }

    /// <summary>How many levels of a mode are completed in each language.</summary>
    public Dictionary<string, int> GetProgressPerLanguage(ExtraGameModes mode)
    {
        var progress = new Dictionary<string, int>();
        foreach (var data in _ExtraModesLevels)
            progress.TryAdd(data.Language, data.LevelsCompleted.FindAll(done => done.Mode == mode).Count);
        return progress;
    }

    private ExtraModeLevelData? FindPool(ExtraGameModes mode) =>
        GetExtraModeDataForCurrentLanguage().Levels.Find(pool => pool.mode == mode);

    private ExtraModeLevelData? FindPoolAt(int mapLevel) =>
        GetExtraModeDataForCurrentLanguage().Levels.Find(pool => pool.levels.Exists(waiting => waiting.MapLevel == mapLevel));
}
