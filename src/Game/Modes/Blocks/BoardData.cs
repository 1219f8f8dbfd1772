namespace Quillfeather.RozaVodiru;

/// <summary>The letters of a wall of blocks. Row 0 is at the bottom, column 0 at the left. It is saved field by field.</summary>
[Serializable]
public sealed class BoardData
{
    /// <summary>A place without a block.</summary>
    public const char EmptyChar = '\0';

    public int rows;
    public int cols;
    public SerializableBoard serializableBoard = new();

    public BoardData()
    {
    }

    public BoardData(int rows, int cols)
    {
        (this.rows, this.cols) = (rows, cols);
        for (var row = 0; row < rows; row++)
            serializableBoard.listOfCharLists.Add(new SerializableCharList { charList = [.. new char[cols]] });
    }

    /// <summary>True while there is no board at all.</summary>
    public bool IsEmpty => rows < 1 || cols < 1;

    /// <summary>True when there are as many letters as rows and columns say. A damaged file may hold anything.</summary>
    public bool IsComplete =>
        serializableBoard?.listOfCharLists is { } lines && lines.Count == rows && lines.TrueForAll(line => line?.charList?.Count == cols);

    public char this[int row, int col]
    {
        get => serializableBoard.listOfCharLists[row].charList[col];
        set => serializableBoard.listOfCharLists[row].charList[col] = value;
    }

    public bool IsInside(int row, int col) => row >= 0 && row < rows && col >= 0 && col < cols;

    /// <summary>The rows from the bottom up.</summary>
    [Serializable]
    public sealed class SerializableBoard
    {
        public List<SerializableCharList> listOfCharLists = [];
    }

    [Serializable]
    public sealed class SerializableCharList
    {
        public List<char> charList = [];
    }
}
