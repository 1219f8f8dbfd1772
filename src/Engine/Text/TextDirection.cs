using System.Globalization;

namespace Fernhollow.Engine;

/// <summary>
/// Decides which way each character runs, for texts that mix scripts from the left with scripts from the right. Of the
/// general rules it keeps what games need: letters, numbers with their signs, brackets, and whatever stands between them.
/// </summary>
internal static class TextDirection
{
    private const string Opening = "([{";
    private const string Closing = ")]}";

    private enum Kind : byte
    {
        Neutral,
        FromLeft,
        FromRight,
        Number,
    }

    /// <summary>Fills in a level for each character; false when all of the text runs from the left.</summary>
    public static bool TryFindLevels(string text, bool rightToLeft, List<byte> levels)
    {
        levels.Clear();
        var mixed = rightToLeft;
        foreach (var character in text)
            mixed |= IsFromRight(character);
        if (!mixed)
            return false;
        var ground = rightToLeft ? Kind.FromRight : Kind.FromLeft;
        for (var i = 0; i < text.Length;)
        {
            var kind = KindAt(text, i);
            if (kind != Kind.Neutral)
            {
                levels.Add(LevelOf(kind, rightToLeft, text, i));
                i++;
                continue;
            }
            // What stands between two of a kind goes with them, anything else with the whole text.
            var end = i;
            while (end < text.Length && KindAt(text, end) == Kind.Neutral)
                end++;
            var before = i == 0 ? ground : LettersBefore(text, i - 1, ground);
            var after = end == text.Length ? ground : LettersBefore(text, end, ground);
            var between = LevelOf(before == after ? before : ground, rightToLeft, text, i);
            for (; i < end; i++)
                levels.Add(between);
        }
        MatchBrackets(text, levels);
        return true;
    }

    private static bool IsFromRight(char character) =>
        character is >= '\u0590' and <= '\u08FF' or >= '\uFB1D' and <= '\uFDFF' or >= '\uFE70' and <= '\uFEFC';

    private static Kind KindAt(string text, int index)
    {
        var character = text[index];
        if (char.IsDigit(character) || BelongsToNumber(text, index))
            return Kind.Number;
        if (IsFromRight(character))
            return Kind.FromRight;
        return char.IsLetter(character) || char.IsSurrogate(character) ? Kind.FromLeft : Kind.Neutral;
    }

    /// <summary>The signs in "12:30", "1,240", "+5" and "80%".</summary>
    private static bool BelongsToNumber(string text, int index)
    {
        var before = index > 0 && char.IsDigit(text[index - 1]);
        var after = index + 1 < text.Length && char.IsDigit(text[index + 1]);
        return text[index] switch
        {
            ':' or ',' or '.' or '/' or '\u00A0' => before && after,
            '+' or '-' or '−' or '×' or '%' or '#' => before || after,
            _ => (before || after) && char.GetUnicodeCategory(text[index]) == UnicodeCategory.CurrencySymbol,
        };
    }

    /// <summary>The way of the letters here; a number goes the way of the letters before it.</summary>
    private static Kind LettersBefore(string text, int index, Kind ground)
    {
        for (; index >= 0; index--)
        {
            var kind = KindAt(text, index);
            if (kind is Kind.FromLeft or Kind.FromRight)
                return kind;
        }
        return ground;
    }

    private static byte LevelOf(Kind kind, bool rightToLeft, string text, int index) => kind switch
    {
        Kind.FromRight => 1,
        Kind.Number when rightToLeft || LettersBefore(text, index, Kind.FromLeft) == Kind.FromRight => 2,
        _ => (byte)(rightToLeft ? 2 : 0),
    };

    /// <summary>A closing bracket runs like its opening one.</summary>
    private static void MatchBrackets(string text, List<byte> levels)
    {
        for (var close = 0; close < text.Length; close++)
        {
            var kind = Closing.IndexOf(text[close]);
            if (kind < 0)
                continue;
            var open = text.LastIndexOf(Opening[kind], close);
            if (open >= 0)
                levels[close] = levels[open];
        }
    }
}
