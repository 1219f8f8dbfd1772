using System.IO;

namespace Fernhollow.ContentCheck;

/// <summary>Words that have no place in a game for everybody.</summary>
public static class UnkindWords
{
    static readonly Tallowmere.ZozeVezari.UnkindWords List = Read();

    public static bool Has(string word) => List.Has(word);

    /// <summary>The line that stands for a word in the list.</summary>
    public static string Mark(string word) => Tallowmere.ZozeVezari.UnkindWords.Mark(word);

    static Tallowmere.ZozeVezari.UnkindWords Read()
    {
        using var stream = typeof(UnkindWords).Assembly.GetManifestResourceStream("unkind-words.txt")!;
        using var reader = new StreamReader(stream);
        return new(reader.ReadToEnd());
    }
}
