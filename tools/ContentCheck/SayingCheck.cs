using Tallowmere.GameModes;
using Tallowmere.ZozeVezari;
using Tallowmere.ZozeVezari.DataV2;

namespace Fernhollow.ContentCheck;

/// <summary>What those who live in the hollow say: in the quote modes and as the phrase of the day.</summary>
static class SayingCheck
{
    const int FewestWords = 3;
    const int FewestDistractors = 10;

    public static void Quotes(ContentFile file, PlainLetters letters, int fewestSayings)
    {
        var seen = new HashSet<string>();
        foreach (var (line, fields) in Sayings(file))
        {
            if (fields is not [var saying, { Length: > 0 }, { Length: > 0 }])
            {
                file.Report(line, "needs saying;who says it;clue");
                continue;
            }

            var onBoard = letters.Of(saying);
            CheckText(file, line, onBoard, seen);
            if (!saying.Split((char[]?)null).Any(piece => piece.Length <= 7 && Utilities.TrimPunctuation(piece) is { Length: >= 4 } word
                && word.All(char.IsLetter) && Utilities.CanBeSearched(word) && letters.Of(word) == word))
                file.Report(line, "has no word of 4 to 7 letters for the letter wheel");
            CheckBoard(file, line, Utilities.GetQuoteWords(onBoard).FindAll(Utilities.CanBeSearched).ConvertAll(WSLevel.GetSearchableForm));
        }
        if (file.Exists && seen.Count < fewestSayings)
            file.Report(1, $"has {seen.Count} sayings instead of at least {fewestSayings}");
    }

    /// <summary>Words that belong into none of the sayings, enough of each length.</summary>
    public static void Distractors(ContentFile file, ContentFile sayings)
    {
        var known = Sayings(sayings).SelectMany(row => Utilities.GetAllQuoteWords(row.Fields[0])).Select(word => word.ToLower(file.Culture)).ToHashSet();
        var lengths = new int[9];
        foreach (var (line, fields) in file.Rows(';', header: 1))
        {
            var word = fields[0];
            if (word.Length is < 3 or > 8 || !word.All(char.IsLower))
                file.Report(line, $"{word} isn't 3 to 8 small letters");
            else if (!known.Add(word))
                file.Report(line, $"{word} is a word of a saying, or was there before");
            else if (UnkindWords.Has(word, file.Language))
                file.Report(line, $"{word} is not a word for everybody");
            else
                lengths[word.Length]++;
        }
        for (var length = 3; length < lengths.Length && file.Exists; length++)
        {
            if (lengths[length] < FewestDistractors)
                file.Report(1, $"has only {lengths[length]} words of {length} letters");
        }
    }

    public static void Phrases(ContentFile file, PlainLetters letters)
    {
        var seen = new HashSet<string>();
        var ids = new HashSet<string>();
        foreach (var (line, fields) in file.Rows('|', header: 1))
        {
            if (fields is not [var id, var phrase, { Length: > 0 }, _, _])
            {
                file.Report(line, "needs id|phrase|who says it|theme|group");
                continue;
            }

            if (!int.TryParse(id, out var number) || number < 1 || !ids.Add(id))
                file.Report(line, $"the id {id} is no number from 1 or was there before");
            if (fields[2].StartsWith('_'))
                file.Report(line, $"{fields[2]} would be shown as it stands; only quotes.txt has markers");
            var onBoard = letters.Of(phrase);
            CheckText(file, line, onBoard, seen, mayRepeat: true);
            var hidden = HiddenPhraseHandler.SelectHiddenWords(HiddenPhraseHandler.TokenizeQuote(onBoard), minLength: 4, maxLength: 6, maxHidden: 6);
            CheckBoard(file, line, hidden.ConvertAll(WSLevel.GetSearchableForm));
        }
    }

    /// <summary>All rounds of sayings, without the lines between them.</summary>
    static IEnumerable<(int Line, string[] Fields)> Sayings(ContentFile file) =>
        file.Rows(';', header: 1).Where(row => !row.Fields[0].StartsWith(BaseQuoteData.LaterMarker, StringComparison.Ordinal));

    static void CheckText(ContentFile file, int line, string saying, HashSet<string> seen, bool mayRepeat = false)
    {
        if (saying.Length is < 20 or > 90)
            file.Report(line, $"has {saying.Length} letters instead of 20 to 90");
        if (!seen.Add(saying.ToLower(file.Culture)))
            file.Report(line, "was there before");

        var words = Utilities.GetAllQuoteWords(saying);
        foreach (var word in words.Where(IsCutTooShort))
            file.Report(line, $"{word} would be cut to {WSLevel.GetSearchableForm(word)}");
        foreach (var word in words.Where(word => word.Split('’', '-').Any(part => UnkindWords.Has(part, file.Language))))
            file.Report(line, $"{word} is not a word for everybody");
        if (mayRepeat)
            return;
        foreach (var word in words.GroupBy(word => WSLevel.GetSearchableForm(word).ToLower(file.Culture)).Where(group => group.Count() > 1))
            file.Report(line, $"has \"{word.Key}\" twice");
    }

    /// <summary>A board has DEITA for "deita-te", but nobody looks for DON or for LÀ.</summary>
    static bool IsCutTooShort(string word) =>
        WSLevel.GetSearchableForm(word) is var searchable && searchable != word
            && (word[searchable.Length] != '-' || searchable.Length <= Utilities.ValidWordMinimumLength);

    static void CheckBoard(ContentFile file, int line, List<string> words)
    {
        words = words.ConvertAll(word => word.ToUpper(file.Culture));
        if (words.Count < FewestWords)
            file.Report(line, $"has only {words.Count} words to look for");
        else if (Words.Crowd(words))
            file.Report(line, $"{words.Sum(word => word.Length)} letters crowd a board as wide as its longest word; take a longer word or say less");
        foreach (var (inner, outer) in Words.Hidden(words))
            file.Report(line, $"{inner} hides in {outer}");
    }
}
