namespace Quillfeather.RozaVodiru;

/// <summary>A word that can be traced on the wall as it stands.</summary>
/// <param name="word">As the level spells it.</param>
/// <param name="startRow">Its lowest row.</param>
/// <param name="startCol">Its leftmost column.</param>
/// <param name="isVertical">It stands in a column; otherwise it lies in a row.</param>
/// <param name="isReversed">It reads downwards or to the left.</param>
public sealed record SelectableWord(string word, int startRow, int startCol, bool isVertical, bool isReversed)
{
    /// <summary>Where a letter of the word is.</summary>
    public (int Row, int Col) CellOf(int letter)
    {
        var steps = isReversed ? word.Length - 1 - letter : letter;
        return isVertical ? (startRow + steps, startCol) : (startRow, startCol + steps);
    }
}
