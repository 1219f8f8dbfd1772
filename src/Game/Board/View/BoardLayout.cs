using System.Numerics;

namespace Tallowmere;

/// <summary>How large the letters of a board are, and the page under them, so that all of it fits into a room.</summary>
/// <param name="CellSize">Letters stand in squares.</param>
/// <param name="Center">The middle of the letters and of the page, from the middle of the play area.</param>
public readonly record struct BoardLayout(float CellSize, Vector2 Page, Vector2 Center)
{
    /// <summary>From the letters to the edge of the page.</summary>
    public const float Padding = 30;

    public const float LargestPage = 1000;
    private const float LargestCell = 150;

    /// <param name="left">There and at the right its page has to end. It leaves the middle of the play area only if it must.</param>
    public static BoardLayout Fit(GridSize grid, Vector2 playArea, float top, float bottom, float left, float right)
    {
        var room = new Vector2(right - left, playArea.Y - top - bottom) - new Vector2(2 * Padding);
        var cell = Math.Clamp(Math.Min(room.X / grid.x, room.Y / grid.y), 1, LargestCell);
        var page = new Vector2(grid.x, grid.y) * cell + new Vector2(2 * Padding);
        return new BoardLayout(cell, page, new Vector2(Math.Min(Math.Max(0, left + page.X / 2), right - page.X / 2), (bottom - top) / 2));
    }
}
