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
    /// Leads the line to a block. One beside the line counts as the nearest place on it; where nothing stands, the line stays as it was.
    /// </summary>
    public void MoveTo(BlocksTile? tile)
    {
        if (_start == null || tile == null || !canTouch(tile))
            return;
        var (rows, cols) = (tile.Row - _start.Row, tile.Col - _start.Col);
        var isVertical = Math.Abs(cols) < Math.Abs(rows);
        if (board.TileAt(isVertical ? tile.Row : _start.Row, isVertical ? _start.Col : tile.Col) is not { } end || !canTouch(end))
            return;
        var (rowStep, colStep) = (Math.Sign(end.Row - _start.Row), Math.Sign(end.Col - _start.Col));
        var line = new List<BlocksTile> { _start };
        while (line[^1] != end && board.TileAt(line[^1].Row + rowStep, line[^1].Col + colStep) is { } next && canTouch(next))
            line.Add(next);
        Tiles = line;
    }

    public void Clear()
    {
        _start = null;
        Tiles = [];
    }
}
