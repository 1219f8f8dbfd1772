/*
 * Checks that a request for a break between levels gets its answer whether or not an advertisement
 * can be shown, and when one is due. The constructor puts in an AdsManager over the auction kept
 * in _loaded, so a test can register an opportunity there itself. Request sends the event with
 * _answers.Add as its callback, and the length of that list shows how often an answer came.
 */
using Fernhollow.Game.Tests.Store;

namespace Fernhollow.Game.Tests;

/// <summary>The way to the next level leads through a request for an advertisement, so every request must be answered once.</summary>
public sealed class AdsStoreTests : LevelTest
{
    private readonly AdAuctionSystem _loaded = new();
    private readonly List<AdShowResult> _answers = [];

    public AdsStoreTests()
    {
        AdsManager.SetInstance(new AdsManager(_loaded));
        Vor.ads.availability.interstitials.availability_conditions = new Availability();
        // With an interval of 2, of the counts 0 to 3 tried below only 2 is due: 0 is before the
        // first game, 1 and 3 fall between.
        Vor.ads.availability.interstitials.interval = 2;
    }

    [Fact]
    public void Every_request_between_two_levels_is_answered_once()
    {
        Request(force: false);
        Assert.Equal([AdShowResult.Completed], _answers);
        Request(force: true);
        Assert.Equal(2, _answers.Count);

        // There is one, but nobody can show it. The player is told of the break first.
        _loaded.Register(new AdOpportunity("", AdFormat.INTERSTITIAL, "", 1, 0, "page", 0));
        Request(force: true);
        // Still two answers, because the third request waits while the break is announced. It
        // comes within the next three seconds.
        Assert.Equal(2, _answers.Count);
        Host.Advance(3);
        Assert.Equal(3, _answers.Count);
    }

    [Fact]
    public void Sources_that_nobody_can_tell_apart_keep_nobody_from_playing()
    {
        AdsManager.SetInstance(new AdsManager(_loaded));
        (Vor.CloudXMediatorConfig._IsDisabled, Vor.CloudXMediatorConfig._Priority) = (false, Vor.AdMobMediatorConfig._Priority);
        new Node("SecondStore").Add<AdsStore>();
        Assert.False(AdsManager.Instance.IsInitialized);
        Request(force: true);
        Assert.NotEmpty(_answers);
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(1, false)]
    [InlineData(2, true)]
    [InlineData(3, false)]
    public void There_is_none_before_the_first_game_and_then_one_after_every_so_many(int games, bool isDue)
    {
        Vor.SessionStatsData.TotalGamesPlayed = games;
        Assert.Equal(isDue, AdsStore.Instance.CanShowInterstitial(GameMode.SearchCampaign, 0, false));
        Send(new RequestRemoveAdsEvent());
        Assert.False(AdsStore.Instance.CanShowInterstitial(GameMode.SearchCampaign, 0, false));
    }

    private void Request(bool force) => Send(new RequestInterstitialEvent(GameMode.SearchCampaign, _answers.Add, force));
}
