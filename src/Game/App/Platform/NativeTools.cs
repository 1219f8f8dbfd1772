using System.Globalization;

namespace Tallowmere;

/// <summary>What the machine says about its player: language, country, and a name for this installation. Codes are in lower case.</summary>
public static class NativeTools
{
    private const string DeviceIdSetting = "DeviceId";

    private static CultureInfo Culture => App.Current.Device.Culture;

    /// <summary>The language, such as "pt". A machine that doesn't say speaks English.</summary>
    public static string GetLanguageCode() => Culture.Name.Length == 0 ? "en" : ToCurrent(Culture.TwoLetterISOLanguageName);

    /// <summary>The language with its region, such as "pt-br".</summary>
    public static string GetLanguageTag() => Culture.Name.Length == 0 ? "en" : ToCurrent(Culture.Name);

    /// <summary>The country, empty where the language is set without one.</summary>
    public static string GetCountryCode() =>
        Culture.IsNeutralCulture || Culture.Name.Length == 0 ? "" : new RegionInfo(Culture.Name).TwoLetterISORegionName.ToLowerInvariant();

    /// <summary>A name that this installation made up for itself once. It tells nothing about the machine.</summary>
    public static string GetUDIDCode()
    {
        var settings = App.Current.Settings;
        if (!settings.Has(DeviceIdSetting))
            settings.Set(DeviceIdSetting, Guid.NewGuid().ToString("N"));
        return settings.Get(DeviceIdSetting);
    }

    /// <summary>Some systems still use the codes that Hebrew and Indonesian had long ago.</summary>
    private static string ToCurrent(string code) => code.ToLowerInvariant() switch
    {
        "iw" => "he",
        "in" => "id",
        var current => current,
    };
}
