using System.Numerics;

namespace Tallowmere;

/// <summary>Things that share some lines. Where they don't fit, lines are added and all of them shrink, so that nothing is ever cut off.</summary>
/// <param name="largest">Their size where there is room enough.</param>
/// <param name="spacing">Between things and between lines, in sizes.</param>
/// <param name="measure">The room that a thing takes at a size.</param>
public sealed class FittedLines<T>(IReadOnlyList<T> things, float largest, float spacing, Func<T, float, Vector2> measure)
{
    private const float Smaller = 0.97f;

    public List<List<T>> Lines { get; private set; } = [];

    public float Size { get; private set; }

    public float Spacing => Size * spacing;

    public float Height => things.Count == 0 ? 0 : Lines.Count * (measure(things[0], Size).Y + Spacing) - Spacing;

    /// <summary>Finds the fewest lines of this width, all about as long.</summary>
    /// <param name="scale">How large things may be: 1 is their largest size.</param>
    public void Fit(float width, float scale)
    {
        Size = largest * scale;
        foreach (var thing in things)
        {
            while (measure(thing, Size).X > width)
                Size *= Smaller;
        }
        Lines = Wrap(width);
        for (var narrower = width * Smaller; Wrap(narrower) is var lines && lines.Count == Lines.Count && narrower > Size; narrower *= Smaller)
            Lines = lines;
    }

    private List<List<T>> Wrap(float width)
    {
        var lines = new List<List<T>>();
        var left = 0f;
        foreach (var thing in things)
        {
            var needed = measure(thing, Size).X;
            if (lines.Count == 0 || needed > left)
            {
                lines.Add([]);
                left = width;
            }
            lines[^1].Add(thing);
            left -= needed + Spacing;
        }
        return lines;
    }
}
