namespace Fernhollow.Engine;

/// <summary>How a text stands between the left and the right edge.</summary>
public enum TextAlign
{
    Left,
    Center,
    Right,
}

/// <summary>How a text stands between the upper and the lower edge.</summary>
public enum TextPlace
{
    Top,
    Middle,
    Bottom,
}

internal enum TextCase
{
    AsWritten,
    Upper,
    Lower,
}

/// <summary>A length in a tag: units, a share of the letter size ("0.5em", "80%"), or, for sizes, a step from it ("-12").</summary>
internal readonly record struct TextLength(float Value, TextLength.Kind Unit)
{
    public enum Kind
    {
        Units,
        Share,
        Step,
    }

    public float Of(float size) => Unit switch
    {
        Kind.Share => Value * size,
        Kind.Step => size + Value,
        _ => Value,
    };
}

/// <summary>What the tags around a piece of text ask for.</summary>
internal readonly record struct TextStyle()
{
    public static readonly TextStyle Plain = new();

    public bool Bold { get; init; }
    public bool Italic { get; init; }
    public Color? Color { get; init; }
    public float Alpha { get; init; } = 1;
    public TextLength? Size { get; init; }
    public TextLength? Spacing { get; init; }
    public TextLength? Monospace { get; init; }
    public TextLength? LineHeight { get; init; }
    public TextAlign? Align { get; init; }
    public TextCase Case { get; init; }

    /// <summary>Name of a picture that stands in the text like a letter.</summary>
    public string? Picture { get; init; }
}
