namespace Fernhollow.Engine;

/// <summary>What may happen to a line after a cluster.</summary>
internal enum LineBreak
{
    No,
    Allowed,
    Forced,
}

/// <summary>
/// The smallest piece of text that stays together: a letter with its marks. Measures are shares of the letter size, so that
/// a text can be laid out in any size without being shaped again.
/// </summary>
internal struct Cluster
{
    /// <summary>First character and number of characters.</summary>
    public int Start, Length;

    public int FirstGlyph, GlyphCount;

    /// <summary>Index of the part that gives the style.</summary>
    public int Part;

    public FontFace Face;
    public float Advance;

    /// <summary>Depth of writing directions: odd ones run from right to left.</summary>
    public byte Level;

    public LineBreak Break;
    public bool IsSpace;
}
