/*
 * Checks when a video for coins is offered: a timer of 30 seconds raises the event, and the
 * player's progress decides separately whether the button shows.
 */
namespace Fernhollow.Game.Tests.Store;

public sealed class RewardedOfferTests : LevelTest
{
    [Fact]
    public void Coins_are_offered_to_who_finds_no_word_for_a_while()
    {
        Videos.Bring();
        var rules = Vor.rewarded_ads.game;
        (rules.is_available, rules.seconds_show_button) = (true, 30);
        (rules.availability_conditions.session, rules.availability_conditions.levels) = (0, 5);
        var offers = 0;
        Dispatcher.RegisterObserver<GameStore, RewardedAvailableEvent>(this, _ => offers++);

        Start(1);
        Store.StartRewardedTask();
        Host.Advance(20);
        Find(1);
        // The found word starts the wait anew: 49 seconds have passed in all, but only 29 since
        // the word.
        Host.Advance(29);
        Assert.Equal(0, offers);
        Host.Advance(3);
        // There is an offer, but not for somebody who is so new.
        Assert.Equal((1, false), (offers, Store.ShouldShowRewardedAdButton()));
        Store.SetCampaignLevel(5);
        Assert.True(Store.ShouldShowRewardedAdButton());

        // Watching hides the button and begins another full wait.
        Store.ShowedRewardedAds();
        Assert.Equal((1, false), (Store.Record.watchedRewarded, Store.ShouldShowRewardedAdButton()));
        Host.Advance(32);
        Assert.Equal((2, true), (offers, Store.ShouldShowRewardedAdButton()));
    }
}
