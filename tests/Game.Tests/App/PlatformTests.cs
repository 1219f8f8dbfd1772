using System.Globalization;

namespace Fernhollow.Game.Tests;

public sealed class PlatformTests : GameTest
{
    [Theory]
    [InlineData("pt-BR", "pt", "pt-br", "br")]
    [InlineData("id-ID", "id", "id-id", "id")]
    [InlineData("iw-IL", "he", "iw-il", "il")]
    [InlineData("de", "de", "de", "")]
    [InlineData("", "en", "en", "")]
    public void Codes_are_in_lower_case_whatever_language_the_machine_speaks(string culture, string language, string tag, string country)
    {
        var before = CultureInfo.CurrentCulture;
        CultureInfo.CurrentCulture = new CultureInfo("tr-TR");
        App.Device.Culture = new CultureInfo(culture);
        var codes = (NativeTools.GetLanguageCode(), NativeTools.GetLanguageTag(), NativeTools.GetCountryCode());
        CultureInfo.CurrentCulture = before;
        Assert.Equal((language, tag, country), codes);
    }

    [Fact]
    public void An_installation_keeps_the_name_that_it_made_up()
    {
        var id = NativeTools.GetUDIDCode();
        Restart();
        Assert.Equal(id, NativeTools.GetUDIDCode());
        Assert.Equal(32, id.Length);
    }

    [Fact]
    public void Only_pages_and_letters_are_opened()
    {
        var opened = new List<string>();
        App.Device.OpenLink = link =>
        {
            opened.Add(link.OriginalString);
            return true;
        };
        foreach (var link in new[] { "file:///etc/passwd", "http://example.org", "/usr/bin/env", "javascript:alert(1)", "" })
            Assert.False(Links.Open(link));
        Assert.True(Links.Open("https://fernhollow.example/play?a=1"));
        EmailHelper.SendEmail("a+b@example.org", "Hello & welcome", "50 % = half?\nYes");
        EmailHelper.SendEmail("a@example.org", "", "…");
        Assert.Equal(["https://fernhollow.example/play?a=1", "mailto:a%2Bb@example.org?subject=Hello%20%26%20welcome&body=50%20%25%20%3D%20half%3F%0AYes"], opened);
        Assert.Equal("[Email Helper] Missing email subject.", Logged[^1].Text);
    }

    [Theory]
    [InlineData("mailto:a@b.c", "mailto:a@b.c")]
    [InlineData("mailto:a@b.c?subject=two words&body=a+b", "mailto:a@b.c?subject=two%20words&body=a%2Bb")]
    [InlineData("x?alone&a=b", "x?&a=b")]
    public void The_query_of_a_link_can_be_made_safe(string link, string expected) => Assert.Equal(expected, EmailHelper.SmartEscapeURL(link));
}
