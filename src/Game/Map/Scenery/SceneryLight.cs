using SkiaSharp;

namespace Tallowmere;

/// <summary>The light on the land, by the hour of the place and the theme.</summary>
internal static class SceneryLight
{
    private static readonly Dictionary<int, Lighting> Lights = new()
    {
        [4] = new Lighting("#8FB4C6", "#2C5F7A4D"),
        [8] = Lighting.Plain,
        [12] = new Lighting(Color.White, "#FFFBE212"),
        [16] = new Lighting("#FFF1D6", "#FFCE7A1F"),
        [20] = new Lighting("#EDB9B0", "#74488A3D"),
        [24] = new Lighting("#6A93B8", "#0F365C66"),
    };

    /// <summary>What rays of light add to the colours.</summary>
    private static readonly Dictionary<int, Color> Rays = new()
    {
        [4] = "#040E12", [8] = "#1A140B", [12] = "#262517", [16] = "#332D0F", [20] = "#402000", [24] = "#000612",
    };

    public static Color RaysAt(float height)
    {
        var hour = MapHours.At(height);
        return Color.Lerp(Rays[hour.Hour], Rays[hour.Other], hour.Share);
    }

    /// <summary>Whether lamps are lit.</summary>
    public static bool IsDark(float height, Theme theme) => theme == Theme.Dark || MapHours.At(height).Hour is 20 or 24 or 4;

    /// <summary>Turns what was painted by day into what is seen at a height.</summary>
    public static SKColorFilter FilterAt(float height, Theme theme)
    {
        var mood = Woodland.Light.Of(theme);
        if (theme == Theme.Dark)
            return mood.CreateFilter();
        var hour = MapHours.At(height);
        using var light = Between(Lights[hour.Hour], Lights[hour.Other], hour.Share).CreateFilter();
        using var over = mood.CreateFilter();
        return SKColorFilter.CreateCompose(over, light);
    }

    private static Lighting Between(Lighting from, Lighting to, float share) =>
        new(Color.Lerp(from.Glass, to.Glass, share), Color.Lerp(from.Haze, to.Haze, share));
}
