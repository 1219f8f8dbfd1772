namespace Tallowmere;

/// <summary>One step of a fixed ladder of difficulties: the size of the grid and how many words it holds.</summary>
public sealed class BoardDificulty
{
    public int ID;

    /// <summary>The key of its name.</summary>
    public string tag = "";

    public (int columns, int rows) boardSize;
    public int minWords;
    public int maxWords;
}
