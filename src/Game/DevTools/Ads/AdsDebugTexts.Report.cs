/*
 * Builds the plain text that the panel's Copy puts on the clipboard. Report makes a plain writer
 * of its own, so Paint and Head leave out markup and the panel's buffer is not touched. The parts
 * append one after another to that buffer, and a single Take at the end returns them together.
 * State and places reuse the Tell helpers of the panel; formats, mediators and auction have
 * shorter writers here.
 */
namespace Tallowmere;

// What is sent to somebody: the same in fewer words, without colours, and with whole error messages.
public sealed partial class AdsDebugTexts
{
    /// <summary>
    /// Counted from index 0 of the log, like the 40 that Log shows on the panel.
    /// </summary>
    private const int MostEventsInReport = 30;

    public static string Report(AdsManagerV2DebugInfo info, AdsDebugEventLog? log)
    {
        var texts = new AdsDebugTexts(isPlain: true);
        texts.TellState(info);
        texts.ReportPlaces(info);
        texts.ReportFormats(info);
        texts.ReportMediators(info);
        texts.ReportAuction(info);
        // Without events the heading is left out, and the loop below runs zero times, for a null
        // log too.
        if (log is { Count: > 0 })
        {
            // ReportAuction ends without a blank line, unlike the parts before it, so the gap is
            // made here.
            texts.Line();
            texts.Head("EVENT LOG");
        }
        for (var i = 0; i < Math.Min(log?.Count ?? 0, MostEventsInReport); i++)
        {
            var entry = log!.Get(i);
            texts.Line($"{Since(entry.Timestamp)} ago [{entry.Tag}] {entry.Message}");
        }
        return texts.Take();
    }

    private void ReportPlaces(AdsManagerV2DebugInfo info)
    {
        var banner = new Place(info, AdFormat.BANNER);
        Line("Banner:");
        Line($"  Visible: {banner.IsVisible}");
        TellActive(banner);
        TellChanges(banner);
        TellPrevious(info);
        // For the banner a missing best is left out; the rectangle below says "none" instead.
        if (banner.Best != null)
            TellBest(banner);
        Line();

        var rectangle = new Place(info, AdFormat.MREC);
        Line("MREC:");
        TellSight(rectangle);
        TellActive(rectangle);
        TellPlacement(info);
        TellChanges(rectangle);
        TellBest(rectangle);
        TellWaiting(info, rectangle);
        Line();
    }

    private void ReportFormats(AdsManagerV2DebugInfo info)
    {
        Head("FORMAT SUMMARY");
        foreach (var format in AdFormats.All)
            Line($"{format}: state={info.OrchestratorState[format]} enabled={info.FormatEnabled[format]}");
        Line();
    }

    private void ReportMediators(AdsManagerV2DebugInfo info)
    {
        Head("MEDIATORS");
        foreach (var mediator in info.Mediators)
        {
            Line($"{mediator.MediatorId} P:{mediator.Priority} Enabled:{mediator.IsEnabled} Init:{mediator.IsInitialized}");
            foreach (var (label, value) in mediator.Extras?.MediatorEntries ?? [])
                Line($"  {label}: {value}");
            foreach (var format in AdFormats.All)
            {
                if (!mediator.SupportsFormat[format])
                    continue;
                Line($"  {format}: {mediator.HandlerState[format]} elapsed={Seconds(mediator.HandlerDebugInfo[format].ElapsedSinceStateChange)}");
                // Here an error is told whenever it has a code, whatever the state, while the
                // panel waits for a failed state. A null message leaves just the code.
                if (mediator.LastError[format] is ({ } code, var message))
                    Line($"    Error: {code} {message}");
                foreach (var (label, value) in mediator.Extras?.FormatEntries.GetValueOrDefault(format) ?? [])
                    Line($"    {label}: {value}");
            }
        }
        Line();
    }

    private void ReportAuction(AdsManagerV2DebugInfo info)
    {
        Head("AUCTION");
        foreach (var format in AdFormats.All)
        {
            // A format without candidates gets no line at all, so the heading can stand alone.
            if (info.AuctionCandidates[format].Count > 0)
                Line($"{format}");
            foreach (var offer in info.AuctionCandidates[format])
                Line($"  [{offer.MediatorId}] val:{Value(offer.EstimatedValue)} prio:{Priority(offer.Priority)} id:{offer.AdInstanceId}");
        }
    }
}
