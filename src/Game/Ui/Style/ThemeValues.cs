namespace Tallowmere;

/// <summary>A colour for each theme.</summary>
public readonly record struct ThemeColors(Color Nature, Color Light, Color Dark)
{
    public Color Of(Theme theme) => theme switch
    {
        Theme.Light => Light,
        Theme.Dark => Dark,
        _ => Nature,
    };
}

/// <summary>A surface for each theme.</summary>
public sealed record ThemeStyles(ShapeStyle Nature, ShapeStyle Light, ShapeStyle Dark)
{
    public ShapeStyle Of(Theme theme) => theme switch
    {
        Theme.Light => Light,
        Theme.Dark => Dark,
        _ => Nature,
    };
}

/// <summary>The light of each theme.</summary>
public readonly record struct ThemeLights(Lighting Nature, Lighting Light, Lighting Dark)
{
    public Lighting Of(Theme theme) => theme switch
    {
        Theme.Light => Light,
        Theme.Dark => Dark,
        _ => Nature,
    };
}

public static class ThemeValuesExtensions
{
    /// <summary>Colours the drawing on a node by the theme, now and whenever it changes.</summary>
    public static Node Themed(this Node node, ThemeColors colors)
    {
        node.Add<ThemeElement>(element =>
        {
            element.Nature.ColorBG = colors.Nature;
            element.Light.ColorBG = colors.Light;
            element.Dark.ColorBG = colors.Dark;
        });
        return node;
    }

    /// <summary>Gives the shape on a node its theme's surface, now and whenever the theme changes.</summary>
    public static Node Themed(this Node node, ThemeStyles styles)
    {
        node.Add<ThemeElement>(element =>
        {
            element.Nature.MaterialBG = styles.Nature;
            element.Light.MaterialBG = styles.Light;
            element.Dark.MaterialBG = styles.Dark;
        });
        return node;
    }

    /// <summary>Lets the light on a scenery follow the theme.</summary>
    public static Node Lit(this Node node, ThemeLights lights)
    {
        node.Add<ThemeLight>(element => element.Lights = lights);
        return node;
    }
}
