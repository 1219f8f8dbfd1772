/*
 * Checks the game's own full-screen invitation and its banner, shown when no real advertisement is
 * there. Each test sets the offline_ads settings, sends a forced request or opens a screen, and
 * then moves the host's clock. Nodes found by name tell what is on the screen, and _answers tells
 * whether the way to the next level was opened.
 */
using Fernhollow.Game.Tests.Store;

namespace Fernhollow.Game.Tests;

/// <summary>The game's own invitations, where there is no advertisement.</summary>
public sealed class HouseAdsTests : LevelTest
{
    private readonly List<AdShowResult> _answers = [];

    /// <summary>Everything is open that they can invite to.</summary>
    public HouseAdsTests() => Store.SetCampaignLevel(60);

    private static RC_OfflineAds Settings => Vor.offline_ads;

    [Theory]
    [InlineData(true, true, true)]
    [InlineData(true, false, false)]
    [InlineData(false, true, false)]
    public void There_is_one_only_where_the_settings_want_it(bool isEnabled, bool isForOnline, bool isShown)
    {
        (Settings.interstitial.is_enabled, Settings.interstitial.show_online_if_no_real_ad_available) = (isEnabled, isForOnline);
        Request();
        // Both settings must be on. An invitation on the screen holds the answer back, and without
        // one the answer comes at once.
        Assert.Equal((isShown, isShown ? 0 : 1), (Host.Find("OfflineInterstitial") != null, _answers.Count));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void It_can_be_skipped_after_a_while_and_ends_by_itself(bool skips)
    {
        Settings.interstitial = new RC_Interstitial { is_enabled = true, show_online_if_no_real_ad_available = true, version = 9 };
        Request();
        // With the 0.1 seconds from Request, 10.6 have passed and there is no Skip yet. One second
        // later, at 11.6, there is.
        Host.Advance(10.5);
        Assert.Null(Host.Find("Skip"));
        Host.Advance(1);
        if (skips)
            Host.Tap(Host.Find("Skip")!);
        else
            Host.Advance(11);
        Host.Advance(0.5);
        Assert.Equal([AdShowResult.Completed], _answers);
        // Waits past the point where it would have ended by itself, so a skipped one that still
        // answered a second time would be caught.
        Host.Advance(15);
        Assert.Single(_answers);
        Assert.Null(Host.Find("OfflineInterstitial"));
    }

    [Fact]
    public void Who_accepts_goes_there_and_not_to_the_next_level()
    {
        // Version 3 is the invitation whose button leads to the blocks campaign.
        Settings.interstitial = new RC_Interstitial { is_enabled = true, show_online_if_no_real_ad_available = true, version = 3 };
        Request();
        Host.Tap(Host.Find("OfflineInterstitial/Action")!);
        Assert.True(Host.AdvanceUntil(() => Store.IsGameRunning, 12));
        Assert.Equal(GameMode.BlocksCampaign, Store.GetCurrentGameMode());
        // An answer would send the player on to the next search level as well, so accepting must
        // leave the request unanswered.
        Assert.Empty(_answers);
    }

    [Fact]
    public void A_banner_leaves_with_all_other_advertisements_and_none_comes_back()
    {
        Settings.banner.is_enabled = true;
        UIManager.Instance.QueuePush(ScreenIDs.SETTINGS_SCREEN);
        Host.Advance(1);
        Assert.NotNull(Host.Find("OfflineBanner"));
        Send(new RequestRemoveAdsEvent());
        Host.Advance(1);
        Assert.Null(Host.Find("OfflineBanner"));
        // The choice has to survive a new start of the game, so it must have been saved.
        Restart();
        Assert.True(AdsManager.Instance.AdsDisabled);
    }

    private void Request()
    {
        Send(new RequestInterstitialEvent(GameMode.SearchCampaign, _answers.Add, ForceShow: true));
        Host.Advance(0.1);
    }
}
