/*
 * Checks how AdsManager chooses among several sources, answers its callers, changes banners and
 * waits for consent, together with the sums and consent strings beside it. Start hands the sources
 * to the manager, with this class as its data provider, and Advance lets time pass in the app. The
 * tests then raise offers and results on each AdSource and read from Shown which one was chosen.
 * The class also plays the consent library, whose status is whatever _answer holds at that moment.
 */
using Kestrelkit.Ads;

namespace Fernhollow.Game.Tests;

/// <summary>The sources here have no library: a test says what becomes of each request.</summary>
public sealed class AdsManagerTests : GameTest, IAdManagerDataProvider, IConsentLibrary
{
    private readonly List<EConsentResult> _consents = [];
    private ConsentStatus _answer = ConsentStatus.NotRequired;

    /// <summary>
    /// Looks the instance up at each use, so no test holds on to one.
    /// </summary>
    private AdsManager Ads => AdsManager.Instance;

    [Fact]
    public void What_fails_to_show_is_followed_by_the_next_best_and_answered_once()
    {
        var (one, other) = (new AdSource("one", 1), new AdSource("other", 2));
        Start(one, other);
        one.Offer(AdFormat.INTERSTITIAL, 2);
        other.Offer(AdFormat.INTERSTITIAL, 1);
        Assert.Equal(AdState.Ready, Ads.GetAdState(AdFormat.INTERSTITIAL));
        var results = new List<AdShowResult>();
        Assert.True(Ads.ShowAd(AdFormat.INTERSTITIAL, results.Add));
        // The first is still being shown, so this call is refused. Its callback isn't called
        // either, as the count of 0 below shows.
        Assert.False(Ads.ShowAd(AdFormat.INTERSTITIAL, results.Add));
        Assert.Equal("one_INTERSTITIAL_0", one.Shown);
        one.End(AdFormat.INTERSTITIAL, AdShowResult.Failed);
        // The failure of the first leads straight to the second, without a word to the caller yet.
        Assert.Equal(("other_INTERSTITIAL_0", 0), (other.Shown, results.Count));
        other.End(AdFormat.INTERSTITIAL, AdShowResult.Failed);
        // Two sources failed, but the caller made one request and hears one answer.
        Assert.Equal([AdShowResult.Failed], results);

        // Somebody doesn't like the first.
        one.Offer(AdFormat.INTERSTITIAL, 2);
        other.Offer(AdFormat.INTERSTITIAL, 1);
        // Returning true keeps this source from showing, so the better offer is passed over.
        Ads.OnInterstitialPreShow += static mediator => mediator.MediatorID == "one";
        Assert.True(Ads.ShowAd(AdFormat.INTERSTITIAL, results.Add));
        Assert.Equal("other_INTERSTITIAL_1", other.Shown);
        // Clearing answers the caller who is still waiting and throws the remaining offer away, so
        // nothing is left to show.
        Ads.ClearInterstitials();
        Assert.Equal([AdShowResult.Failed, AdShowResult.Canceled], results);
        Assert.False(Ads.ShowAd(AdFormat.INTERSTITIAL, results.Add));
    }

    [Fact]
    public void A_source_that_offers_nothing_is_in_nobodys_way()
    {
        var unit = new AdInfo { AndroidCode = "unit" };
        var (nothing, other) = (new AppLovinMediatorSystem(new AppLovinMediatorConfig { _BannerData = unit, _RewardedData = unit }), new AdSource("other", 2));
        Start(nothing, other);
        Ads.RequestAd(AdFormat.REWARDED);
        // The first source is initialized but supports no format in spite of its units, so the
        // request goes to the second.
        Assert.Equal((true, false, 1), (nothing.IsInitialized, nothing.SupportsFormat(AdFormat.REWARDED), other.Loads));
        other.Offer(AdFormat.REWARDED, 1);
        Assert.True(Ads.ShowAd(AdFormat.REWARDED, static _ => { }));
        Assert.Equal("other_REWARDED_0", other.Shown);
    }

    [Fact]
    public void Nothing_is_requested_before_the_question_of_privacy_is_settled()
    {
        // The library has to be in place before the manager starts to ask for consent.
        AdLibraries.Here.Consent = this;
        _answer = ConsentStatus.Unknown;
        var source = new AdSource("one", 1) { Consent = new AdMobConsentFormHandler(this, 0) };
        Start(source);
        Ads.RequestAllAds();
        // The status is still unknown, so the manager isn't ready and the request reaches no
        // source.
        Assert.Equal((false, 0), (Ads.IsInitialized, source.Loads));
        Advance(4);
        _answer = ConsentStatus.Obtained;
        Advance(0.5);
        // Half a second after the answer the manager isn't ready yet; a second later it is.
        Assert.False(Ads.IsInitialized);
        Advance(1);
        // Obtained says only that the question was answered. Read finds no stored consent, and the
        // outcome is a single Rejected.
        Assert.Equal((true, EConsentResult.Rejected), (Ads.IsInitialized, Assert.Single(_consents)));
        Ads.RequestAd(AdFormat.REWARDED);
        // Just one load means that the early RequestAllAds was not made up for later.
        Assert.Equal(1, source.Loads);
    }

    [Theory]
    [InlineData(ConsentStatus.Required, true)]
    [InlineData(ConsentStatus.Obtained, true)]
    [InlineData(ConsentStatus.NotRequired, false)]
    public void Who_is_asked_about_privacy_can_change_their_mind(ConsentStatus answer, bool isOffered)
    {
        Vor.Initialize(autoRemoteFetch: false);
        // Has to be enabled before Start, which begins the consent.
        Vor.cmp_consent.enabled = true;
        _answer = answer;
        Start(new AdSource("one", 1) { Consent = new AdMobConsentFormHandler(this, 0) });
        Assert.Equal(isOffered, GameStore.HasPrivacySettings());
    }

    [Fact]
    public void A_better_banner_takes_the_place_of_the_last_and_a_worse_one_only_when_that_has_paid()
    {
        var (one, other) = (new AdSource("one", 1), new AdSource("other", 2));
        Start(one, other);
        one.Offer(AdFormat.BANNER, 2);
        // A banner that was offered before banners are shown doesn't count as ready.
        Assert.False(Ads.IsAdReady(AdFormat.BANNER));
        Ads.ShowBanner();
        one.Offer(AdFormat.BANNER, 2);
        other.Offer(AdFormat.BANNER, 1);
        // The offer of 2 holds its place against the 1, which waits.
        Assert.Equal(("one_BANNER_1", null), (one.Shown, other.Shown));
        one.Pay(AdFormat.BANNER, 500);
        // Having paid, the better banner still keeps its place for 29 seconds. It has given way by
        // the time 44 have passed.
        Advance(29);
        Assert.Null(other.Shown);
        Advance(15);
        Assert.Equal("other_BANNER_0", other.Shown);
        // The banner shown is worth 1 as well, so an equal offer from the source of rank 1 is
        // enough to replace it at once.
        one.Offer(AdFormat.BANNER, 1);
        Assert.Equal("one_BANNER_2", one.Shown);

        // Switched off and on again, it comes back; what the player asks for stays.
        one.Offer(AdFormat.REWARDED, 1);
        Ads.StopAds();
        // Stops aren't counted: one StartAds below ends both.
        Ads.StopAds();
        Assert.Equal((false, true, false), (Ads.IsBannerVisible, Ads.IsFormatEnabled(AdFormat.REWARDED), Ads.IsFormatEnabled(AdFormat.BANNER)));
        // Rewarded videos go on while the others are stopped, and a caller may leave out the
        // callback.
        Assert.True(Ads.ShowAd(AdFormat.REWARDED, null));
        Ads.StartAds();
        one.Offer(AdFormat.BANNER, 1);
        Assert.True(Ads.IsBannerVisible);
    }

    [Fact]
    public void A_source_that_is_removed_takes_its_advertisements_along()
    {
        var (one, other) = (new AdSource("one", 1), new AdSource("other", 2));
        Start(one, other);
        Ads.ShowBanner();
        foreach (var format in (AdFormat[])[AdFormat.BANNER, AdFormat.INTERSTITIAL])
        {
            one.Offer(format, 2);
            other.Offer(format, 1);
        }
        var results = new List<AdShowResult>();
        Ads.ShowAd(AdFormat.INTERSTITIAL, results.Add);
        Ads.RemoveMediator("one");
        // The source is removed while its interstitial is being shown, so the caller must still
        // get an answer, once.
        Assert.Equal((false, AdShowResult.Canceled), (Ads.IsBannerVisible, Assert.Single(results)));
        // While updates are paused, 40 seconds bring no change of banner; the same time after
        // resuming does.
        Ads.PauseUpdate();
        Advance(40);
        Assert.Null(other.Shown);
        Ads.ResumeUpdate();
        Advance(40);
        Assert.Equal("other_BANNER_0", other.Shown);
        // The offer of the remaining source has survived the removal of the other.
        Assert.True(Ads.ShowAd(AdFormat.INTERSTITIAL, null));
    }

    [Fact]
    public void Two_sources_of_the_same_rank_are_refused()
    {
        var error = Assert.Throws<InvalidOperationException>(() => Start(new AdSource("one", 1), new AdSource("other", 1)));
        Assert.Contains("'other' has duplicate priority 1", error.Message, StringComparison.Ordinal);
    }

    [Fact]
    public void Each_sum_that_a_player_has_earned_is_reported_once()
    {
        var earned = new UserLTV();
        // Sums are reported in steps of 10 cents up to 100 and in steps of 50 from there to 500.
        var bands = new LTVReportConfig { ReportItems = [new() { StepSizeInCents = 10, CentsThreshold = 100 }, new() { StepSizeInCents = 50, CentsThreshold = 500 }] };
        Assert.Equal([10, 20], Earn(25));
        Assert.Equal([30], Earn(5));
        // 30 and 230 make 260 cents, so the steps above 30 up to 250 are due together. The next 10
        // cents reach 270, short of 300, and report nothing.
        Assert.Equal([40, 50, 60, 70, 80, 90, 100, 150, 200, 250], Earn(230));
        Assert.Empty(Earn(10));

        List<int> Earn(int cents)
        {
            // One cent is 10,000 millionths of the currency.
            earned.UpdateLTV(cents * 10_000L);
            return earned.GetUnlockedThresholds(bands);
        }
    }

    /// <summary>
    /// A missing yes in the second place is made good by the same place in the other string; in the
    /// third place it isn't. Strings that are too short, or null, mean no.
    /// </summary>
    [Theory]
    [InlineData("1111111111", "0000000000", true)]
    [InlineData("1011111111", "0100000000", true)]
    [InlineData("1101111111", "0010000000", false)]
    [InlineData("111", "0", false)]
    [InlineData(null, "1111111111", false)]
    public void Following_somebodys_habits_needs_a_yes(string? consents, string? interests, bool isAllowed) =>
        Assert.Equal(isAllowed, IABTcfUtils.CanShowPersonalizedAds(consents, interests));

    ConsentStatus IConsentLibrary.Status => _answer;

    void IConsentLibrary.Update(Action<string?> onDone) => onDone(null);

    void IConsentLibrary.ShowFormIfRequired(Action<string?> onDismissed) => onDismissed(null);

    void IConsentLibrary.ShowForm(Action<string?> onDismissed) => onDismissed(null);

    void IConsentLibrary.Reset() { }

    /// <summary>
    /// Nothing is ever stored, so whoever looks for a consent string finds none.
    /// </summary>
    string? IConsentLibrary.Read(string key) => null;

    void IConsentLibrary.Delete(string key) { }

    LTVReportConfig? IAdManagerDataProvider.GetLTVConfig() => null;

    AdRequestData IAdManagerDataProvider.GetAdRequestData() => new();

    string IAdManagerDataProvider.GetAdjustNetworkName() => "";

    int IAdManagerDataProvider.GetSessionCount() => 1;

    void IAdManagerDataProvider.Save() { }

    private void Start(params IMediatorSystem[] sources)
    {
        // Listening has to begin before Initialize, which may settle the consent at once.
        Ads.OnConsentResolved += (result, _) => _consents.Add(result);
        Ads.Initialize(sources, this);
        // Gives the manager a moment to finish starting before a test makes its first offer.
        Advance(0.1);
    }

    private void Advance(double seconds)
    {
        // Rounding can add a step: taking 0.1 from 0.5 five times leaves a tiny rest above zero,
        // so a sixth step follows. Times in the tests should keep clear of exact limits.
        for (var left = seconds; left > 0; left -= 0.1)
            App.Step(0.1);
    }
}
