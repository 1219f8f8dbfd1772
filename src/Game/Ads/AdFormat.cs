namespace Kestrelkit.Ads;

/// <summary>The kinds of advertisements. Saved data holds the numbers, reports hold the names.</summary>
public enum AdFormat
{
    BANNER = 0,
    /// <summary>Full-screen, between levels.</summary>
    INTERSTITIAL = 1,
    /// <summary>Full-screen, asked for by the player, who gets something for it.</summary>
    REWARDED = 2,
    /// <summary>Full-screen, while the app opens.</summary>
    APPOPEN = 3,
    /// <summary>A medium rectangle.</summary>
    MREC = 4,
}

public static class AdFormats
{
    /// <summary>Every format, in the order in which they are always gone through.</summary>
    public static IReadOnlyList<AdFormat> All { get; } = Enum.GetValues<AdFormat>();

    /// <summary>Whether one is watched and then over. The others stay on the screen while the game goes on.</summary>
    public static bool IsFullScreen(this AdFormat format) => format is AdFormat.INTERSTITIAL or AdFormat.REWARDED or AdFormat.APPOPEN;

    /// <summary>Something for each format.</summary>
    public static Dictionary<AdFormat, T> ToMap<T>(Func<AdFormat, T> value)
    {
        var map = new Dictionary<AdFormat, T>();
        foreach (var format in All)
            map[format] = value(format);
        return map;
    }
}
