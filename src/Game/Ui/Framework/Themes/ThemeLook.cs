namespace Tallowmere;

/// <summary>How an object looks in one theme, with the picture behind the board shown (BG) and hidden (NoBG). What is left out stays as it is.</summary>
public sealed class ThemeLook
{
    public Color? ColorBG { get; set; }
    public Color? ColorNoBG { get; set; }
    public TextGradient? TextColorBG { get; set; }
    public TextGradient? TextColorNoBG { get; set; }
    public ShapeStyle? MaterialBG { get; set; }
    public ShapeStyle? MaterialNoBG { get; set; }

    /// <summary>Objects that are active only in this theme.</summary>
    public Node? ObjectBG { get; set; }

    public Node? ObjectNoBG { get; set; }

    public Color? ColorFor(bool background) => background ? ColorBG : ColorNoBG ?? ColorBG;

    public TextGradient? TextColorFor(bool background) => background ? TextColorBG : TextColorNoBG ?? TextColorBG;

    public ShapeStyle? MaterialFor(bool background) => background ? MaterialBG : MaterialNoBG ?? MaterialBG;

    public Node? ObjectFor(bool background) => background ? ObjectBG : ObjectNoBG ?? ObjectBG;
}
