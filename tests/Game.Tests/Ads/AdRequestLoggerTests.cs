/*
 * Follows requests for advertisements from the events of an AdSource through AdRequestLogger into
 * _data and on to the report that a GameServer receives. Open points the tracker at that server,
 * initializes the source and only then makes the logger. The tests raise events and move the clock
 * Wall by hand. _data outlives each logger, so opening a second one plays the next run of the
 * game.
 */
using System.Text.Json.Nodes;
using Fernhollow.Game.Tests.Online;
using Kestrelkit.Ads;
using Kestrelkit.GameServices;

namespace Fernhollow.Game.Tests;

public sealed class AdRequestLoggerTests : GameTest, IAdManagerDataProvider
{
    private const string Report = "/game/fernhollowapp/log/adrequests";

    private readonly GameServer _server = new();
    private readonly AdRequestData _data = new();
    private readonly AdSource _source = new("one", 1);

    public override void Dispose()
    {
        // The app goes first, so that nothing of it still runs when the server it talks to is
        // gone.
        base.Dispose();
        _server.Dispose();
    }

    [Fact]
    public void The_server_hears_after_half_an_hour_what_became_of_each_request()
    {
        using var logger = Open();
        _source.Ask(AdFormat.BANNER);
        // These 700 milliseconds between question and offer return as request_delay in the report.
        Wall.Advance(TimeSpan.FromMilliseconds(700));
        _source.Offer(AdFormat.BANNER, 1);
        _source.ShowAd(AdFormat.BANNER, "one_BANNER_0");
        // The next one is on its way when the last is paid for, and paid for again.
        _source.Ask(AdFormat.BANNER);
        _source.Pay(AdFormat.BANNER, 500);
        // The second payment for the same banner is ignored: the report says 500, not 509 or 9.
        // Neither payment may land on the banner that is just being requested.
        _source.Pay(AdFormat.BANNER, 9);
        _source.Offer(AdFormat.BANNER, 1);
        _source.Ask(AdFormat.INTERSTITIAL);
        _source.Refuse(AdFormat.INTERSTITIAL);
        // The paid banner and the refused interstitial are finished; the second banner is loaded
        // but not shown, so it is still pending.
        Assert.Equal((2, 1), (_data.Requests.Count, _data.PendingRequests.Count));

        // Together the two ticks make 1800 seconds. One second short of that nothing may be sent.
        logger.Tick(1799);
        Assert.Equal(2, _data.Requests.Count);
        logger.Tick(1);
        Assert.Empty(_data.Requests);
        // Emptying the list doesn't mean that the report has arrived; the host runs the app for a
        // while so that it reaches the server.
        new HeadlessHost(App).Advance(3);
        var told = JsonNode.Parse(_server.Asked.FindLast(static question => question.Path == Report)!.Body)!["requests"]!.AsArray();
        var expected = JsonNode.Parse("""
            {
              "format": "BANNER", "date": "2026-03-14T12:00:00.0000000", "request_network": "one buyer", "fill_network": "buyer",
              "keyapp_key": "n/a", "aquisition_source": "unknown", "size": "320x50", "mediator_name": "one", "value": 500,
              "request_delay": 700, "keyapp_value": -1, "session_id": 3, "showed": true, "fill": true
            }
            """)!;
        // The texts are compared, so the order of the fields counts as well as their values.
        Assert.Equal(expected.ToJsonString(), told[0]!.ToJsonString());
        Assert.Equal(("INTERSTITIAL", false, ""), ((string?)told[1]!["format"], (bool)told[1]!["fill"]!, (string?)told[1]!["size"]));
    }

    [Fact]
    public void What_was_loaded_when_the_game_ended_is_reported_by_the_next_run()
    {
        using (Open())
        {
            _source.Ask(AdFormat.REWARDED);
            _source.Offer(AdFormat.REWARDED, 1);
            _source.Ask(AdFormat.INTERSTITIAL);
        }
        // Puts in place what an earlier run has left about its last interstitial, dated before the
        // clock jumps.
        _data.LastInt = new AdRequestItem { Initialized = true, Showed = true, Date = Wall.GetUtcNow().Ticks };
        Wall.Advance(TimeSpan.FromDays(60));
        using var _ = Open();
        Assert.Empty(_data.PendingRequests);
        Assert.Equal(2, _data.Requests.Count);
        // Sixty days are 5,184,000,000 milliseconds, more than an int holds, so the delay has to
        // stop at int.MaxValue and not wrap round to a negative number.
        Assert.All(_data.Requests, static request => Assert.Equal((true, false, int.MaxValue), (request.Fill, request.Showed, request.RequestDelay)));
    }

    LTVReportConfig? IAdManagerDataProvider.GetLTVConfig() => null;

    AdRequestData IAdManagerDataProvider.GetAdRequestData() => _data;

    string IAdManagerDataProvider.GetAdjustNetworkName() => "";

    /// <summary>
    /// Comes back as session_id in the expected report.
    /// </summary>
    int IAdManagerDataProvider.GetSessionCount() => 3;

    void IAdManagerDataProvider.Save() { }

    private AdRequestLogger Open()
    {
        // The address has to be set before the tracker is initialized.
        App.Settings.Set(GameServicesTracker.AddressSetting, _server.Address);
        GameServicesTracker.Initialize("en");
        _source.Initialize();
        return new AdRequestLogger(this, [_source]);
    }
}
