namespace Fernhollow.Game.Tests.Store;

public class LanguageChoiceTests
{
    [Theory]
    [InlineData("de", "de-at", "", "de")]
    [InlineData("pt", "PT-BR", "", "pt-br")]
    [InlineData("pt", "pt-pt", "", "pt")]
    [InlineData("en", "en-us", "NL", "nl")]
    [InlineData("ja", "ja-jp", "jp", "en")]
    // Salvadorans read Spanish, Swedes in Sweden Swedish.
    [InlineData("es", "es-sv", "SV", "es")]
    [InlineData("sv", "sv-se", "se", "sv")]
    public void A_new_player_is_greeted_in_a_language_that_fits(string device, string tag, string country, string expected) =>
        Assert.Equal(expected, FirstLanguage.Choose(device, tag, country, static code => code is "en" or "nl" or "sv" or "es", "en"));

    [Theory]
    [InlineData("de", "fr", "fr-fr", "de fr de")]
    [InlineData("de", "de", "de-de", "de en de")]
    [InlineData("pt", "pt", "pt-pt", "pt pt-br pt")]
    [InlineData("pt-br", "pt", "pt-br", "pt-br pt pt-br")]
    [InlineData("br", "pt", "pt-br", "en pt-br pt-br")]
    [InlineData("sv", "es", "es-sv", "en en en")]
    [InlineData("jp", "ja", "ja-jp", "en en en")]
    [InlineData("de", "ja", "ja-jp", "de en de")]
    [InlineData("", "de", "de-at", "en de de")]
    public void A_new_player_can_choose_from_languages_that_the_game_speaks(string country, string device, string tag, string expected)
    {
        var (main, second, chosen) = LanguageProposal.Make(country, device, tag, "en", static code => code is "en" or "de" or "fr" or "sv" or "pt" or "pt-br");
        Assert.Equal(expected, $"{main} {second} {chosen}");
    }
}
