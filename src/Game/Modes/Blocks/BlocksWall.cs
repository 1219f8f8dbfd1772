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
            _columns.ForEach(column => sum += column.Letters.Count * column.Letters.Count);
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
            for (var row = 0; !column.HasWord && row < column.Letters.Count && column.Letters.Count + length <= rows; row++)
                places.Add(new Place(Way.IntoColumn, row, col));
            if (col > 0 && length <= rows && _columns.Count < cols)
                places.Add(new Place(Way.AsColumn, 0, col));
        }
        return places;
    }

    public void Insert(string letters, Place place)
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
                    _columns[col + i].Letters.Insert(row, letters[i]);
                }
                break;
            case Way.IntoColumn:
                _columns[col].Letters.InsertRange(row, letters);
                _columns[col].HasWord = true;
                break;
            default:
                _columns.Insert(col, new Column { Letters = [.. letters], HasWord = true });
                break;
        }
    }

    /// <summary>Takes out the word that was inserted last.</summary>
    public void TakeBack(int length, Place place)
    {
        var (way, row, col) = place;
        switch (way)
        {
            case Way.IntoRow:
                for (var i = Math.Max(col, 0); i < Math.Max(col, 0) + length; i++)
                    _columns[i].Letters.RemoveAt(row);
                _columns.RemoveAll(column => column.Letters.Count == 0);
                break;
            case Way.IntoColumn:
                _columns[col].Letters.RemoveRange(row, length);
                _columns[col].HasWord = false;
                break;
            default:
                _columns.RemoveAt(col);
                break;
        }
    }

    public BoardData ToBoardData()
    {
        var height = 0;
        foreach (var column in _columns)
            height = Math.Max(height, column.Letters.Count);
        var board = new BoardData(height, _columns.Count);
        for (var col = 0; col < _columns.Count; col++)
        {
            for (var row = 0; row < _columns[col].Letters.Count; row++)
                board[row, col] = _columns[col].Letters[row];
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
            var height = _columns[i].Letters.Count;
            if (height < row || height >= rows)
                return false;
            pushes |= height > row;
        }
        return pushes;
    }

    /// <summary>Where a word goes in: its lowest row and its leftmost column.</summary>
    public readonly record struct Place(Way Way, int Row, int Col);

    private sealed class Column
    {
        public List<char> Letters { get; init; } = [];

        /// <summary>A word stands in this column. Another one would hide it too well.</summary>
        public bool HasWord { get; set; }
    }
}
