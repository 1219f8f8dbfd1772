using System.Security.Cryptography;
using System.Text;

namespace Tallowmere.ZozeVezari;

/// <summary>
/// Words that have no place in a game for everybody, from <c>levels/LANG/unkind-words.txt</c>. They are kept as hashes, so that nobody
/// has to read them.
/// </summary>
public sealed class UnkindWords(string marks)
{
    public const int Shortest = 3;
    public const int Longest = 8;

    private readonly HashSet<string> _marks = [.. marks.Split('\n', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries)];

    public bool IsEmpty => _marks.Count == 0;

    public static UnkindWords Read(Content content, string language)
    {
        var file = $"levels/{language}/unkind-words.txt";
        return new UnkindWords(content.Has(file) ? content.Text(file) ?? "" : "");
    }

    public bool Has(string word) => _marks.Contains(Mark(word));

    /// <summary>The line that stands for a word in the list.</summary>
    public static string Mark(string word) =>
        Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(word.ToLowerInvariant())).AsSpan(0, 5));
}
