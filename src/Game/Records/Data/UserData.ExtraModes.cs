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

        internal ExtraModeLevelData PoolOf(ExtraGameModes mode)
        {
            if (Levels.Find(pool => pool.mode == mode) is { } known)
                return known;
            var made = new ExtraModeLevelData { mode = mode };
            Levels.Add(made);
            return made;
        }

        /// <summary>The levels of a mode are numbered in the order in which they were unlocked.</summary>
        internal void Append(ExtraModeLevelData pool, int mapLevel)
        {
            var before = LevelsCompleted.FindAll(done => done.Mode == pool.mode).Count + pool.levels.Count;
            pool.levels.Add(new ExtraModeLevel { MapLevel = mapLevel, ModeLevel = before + 1 });
        }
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

    public ExtraModeFullData GetExtraModeDataForCurrentLanguage() => ExtraModeDataOf(ConfigData.LanguageOfPlay);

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

    /// <summary>Lets a level wait beside a campaign level, unless one waits there already or was played.</summary>
    public void AddExtraModeLevel(ExtraGameModes mode, int level)
    {
        var data = GetExtraModeDataForCurrentLanguage();
        var pool = data.PoolOf(mode);
        if (!data.LevelsCompleted.Exists(done => done.Mode == mode && done.Level == level) && !pool.levels.Exists(waiting => waiting.MapLevel == level))
            data.Append(pool, level);
    }

    /// <summary>A level of the mode was won: the one that waited longest counts as played, wherever the player had started.</summary>
    public bool RemoveFirstAvailableExtraModeLevel(ExtraGameModes mode)
    {
        if (FindPool(mode)?.levels is not [var first, ..])
            return false;
        RemoveExtraModeLevel(mode, first.MapLevel);
        return true;
    }

    /// <summary>Of which mode the level is that waits beside a campaign level.</summary>
    public ExtraGameModes GetExtraModeLevel(int level) => FindPoolAt(level)?.mode ?? ExtraGameModes.Competitive;

    /// <summary>How many levels of a mode wait.</summary>
    public int GetExtraModeLevels(ExtraGameModes mode) => FindPool(mode)?.levels.Count ?? 0;

    /// <summary>Beside which campaign levels those of a mode wait.</summary>
    public List<int> GetExtraModeAllLevels(ExtraGameModes mode) => FindPool(mode)?.levels.ConvertAll(waiting => waiting.MapLevel) ?? [];

    /// <summary>At which campaign level a mode opens for this player: where the settings say, or earlier, if it was reached there.</summary>
    /// <param name="earlier">Where it opened before this was remembered.</param>
    /// <param name="reached">The furthest level that can be played.</param>
    public int RememberWhereModeOpens(string mode, int level, int earlier, int reached)
    {
        var known = _ModesOpenAt.TryGetValue(mode, out var remembered) ? remembered : reached > 1 ? earlier : level;
        return _ModesOpenAt[mode] = known <= reached ? Math.Min(known, level) : level;
    }

    /// <summary>Lets exactly these levels wait in the language of play, as far as they weren't played. What was played of modes that are switched off stays.</summary>
    public void RebuildExtraModeLevelsForCurrentLanguage(
        List<(int Level, ExtraGameModes Mode)> unlocked, List<(int Level, ExtraGameModes Mode)> played)
    {
        var data = GetExtraModeDataForCurrentLanguage();
        data.Levels.Clear();
        data.LevelsCompleted.RemoveAll(done => played.Exists(it => it.Mode == done.Mode));
        data.LevelsCompleted.AddRange(played.ConvertAll(static it => new ExtraModeCompletedLevelData(it.Mode, it.Level)));
        foreach (var (level, mode) in unlocked.FindAll(it => !played.Contains(it)))
            data.Append(data.PoolOf(mode), level);
    }

    /// <summary>Counts levels of a mode as played in a language.</summary>
    public void MarkExtraModeLevelsPlayed(ExtraGameModes mode, string language, IEnumerable<int> levels)
    {
        var played = ExtraModeDataOf(language).LevelsCompleted;
        foreach (var level in levels)
        {
            if (!played.Exists(done => done.Mode == mode && done.Level == level))
                played.Add(new ExtraModeCompletedLevelData(mode, level));
        }
    }

    private ExtraModeFullData ExtraModeDataOf(string language)
    {
        if (_ExtraModesLevels.Find(data => data.Language == language) is { } known)
            return known;
        var made = new ExtraModeFullData { Language = language };
        _ExtraModesLevels.Add(made);
        return made;
    }

    private ExtraModeLevelData? FindPool(ExtraGameModes mode) =>
        GetExtraModeDataForCurrentLanguage().Levels.Find(pool => pool.mode == mode);

    private ExtraModeLevelData? FindPoolAt(int mapLevel) =>
        GetExtraModeDataForCurrentLanguage().Levels.Find(pool => pool.levels.Exists(waiting => waiting.MapLevel == mapLevel));
}
