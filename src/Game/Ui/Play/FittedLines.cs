using System.Numerics;

namespace Tallowmere;

/// <summary>Things that share some lines. Where they don't fit, lines are added and all of them shrink, so that nothing is ever cut off.</summary>
/// <param name="largest">Their size where there is room enough.</param>
/// <param name="spacing">Between things and between lines, in sizes.</param>
/// <param name="measure">The room that a thing takes, in sizes.</param>
public sealed class FittedLines<T>(List<T> things, float largest, float spacing, Func<T, Vector2> measure)
{
    private const float Narrower = 0.97f;

    private readonly List<Vector2> _rooms = things.ConvertAll(thing => measure(thing));
    private float _width;

    public float Size { get; private set; }

    public float Spacing => Size * spacing;

    public float Height { get; private set; }

    /// <summary>The fewest lines that hold all things, all about as long.</summary>
    public List<List<T>> Lines
    {
        get
        {
            var lines = new List<List<T>>();
            for (var place = 0; place < things.Count; place = EndOfLine(place, _width))
                lines.Add(things.GetRange(place, EndOfLine(place, _width) - place));
            return lines;
        }
    }

    /// <summary>Finds the lines for a width.</summary>
    /// <param name="scale">How large things may be: 1 is their largest size.</param>
    public void Fit(float width, float scale)
    {
        Size = largest * scale;
        _rooms.ForEach(room => Size = Math.Min(Size, width / room.X));
        var count = CountLines(width);
        Height = count == 0 ? 0 : count * (_rooms[0].Y * Size + Spacing) - Spacing;
        _width = width;
        while (_width > Size && CountLines(_width * Narrower) == count)
            _width *= Narrower;
    }

    private int CountLines(float width)
    {
        var count = 0;
        for (var place = 0; place < things.Count; place = EndOfLine(place, width))
            count++;
        return count;
    }

    /// <summary>The first thing that stands in the next line.</summary>
    private int EndOfLine(int start, float width)
    {
        var end = start + 1;
        for (var used = _rooms[start].X; end < things.Count && (used += spacing + _rooms[end].X) * Size <= width + 0.01f; end++) { }
        return end;
    }
}
