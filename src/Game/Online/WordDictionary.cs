using System.Globalization;
using System.Text;

namespace Tallowmere.ZozeVezari;

/// <summary>
/// What the words of a language mean. The file stays in memory as it is on the disk, and an entry is only read when somebody
/// asks for it: tens of thousands of words then take no more room than their letters.
/// </summary>
public sealed class WordDictionary
{
    private const byte LineEnd = (byte)'\n';
    private const byte FieldEnd = (byte)'|';

    private readonly byte[] _text;
    private readonly CultureInfo _culture;
    private readonly PlainLetters _letters;

    /// <summary>Where the entries begin, in the order of their words.</summary>
    private readonly int[] _entries;

    private WordDictionary(string language, byte[] text, PlainLetters letters)
    {
        (Language, _text, _culture, _letters) = (language, text, CultureInfo.GetCultureInfo(language), letters);
        var entries = new List<int>();
        for (var start = 0; start < text.Length; start += Line(start).Length + 1)
        {
            if (Line(start).Contains(FieldEnd))
                entries.Add(start);
        }
        _entries = [.. entries];
        Array.Sort(_entries, (one, other) => Word(one).SequenceCompareTo(Word(other)));
    }

    public string Language { get; }

    /// <summary>Takes a moment; callable on any thread. A language without definitions has an empty dictionary.</summary>
    public static WordDictionary Read(Content content, string language)
    {
        var file = $"levels/{language}/definitions.txt";
        return new WordDictionary(language, content.Has(file) ? content.Bytes(file) ?? [] : [], PlainLetters.Read(content, language));
    }

    public bool HasWord(string word) => Find(word) >= 0;

    /// <summary>Null for a word that nobody has explained. It may be written in small letters or in capitals, and as on a board or not.</summary>
    public WordDefinition? GetDefinition(string word)
    {
        if (Find(word) is not (>= 0 and var place))
            return null;
        var fields = Encoding.UTF8.GetString(Line(_entries[place])).TrimEnd('\r').Split('|');
        var meanings = new List<Definition>();
        for (var i = 1; i + 1 < fields.Length; i += 2)
            meanings.Add(new Definition(fields[i], fields[i + 1]));
        return meanings.Count == 0 ? null : new WordDefinition(word, meanings);
    }

    /// <summary>The place among the entries; below 0 for none.</summary>
    private int Find(string word)
    {
        var sought = Encoding.UTF8.GetBytes(_letters.Of(word).ToUpper(_culture));
        int low = 0, high = _entries.Length - 1;
        while (low <= high)
        {
            var middle = (low + high) / 2;
            var order = Word(_entries[middle]).SequenceCompareTo(sought);
            if (order == 0)
                return middle;
            if (order < 0)
                low = middle + 1;
            else
                high = middle - 1;
        }
        return -1;
    }

    private ReadOnlySpan<byte> Word(int start) => UpTo(FieldEnd, start);

    private ReadOnlySpan<byte> Line(int start) => UpTo(LineEnd, start);

    private ReadOnlySpan<byte> UpTo(byte end, int start)
    {
        var rest = _text.AsSpan(start);
        var length = rest.IndexOf(end);
        return length < 0 ? rest : rest[..length];
    }
}
