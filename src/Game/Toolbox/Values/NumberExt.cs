namespace Kestrelkit.Essentials;

public static class NumberExt
{
    /// <summary>A number as people write it in the player's language: 1,240.</summary>
    public static string Grouped(this long number) => number.ToString("N0", App.Current.Typography.Culture);
}
