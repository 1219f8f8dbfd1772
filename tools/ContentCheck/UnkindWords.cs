using System.IO;
using System.Security.Cryptography;
using System.Text;

namespace Fernhollow.ContentCheck;

/// <summary>Words that have no place in a game for everybody. They are kept as hashes, so that nobody has to read them.</summary>
public static class UnkindWords
{
    static readonly HashSet<string> Marks = Read();

    public static bool Has(string word) => Marks.Contains(Mark(word));

    /// <summary>The line that stands for a word in the list.</summary>
    public static string Mark(string word) =>
        Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(word.ToLowerInvariant())).AsSpan(0, 5));

    static HashSet<string> Read()
    {
        using var stream = typeof(UnkindWords).Assembly.GetManifestResourceStream("unkind-words.txt")!;
        using var reader = new StreamReader(stream);
        return [.. reader.ReadToEnd().Split('\n', StringSplitOptions.RemoveEmptyEntries)];
    }
}
