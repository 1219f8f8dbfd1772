using System.Collections.Concurrent;
using System.IO;

namespace Fernhollow.ContentCheck;

/// <summary>Words that have no place in a game for everybody, by language.</summary>
public static class UnkindWords
{
    static readonly ConcurrentDictionary<string, Tallowmere.ZozeVezari.UnkindWords> Lists = [];

    public static Tallowmere.ZozeVezari.UnkindWords Of(string language) => Lists.GetOrAdd(language, Read);

    public static bool Has(string word, string language) => Of(language).Has(word);

    /// <summary>A line that stands for no word would let one through, and nobody would notice.</summary>
    public static void Check(ContentFile file)
    {
        foreach (var (line, fields) in file.Rows('|'))
        {
            if (fields is not [{ Length: 16 } mark] || !mark.All(char.IsAsciiHexDigitLower))
                file.Report(line, "doesn't stand for a word: see ContentCheck unkind");
        }
    }

    /// <summary>The line that stands for a word in the list.</summary>
    public static string Mark(string word) => Tallowmere.ZozeVezari.UnkindWords.Mark(word);

    static Tallowmere.ZozeVezari.UnkindWords Read(string language)
    {
        using var stream = typeof(UnkindWords).Assembly.GetManifestResourceStream(language);
        if (stream == null)
            return new("", language);
        using var reader = new StreamReader(stream);
        return new(reader.ReadToEnd(), language);
    }
}
