namespace Quillfeather.RozaVodiru;

/// <summary>
/// What one finger traces on the wall: a straight line from the block where it went down towards the one where it is, up to the first gap.
/// </summary>
/// <param name="canTouch">Says no to blocks that are on their way.</param>
public sealed class BlocksSelection(BlocksBoard board, Predicate<BlocksTile> canTouch)
{
    private BlocksTile? _start;

    /// <summary>The blocks from the start on.</summary>
    public List<BlocksTile> Tiles { get; private set; } = [];

    public string Word => string.Concat(Tiles.ConvertAll(tile => tile.Letter));

    /// <summary>A block that can't be touched, or none, starts nothing.</summary>
    public bool TryStart(BlocksTile? tile)
    {
        Clear();
        if (tile == null || !canTouch(tile))
            return false;
        _start = tile;
        Tiles = [tile];
        return true;
    }

    /// <summary>
    /// Leads the line towards a place, as far as blocks stand there. A place beside the line counts as the nearest one on it.
    /// </summary>
    public void MoveTo(int row, int col)
    {
        if (_start == null)
            return;
        var (rows, cols) = (row - _start.Row, col - _start.Col);
        var isVertical = Math.Abs(cols) < Math.Abs(rows);
        var (rowStep, colStep) = isVertical ? (Math.Sign(rows), 0) : (0, Math.Sign(cols));
        var line = new List<BlocksTile> { _start };
        for (var steps = Math.Abs(isVertical ? rows : cols); steps > 0; steps--)
        {
            if (board.TileAt(line[^1].Row + rowStep, line[^1].Col + colStep) is not { } next || !canTouch(next))
                break;
            line.Add(next);
        }
        Tiles = line;
    }

    public void Clear()
    {
        _start = null;
        Tiles = [];
    }
}
