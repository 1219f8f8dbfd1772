namespace Tallowmere.ZozeVezari;

/// <summary>Which language a new player is greeted in.</summary>
public static class FirstLanguage
{
    /// <summary>The country's language comes first where the game has one, then the device's.</summary>
    /// <param name="deviceLanguage">Such as "pt".</param>
    /// <param name="deviceTag">The language with its region, such as "pt-br".</param>
    /// <param name="country">Two letters; empty while nobody knows.</param>
    /// <param name="hasLevels">Whether a language has levels of its own.</param>
    /// <param name="fallback">For every language that the game doesn't have.</param>
    public static string Choose(string deviceLanguage, string deviceTag, string country, Func<string, bool> hasLevels, string fallback)
    {
        var code = OfCountry(country, hasLevels) is { Length: > 0 } local ? OfDevice(local, deviceTag) : OfDevice(deviceLanguage, deviceTag);
        return code switch
        {
            "en" or "pt" or "pt-br" or "pl" or "es" or "it" or "tr" or "sv" or "fr" or "de" or "nl" => code,
            _ => fallback,
        };
    }

    /// <summary>A country whose code is that of a language which the game has; else empty.</summary>
    internal static string OfCountry(string country, Func<string, bool> hasLanguage)
    {
        var code = country.ToLowerInvariant();
        // In El Salvador, "sv", people speak Spanish and not Swedish.
        return code is "" or "sv" || !hasLanguage(code) ? "" : code;
    }

    /// <summary>Portuguese is another language on either side of the sea.</summary>
    internal static string OfDevice(string language, string tag) => language.ToLowerInvariant() switch
    {
        "pt" or "pt-pt" => tag.Equals("pt-br", StringComparison.OrdinalIgnoreCase) ? "pt-br" : "pt",
        var code => code,
    };
}
