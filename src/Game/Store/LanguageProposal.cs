namespace Tallowmere.ZozeVezari;

/// <summary>Which languages a new player is asked about first.</summary>
/// <param name="Main">The language of the country, or the usual one.</param>
/// <param name="Second">That of the device; the same as the first when there is nothing else to propose.</param>
/// <param name="Chosen">The one that is spoken until the player has decided.</param>
public readonly record struct LanguageProposal(string Main, string Second, string Chosen)
{
    /// <param name="country">Two letters; empty while nobody knows.</param>
    /// <param name="device">Language of the device, such as "pt".</param>
    /// <param name="tag">The same with its region, such as "pt-br".</param>
    /// <param name="usual">The language for everybody else.</param>
    /// <param name="isSpoken">Whether the game has a language.</param>
    public static LanguageProposal Make(string country, string device, string tag, string usual, Func<string, bool> isSpoken)
    {
        country = FirstLanguage.OfCountry(country, isSpoken);
        device = FirstLanguage.OfDevice(device, tag);
        // Who has the country's language already may want another one.
        if (device == country)
            device = country switch
            {
                "pt" => "pt-br",
                "pt-br" => "pt",
                _ => usual,
            };
        if (!isSpoken(device))
            device = usual;
        return country == "" ? new LanguageProposal(usual, device, device) : new LanguageProposal(country, device, country);
    }
}
