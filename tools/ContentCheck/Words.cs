using System.Globalization;
using Tallowmere.ZozeVezari.DataV2;

namespace Fernhollow.ContentCheck;

/// <summary>What the game does with a word, as far as a writer must know it.</summary>
public static class Words
{
    /// <summary>What is wrong with a word of a level; null when nothing is.</summary>
    public static string? Fault(string word, ContentFile file)
    {
        if (WSLevel.GetSearchableForm(word) is var searchable && searchable != word)
            return $"{word} would be cut to {searchable}";
        if (!word.All(letter => char.IsLetter(letter) || letter == ' ' || char.GetUnicodeCategory(letter) == UnicodeCategory.NonSpacingMark))
            return $"{word} has something that is no letter";
        if (word != word.ToUpper(file.Culture))
            return $"{word} is not in capitals";
        if (UnkindWords.Has(word, file.Language))
            return $"{word} is not a word for everybody";
        return null;
    }

    /// <summary>The letters that a word takes on the board.</summary>
    public static int Length(string word) => word.Length - word.Count(letter => letter == ' ');

    /// <summary>Pairs of words of which one can be found inside the other, forwards or backwards.</summary>
    public static IEnumerable<(string Inner, string Outer)> Hidden(IReadOnlyCollection<string> words)
    {
        foreach (var inner in words)
        {
            var backwards = new string(inner.Reverse().ToArray());
            foreach (var outer in words)
            {
                if (outer.Length > inner.Length && (outer.Contains(inner, StringComparison.OrdinalIgnoreCase)
                    || outer.Contains(backwards, StringComparison.OrdinalIgnoreCase)))
                    yield return (inner, outer);
            }
        }
    }

    /// <summary>Whether words fill a square as wide as the longest of them so much that placing them takes luck.</summary>
    public static bool Crowd(IReadOnlyCollection<string> words)
    {
        var side = words.Max(word => word.Length);
        return words.Sum(word => word.Length) > 0.75 * side * side;
    }
}
