using System.Globalization;
using Tallowmere.ZozeVezari.DataV2;

namespace Tallowmere;

/// <summary>Word search on the levels of the game's content, with a progress file of its own for each way to play it.</summary>
public abstract class SearchGameManager : BaseGameManager
{
    protected SearchGameManager(GameStore store, string dataName) : base(store)
    {
        DataName = dataName;
        _Data = CampaignGameData.Load(dataName);
        _Data.Initialize();
        _Data.Save(false);
    }

    /// <summary>The name of the progress file.</summary>
    public string DataName { get; }

    /// <summary>The part of the campaign in which the level in play lies.</summary>
    public WSSubChapter? CurrentSubChapter { get; protected set; }

    /// <summary>In the language of play.</summary>
    public int LastCompletedLevelNumber => _Data.GetLastCampaignLevel();

    public bool UnlockAllLevels => _Data.UnlockAllLevels;

    protected WSLevel? _CurrentLevel { get; set; }

    protected CampaignGameData _Data { get; }

    /// <summary>A developer's key to every level. It is gone after a restart.</summary>
    public void SetUnlockAllLevels(bool flag) => _Data.SetUnlockAllLevels(flag);

    public override int GetLevelIndex() => _CurrentLevel?.Index ?? 1;

    public override int GetBoardGenerationSeed()
    {
        var (found, seed) = CustomSeedsData.GetCampaignSeed(ConfigData.LanguageOfPlay, GetLevelIndex(), -1);
        return found ? seed : GetLevelIndex();
    }

    public bool IsSubChapterLocked(WSSubChapter subChapter) =>
        !UnlockAllLevels && LastCompletedLevelNumber + 1 < subChapter.StartLevel;

    /// <summary>The last completed level by language.</summary>
    public UDictionary<string, int> GetProgress() => _Data.GetLastCompletedLevelNumberPerLanguage();

    /// <summary>All languages in one line: "en:12,de:3".</summary>
    public string GetProgressString()
    {
        var parts = new List<string>();
        foreach (var (language, level) in GetProgress())
            parts.Add(string.Create(CultureInfo.InvariantCulture, $"{language}:{level}"));
        return string.Join(',', parts);
    }

    /// <summary>Sets the progress in the language of play, also backwards.</summary>
    public void SetLastCampaignLevel(int level)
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

    /// <summary>A word that is shown from the start and not to be found.</summary>
    public bool IsProposition(string word) => WordChecks.IsPrefilledWord(_CurrentLevel?.AllWords, _CurrentLevel?.Words, word);

    /// <summary>A word that was cut for the board.</summary>
    public bool IsSpecialWord(string word) => WordChecks.IsSpecialWord(_CurrentLevel?.SpecialWords, word);

    public (string Word, string SearchableForm) GetSpecialWord(string word) => WordChecks.GetSpecialWord(_CurrentLevel?.SpecialWords, word);

    public override void SaveProgress() => _Data.Save(false);
}
