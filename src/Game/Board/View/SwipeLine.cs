using System.Numerics;

namespace Tallowmere;

/// <summary>
/// The straight line of letters that a finger draws, from the letter that was pressed to the one that the finger means. Places are
/// given in cells: (0, 0) is the board's upper left corner, (0.5, 0.5) the middle of its first letter.
/// </summary>
public sealed class SwipeLine(GridSize size, Position start)
{
    /// <summary>
    /// So far, in cells, a finger may stray from the middle of the last letter and still mean it. Half a cell would let the line tremble with the
    /// hand.
    /// </summary>
    private const float Hold = 0.64f;

    public Position Start { get; } = start;

    /// <summary>The last letter of the line.</summary>
    public Position End { get; private set; } = start;

    /// <summary>The letter whose cell holds a place. Who strays over the edge still means the letters beside it.</summary>
    public static Position CellAt(Vector2 place, GridSize size) =>
        new(Math.Clamp((int)MathF.Floor(place.Y), 0, size.y - 1), Math.Clamp((int)MathF.Floor(place.X), 0, size.x - 1));

    /// <summary>The letter that a finger at a place points to. It may lie beside the line.</summary>
    public Position Aim(Vector2 place)
    {
        var inside = Vector2.Clamp(place, Vector2.Zero, new Vector2(size.x, size.y));
        var strayed = Vector2.Abs(inside - new Vector2(End.col + 0.5f, End.row + 0.5f));
        return Math.Max(strayed.X, strayed.Y) < Hold ? End : CellAt(inside, size);
    }

    /// <summary>Lets the line end as near to a letter as a straight line can. False when it ended there already.</summary>
    public bool Reach(Position letter)
    {
        var end = EndFor(Start, letter, size.x);
        if (end == End)
            return false;
        End = end;
        return true;
    }

    /// <summary>All letters on a straight line, its ends included.</summary>
    public static IEnumerable<Position> Between(Position start, Position end)
    {
        var (down, right) = (end.row - start.row, end.col - start.col);
        for (var i = 0; i <= Math.Max(Math.Abs(down), Math.Abs(right)); i++)
            yield return new Position(start.row + i * Math.Sign(down), start.col + i * Math.Sign(right));
    }

    /// <summary>
    /// The end of the straight line from one letter towards another. Where one of the two ways is more than twice as long as the other
    /// the line is level or upright, else it is slanting and goes through as many rows as the finger did.
    /// </summary>
    public static Position EndFor(Position start, Position letter, int columns)
    {
        var (down, right) = (letter.row - start.row, letter.col - start.col);
        var (rows, cols) = (Math.Abs(down), Math.Abs(right));
        if (cols > 2 * rows)
            return start with { col = letter.col };
        if (rows > 2 * cols)
            return start with { row = letter.row };
        var room = right < 0 ? start.col : columns - 1 - start.col;
        var steps = Math.Min(rows, room);
        return new Position(start.row + steps * Math.Sign(down), start.col + steps * Math.Sign(right));
    }
}
