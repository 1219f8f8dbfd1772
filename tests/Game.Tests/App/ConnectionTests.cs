using System.Net;
using System.Net.Sockets;
using System.Text;
using System.Threading.Tasks;

namespace Fernhollow.Game.Tests;

/// <summary>Asks a small server on this machine.</summary>
public sealed class ConnectionTests : GameTest
{
    private readonly HttpListener _server = new();
    private readonly string _address;
    private readonly List<string> _asked = [];
    private readonly HeadlessHost _host;
    private (int Status, string Body) _answer = (204, "");

    public ConnectionTests()
    {
        _host = new HeadlessHost(App);
        using (var free = new TcpListener(IPAddress.Loopback, 0))
        {
            free.Start();
            _address = $"http://localhost:{((IPEndPoint)free.LocalEndpoint).Port}";
        }
        _server.Prefixes.Add(_address + "/");
        _server.Start();
        _ = Serve();
    }

    public override void Dispose()
    {
        base.Dispose();
        _server.Close();
    }

    [Fact]
    public void Only_an_empty_answer_is_the_internet_and_changes_are_told_once()
    {
        App.Settings.Set(InternetChecker.AddressSetting, _address);
        var told = new List<bool>();
        var checker = InternetChecker.Instance;
        checker.OnConnectionStatusChanged += (_, isOnline) => told.Add(isOnline);
        _host.Advance(12);
        Assert.True(checker.HasInternet);
        _answer = (200, "Welcome to our hotel");
        _host.Advance(6);
        Assert.False(checker.HasInternet);
        Assert.Equal([true, false], told);
        Assert.Equal("/generate_204", _asked[0]);
    }

    [Fact]
    public void Stopping_and_starting_leaves_one_loop()
    {
        App.Settings.Set(InternetChecker.AddressSetting, _address);
        var checker = InternetChecker.Instance;
        _host.Advance(1);
        for (var i = 0; i < 5; i++)
        {
            checker.Stop();
            checker.Probe();
            checker.Probe();
        }
        _host.Advance(1);
        _asked.Clear();
        _host.Advance(20);
        Assert.InRange(_asked.Count, 3, 4);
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
        _answer = (200, body);
        App.Settings.Set(CountryByIP.AddressSetting, _address);
        _host.Run(async () =>
        {
            CountryByIP.EvaluateCountry();
            await Frames.Seconds(0.1f);
            CountryByIP.EvaluateCountry();
            await Frames.Seconds(0.1f);
        });
        Assert.Equal(country, CountryByIP.Country);
        Assert.Equal(country == "" ? 2 : 1, _asked.Count);
    }

    private async Task Serve()
    {
        while (_server.IsListening)
        {
            try
            {
                var context = await _server.GetContextAsync();
                _asked.Add(context.Request.Url!.AbsolutePath);
                context.Response.StatusCode = _answer.Status;
                context.Response.Close(Encoding.UTF8.GetBytes(_answer.Body), willBlock: true);
            }
            catch (Exception error) when (error is HttpListenerException or ObjectDisposedException)
            {
                // Whoever asked has gone, or the test is over.
            }
        }
    }
}
