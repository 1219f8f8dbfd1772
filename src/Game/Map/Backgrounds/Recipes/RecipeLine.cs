using System.Globalization;

namespace Tallowmere.Backgrounds;

/// <summary>
/// A line of a recipe: what is painted, then plain words ("pines") and named numbers ("at 34"). Whoever reads it takes what
/// it knows; <see cref="CheckAllTaken"/> finds what is left over, so that a slip of the pen doesn't pass in silence.
/// </summary>
internal sealed class RecipeLine
{
    private readonly List<string> _words = [];
    private readonly Dictionary<string, float> _numbers = new(StringComparer.Ordinal);
    private readonly Dictionary<string, Color> _colors = new(StringComparer.Ordinal);

    public RecipeLine(string[] parts)
    {
        Subject = parts[0];
        for (var i = 1; i < parts.Length; i++)
        {
            if (i + 1 < parts.Length && TryNumber(parts[i + 1], out var number))
                _numbers[parts[i++]] = number;
            else if (i + 1 < parts.Length && parts[i + 1][0] == '#')
                _colors[parts[i]] = Color.TryParse(parts[++i], out var color) ? color : throw new FormatException($"'{parts[i]}' is no colour");
            else
                _words.Add(parts[i]);
        }
    }

    public string Subject { get; }

    /// <summary>The named number, or the usual one.</summary>
    public float Number(string name, float usual) => _numbers.Remove(name, out var number) ? number : usual;

    public Color? Tone(string name) => _colors.Remove(name, out var tone) ? tone : (Color?)null;

    /// <summary>Whether the word stands in the line.</summary>
    public bool Has(string word) => _words.Remove(word);

    public bool HasWords => _words.Count > 0;

    /// <summary>The next word, or the usual one.</summary>
    public string Word(string? usual = null)
    {
        if (_words.Count == 0)
            return usual ?? throw new FormatException($"'{Subject}' of what?");
        var word = _words[0];
        _words.RemoveAt(0);
        return word;
    }

    /// <summary>The next word, read as one of an enumeration's names.</summary>
    public T Kind<T>(T? usual = null) where T : struct, Enum
    {
        if (_words.Count == 0 && usual is { } kind)
            return kind;
        var word = Word();
        return Enum.TryParse<T>(word, true, out var found) && char.IsLetter(word[0])
            ? found
            : throw new FormatException($"'{Subject}' has no kind '{word}', only {string.Join(", ", Enum.GetNames<T>()).ToLowerInvariant()}");
    }

    public void CheckAllTaken()
    {
        foreach (var rest in (IEnumerable<string>[])[_words, _numbers.Keys, _colors.Keys])
        {
            foreach (var word in rest)
                throw new FormatException($"'{Subject}' doesn't know '{word}'");
        }
    }

    private static bool TryNumber(string text, out float number) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out number) && float.IsFinite(number);
}
