using SkiaSharp;

namespace Tallowmere;

/// <summary>The light on the land, by the hour of the place and the theme.</summary>
internal static class SceneryLight
{
    private const int Evening = 20;

    /// <summary>Each season has an evening of its own.</summary>
    private static readonly Dictionary<int, Lighting> Lights = new()
    {
        [4] = new Lighting("#8FB4C6", "#2C5F7A4D"),
        [8] = Lighting.Plain,
        [12] = new Lighting(Color.White, "#FFFBE212"),
        [16] = new Lighting("#FFF1D6", "#FFCE7A1F"),
        [24] = new Lighting("#6A93B8", "#0F365C66"),
    };

    /// <summary>What rays of light add to the colours.</summary>
    private static readonly Dictionary<int, Color> Rays = new()
    {
        [4] = "#040E12", [8] = "#1A140B", [12] = "#262517", [16] = "#332D0F", [Evening] = "#402000", [24] = "#000612",
    };

    public static Color RaysAt(float height)
    {
        var hour = MapHours.At(height);
        return Color.Lerp(Rays[hour.Hour], Rays[hour.Other], hour.Share);
    }

    /// <summary>From 0 by day to 1 at midnight.</summary>
    public static float DarknessAt(float height, Theme theme)
    {
        if (theme == Theme.Dark)
            return 1;
        var hour = MapHours.At(height);
        return float.Lerp(DarknessOf(hour.Hour), DarknessOf(hour.Other), hour.Share);
    }

    /// <summary>Turns what was painted by day into what is seen at a height.</summary>
    public static SKColorFilter FilterAt(float height, Theme theme)
    {
        var mood = Woodland.Light.Of(theme);
        if (theme == Theme.Dark)
            return mood.CreateFilter();
        var hour = MapHours.At(height);
        using var light = Between(LightAt(hour.Hour), LightAt(hour.Other), hour.Share).CreateFilter();
        using var over = mood.CreateFilter();
        return SKColorFilter.CreateCompose(over, light);

        Lighting LightAt(int time) => time == Evening ? Season.EveningAt(height) : Lights[time];
    }

    internal static Lighting Between(Lighting from, Lighting to, float share) =>
        new(Color.Lerp(from.Glass, to.Glass, share), Color.Lerp(from.Haze, to.Haze, share));

    private static float DarknessOf(int hour) => hour switch
    {
        24 => 1,
        4 => 0.8f,
        Evening => 0.5f,
        _ => 0,
    };
}
