/*
 * Writes the two longest sections of the panel, General and Mediators, and the Tell helpers that
 * the plain report uses too. The helpers only append lines to the shared buffer; General and
 * Mediators end with Take, which hands the text over and empties it. Most helpers read a Place, so
 * that one piece of code serves both banner and rectangle. A missing value becomes a word such as
 * "none", or its line is left out.
 */
namespace Tallowmere;

// The two long ones: what is shown and why, and how each source stands.
public sealed partial class AdsDebugTexts
{
    /// <summary>What sources say about their banner or rectangle, by the colour that it deserves.</summary>
    private static readonly Dictionary<string, string> _NoteColors = new()
    {
        [AdsDebugLabels.BannerAutoRefresh] = Blue,
        [AdsDebugLabels.BannerFloorReload] = Gold,
        [AdsDebugLabels.BannerRefreshInFlight] = Salmon,
        [AdsDebugLabels.BannerReloadRetry] = Salmon,
        [AdsDebugLabels.BannerRetryCount] = Orange,
        [AdsDebugLabels.MrecRetryCount] = Orange,
        ["Placement"] = Blue,
    };

    public string General(AdsManagerV2DebugInfo info)
    {
        TellState(info);
        // Banner and rectangle are two views of the same snapshot, so their lines agree with each
        // other even if the advertisements change meanwhile.
        var banner = new Place(info, AdFormat.BANNER);
        Line(Paint(Grey, "Banner Decision"));
        TellSight(banner);
        TellActive(banner);
        TellChanges(banner);
        TellPrevious(info);
        TellBest(banner);
        Line($"  Resolve: {Paint(Blue, $"{Seconds(info.BannerResolveTimer)} / {Seconds(info.BannerResolveIntervalSec)}")}");
        // With no candidates both headings are left out, and TellCandidates below writes nothing
        // either.
        if (banner.Candidates.Count > 0)
        {
            Line($"  ReadyReplacements: {Paint(Blue, banner.Candidates.Count)}");
            Line($"  {Paint(Grey, "Candidates:")}");
        }
        TellCandidates(banner);
        Line();

        var rectangle = new Place(info, AdFormat.MREC);
        Line(Paint(Grey, "MREC Decision"));
        TellSight(rectangle);
        TellPlacement(info);
        TellActive(rectangle);
        TellChanges(rectangle);
        TellBest(rectangle);
        TellWaiting(info, rectangle);
        return Take();
    }

    public string Mediators(AdsManagerV2DebugInfo info)
    {
        Head("MEDIATORS");
        foreach (var mediator in info.Mediators)
        {
            Line($"{Paint(Blue, $"<b>{mediator.MediatorId}</b>")}  P:{mediator.Priority}"
                + $"  Enabled:{Paint(mediator.IsEnabled)}  Init:{Paint(mediator.IsInitialized)}");
            foreach (var (label, value) in mediator.Extras?.MediatorEntries ?? [])
                Line($"  {label}: {Paint(Blue, value)}");
            // Formats that the mediator does not support are passed over. Place.Of gives null for
            // all but banner and rectangle, and Tell then leaves out the role and the active
            // instance.
            foreach (var format in AdFormats.All)
            {
                if (mediator.SupportsFormat[format])
                    Tell(mediator, format, Place.Of(info, format));
            }
            Line();
        }
        return Take();
    }

    private void Tell(MediatorDebugInfo mediator, AdFormat format, Place? place)
    {
        var (state, handler, timing) = (mediator.HandlerState[format], mediator.HandlerDebugInfo[format], mediator.HandlerTiming[format]);
        Line($"  {Paint(Grey, format)}");
        Line($"    State: {Paint(state)}");
        // The pattern drops a null unit as well as an empty one.
        if (mediator.AdUnits[format] is { Length: > 0 } unit)
            Line($"    AdUnit: {Paint(Blue, unit)}");
        Line($"    Priority: {Paint(Blue, Priority(mediator.FormatPriority[format]))}");
        Line($"    Elapsed: {Paint(Blue, Seconds(handler.ElapsedSinceStateChange))}");
        if (!string.IsNullOrEmpty(handler.AdInstanceId))
            Line($"    InstanceId: {Paint(Blue, handler.AdInstanceId)}");
        // RoleOf is null for a mediator that neither holds the place nor has a candidate for it,
        // and then no role is written.
        if (place?.RoleOf(mediator) is { } role)
            Line($"    Role: {Paint(Blue, role)}");
        // Only the mediator that holds the place now gets these lines; the others may still have a
        // role as candidates.
        if (place != null && place.MediatorId == mediator.MediatorId)
        {
            Line($"    ActiveInstance: {Paint(Blue, place.InstanceId ?? "none")}");
            TellPending(place, "    ", "PendingInstance");
        }
        // The last error is told only while the state is a failed one, so an error still kept
        // after the handler has moved on does not look current. Code and message are tested apart,
        // as either can be missing.
        if (state is AdState.RequestFailed or AdState.ShowFailed or AdState.Timeout)
        {
            var (code, message) = mediator.LastError[format];
            if (code != null)
                Line($"    {Paint(Red, $"Error: {code}")}");
            if (message != null)
                Line($"    {Paint(Red, Cut(message, 80))}");
        }
        // A lifetime of zero or less counts as no limit to tell, and its part is dropped. Delays
        // are rounded to whole seconds.
        Line($"    Timing: req={Paint(Blue, $"{timing.RequestDelaySec:F0}s")} backoff={Paint(Blue, $"{timing.NoFillBackoffStepSec:F0}/{timing.NoFillBackoffMaxSec:F0}s")}"
            + (timing.MaxLifetimeSec > 0 ? $" maxLife={Paint(Blue, $"{timing.MaxLifetimeSec:F0}s")}" : ""));
        foreach (var (label, value) in mediator.Extras?.FormatEntries.GetValueOrDefault(format) ?? [])
            Line($"    {label}: {Paint(Blue, value)}");
    }

    private void TellState(AdsManagerV2DebugInfo info)
    {
        Head("GENERAL");
        Line($"Initialized: {Paint(info.IsInitialized)}");
        Line($"Active: {Paint(info.IsActive)}");
        Line($"AdsDisabled: {Paint(info.AdsDisabled)}");
        Line($"Consent: {Paint(info.ConsentResolved)}");
        Line($"LTV: {Paint(Blue, info.UserLTV)}");
        Line($"Uptime: {Paint(Blue, Span(info.Uptime))}");
        Line();
        // Without colour nothing sets this heading apart, so the plain text gets a colon.
        Line(Paint(Grey, "Last Shown (success)") + (isPlain ? ":" : ""));
        // DateTime.MinValue stands for a format that has not been shown. Otherwise the age goes
        // through Span: 75 seconds become "1m 15s ago".
        foreach (var (format, last) in info.LastShownDateTime)
            Line($"  {format}: {Paint(Blue, last == DateTime.MinValue ? "never" : $"{Span((App.Current.Clock.Now - last).TotalSeconds)} ago")}");
        Line();
    }

    private void TellSight(Place place)
    {
        // Wish and fact are told side by side: a banner can be wanted and not yet visible.
        Line($"  DesiredVisible: {Paint(place.IsWanted)}");
        Line($"  Visible: {Paint(place.IsVisible)}");
        Line($"  Size: {Paint(Blue, Size(place.Size))}");
    }

    private void TellActive(Place place)
    {
        Line($"  ActiveMediator: {Paint(Blue, place.MediatorId ?? "none")}");
        Line($"  ActiveInstance: {Paint(Blue, place.InstanceId ?? "none")}");
        // The value is written even when no mediator is active, so read it together with the two
        // lines above.
        Line($"  ActiveValue: {Paint(Blue, Value(place.Value))}");
    }

    private void TellPlacement(AdsManagerV2DebugInfo info)
    {
        Line($"  DesiredPlacement: {Paint(Blue, info.DesiredMrecPlacement)}");
        Line($"  CurrentPlacement: {Paint(Blue, info.CurrentMrecPlacement)}");
    }

    /// <summary>What is loading to take the place, and when the next one will.</summary>
    private void TellChanges(Place place)
    {
        // The same pending load is called a refresh for the banner and a preload for the
        // rectangle.
        TellPending(place, "  ", place.IsBanner ? "PendingRefreshInstance" : "PendingPreloadInstance");
        // No mediator, no extras or no entries for the format all end in an empty list, so the
        // loop needs no checks of its own.
        foreach (var (label, value) in place.Mediator?.Extras?.FormatEntries.GetValueOrDefault(place.Format) ?? [])
        {
            // The colour table is also a filter: a label that is not in it is left out here,
            // though Tell lists it under its mediator. A new label must be added there to appear
            // in this block.
            if (_NoteColors.TryGetValue(label, out var color))
                Line($"  {label}: {Paint(color, value)}");
        }
    }

    private void TellPrevious(AdsManagerV2DebugInfo info)
    {
        // A null id means there is no previous banner to tell, and its value is then not read.
        if (info.PreviousBannerMediatorId != null)
            Line($"  Previous: {Paint(Grey, $"{info.PreviousBannerMediatorId} val:{Value(info.PreviousBannerEstimatedValue)}")}");
    }

    private void TellWaiting(AdsManagerV2DebugInfo info, Place rectangle)
    {
        Line($"  ReadinessPoll: {Paint(Blue, $"{Seconds(info.MrecReadinessPollingTimer)} / {Seconds(info.MrecReadinessPollIntervalSec)}")}");
        if (rectangle.Candidates.Count > 0)
            Line($"  Preloaded: {Paint(Blue, rectangle.Candidates.Count)}");
        TellCandidates(rectangle);
    }

    private void TellPending(Place place, string indent, string name)
    {
        // A place without a mediator has a default handler, which fails this pattern too, so
        // nothing is written for it.
        if (place.Handler is not { HasPendingLoad: true } handler)
            return;
        Line($"{indent}{(place.IsBanner ? "PendingRefreshLoad" : "PendingPreload")}: {Paint(Green, "true")}");
        // The load can be pending before its instance has an id; until then it is told as
        // "loading...".
        Line($"{indent}{name}: {(handler.PendingAdInstanceId is { } id ? Paint(Blue, id) : Paint(Grey, "loading..."))}");
    }

    /// <summary>
    /// Best is null when there are no candidates, which gives "none". The words in brackets come
    /// from Describe, which compares the offer with what is shown now.
    /// </summary>
    private void TellBest(Place place) => Line("  ReadyBest: " + (place.Best is { } best
        ? $"{Paint(Blue, best.MediatorId)} {Paint(Grey, $"({place.Describe(best)})")} id:{Paint(Blue, best.AdInstanceId)} val:{Paint(Blue, Value(best.EstimatedValue))}"
        : Paint(Grey, "none")));

    private void TellCandidates(Place place)
    {
        // Offers keep the order of the snapshot's list; they are not sorted by value here.
        foreach (var offer in place.Candidates)
            Line($"    [{offer.MediatorId}] val:{Paint(Blue, Value(offer.EstimatedValue))}"
                + $" id:{Paint(Blue, offer.AdInstanceId)} {Paint(Grey, $"({place.Describe(offer)})")}");
    }
}
