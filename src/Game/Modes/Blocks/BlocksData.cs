using Tallowmere.ZozeVezari.DataV2;
using static Tallowmere.ZozeVezari.DataV2.LevelFile;

namespace Tallowmere.RozaVodiru;

/// <summary>
/// The floors of the blocks mode. Themes and bonus words are those of the search campaign; the mode's own files say how many words a floor has,
/// which theme, and what the first ones tell.
/// </summary>
public sealed class BlocksData(Content content, WSData campaign)
{
    private const int LastLevel = 3900;
    private const int MostWords = 9;

    /// <summary>Longer words would make the blocks too small to touch.</summary>
    private const int LongestWord = 8;

    private readonly List<WSChapterV2> _Chapters = [];
    private readonly List<WSManualLevel> _ManualLevels = [];

    /// <summary>Only where the campaign has words of another language.</summary>
    private ExtraWordList? _ExtraWords;

    private bool _IsInit;

    /// <summary>The language of the data at hand.</summary>
    public string Language { get; private set; } = Constants.DefaultLanguageCode;

    /// <summary>Reads the data of the player's language, now and after every change of it.</summary>
    public void Initialize()
    {
        Setup();
        if (!_IsInit && LocalizationManager.HasInstance)
            LocalizationManager.Instance.RegisterCallback(Setup);
        _IsInit = true;
    }

    public int GetLastLevel() => _Chapters.Count > 0 ? _Chapters[^1].EndLevel : 0;

    public bool IsExtraWord(string word) => _ExtraWords?.Contains(word) ?? campaign.IsExtraWord(word);

    /// <summary>The saved game that the first floor begins with, as JSON; null where a language has none.</summary>
    public string? GetFirstLevel()
    {
        var file = $"levels/{Language}/blocks-first-level.json";
        return content.Has(file) ? content.Text(file) : null;
    }

    /// <summary>The level of a floor, always with the same words; null when there is none.</summary>
    public LevelData? GetLevel(int levelIndex)
    {
        levelIndex = Math.Min(levelIndex, LastLevel);
        if (levelIndex < 1 || _ManualLevels.Count == 0 || GetChapterForLevel(levelIndex) is not { } chapter)
            return null;
        // After the last entry the list begins again, but only for its themes.
        var entry = _ManualLevels[levelIndex <= _ManualLevels.Count ? levelIndex - 1 : levelIndex % _ManualLevels.Count];
        var count = entry.index == levelIndex ? entry.wordCount : 0;
        if (count > 0 && count == entry.words.Count)
            return new LevelData(levelIndex, entry.category, [.. entry.words]);
        if (count == 0)
            count = Math.Min(LevelDraws.ForLevel(levelIndex).Between(chapter.MinWords, chapter.MaxWords), MostWords);
        var words = entry.category.GetWords().FindAll(word => word.Length <= LongestWord && !word.Contains(' ')).Randomize(levelIndex);
        return new LevelData(levelIndex, entry.category, words.GetRange(0, Math.Min(count, words.Count)));
    }

    private WSChapterV2? GetChapterForLevel(int levelIndex) =>
        _Chapters.Find(chapter => chapter.StartLevel <= levelIndex && levelIndex <= chapter.EndLevel);

    private void Setup()
    {
        // A language that has no floors yet plays the English ones.
        Language = content.Has($"levels/{ConfigData.LanguageOfPlay}/blocks-levels.txt") ? ConfigData.LanguageOfPlay : Constants.DefaultLanguageCode;
        var isOfCampaign = Language == campaign.Language;
        var categories = isOfCampaign ? campaign.GetCategories() : ReadCategories(content, Language);
        _ExtraWords = isOfCampaign ? null : ExtraWordList.Read(content, Language);
        _Chapters.Clear();
        ReadLines(content, Language, "blocks-chapters.txt", fields =>
        {
            if (fields.Length < 4 || ReadNumber(fields[0]) is not { } index
                || ReadRange(fields[1]) is not { } levels || ReadRange(fields[2]) is not { } words)
                return false;
            _Chapters.Add(new WSChapterV2(index, new WSTitle(fields[3]), levels.First, levels.Last, words.First, words.Last));
            return true;
        });
        _ManualLevels.Clear();
        ReadLines(content, Language, "blocks-levels.txt", fields =>
        {
            if (fields.Length < 5 || ReadNumber(fields[0]) is not { } index || ReadNumber(fields[1]) is not { } wordCount
                || categories.Find(category => category.ID == fields[2]) is not { } category)
                return false;
            _ManualLevels.Add(new WSManualLevel(index, category, wordCount, [.. SplitWords(fields[4])]));
            return true;
        });
    }
}
