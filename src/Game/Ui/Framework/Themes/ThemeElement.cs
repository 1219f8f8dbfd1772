namespace Tallowmere;

/// <summary>Dresses its object for the player's theme, now and whenever another one is chosen.</summary>
public sealed class ThemeElement : MonoObserver
{
    /// <summary>Of the drawing. Where there are words beside another one, they keep theirs.</summary>
    public ThemeColors? Colors { get; init; }

    /// <summary>Of the shape.</summary>
    public ThemeStyles? Styles { get; init; }

    /// <summary>On everything below the object.</summary>
    public ThemeLights? Lights { get; init; }

    protected override void OnCreate()
    {
        if (GameStore.HasInstance)
            RegisterEvent<GameStore, ChangedThemeEvent>(change => Wear(change.NewTheme));
        // The splash is there before the store, and follows the player's theme too.
        Wear(Vor.Initialized ? Vor.ConfigData.CurrentTheme : Theme.Nature);
    }

    private void Wear(Theme theme)
    {
        if (Colors is { } colors)
            (Get<Shape>() ?? Get<Picture>() ?? Get<Visual>())?.Color = colors.Of(theme);
        if (Styles is { } styles)
            Get<Shape>()?.Style = styles.Of(theme);
        if (Lights is { } lights)
            Node.Lighting = lights.Of(theme);
    }
}
