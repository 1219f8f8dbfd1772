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

    private readonly HashSet<ulong> _marks;

    public UnkindWords(string marks) : this([])
    {
        foreach (var mark in marks.Split('\n', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries))
        {
            if (ulong.TryParse(mark, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var hash))
                _marks.Add(hash);
        }
    }

    private UnkindWords(HashSet<ulong> marks) => _marks = marks;

    public static UnkindWords Read(Content content, string language)
    {
        var file = $"levels/{language}/unkind-words.txt";
        return new UnkindWords(content.Has(file) ? content.Text(file) ?? "" : "");
    }

    /// <summary>Quick, since boards ask it for thousands of runs of letters. Callable on any thread.</summary>
    public bool Has(ReadOnlySpan<char> word) => _marks.Contains(Hash(word));

    /// <summary>The list with some more words.</summary>
    public UnkindWords With(List<string> words)
    {
        var marks = new HashSet<ulong>(_marks);
        words.ForEach(word => marks.Add(Hash(word)));
        return new UnkindWords(marks);
    }

    /// <summary>The line that stands for a word in the list.</summary>
    public static string Mark(string word) => Hash(word).ToString("x16", CultureInfo.InvariantCulture);

    private static ulong Hash(ReadOnlySpan<char> word)
    {
        var hash = HashBasis;
        foreach (var letter in word)
            hash = unchecked((hash ^ char.ToLowerInvariant(letter)) * HashPrime);
        return hash;
    }
}
