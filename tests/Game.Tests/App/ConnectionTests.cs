/*
 * Points InternetChecker and CountryByIP at a local server, whose answers each test chooses and
 * whose Asked list shows the requests. The address has to be set before time moves on, or the
 * first request would not go to this server. HeadlessHost lets the time pass in which the checker
 * asks again.
 */
namespace Fernhollow.Game.Tests;

/// <summary>Asks a small server on this machine.</summary>
public sealed class ConnectionTests : GameTest
{
    private readonly LocalServer _server = new();
    private readonly HeadlessHost _host;

    public ConnectionTests() => _host = new HeadlessHost(App);

    public override void Dispose()
    {
        // The app ends first, so that nothing in it still asks a server that is gone.
        base.Dispose();
        _server.Dispose();
    }

    [Fact]
    public void Only_an_empty_answer_is_the_internet_and_changes_are_told_once()
    {
        App.Settings.Set(InternetChecker.AddressSetting, _server.Address);
        var told = new List<bool>();
        var checker = InternetChecker.Instance;
        checker.OnConnectionStatusChanged += (_, isOnline) => told.Add(isOnline);
        _host.Advance(12);
        Assert.True(checker.HasInternet);
        // A page with text, as a hotel gives before one logs in, does not count as the internet,
        // although its status is 200.
        _server.Answer = static _ => (200, "Welcome to our hotel");
        _host.Advance(6);
        Assert.False(checker.HasInternet);
        Assert.Equal([true, false], told);
        Assert.Equal("/generate_204", _server.Asked[0].Path);
    }

    [Fact]
    public void Stopping_and_starting_leaves_one_loop()
    {
        App.Settings.Set(InternetChecker.AddressSetting, _server.Address);
        var checker = InternetChecker.Instance;
        _host.Advance(1);
        // If Stop or a second Probe left a loop behind, the requests would multiply. One loop
        // makes 3 or 4 in the 20 seconds below.
        for (var i = 0; i < 5; i++)
        {
            checker.Stop();
            checker.Probe();
            checker.Probe();
        }
        _host.Advance(1);
        _server.Asked.Clear();
        _host.Advance(20);
        Assert.InRange(_server.Asked.Count, 3, 4);
    }

    /// <summary>
    /// The name matches in any case, and "Hello" has 5 bytes. A missing header, a server that can't
    /// be reached and a malformed address all give an empty text instead of an exception.
    /// </summary>
    [Theory]
    [InlineData("content-length", "5")]
    [InlineData("X-Unknown", "")]
    [InlineData("Content-Length", "", "http://localhost:1")]
    [InlineData("Content-Length", "", "nowhere")]
    public void An_address_can_be_asked_for_one_header(string name, string expected, string? address = null)
    {
        _server.Answer = static _ => (200, "Hello");
        var value = "?";
        _host.Run(async () => value = await InternetChecker.Instance.GetHeader(address ?? _server.Address, name));
        Assert.Equal(expected, value);
    }

    [Theory]
    [InlineData("""{ "countryCode": "ID", "city": "?" }""", "id")]
    [InlineData("\uFEFF{ \"countryCode\": \"DE\" }", "de")]
    [InlineData("<html>", "")]
    [InlineData("", "")]
    public void The_country_is_asked_for_once(string body, string country)
    {
        CountryByIP.EvaluateCountry();
        Assert.Equal("", CountryByIP.Country);
        _server.Answer = _ => (200, body);
        App.Settings.Set(CountryByIP.AddressSetting, _server.Address);
        _host.Run(async () =>
        {
            CountryByIP.EvaluateCountry();
            await Frames.Seconds(0.1f);
            CountryByIP.EvaluateCountry();
            await Frames.Seconds(0.1f);
        });
        Assert.Equal(country, CountryByIP.Country);
        // A known country is not asked for again. An answer that gave none leaves the way open, so
        // the second call asks once more.
        Assert.Equal(country == "" ? 2 : 1, _server.Asked.Count);
    }
}
