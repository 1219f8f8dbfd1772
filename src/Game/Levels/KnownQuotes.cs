using System.Globalization;
using System.Text;

namespace Tallowmere.ZozeVezari.DataV2;

/// <summary>Remembers sayings and recognises them again, also with other accents, signs and capitals or a word more or less.</summary>
internal sealed class KnownQuotes
{
    private const float VeryClose = 0.92f;

    private readonly HashSet<string> _Keys = [];

    /// <summary>The words of each saying, by first letter and length in tens: only sayings that are near in both are compared.</summary>
    private readonly Dictionary<(char First, int Tens), List<HashSet<string>>> _Buckets = [];

    public void Add(string quote)
    {
        var key = NormalizeForExactComparison(quote);
        if (key.Length == 0)
            return;
        _Keys.Add(key);
        var bucket = (key[0], key.Length / 10);
        if (!_Buckets.TryGetValue(bucket, out var sayings))
            _Buckets[bucket] = sayings = [];
        sayings.Add(BuildTokenSet(quote));
    }

    /// <summary>False when the saying, or nearly the same one, is there already; or when it has no letters at all.</summary>
    public bool TryAdd(string quote)
    {
        var key = NormalizeForExactComparison(quote);
        if (key.Length == 0 || _Keys.Contains(key) || IsVeryCloseDuplicate(key, BuildTokenSet(quote)))
            return false;
        Add(quote);
        return true;
    }

    private static string NormalizeForExactComparison(string quote) => string.Concat(BuildTokens(quote));

    private static HashSet<string> BuildTokenSet(string quote) => [.. BuildTokens(quote)];

    /// <summary>The words of a saying in small letters, without accents and signs.</summary>
    private static string[] BuildTokens(string quote)
    {
        var text = new StringBuilder();
        foreach (var letter in quote.ToLowerInvariant().Normalize(NormalizationForm.FormD))
        {
            if (char.IsLetter(letter) || char.IsDigit(letter))
                text.Append(letter);
            else if (CharUnicodeInfo.GetUnicodeCategory(letter) != UnicodeCategory.NonSpacingMark)
                text.Append(' ');
        }
        return text.ToString().Split(' ', StringSplitOptions.RemoveEmptyEntries);
    }

    private bool IsVeryCloseDuplicate(string key, HashSet<string> tokens)
    {
        for (var tens = key.Length / 10 - 1; tens <= key.Length / 10 + 1; tens++)
        {
            if (_Buckets.TryGetValue((key[0], tens), out var sayings) && sayings.Exists(known => AreTokenSetsVeryClose(known, tokens)))
                return true;
        }
        return false;
    }

    private static bool AreTokenSetsVeryClose(HashSet<string> one, HashSet<string> other)
    {
        var shared = 0;
        foreach (var token in one)
            shared += other.Contains(token) ? 1 : 0;
        return (float)shared / (one.Count + other.Count - shared) >= VeryClose;
    }
}
