using System.Globalization;
using System.Text.Json;

namespace Tallowmere.ZozeVezari.DataV2;

// The six short words that show how to play.
public sealed partial class WSData
{
    public const int TutorialWordCount = 6;
    public const int TutorialWordLength = 3;

    /// <summary>
    /// The six words of a language: the chosen ones as far as they are among its bonus words, and others from there in the place of those that
    /// aren't. False when the language has neither.
    /// </summary>
    public bool TryGetTutorialWords(string language, out List<string> words)
    {
        var known = language == Language && _ExtraWords != null ? _ExtraWords.Result : ExtraWordList.Read(content, language);
        var shortWords = new List<string>();
        foreach (var word in known)
        {
            if (word.Length == TutorialWordLength)
                shortWords.Add(word);
        }
        words = ReadTutorialWords().GetValueOrDefault(language) ?? [];
        if (shortWords.Count > 0)
            words = CompleteTutorialWords(words, shortWords, language);
        return words.Count >= TutorialWordCount;
    }

    /// <summary>Keeps the good words in their places and fills the others, always in the same way. Words repeat only when there are too few.</summary>
    private static List<string> CompleteTutorialWords(List<string> chosen, List<string> shortWords, string language)
    {
        var words = new List<string>();
        var mayRepeat = shortWords.Count < TutorialWordCount;
        for (var place = 0; place < TutorialWordCount; place++)
        {
            var word = place < chosen.Count ? chosen[place].Trim().ToCapitals(CultureInfo.GetCultureInfo(language)) : "";
            for (var next = FirstChoice(language, place, shortWords.Count); !shortWords.Contains(word) || (words.Contains(word) && !mayRepeat); next++)
                word = shortWords[next % shortWords.Count];
            words.Add(word);
        }
        return words;
    }

    private static int FirstChoice(string language, int place, int count)
    {
        var hash = 17;
        foreach (var letter in language)
            hash = unchecked(hash * 31 + letter);
        return (unchecked(hash + place * 997) & int.MaxValue) % count;
    }

    private Dictionary<string, List<string>> ReadTutorialWords()
    {
        const string file = "levels/tutorial-words.json";
        try
        {
            return JsonSerializer.Deserialize<Dictionary<string, List<string>>>(content.Text(file) ?? "{}") ?? [];
        }
        catch (JsonException error)
        {
            App.Current.Log.Error($"The content file '{file}' is broken: {error.Message}");
            return [];
        }
    }
}
