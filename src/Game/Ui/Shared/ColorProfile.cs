namespace Tallowmere;

/// <summary>The colour of a found word. Dark letters ask for a pale shade of it, pale letters for a deep one.</summary>
/// <param name="Outline">Lies under dark letters.</param>
/// <param name="Pattern">Lies under pale letters.</param>
public sealed record ColorProfile(Color Outline, Color Pattern)
{
    /// <summary>For whatever stands alone, such as a spark.</summary>
    public Color Static => Outline;

    /// <summary>The shade that lies under the letters of a theme.</summary>
    public Color Under(Theme theme) => theme == Theme.Dark ? Pattern : Outline;

    /// <summary>Whether a colour is one of its shades, however transparent.</summary>
    public bool Has(Color color)
    {
        var opaque = color.WithAlpha(1);
        return opaque == Outline || opaque == Pattern;
    }
}

/// <summary>The two colours of a chapter in the list of levels, from top to bottom.</summary>
public sealed record CategoryColorProfile(Color Color_01, Color Color_02);
