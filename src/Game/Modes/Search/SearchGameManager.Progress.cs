using System.Globalization;
using Tallowmere.ZozeVezari.DataV2;

namespace Tallowmere;

// How far the player is, in each language.
public abstract partial class SearchGameManager
{
    /// <summary>The name of the progress file.</summary>
    public string DataName { get; }

    /// <summary>In the language of play.</summary>
    public override int LastCompletedLevelNumber => _Data.GetLastCampaignLevel();

    public bool UnlockAllLevels => _Data.UnlockAllLevels;

    protected CampaignGameData _Data { get; }

    /// <summary>A developer's key to every level. It is gone after a restart.</summary>
    public void SetUnlockAllLevels(bool flag) => _Data.SetUnlockAllLevels(flag);

    public bool IsSubChapterLocked(WSSubChapter subChapter) =>
        !UnlockAllLevels && LastCompletedLevelNumber + 1 < subChapter.StartLevel;

    /// <summary>The last completed level by language.</summary>
    public UDictionary<string, int> GetProgress() => _Data.GetLastCompletedLevelNumberPerLanguage();

    /// <summary>All languages in one line: "en:12,de:3".</summary>
    public string GetProgressString() => LanguageProgress.Describe(GetProgress());

    public override void SetLastCampaignLevel(int level)
    {
        _Data.SetLastCampaignLevel(level);
        _CurrentLevel = LevelContent.Current.SearchData.GetLevel(level);
        _Data.Save(false);
    }

    /// <summary>Raises the progress in a language. Whoever calls it saves.</summary>
    public void SetLastCampaignLevel(string language, int level) => _Data.SetLastCampaignLevel(language, level);

    public void ForceSetLastCampaignLevel(string language, int level)
    {
        _Data.ForceSetLastCampaignLevel(language, level);
        _Data.Save(false);
    }

    /// <summary>Takes over whatever is further in a backup. Whoever calls it saves.</summary>
    public void RestoreProgressBackup(IReadOnlyDictionary<string, int>? backup) => _Data.RestoreProgressBackup(backup);

    public int GetLastCompletedLevelInBackup(IReadOnlyDictionary<string, int>? backup) => CampaignGameData.GetLastCompletedLevelInBackup(backup);

    public override void SaveProgress() => _Data.Save(false);
}
