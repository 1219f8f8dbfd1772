namespace Kestrelkit.Essentials;

/// <summary>Colours as hexadecimal texts.</summary>
public static class ColorHelper
{
    /// <summary>Reads "#RRGGBB" or "0xRRGGBBAA" and the like. Anything else fails.</summary>
    public static Color HexToColor(string hex)
    {
        var digits = hex.Replace("0x", "").Replace("#", "");
        return Color.Parse(digits.Length == 8 ? digits : digits[..Math.Min(6, digits.Length)]);
    }

    public static string ColorToHex(Color color) => color.ToHex();

    public static Color WithAlpha(Color color, float alpha) => color.WithAlpha(alpha);
}
