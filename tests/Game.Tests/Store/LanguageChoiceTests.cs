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
}
