/*
 * Turns the text of one bar into timed cells, where the bar runs from 0 to 1. ReadBar splits the
 * text into signs, and Share walks them with one index that its nested calls move on, asking Count
 * how many parts each level has. Dynamics tells loudness marks from signs that take time. Brackets
 * that don't match end in a ScoreException.
 */
namespace Fernhollow.Engine.Synth;

/// <summary>One sign in a bar, with its place and its length as parts of the bar.</summary>
internal readonly record struct Cell(string Sign, double Start, double Length)
{
    /// <summary>Shares a bar out among its signs. Signs in square brackets share the place of one.</summary>
    public static List<Cell> ReadBar(string text, bool isHarmony)
    {
        var cells = new List<Cell>();
        var signs = text.Replace("[", " [ ", StringComparison.Ordinal).Replace("]", " ] ", StringComparison.Ordinal)
            .Split(' ', StringSplitOptions.RemoveEmptyEntries);
        var at = 0;
        // "c [d e] f" gives c 0 to 1/3, d and e 1/6 each from 1/3 on, and f the last third.
        Share(signs, ref at, 0, 1, isHarmony, cells);
        // Share stops early only at a ']' that no '[' opened, which leaves signs over.
        return at == signs.Length ? cells : throw new ScoreException("a ']' without a '['");
    }

    private static void Share(string[] signs, ref int at, double start, double length, bool isHarmony, List<Cell> cells)
    {
        // A level with nothing that takes time counts 0, and the 1 keeps the division finite.
        var share = length / Math.Max(1, Count(signs, at, isHarmony));
        for (; at < signs.Length && signs[at] != "]"; at++)
        {
            if (signs[at] == "[")
            {
                at++;
                Share(signs, ref at, start, share, isHarmony, cells);
                // The nested call stops on its ']', which the loop then steps over.
                if (at == signs.Length)
                    throw new ScoreException("a '[' without a ']'");
                start += share;
            }
            else
            {
                // A loudness mark gets length 0 and leaves the next sign's start alone. In harmony
                // no sign is taken for a mark.
                var takesTime = isHarmony || !Dynamics.TryRead(signs[at], out _);
                cells.Add(new Cell(signs[at], start, takesTime ? share : 0));
                start += takesTime ? share : 0;
            }
        }
    }

    private static int Count(string[] signs, int at, bool isHarmony)
    {
        var count = 0;
        for (var depth = 0; at < signs.Length && depth >= 0; at++)
        {
            // A '[' at depth 0 counts once for its whole group, and what is inside is skipped. The
            // ']' of this level takes depth to -1 and ends the loop.
            if (depth == 0 && signs[at] != "]" && (isHarmony || !Dynamics.TryRead(signs[at], out _)))
                count++;
            depth += signs[at] == "[" ? 1 : signs[at] == "]" ? -1 : 0;
        }
        return count;
    }
}

/// <summary>A mark such as "mp", or "&gt;mf" when the loudness gets there bit by bit.</summary>
internal readonly record struct Dynamics(float Loudness, bool IsGradual)
{
    private static readonly Dictionary<string, float> Marks = new()
    {
        ["ppp"] = -15, ["pp"] = -11, ["p"] = -7, ["mp"] = -3.5f, ["mf"] = 0, ["f"] = 3, ["ff"] = 6,
    };

    public static bool TryRead(string sign, out Dynamics mark)
    {
        var known = Marks.TryGetValue(sign.TrimStart('>'), out var loudness);
        mark = new Dynamics(loudness, sign.StartsWith('>'));
        return known;
    }
}
