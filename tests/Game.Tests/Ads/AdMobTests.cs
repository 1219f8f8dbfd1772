/*
 * Runs AdMobMediatorSystem against a Billboard that stands in for the library, to check which
 * price is asked for and how a shown advertisement is answered. The constructor puts the board
 * into AdLibraries.Here before it makes the source, and the class itself supplies country, prices
 * and standing. Begin starts the source, Advance moves the app and the source together, and the
 * board then tells what was requested and shown. _standing is the same object at each call, so the
 * tests can read the price index that the source keeps in it.
 */
using Kestrelkit.Ads;

namespace Fernhollow.Game.Tests;

/// <summary>The main source of advertisements, with a library that has some.</summary>
public sealed class AdMobTests : GameTest, IAdMobMediatorDataProvider
{
    private readonly Billboard _board = new();
    private readonly AdKvpData _standing = new();
    private readonly List<AdShowResult> _results = [];
    private readonly AdMobMediatorSystem _source;

    /// <summary>
    /// The floors fall from 5 to 0.5, and CurFloorIndex counts from 0 in this list. Portugal is
    /// shut out of the first price and has none of its own, so it begins at the default, 3; Germany
    /// is named at 2.
    /// </summary>
    private readonly AdKvpConfig _prices = new()
    {
        Android = new PlatformKvpConfig
        {
            IntKey = "price",
            InterstitialFloors =
            [
                new() { Value = 1, Floor = 5, MaxRetries = 1, CountryIgnore = ["PT"] }, new() { Value = 2, Floor = 2, Countries = ["DE"] },
                new() { Value = 3, Floor = 1, Default = 1 }, new() { Value = 4, Floor = 0.5f },
            ],
        },
    };

    private string _country = "pt";

    private List<string> Prices =>
        _board.Requests.FindAll(static request => request.Format == AdFormat.INTERSTITIAL).ConvertAll(static request => request.Price);

    public AdMobTests()
    {
        AdLibraries.Here.AdMob = _board;
        var config = new AdMobMediatorConfig { _InterstitialData = new() { AndroidCode = "page" }, _RewardedData = new() { AndroidCode = "video" } };
        _source = new AdMobMediatorSystem(config, this, [], useTestAdUnits: false);
        // Promotes a loaded advertisement at once, since no manager is here to do it.
        _source.OnAdLoaded += ad => _source.PromoteToReady(ad.Format);
        _source.OnAdShowResult += (_, _, result) => _results.Add(result);
        // Interstitials stay off until Begin, so a test can set the country and the board before
        // the first request.
        _source.SetFormatActive(AdFormat.INTERSTITIAL, false);
    }

    [Theory]
    [InlineData("pt", "3")]
    [InlineData("DE", "2")]
    public void A_country_begins_at_its_own_price(string country, string price)
    {
        _country = country;
        Begin();
        Advance(0.1);
        Assert.Equal((AdFormat.INTERSTITIAL, price), _board.Requests[0]);
    }

    [Fact]
    public void Less_is_asked_while_nobody_buys_and_more_again_after_somebody_has()
    {
        _board.Fills = false;
        _country = "";
        Begin();
        Advance(2);
        // Without a country the default 3 is asked first, then 4 once that has failed. As 4 is the
        // last price, the next try a minute later repeats it.
        Assert.Equal(["3", "4"], Prices);
        Advance(60);
        Assert.Equal(["3", "4", "4"], Prices);
        _board.Fills = true;
        Advance(121);
        // Index 2 is the price 3 again: after the long wait the source has gone back up from the
        // last one.
        Assert.Equal((AdState.Ready, 2), (_source.GetAdState(AdFormat.INTERSTITIAL), _standing.AdKvpDataItemsDict[AdFormat.INTERSTITIAL].CurFloorIndex));
        _source.ShowAd(AdFormat.INTERSTITIAL, "");
        _board.Shown!.Pay(6000);
        // The payment alone lifts the index to 0, before the advertisement is closed. The next
        // request then asks for price 1.
        Assert.Equal(0, _standing.AdKvpDataItemsDict[AdFormat.INTERSTITIAL].CurFloorIndex);
        _board.Shown.Close();
        Assert.Equal([AdShowResult.Completed], _results);
        Advance(0.5);
        Assert.Equal("1", Prices[^1]);
    }

    [Theory]
    [InlineData(0, AdShowResult.Rewarded)]
    [InlineData(0.3, AdShowResult.Rewarded)]
    [InlineData(9, AdShowResult.Canceled)]
    public void A_reward_may_come_a_little_after_the_end(double seconds, AdShowResult expected)
    {
        Begin();
        Advance(0.5);
        _source.ShowAd(AdFormat.REWARDED, "");
        var video = _board.Shown!;
        video.Close(isRewarded: seconds == 0);
        Advance(seconds);
        // With 0 seconds the reward came with the closing, and this second one must add no result.
        // After 0.3 it still counts; after 9 the answer was given as cancelled and stays so.
        video.Earn();
        Assert.Equal([expected], _results);
        Advance(0.5);
        Assert.Equal(AdState.Ready, _source.GetAdState(AdFormat.REWARDED));
    }

    [Fact]
    public void Who_has_earned_a_reward_gets_it_also_when_the_video_breaks_off()
    {
        Begin();
        Advance(0.5);
        _source.ShowAd(AdFormat.REWARDED, "");
        _board.Shown!.Earn();
        // The reward was earned before the failure, so the single result is Rewarded and not
        // Failed.
        _board.Shown.Fail();
        Assert.Equal([AdShowResult.Rewarded], _results);
    }

    string IAdMobMediatorDataProvider.GetCountryCode() => _country;

    string IAdMobMediatorDataProvider.GetDeviceCountryCode() => "";

    string IAdMobMediatorDataProvider.GetKvpKey() => "";

    float IAdMobMediatorDataProvider.GetKvpFloorValue(AdFormat format) => 1;

    float IAdMobMediatorDataProvider.GetLastSessionAppOpenRevenue() => 0;

    AdKvpConfig IAdMobMediatorDataProvider.GetKvpConfig() => _prices;

    AdKvpData IAdMobMediatorDataProvider.GetKvpData() => _standing;

    AdTimingConfig IAdMobMediatorDataProvider.GetTimingConfig() => new();

    void IAdMobMediatorDataProvider.Save() { }

    private void Begin()
    {
        _source.Initialize();
        // Without a country code six seconds pass before interstitials are switched on; with one,
        // no time passes.
        Advance(_country.Length == 0 ? 6 : 0);
        _source.SetFormatActive(AdFormat.INTERSTITIAL, true);
    }

    private void Advance(double seconds)
    {
        // Zero makes no step at all. In each step the app moves before the source ticks.
        for (var left = seconds; left > 0; left -= 0.05)
        {
            App.Step(0.05);
            _source.Tick(0.05f);
        }
    }
}
