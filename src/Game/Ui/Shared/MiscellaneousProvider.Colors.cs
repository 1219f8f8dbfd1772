using System.Numerics;

namespace Tallowmere;

// Colours that are handed out in turn, and those that have names.
public sealed partial class MiscellaneousProvider
{
    private const int MostDraws = 100;

    private int _ColorProfileIndex;
    private int _CategoryColorProfileIndex;

    /// <summary>The colours of found words.</summary>
    public List<ColorProfile> _ColorProfiles { get; } = [];

    public List<CategoryColorProfile> _CategoryColors { get; } = [];

    /// <summary>The mascot's colour by its mood.</summary>
    public UDictionary<int, Color> _BrainFillColours { get; } = [];

    /// <summary>The colour of the bar below it.</summary>
    public UDictionary<int, Color> _BrainEnergyColours { get; } = [];

    /// <summary>How often a pattern is repeated on the smallest and on the largest board.</summary>
    public Vector2 _MinTilling { get; set; } = Vector2.One;
    public Vector2 _MaxTilling { get; set; } = Vector2.One;

    // Words in these colours stand on the panels of the present theme. What is still seen when it changes has to be written again.
    public static string GetLightGreenColorHex() => ThemeHex(Palette.GreenInk);
    public static string GetBrightGreenColorHex() => ThemeHex(Palette.GreenInk);
    public static string GetDarkGreenDictionaryColorHex() => ThemeHex(Palette.GreenInk);
    public static string GetYellowColorHex() => ThemeHex(Palette.GoldenInk);
    public static string GetDarkYellowColorHex() => ThemeHex(Palette.GoldenInk);
    public static string GetBlackColorHex() => "#21463F";
    public static string GetWhiteColorHex() => "#FFFFFF";
    public static Color GetPositiveColor() => "#2E9E5B";
    public static Color GetNegativeColor() => "#D9503A";
    public static Color GetGreenColor() => "#3FAE63";

    /// <summary>The colours take turns, so that neighbours on a board differ.</summary>
    public ColorProfile GetRandomColorProfile() => Next(_ColorProfiles, ref _ColorProfileIndex);

    /// <summary>The next colour that is not in use. When all are, one of them has to do.</summary>
    public ColorProfile GetRandomColorProfile(IReadOnlyCollection<Color> colorsToSkip)
    {
        var profile = GetRandomColorProfile();
        for (var draw = 1; draw < MostDraws && colorsToSkip.Any(profile.Has); draw++)
            profile = GetRandomColorProfile();
        return profile;
    }

    public CategoryColorProfile GetRandomCategoryColorProfile() => Next(_CategoryColors, ref _CategoryColorProfileIndex);

    public Color GetBrainFillColour(int score) => _BrainFillColours.GetValueOrDefault(score, Color.White);

    public Color GetBrainEnergyColour(int score) => _BrainEnergyColours.GetValueOrDefault(score, Color.White);

    public Vector2 GetTillingBySize(int size, int smallest, int largest) => _MinTilling == _MaxTilling
        ? _MaxTilling
        : _MinTilling + (_MaxTilling - _MinTilling) * (size - smallest) / (largest - smallest);

    /// <summary>Each run of the game has an order of its own.</summary>
    private void InitializeColors()
    {
        (_ColorProfileIndex, _CategoryColorProfileIndex) = (0, 0);
        ExtensionMethod.Shuffle(_ColorProfiles);
    }

    private static string ThemeHex(ThemeColors colors) => colors.Of(Vor.Initialized ? Vor.ConfigData.CurrentTheme : Theme.Nature).ToHex();

    private static T Next<T>(List<T> list, ref int index)
    {
        var next = list[index];
        index = (index + 1) % list.Count;
        return next;
    }
}
