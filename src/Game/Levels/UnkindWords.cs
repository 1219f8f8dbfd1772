using System.Globalization;

namespace Tallowmere.ZozeVezari;

/// <summary>
/// Words that have no place in a game for everybody, from <c>levels/LANG/unkind-words.txt</c>. They are kept as hashes, so that nobody
/// has to read them.
/// </summary>
public sealed class UnkindWords
{
    public const int Shortest = 3;
    public const int Longest = 8;
    private const ulong HashBasis = 14695981039346656037;
    private const ulong HashPrime = 1099511628211;

    /// <summary>Where the letters end that languages write in large and small: boards ask for each of them too often to look it up.</summary>
    private const int CasedLetters = 0x250;

    private static readonly char[] Invariant = SmallLetters(CultureInfo.InvariantCulture);

    private readonly HashSet<ulong> _marks;
    private readonly char[] _small;

    /// <param name="marks">The lines of a language's file.</param>
    /// <param name="language">Its code, where it has capitals of its own.</param>
    public UnkindWords(string marks, string language = "") : this([], language == "" ? Invariant : SmallLetters(CultureInfo.GetCultureInfo(language)))
    {
        foreach (var mark in marks.Split('\n', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries))
        {
            if (ulong.TryParse(mark, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var hash))
                _marks.Add(hash);
        }
    }

    private UnkindWords(HashSet<ulong> marks, char[] small) => (_marks, _small) = (marks, small);

    public static UnkindWords Read(Content content, string language)
    {
        var file = $"levels/{language}/unkind-words.txt";
        return new UnkindWords(content.Has(file) ? content.Text(file) ?? "" : "", language);
    }

    /// <summary>Quick, since boards ask it for thousands of runs of letters. Callable on any thread.</summary>
    public bool Has(ReadOnlySpan<char> word) => _marks.Contains(Hash(word, _small));

    /// <summary>The list with some more words.</summary>
    public UnkindWords With(List<string> words)
    {
        var marks = new HashSet<ulong>(_marks);
        words.ForEach(word => marks.Add(Hash(word, _small)));
        return new UnkindWords(marks, _small);
    }

    /// <summary>The line that stands for a word in the list. Only in small letters are all languages the same.</summary>
    public static string Mark(string word) => Hash(word, Invariant).ToString("x16", CultureInfo.InvariantCulture);

    private static ulong Hash(ReadOnlySpan<char> word, char[] small)
    {
        var hash = HashBasis;
        foreach (var letter in word)
            hash = unchecked((hash ^ (letter < small.Length ? small[letter] : char.ToLowerInvariant(letter))) * HashPrime);
        return hash;
    }

    private static char[] SmallLetters(CultureInfo culture)
    {
        var small = new char[CasedLetters];
        for (var letter = 0; letter < small.Length; letter++)
            small[letter] = char.ToLower((char)letter, culture);
        return small;
    }
}
