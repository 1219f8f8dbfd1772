using System.Globalization;

namespace Tallowmere.ZozeVezari.DataV2;

/// <summary>A theme and its words, from which levels draw.</summary>
public sealed class WSCategory(string id, WSTitle title, bool hasDictionary, CultureInfo culture)
{
    private readonly List<string> _Words = [];

    public string ID { get; } = id;

    public WSTitle Title { get; } = title;

    /// <summary>Its words can be looked up. Names and places can't.</summary>
    public bool HasDictionary { get; } = hasDictionary;

    /// <summary>The title as text. Callers know it by this spelling.</summary>
    public string GetTile() => Title.GetTitle();

    public List<string> GetWords() => _Words;

    public void AddWord(string word)
    {
        word = word.Replace(BoardWords.ZeroWidthSpace, "").ToUpper(culture);
        if (word.Length > 0 && !_Words.Contains(word))
            _Words.Add(word);
    }

    /// <summary>
    /// Adds random words of at most <paramref name="maxLength"/> letters to a list until it holds <paramref name="count"/>,
    /// or until the category has no more.
    /// </summary>
    public List<string> GetRandomWords(List<string> words, int count, int maxLength, DeterministicRandom? random = null)
    {
        var left = _Words.FindAll(word => word.Length <= maxLength && !words.Contains(word)).Count;
        while (words.Count < Math.Min(count, _Words.Count) && left > 0)
        {
            var word = _Words[random?.NextInt(_Words.Count) ?? DeterministicRandom.NextInt_static(_Words.Count)];
            if (word.Length > maxLength || words.Contains(word))
                continue;
            words.Add(word);
            left--;
        }
        return words;
    }
}
