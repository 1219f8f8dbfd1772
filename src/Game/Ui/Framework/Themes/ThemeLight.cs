namespace Tallowmere;

/// <summary>Lets the light on a whole scenery follow the theme.</summary>
public sealed class ThemeLight : ThemeElement
{
    public ThemeLights Lights { get; set; }

    protected override void ApplyLook(ThemeLook look) => Node.Lighting = Lights.Of(CurrentTheme);
}
