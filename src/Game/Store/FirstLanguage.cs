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
        // In El Salvador, "sv", people speak Spanish and not Swedish.
        var isCountryALanguage = country.Length > 0 && !country.Equals("sv", StringComparison.OrdinalIgnoreCase) && hasLevels(country.ToLowerInvariant());
        var code = (isCountryALanguage ? country : deviceLanguage).ToLowerInvariant();
        return code switch
        {
            "pt" or "pt-pt" => deviceTag.Equals("pt-br", StringComparison.OrdinalIgnoreCase) ? "pt-br" : "pt",
            "en" or "pt-br" or "pl" or "es" or "it" or "tr" or "sv" or "fr" or "de" or "nl" => code,
            _ => fallback,
        };
    }
}
