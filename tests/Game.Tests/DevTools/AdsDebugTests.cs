/*
 * Checks the texts that AdsDebugTexts makes about ads: spans of time, the labels of the banner
 * auction, the coloured panel and the plain report. Describe joins one mediator and three banner
 * offers into a snapshot whose states are all given by hand. The tests then set the current banner
 * on that snapshot and compare what is written about it.
 */
namespace Fernhollow.Game.Tests.DevTools;

public sealed class AdsDebugTests : GameTest
{
    private static readonly FormatHandlerDebugInfo Loading = new(AdState.Showing, 3, "shown", true, null);

    /// <summary>
    /// Only banners are supported, and the error message has 81 characters, one more than the panel
    /// shows.
    /// </summary>
    private readonly MediatorDebugInfo _mediator = new()
    {
        MediatorId = "first",
        SupportsFormat = AdFormats.ToMap(static format => format == AdFormat.BANNER),
        HandlerState = AdFormats.ToMap(static _ => AdState.ShowFailed),
        HandlerDebugInfo = AdFormats.ToMap(static _ => Loading),
        LastError = AdFormats.ToMap(static _ => ((string?)"7", (string?)new string('x', 81))),
        HandlerTiming = AdFormats.ToMap(static _ => AdFormatTiming.Default),
        AdUnits = AdFormats.ToMap(static _ => ""),
        FormatPriority = AdFormats.ToMap(static _ => 0),
    };

    private readonly AdsDebugTexts _texts = new();

    /// <summary>
    /// Spans are cut, not rounded: 59.9 stays 59s, and 3725 seconds are 1 h 2 min 5 s, of which the
    /// last 5 are dropped.
    /// </summary>
    [Theory]
    [InlineData(0.4, "< 1s")]
    [InlineData(59.9, "59s")]
    [InlineData(61, "1m 1s")]
    [InlineData(3725, "1h 2m")]
    public void Times_are_told_as_people_say_them(double seconds, string text) => Assert.Equal(text, AdsDebugTexts.Span(seconds));

    [Fact]
    public void Each_offer_says_what_it_could_do_for_the_banner()
    {
        var info = Describe();
        // Without a current banner there is nothing to beat. The second and third offers tie at 3,
        // and the earlier one is named as the one to show.
        Assert.Equal(["READY", "READY TO SHOW", "READY"], Labels());
        (info.CurrentBannerMediatorId, info.CurrentBannerInstanceId, info.CurrentBannerEstimatedValue) = ("first", "shown", 2);
        // The first offer comes from the current banner's own mediator, so it is a self-refresh.
        // The others beat the current value, 3 against 2.
        Assert.Equal(["SELF-REFRESH", "BEST UPGRADE", "UPGRADE"], Labels());
        // A current value of 9 is above both offers of 3, so they have to wait.
        info.CurrentBannerEstimatedValue = 9;
        Assert.Equal(["SELF-REFRESH", "BEST WAITING", "WAITING"], Labels());

        List<string> Labels()
        {
            List<string> labels = [];
            foreach (var line in _texts.Auction(info).Split('\n'))
            {
                // The lines of offers start with two blanks and a bracket. The label is taken from
                // the last pair of parentheses, so earlier ones in the line do no harm.
                if (line.StartsWith("  [", StringComparison.Ordinal))
                    labels.Add(line[(line.LastIndexOf('(') + 1)..line.LastIndexOf(')')]);
            }
            return labels;
        }
    }

    [Fact]
    public void The_panel_cuts_long_messages_and_a_report_tells_all_without_colours()
    {
        var info = Describe();
        (info.CurrentBannerMediatorId, info.CurrentBannerInstanceId) = ("first", "shown");
        var shown = _texts.Mediators(info);
        Assert.Contains($"    <color=#FF6666>{new string('x', 80)}...<", shown, StringComparison.Ordinal);
        Assert.Contains("Role: <color=#87CEEB>Active + pending refresh load<", shown, StringComparison.Ordinal);
        var report = AdsDebugTexts.Report(info, null);
        Assert.DoesNotContain("<color", report, StringComparison.Ordinal);
        // The report keeps all 81 characters of the message.
        Assert.Contains($"  BANNER: ShowFailed elapsed=3.0s\n    Error: 7 {new string('x', 81)}\n", report, StringComparison.Ordinal);
        Assert.Contains("  INTERSTITIAL: never\n", report, StringComparison.Ordinal);
        // The value of the current banner was left at 0 here, so an offer of 3 counts as an
        // upgrade.
        Assert.Contains(
            "  ActiveValue: 0.0000\n  PendingRefreshLoad: true\n  PendingRefreshInstance: loading...\n  ReadyBest: second (BEST UPGRADE) id:second_3 val:3.0000\n\n",
            report, StringComparison.Ordinal);
    }

    /// <summary>Three banners are offered. The two best are worth the same.</summary>
    private AdsManagerV2DebugInfo Describe() => new()
    {
        Mediators = [_mediator],
        FormatEnabled = AdFormats.ToMap(static _ => true),
        OrchestratorState = AdFormats.ToMap(static _ => AdState.None),
        LastShownDateTime = AdFormats.ToMap(static _ => DateTime.MinValue),
        AuctionCandidates = AdFormats.ToMap<IReadOnlyList<AdOpportunity>>(static format =>
            format != AdFormat.BANNER ? [] : [Offer("first", 1), Offer("second", 3), Offer("third", 3)]),
    };

    private static AdOpportunity Offer(string mediator, float value) => new(mediator, AdFormat.BANNER, "", value, 0, $"{mediator}_{value}", 0);
}
