namespace Quillfeather.RozaVodiru;

// How the wall closes the gap that a word leaves, and how it gets a new face.
public sealed partial class BlocksBoard
{
    /// <summary>
    /// Gives the blocks new letters and places. The new wall is made of the words still to find, so there are as many letters as blocks.
    /// </summary>
    public void Rearrange(BoardData board)
    {
        Level.boardData = board;
        _places = new BlocksTile?[board.rows, board.cols];
        var next = 0;
        for (var row = 0; row < board.rows; row++)
        {
            for (var col = 0; col < board.cols; col++)
            {
                if (board[row, col] == BoardData.EmptyChar)
                    continue;
                var tile = _tiles[next++];
                tile.Letter = board[row, col];
                Put(tile, row, col);
            }
        }
        UpdateSelectableWords();
    }

    private BlocksFall Remove(List<BlocksTile> tiles)
    {
        foreach (var tile in tiles)
        {
            Clear(tile);
            _tiles.Remove(tile);
        }
        var fall = new BlocksFall(DropTiles(), ShiftTiles());
        UpdateSelectableWords();
        return fall;
    }

    private List<List<BlocksTile>> DropTiles()
    {
        var drops = new List<List<BlocksTile>>();
        for (var col = 0; col < Cols; col++)
        {
            var stack = new List<BlocksTile>();
            for (var (row, height) = (0, 0); row < Rows; row++)
            {
                if (_places[row, col] is not { } tile)
                    continue;
                if (row > height)
                {
                    Move(tile, height, col);
                    stack.Add(tile);
                }
                height++;
            }
            if (stack.Count > 0)
                drops.Add(stack);
        }
        return drops;
    }

    /// <summary>Closes empty columns. The side with less room beside it moves, so that the wall stays in the middle.</summary>
    private List<List<BlocksTile>> ShiftTiles()
    {
        var shifts = new List<List<BlocksTile>>();
        var first = 0;
        while (first < Cols && _places[0, first] == null)
            first++;
        var last = Cols - 1;
        while (last > first && _places[0, last] == null)
            last--;

        var movesRight = first + 1 < Cols - last;
        var (start, end, step) = movesRight ? (last, first - 1, -1) : (first, last + 1, 1);
        var gap = 0;
        for (var col = start; first < last && col != end; col += step)
        {
            if (_places[0, col] == null)
                gap++;
            else if (gap > 0)
                shifts.Add(ShiftColumn(col, col - gap * step));
        }
        return shifts;
    }

    private List<BlocksTile> ShiftColumn(int from, int to)
    {
        var column = new List<BlocksTile>();
        for (var row = 0; row < Rows && _places[row, from] is { } tile; row++)
        {
            Move(tile, row, to);
            column.Add(tile);
        }
        return column;
    }

    private void Move(BlocksTile tile, int row, int col)
    {
        Clear(tile);
        Put(tile, row, col);
    }

    private void Clear(BlocksTile tile)
    {
        _places[tile.Row, tile.Col] = null;
        Level.boardData[tile.Row, tile.Col] = BoardData.EmptyChar;
    }

    private void Put(BlocksTile tile, int row, int col)
    {
        (tile.Row, tile.Col) = (row, col);
        _places[row, col] = tile;
        Level.boardData[row, col] = tile.Letter;
    }
}
