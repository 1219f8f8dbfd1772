/*
 * Holds what all the sections share, which is the buffer, the colours and the small formatters,
 * and writes the formats, auction, requests and log sections. A section begins with Head, appends
 * through Line and ends with Take. Leaving a section without Take would carry its lines into the
 * next one. Whether markup is written is decided by isPlain, in Paint and Head for the most part,
 * so the same writer can serve panel and report.
 */
using System.Globalization;
using System.Linq;
using System.Numerics;
using System.Text;

namespace Tallowmere;

/// <summary>Tells how the advertisements stand: in colours for the developers' panel, or plain to be sent to somebody.</summary>
public sealed partial class AdsDebugTexts(bool isPlain = false)
{
    private const string Gold = "#FFD700";
    private const string Blue = "#87CEEB";
    private const string Green = "#66FF66";
    private const string Red = "#FF6666";
    private const string Grey = "#AAAAAA";
    private const string Salmon = "#FFA07A";
    private const string Orange = "#FFB347";
    private const string Cyan = "#00FFFF";

    /// <summary>
    /// One buffer serves all sections of this instance, so two of them must not be written at the
    /// same time. It grows beyond its first size when needed.
    /// </summary>
    private readonly StringBuilder _text = new(2048);

    public string Formats(AdsManagerV2DebugInfo info)
    {
        Head("FORMAT SUMMARY");
        foreach (var format in AdFormats.All)
        {
            var candidates = info.AuctionCandidates[format];
            Line(Paint(Grey, format));
            Line($"  State: {Paint(info.OrchestratorState[format])}");
            Line($"  Enabled: {Paint(info.FormatEnabled[format])}");
            Line($"  Candidates: {Paint(Blue, candidates.Count)}");
            // Max throws on an empty list, hence the check. A best value below zero is shown as
            // 0.0000.
            if (candidates.Count > 0)
                Line($"  BestValue: {Paint(Blue, Value(Math.Max(0, candidates.Max(static it => it.EstimatedValue))))}");
            Line();
        }
        return Take();
    }

    public string Auction(AdsManagerV2DebugInfo info)
    {
        Head("AUCTION");
        foreach (var format in AdFormats.All)
        {
            var place = Place.Of(info, format);
            Line($"{Paint(Grey, format)}  {Paint(info.OrchestratorState[format])}");
            if (place != null)
            {
                Line($"  {Paint(Grey, $"Active {place.Name} is shown separately; the list below contains ready replacements.")}");
                // The placement after "@" appears for the rectangle only, because Shown is null
                // for a banner.
                Line("  " + (place.MediatorId == null
                    ? Paint(Grey, "ACTIVE: none")
                    : Paint(Green, $"ACTIVE: [{place.MediatorId}] val:{Value(place.Value)} id:{place.InstanceId}{(place.Shown is { } at ? $" @ {at}" : "")}")));
            }
            if (info.AuctionCandidates[format] is not { Count: > 0 } candidates)
                Line($"  {Paint(Grey, place != null ? "No ready replacements" : "No candidates")}");
            else
                foreach (var offer in candidates)
                {
                    // The load time is in milliseconds since the Unix epoch, so it is brought to
                    // seconds before it is taken from the present. An offer loaded 90,000 ms ago
                    // gives 90, told as "1m 30s".
                    var age = Span((App.Current.Clock.UtcNow - DateTime.UnixEpoch).TotalSeconds - offer.LoadTimestampMs / 1000.0);
                    Line($"  [{offer.MediatorId}] val:{Paint(Blue, Value(offer.EstimatedValue))} prio:{Paint(Blue, Priority(offer.Priority))} "
                        + $"age:{Paint(Blue, age)} id:{offer.AdInstanceId}{(place != null ? $" {Paint(Grey, $"({place.Describe(offer)})")}" : "")}");
                }
            Line();
        }
        return Take();
    }

    public string Requests(AdsDebugRequestTracker? tracker, bool isExpanded)
    {
        Head("REQUESTS", isExpanded ? "expanded" : "collapsed");
        if (tracker == null)
        {
            Line(Paint(Grey, "Tracker not active"));
            return Take();
        }
        // The tracker fills this one list for format after format, so a format must be written out
        // before the next call.
        var requests = new List<DebugAdRequest>();
        var hasAny = false;
        foreach (var format in AdFormats.All)
        {
            tracker.GetRequests(format, requests);
            if (requests.Count == 0)
                continue;
            hasAny = true;
            Line(Paint(Grey, format));
            foreach (var request in requests)
                Tell(request, isExpanded);
            Line();
        }
        // Said once, and only when every format came back empty.
        if (!hasAny)
            Line(Paint(Grey, "No requests tracked yet"));
        return Take();
    }

    public string Log(AdsDebugEventLog? log)
    {
        const int Most = 40;
        Head("EVENT LOG");
        // A null log counts as zero events, so the loop body can rely on having one.
        for (var i = 0; i < Math.Min(log?.Count ?? 0, Most); i++)
        {
            var entry = log!.Get(i);
            // A failure in the message outweighs the tag: a "REFRESH" entry with "Failed" in it is
            // red, not cyan. The search minds capitals, so "failed" does not count.
            var color = entry.Message.Contains("Failed", StringComparison.Ordinal) || entry.Message.Contains("Timeout", StringComparison.Ordinal) ? Red : entry.Tag switch
            {
                "INVALIDATE" => Salmon,
                "REFRESH" => Cyan,
                "CONSENT" or "HANDLER" or "STATE" => Gold,
                "REVENUE" or "LTV" => Green,
                "CLICK" => Blue,
                _ => Grey,
            };
            Line($"{Paint(Grey, $"{Since(entry.Timestamp)} ago")} {Paint(color, $"[{entry.Tag}]")} {entry.Message}");
        }
        if (log is not { Count: > 0 })
            Line(Paint(Grey, "No events"));
        return Take();
    }

    /// <summary>A time as people say it, from its seconds.</summary>
    public static string Span(double seconds) => seconds switch
    {
        < 1 => "< 1s",
        < 60 => $"{(int)seconds}s",
        < 3600 => $"{(int)seconds / 60}m {(int)seconds % 60}s",
        _ => $"{(int)seconds / 3600}h {(int)seconds / 60 % 60}m",
    };

    private void Tell(DebugAdRequest request, bool isExpanded)
    {
        const string Indent = "           ";
        var color = request.Outcome switch
        {
            ERequestOutcome.InProgress => Gold,
            ERequestOutcome.Ready or ERequestOutcome.Shown => Green,
            ERequestOutcome.Failed => Red,
            _ => Grey,
        };
        var timeline = request.Timeline;
        // Times are counted from the first step. A request without steps takes the present
        // instead, and its age reads "< 1s".
        var start = timeline is [var first, ..] ? first.Timestamp : (float)App.Current.Clock.RealTime;
        Line($"  {Paint(color, $"#{request.Id}")} {request.MediatorId} | {Paint(color, request.Outcome)}"
            + (request.EstimatedValue is { } worth ? $" | val:{Paint(Blue, Value(worth))}" : "") + $" | {Since(start)} ago");
        // Collapsed, a request is this one line; steps, errors, revenue and total need the
        // expanded view.
        if (!isExpanded)
            return;
        foreach (var step in timeline)
        {
            // Offsets are from the start, not from the step before: steps at 10.0, 12.5 and 14.0
            // give +0.0s, +2.5s and +4.0s, and the total below is 4.0s.
            Line($"    +{Seconds(step.Timestamp - start)}  {Paint(step.State)}");
            if (step.ErrorCode != null)
                Line(Indent + Paint(Red, step.ErrorCode));
            if (step.ErrorMessage != null)
                Line(Indent + Paint(Red, Cut(step.ErrorMessage, 60)));
        }
        if (request.Revenue is { } paid)
            Line($"{Indent}Revenue: {Paint(Green, $"{paid.AmountMicros} micros | {paid.Network} | {paid.Precision}")}");
        // With a single step the total would be zero, so it is left out.
        if (timeline.Count > 1)
            Line($"    Total: {Paint(Blue, Seconds(timeline[^1].Timestamp - start))}");
    }

    /// <summary>
    /// The remark is written only in colour; a plain heading drops it.
    /// </summary>
    private void Head(string name, string remark = "") =>
        Line(isPlain ? $"=== {name} ===" : $"<color={Gold}><b>--- {name} ---</b></color>{(remark == "" ? "" : $" <color={Grey}>({remark})</color>")}");

    private void Line(string text = "") => _text.Append(text).Append('\n');

    private string Take()
    {
        // The text must be copied out before the buffer is cleared for the next section.
        var text = _text.ToString();
        _text.Clear();
        return text;
    }

    /// <summary>
    /// Numbers passed here directly follow the current culture; Value and Seconds turn them into
    /// text first where a decimal point matters.
    /// </summary>
    private string Paint<T>(string color, T text) => isPlain ? $"{text}" : $"<color={color}>{text}</color>";

    /// <summary>
    /// The words differ in case: plain text has True and False, coloured text true and false.
    /// </summary>
    private string Paint(bool isSo) => isPlain ? $"{isSo}" : isSo ? $"<color={Green}>true</color>" : $"<color={Red}>false</color>";

    /// <summary>
    /// The three states that are red here are the same ones for which the mediators section tells
    /// the last error.
    /// </summary>
    private string Paint(AdState state) => Paint(state switch
    {
        AdState.Showing => Gold,
        AdState.Requesting or AdState.RequestSuccess => Blue,
        AdState.Ready => Green,
        AdState.RequestFailed or AdState.ShowFailed or AdState.Timeout => Red,
        _ => Grey,
    }, $"{state}");

    /// <summary>
    /// The dots come on top of the length: a message of 100 characters cut at 80 becomes 83 long.
    /// </summary>
    private static string Cut(string text, int length) => text.Length <= length ? text : text[..length] + "...";

    /// <summary>
    /// Timestamps must be on the RealTime clock, in seconds. Span drops fractions, so 59.9 gives
    /// "59s" and 3725 gives "1h 2m"; a time slightly ahead of now gives "&lt; 1s".
    /// </summary>
    private static string Since(float timestamp) => Span(App.Current.Clock.RealTime - timestamp);

    /// <summary>
    /// The invariant culture keeps the decimal point the same on every device: 0.01234 is written
    /// 0.0123.
    /// </summary>
    private static string Value(float value) => value.ToString("F4", CultureInfo.InvariantCulture);

    private static string Seconds(float seconds) => seconds.ToString("F1", CultureInfo.InvariantCulture) + "s";

    private static string Size(Vector2 size) => string.Create(CultureInfo.InvariantCulture, $"{size.X:F0}x{size.Y:F0}");

    /// <summary>
    /// Priorities start at 1; zero and below are told as "none".
    /// </summary>
    private static string Priority(int priority) => priority < 1 ? "none" : $"{priority}";
}
