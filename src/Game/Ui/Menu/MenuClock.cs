namespace Tallowmere;

/// <summary>How long something in a menu is still there: in green, orange and red that can be read on the page of each theme.</summary>
internal static class MenuClock
{
    private static readonly ThemeColors First = new("#1D8A45", "#1D8A45", "#6FE093");
    private static readonly ThemeColors Second = new("#C4540A", "#C4540A", "#FFA25C");
    private static readonly ThemeColors Last = new("#D02C2C", "#D02C2C", "#FF8C84");

    public static string Tell(TimeSpan left, double cycleSeconds)
    {
        var theme = Vor.ConfigData.CurrentTheme;
        return Utilities.FormatTimeSpanWithCountdownTierColor(left, cycleSeconds, First.Of(theme).ToHex(), Second.Of(theme).ToHex(), Last.Of(theme).ToHex());
    }
}
