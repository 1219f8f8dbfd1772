namespace Tallowmere;

/// <summary>How far the player is in one kind of search levels, in each language.</summary>
public sealed class CampaignGameData : PersistentDataHelper<CampaignGameData>
{
    private LanguageProgress _LastCompletedLevelNumber = [];
    private bool _UnlockAllLevels;
    private bool _Migrated;

    /// <summary>A developer's key to every level. It is gone after a restart.</summary>
    public bool UnlockAllLevels => _UnlockAllLevels;

    public void Initialize()
    {
        _UnlockAllLevels = false;
        // Who has more than there are got them from a damaged backup.
        foreach (var (language, level) in _LastCompletedLevelNumber)
            _LastCompletedLevelNumber[language] = Math.Min(level, Constants.LastLevel);
        if (_Migrated)
            return;
        var (lastLevel, unlockAll) = DataLoaderHelper.ConvertCampaignManagerData();
        SetLastCampaignLevel(ConfigData.LanguageOfPlay, lastLevel);
        _UnlockAllLevels = unlockAll;
        _Migrated = true;
    }

    public int GetLastCampaignLevel()
    {
        _LastCompletedLevelNumber.TryAdd(ConfigData.LanguageOfPlay, 0);
        return _LastCompletedLevelNumber[ConfigData.LanguageOfPlay];
    }

    /// <summary>Sets the level of the language of play, also backwards.</summary>
    public void SetLastCampaignLevel(int level) => _LastCompletedLevelNumber.Current = level;

    /// <summary>Progress never goes back.</summary>
    public void SetLastCampaignLevel(string language, int level) => _LastCompletedLevelNumber.Raise(language, level);

    public void ForceSetLastCampaignLevel(string language, int level) => _LastCompletedLevelNumber[language] = level;

    public void SetUnlockAllLevels(bool unlockAllLevels) => _UnlockAllLevels = unlockAllLevels;

    public LanguageProgress GetLastCompletedLevelNumberPerLanguage() => _LastCompletedLevelNumber;

    /// <summary>Takes over whatever is further in a backup, by language, as far as there are levels.</summary>
    public void RestoreProgressBackup(IReadOnlyDictionary<string, int>? backup)
    {
        foreach (var (language, level) in backup ?? new Dictionary<string, int>())
            SetLastCampaignLevel(language, Math.Clamp(level, 0, Constants.LastLevel));
    }

    /// <summary>The level that a backup holds for the language of play, in whatever letter case it is written.</summary>
    public static int GetLastCompletedLevelInBackup(IReadOnlyDictionary<string, int>? backup)
    {
        foreach (var (language, level) in backup ?? new Dictionary<string, int>())
        {
            if (string.Equals(language, ConfigData.LanguageOfPlay, StringComparison.InvariantCultureIgnoreCase))
                return level;
        }
        return 0;
    }
}
