namespace Tallowmere;

/// <summary>The place of a word in a saying.</summary>
public sealed class DragGap(string word, string shown)
{
    public string Word => word;

    /// <summary>The letters that can be seen, each in its place.</summary>
    public string Shown { get; set; } = shown;

    public bool IsFilled => Shown == Word;
}
