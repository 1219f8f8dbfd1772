using System.Globalization;

namespace Fernhollow.Engine;

/// <summary>
/// Decides which way each character runs, for texts that mix scripts from the left with scripts from the right. Of the
/// general rules it keeps what games need: letters, numbers, and whatever stands between them.
/// </summary>
internal static class TextDirection
{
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
            var kind = KindOf(text[i]);
            if (kind != Kind.Neutral)
            {
                levels.Add(LevelOf(kind, rightToLeft, text, i));
                i++;
                continue;
            }
            // What stands between two of a kind goes with them, anything else with the whole text.
            var end = i;
            while (end < text.Length && KindOf(text[end]) == Kind.Neutral)
                end++;
            var before = i == 0 ? ground : Direction(text, i - 1);
            var after = end == text.Length ? ground : Direction(text, end);
            var between = LevelOf(before == after ? before : ground, rightToLeft, text, i);
            for (; i < end; i++)
                levels.Add(between);
        }
        return true;
    }

    private static bool IsFromRight(char character) =>
        character is >= '\u0590' and <= '\u08FF' or >= '\uFB1D' and <= '\uFDFF' or >= '\uFE70' and <= '\uFEFC';

    private static Kind KindOf(char character)
    {
        if (char.IsDigit(character))
            return Kind.Number;
        if (IsFromRight(character))
            return Kind.FromRight;
        return char.IsLetter(character) || char.GetUnicodeCategory(character) == UnicodeCategory.Surrogate ? Kind.FromLeft : Kind.Neutral;
    }

    /// <summary>The way of the letters around; a number goes the way of the letters before it.</summary>
    private static Kind Direction(string text, int index)
    {
        for (; index >= 0; index--)
        {
            var kind = KindOf(text[index]);
            if (kind is Kind.FromLeft or Kind.FromRight)
                return kind;
        }
        return Kind.FromLeft;
    }

    private static byte LevelOf(Kind kind, bool rightToLeft, string text, int index) => kind switch
    {
        Kind.FromRight => 1,
        Kind.Number when rightToLeft || Direction(text, index) == Kind.FromRight => 2,
        _ => (byte)(rightToLeft ? 2 : 0),
    };
}
