namespace Tallowmere;

/// <summary>A word on the board with the letters that it is written with.</summary>
public sealed class PlacedWord(Board.WordPlacement word)
{
    public Board.WordPlacement Word { get; } = word;

    /// <summary>From the first letter to the last.</summary>
    public List<WorldGridItem> OrderedChars { get; } = [];

    /// <summary>The colour of its bar; transparent before the word is found.</summary>
    public Color HighlightColor { get; set; } = Color.Clear;
}
