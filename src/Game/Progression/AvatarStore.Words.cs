using Tallowmere.ZozeVezari.DataV2;

namespace Tallowmere;

// The words that bring the next avatar nearer: which levels have some, which words they are, and what finding them brings.
public sealed partial class AvatarStore
{
    private List<string> _XPWordsOnCurrentLevel = [];

    private static RC_SearchAvatarWords Rules => Vor.RC_SearchAvatarWords;

    private static int FirstLevel => Rules.availability_conditions.levels;

    /// <summary>There is an avatar left to win.</summary>
    public static bool IsAnyAvatarInProgress() => HasInstance && Rules.is_available && Instance.GetInProgressAvatar() != AvatarEnum.None;

    /// <summary>0 when there is none to win.</summary>
    public static int GetWordsUntilNextAvatar() =>
        IsAnyAvatarInProgress() ? Math.Max(0, Instance.GetCurrentRequiredWords() - Data.WordsFoundForCurrentReward) : 0;

    /// <summary>As long as there is an avatar to win, some levels of the campaign have such words.</summary>
    public static bool DoesLevelHaveXPWords(int level)
    {
        if (!IsAnyAvatarInProgress() || level < FirstLevel)
            return false;
        return level == FirstLevel || Rules.frequency == -1 || (Rules.frequency != 0 && (level - FirstLevel) % Rules.frequency == 0);
    }

    /// <summary>The same words each time for the same level and language.</summary>
    public static List<string> GetXPWordsForLevel(int level, WSBoard searchLevel)
    {
        if (!DoesLevelHaveXPWords(level) || searchLevel.Words.Count == 0)
            return [];
        List<string> words = [.. searchLevel.Words];
        words.Sort(StringComparer.Ordinal);
        var random = new DeterministicRandom(CustomSeedsData.GetHiddenCharactersSeed(ConfigData.LanguageOfPlay, level, level).seed);
        var count = random.Between(Math.Max(Rules.min_words, 0), Math.Max(Rules.max_words, 0));
        if (IsFirstLevelSpecial(level))
            count = Rules.first_level_exception.words;
        var picked = new List<string>();
        while (picked.Count < count && words.Count > 0)
        {
            var index = random.NextInt(words.Count);
            picked.Add(words[index]);
            words.RemoveAt(index);
        }
        return Instance._XPWordsOnCurrentLevel = picked;
    }

    /// <summary>At least so many such words are in a level.</summary>
    public static int GetMinXpWordsForLevel(int level) =>
        !DoesLevelHaveXPWords(level) ? 0 : Math.Max(0, IsFirstLevelSpecial(level) ? Rules.first_level_exception.words : Rules.min_words);

    public static bool CanUnlockAvatarOnCampaignLevel(int campaignLevel, int wordsUntilNextAvatar) =>
        wordsUntilNextAvatar >= 1 && GetMinXpWordsForLevel(campaignLevel) >= wordsUntilNextAvatar;

    public void LogAvatarUnlockAnalytics(AvatarEnum unlockedAvatar, int previousUnlockedCount)
    {
        var level = GameStore.HasInstance ? GameStore.Instance.GetCurrentLevelIndex() : 0;
        AnalyticsManager.LogAvatarUnlocked(unlockedAvatar.ToString(), level);
        if (previousUnlockedCount == 0)
            AnalyticsManager.LogAvatarFirstUnlocked(unlockedAvatar.ToString(), level);
        if (Data.NextAvatarReward == AvatarEnum.None)
            AnalyticsManager.LogAvatarAllUnlocked(level);
    }

    private static bool IsFirstLevelSpecial(int level) => Rules.first_level_exception.is_enabled && level == FirstLevel;

    private void OnWordFound(WordFoundEvent found)
    {
        if (found.StartOfGame || GameStore.Instance.GetSearchModeVariant() != GameVariant.XPWords || !_XPWordsOnCurrentLevel.Contains(found.FoundWord))
            return;
        var unlocked = GetInProgressAvatar();
        if (unlocked == AvatarEnum.None || ++Data.WordsFoundForCurrentReward < GetCurrentRequiredWords())
            return;
        var wonBefore = Data.UnlockedAvatars.Count;
        Data.AdvanceToNextReward(unlocked);
        Data.NextAvatarReward = GetInProgressAvatar();
        LogAvatarUnlockAnalytics(unlocked, wonBefore);
        Emit(new AvatarRewardUnlockedEvent(unlocked, Data.NextAvatarReward, wonBefore));
    }
}
