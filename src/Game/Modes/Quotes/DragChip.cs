namespace Tallowmere;

/// <summary>A word that can be dragged into a gap.</summary>
public sealed class DragChip(string word, bool isDistractor)
{
    public string Word => word;

    /// <summary>It belongs nowhere.</summary>
    public bool IsDistractor => isDistractor;

    /// <summary>It lies in its gap, or a hint took it away.</summary>
    public bool IsUsed { get; set; }
}
