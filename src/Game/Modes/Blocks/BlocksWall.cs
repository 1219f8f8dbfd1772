namespace Quillfeather.RozaVodiru;

/// <summary>
/// A wall in the making: columns of letters side by side, without a gap. Each word pushes its way in between those that are there, so that taking
/// the words out again, the last one first, clears the wall.
/// </summary>
internal sealed class BlocksWall(int rows, int cols)
{
    private readonly List<Column> _columns = [];

    /// <summary>How a word can push its way in.</summary>
    public enum Way
    {
        /// <summary>Into a row, from its first column to the right. What stands above moves up.</summary>
        IntoRow,

        /// <summary>Into a column, from a row upwards.</summary>
        IntoColumn,

        /// <summary>As a new column.</summary>
        AsColumn,
    }

    /// <summary>Small for a broad wall, large for one with towers.</summary>
    public int Unevenness
    {
        get
        {
            var sum = 0;
            _columns.ForEach(column => sum += column.Blocks.Count * column.Blocks.Count);
            return sum;
        }
    }

    /// <summary>Every place for a word of so many letters that breaks into another one; any place while the wall is empty.</summary>
    public List<Place> FindPlaces(int length)
    {
        var places = new List<Place>();
        if (_columns.Count == 0)
        {
            if (length <= cols)
                places.Add(new Place(Way.IntoRow, 0, 0));
            if (length <= rows)
                places.Add(new Place(Way.AsColumn, 0, 0));
            return places;
        }
        for (var row = 0; row < rows; row++)
        {
            for (var col = 1 - length; col < _columns.Count; col++)
            {
                if (FitsIntoRow(row, col, length))
                    places.Add(new Place(Way.IntoRow, row, col));
            }
        }
        for (var col = 0; col < _columns.Count; col++)
        {
            var column = _columns[col];
            for (var row = 0; !column.HasWord && row < column.Blocks.Count && column.Blocks.Count + length <= rows; row++)
                places.Add(new Place(Way.IntoColumn, row, col));
            if (col > 0 && length <= rows && _columns.Count < cols)
                places.Add(new Place(Way.AsColumn, 0, col));
        }
        return places;
    }

    /// <param name="letters">Those of the word, from its lowest row up or from its leftmost column on.</param>
    /// <param name="word">Its number.</param>
    /// <param name="place">Where it goes in.</param>
    public void Insert(string letters, int word, Place place)
    {
        var (way, row, col) = place;
        switch (way)
        {
            case Way.IntoRow:
                for (; col < 0; col++)
                    _columns.Insert(0, new Column());
                for (var i = 0; i < letters.Length; i++)
                {
                    if (col + i == _columns.Count)
                        _columns.Add(new Column());
                    _columns[col + i].Blocks.Insert(row, new Block(letters[i], word));
                }
                break;
            case Way.IntoColumn:
                _columns[col].Blocks.InsertRange(row, Pile());
                _columns[col].HasWord = true;
                break;
            default:
                _columns.Insert(col, new Column { Blocks = Pile(), HasWord = true });
                break;
        }

        List<Block> Pile() => [.. Array.ConvertAll(letters.ToCharArray(), letter => new Block(letter, word))];
    }

    /// <summary>Takes out the word that was inserted last.</summary>
    public void TakeBack(int length, Place place)
    {
        var (way, row, col) = place;
        switch (way)
        {
            case Way.IntoRow:
                for (var i = Math.Max(col, 0); i < Math.Max(col, 0) + length; i++)
                    _columns[i].Blocks.RemoveAt(row);
                _columns.RemoveAll(column => column.Blocks.Count == 0);
                break;
            case Way.IntoColumn:
                _columns[col].Blocks.RemoveRange(row, length);
                _columns[col].HasWord = false;
                break;
            default:
                _columns.RemoveAt(col);
                break;
        }
    }

    /// <summary>What stands there when some words, a bit for each, have been found: the columns from the left, each from its foot up.</summary>
    public Block[][] After(int found)
    {
        var columns = new List<Block[]>();
        foreach (var column in _columns)
        {
            if (column.Blocks.FindAll(block => (found >> block.Word & 1) == 0) is { Count: > 0 } left)
                columns.Add([.. left]);
        }
        return [.. columns];
    }

    public BoardData ToBoardData()
    {
        var height = 0;
        foreach (var column in _columns)
            height = Math.Max(height, column.Blocks.Count);
        var board = new BoardData(height, _columns.Count);
        for (var col = 0; col < _columns.Count; col++)
        {
            for (var row = 0; row < _columns[col].Blocks.Count; row++)
                board[row, col] = _columns[col].Blocks[row].Letter;
        }
        return board;
    }

    /// <summary>A word in a row stands on something all along, and pushes at least one letter up. At the foot it may lead out of the wall.</summary>
    private bool FitsIntoRow(int row, int col, int length)
    {
        var end = col + length;
        if (Math.Max(end, _columns.Count) - Math.Min(col, 0) > cols || (row > 0 && (col < 0 || end > _columns.Count)))
            return false;
        var pushes = false;
        for (var i = Math.Max(col, 0); i < Math.Min(end, _columns.Count); i++)
        {
            var height = _columns[i].Blocks.Count;
            if (height < row || height >= rows)
                return false;
            pushes |= height > row;
        }
        return pushes;
    }

    /// <summary>Where a word goes in: its lowest row and its leftmost column.</summary>
    public readonly record struct Place(Way Way, int Row, int Col);

    /// <summary>A letter, and the number of the word that brought it.</summary>
    public readonly record struct Block(char Letter, int Word);

    private sealed class Column
    {
        public List<Block> Blocks { get; init; } = [];

        /// <summary>A word stands in this column. Another one would hide it too well.</summary>
        public bool HasWord { get; set; }
    }
}
