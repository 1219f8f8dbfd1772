/// <summary>A table that a record can store: its rows stand one behind the other in a flat array.</summary>
[Serializable]
public sealed class Serializable2DArray<T>
{
    private T[] flatArray;
    private int rows;
    private int columns;

    public Serializable2DArray(int rows, int columns)
    {
        flatArray = new T[rows * columns];
        this.rows = rows;
        this.columns = columns;
    }

    /// <summary>
    /// Starts as an empty table; From2DArray then replaces the array and both sizes.
    /// </summary>
    public Serializable2DArray(T[,] array) : this(0, 0) => From2DArray(array);

    public int Rows => rows;
    public int Columns => columns;

    public T this[int row, int column]
    {
        // Row 1, column 2 of a table with 4 columns is entry 1 * 4 + 2 = 6.
        get => flatArray[row * columns + column];
        set => flatArray[row * columns + column] = value;
    }

    public void From2DArray(T[,] array)
    {
        rows = array.GetLength(0);
        columns = array.GetLength(1);
        flatArray = new T[array.Length];
        // The indexer's formula backwards: with 4 columns, i = 6 gives row 1, column 2. A table
        // without columns has no entries, so the loop never divides by zero.
        for (var i = 0; i < flatArray.Length; i++)
            flatArray[i] = array[i / columns, i % columns];
    }

    public T[,] To2DArray()
    {
        // A new array on each call, so setting its cells doesn't change this table.
        var array = new T[rows, columns];
        for (var i = 0; i < array.Length; i++)
            array[i / columns, i % columns] = flatArray[i];
        return array;
    }
}
