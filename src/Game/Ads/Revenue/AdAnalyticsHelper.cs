/*
 * Turns what each mediator raises into analytics events and a crash-log trail. The constructor
 * hooks one MediatorSubscription to each mediator, and these pass state changes, loads and show
 * results to the handlers. A Requesting state stores a Request, which a later load or failure
 * reads for the elapsed time and the price floor. Handlers leave the trail before they filter by
 * format, so a format that sends no events still shows up in a crash report. Dispose unhooks the
 * mediators before it forgets the requests.
 */
namespace Kestrelkit.Ads;

/// <summary>Reports every request for an advertisement and every showing of one, and leaves a trail for whoever reads of a crash.</summary>
public sealed class AdAnalyticsHelper : IDisposable
{
    /// <summary>
    /// Indexed by the numeric value of AdFormat, as are the two tables below, so the order must
    /// follow that enum. MREC has no entry and must be turned away before a lookup.
    /// </summary>
    private static readonly AnalyticsEvent[] RequestStatus =
    [
        AnalyticsEvent.BANNER_REQUEST_STATUS, AnalyticsEvent.INTERSTITIAL_REQUEST_STATUS, AnalyticsEvent.REWARDED_REQUEST_STATUS,
        AnalyticsEvent.APPOPEN_REQUEST_STATUS,
    ];

    /// <summary>
    /// Read only after an IsFullScreen check.
    /// </summary>
    private static readonly AnalyticsEvent[] ShowStatus =
    [
        AnalyticsEvent.BANNER_SHOWN, AnalyticsEvent.INTERSTITIAL_SHOW_STATUS, AnalyticsEvent.REWARDED_SHOW_STATUS, AnalyticsEvent.APPOPEN_SHOW_STATUS,
    ];

    private static readonly AnalyticsEvent[] Shown =
    [
        AnalyticsEvent.BANNER_SHOWN, AnalyticsEvent.INTERSTITIAL_SHOWN, AnalyticsEvent.REWARDED_SHOWN, AnalyticsEvent.APPOPEN_SHOWN,
    ];

    private readonly List<MediatorSubscription> _Subscriptions = [];
    /// <summary>
    /// A new request overwrites the one before it. Entries stay after a load or failure, so times
    /// count from the latest Requesting state.
    /// </summary>
    private readonly Dictionary<(string MediatorId, AdFormat Format), Request> _Requests = [];
    /// <summary>
    /// Start of the latest request of a format, whichever mediator made it; ReportNotReady has no
    /// mediator to look up by.
    /// </summary>
    private readonly Dictionary<AdFormat, DateTime> _FormatRequestStart = [];

    public AdAnalyticsHelper(IReadOnlyList<IMediatorSystem> mediators)
    {
        foreach (var mediator in mediators)
            _Subscriptions.Add(new MediatorSubscription(mediator, this));
    }

    private static DateTime Now => App.Current.Clock.UtcNow;

    public void ReportShowAttempt(AdFormat format, string origin) => LeaveTrail("ShowAttempt", format, origin);

    public void ReportNotReady(AdFormat format, string origin)
    {
        LeaveTrail("NotReady", format, origin);
        // Other formats leave only the trail.
        if (!format.IsFullScreen())
            return;
        // Zero when the format has not been requested yet.
        var waited = _FormatRequestStart.TryGetValue(format, out var start) ? MillisecondsSince(start) : 0;
        // No single mediator is concerned here, so the event goes out once under SYSTEM_ and not
        // through SendPair.
        Send(
            "SYSTEM_", AnalyticsManager.GetEvent(ShowStatus[(int)format]),
            [new(AnalyticsParam.TYPE, "NOT_READY"), new(AnalyticsParam.TIME_FAILED, waited), new(AnalyticsParam.ORIGIN, origin)]);
    }

    public void Dispose()
    {
        foreach (var subscription in _Subscriptions)
            subscription.Dispose();
        _Subscriptions.Clear();
        _Requests.Clear();
        _FormatRequestStart.Clear();
    }

    private static long MillisecondsSince(DateTime start) => (long)(Now - start).TotalMilliseconds;

    private static void LeaveTrail(string action, AdFormat format, string origin)
    {
        // An empty origin leaves the key at the last known one.
        if (origin.Length > 0)
            AnalyticsManager.SetCustomKey("ad_last_show_origin", origin);
        LeaveTrail(action, format, "", origin.Length > 0 ? $" origin={origin}" : "");
    }

    private static void LeaveTrail(string action, AdFormat format, string mediatorId, string where)
    {
        var label = Label(format);
        AnalyticsManager.CrashLog($"[Ads] {action} {label}{where}");
        // With a mediator the value reads "rewarded:Loaded:admob", without one
        // "rewarded:NotReady".
        AnalyticsManager.SetCustomKey("ad_last_event", mediatorId.Length > 0 ? $"{label}:{action}:{mediatorId}" : $"{label}:{action}");
    }

    private static void LeaveState(string state, AdFormat format, string mediatorId)
    {
        // These two keys exist per format, so they keep the last state of each one, while
        // ad_last_event is overwritten by whichever format acts next.
        AnalyticsManager.SetCustomKey($"ad_{Label(format)}_state", state);
        AnalyticsManager.SetCustomKey($"ad_{Label(format)}_network", mediatorId);
        LeaveTrail(state, format, mediatorId, $" ({mediatorId})");
    }

    private static string Label(AdFormat format) => format.ToString().ToLowerInvariant();

    /// <summary>Once under the source's own name, once under that of all.</summary>
    private static void SendPair(string mediatorId, string name, params LoggerParameter[] told)
    {
        // For the mediator "admob" the event X goes out as ADMOB_X and then as X.
        Send($"{mediatorId.ToUpperInvariant()}_", name, told);
        Send("", name, told);
    }

    private static void Send(string prefix, string name, LoggerParameter[] told)
    {
        // Without this check an event with an empty name would go out as a bare prefix.
        if (name.Length > 0)
            AnalyticsManager.LogEvent(prefix + name, told);
    }

    /// <summary>The events' names are older than the fourth format.</summary>
    private static string Named(AdFormat format, string what) => format == AdFormat.APPOPEN ? $"{format}_{what}" : $"ADS_{format}_{what}";

    private void HandleState(IMediatorSystem mediator, AdFormat format, AdState state)
    {
        var id = mediator.MediatorID;
        LeaveState(state.ToString(), format, id);
        // Must come before the switch, which indexes tables that have no MREC entry.
        if (format == AdFormat.MREC)
            return;
        switch (state)
        {
            case AdState.Requesting:
                _FormatRequestStart[format] = Now;
                // A mediator that provides no waterfall floor gets -1 for both index and value,
                // and these are sent as they are.
                var request = new Request(Now, (mediator as IWaterfallFloorProvider)?.GetWaterfallFloor(format) ?? (-1, -1));
                _Requests[(id, format)] = request;
                SendRequest(id, format, "REQUESTED", request.Price);
                break;
            case AdState.RequestFailed:
                var failed = RequestOf(id, format);
                SendRequest(id, format, "FAILED", [ErrorOf(mediator, format), new(AnalyticsParam.TIME_FAILED, failed.Milliseconds), .. failed.Price]);
                break;
            case AdState.Showing:
                // The only event for a banner being shown, since HandleShowResult stops at formats
                // that are not full screen.
                SendPair(id, AnalyticsManager.GetEvent(Shown[(int)format]));
                break;
        }
    }

    private void HandleLoaded(string id, AdFormat format)
    {
        LeaveTrail("Loaded", format, id, $" ({id})");
        if (!format.IsFullScreen())
            return;
        var request = RequestOf(id, format);
        SendRequest(id, format, "SUCCESS", [new(AnalyticsParam.TIME_SUCCESS, request.Milliseconds), .. request.Price]);
    }

    private static void HandleShowResult(IMediatorSystem mediator, AdFormat format, AdShowResult result)
    {
        var id = mediator.MediatorID;
        LeaveState($"Result:{result}", format, id);
        if (!format.IsFullScreen())
            return;
        var status = AnalyticsManager.GetEvent(ShowStatus[(int)format]);
        switch (result)
        {
            // Sends the named event alone; the other results also send the status event with a
            // TYPE.
            case AdShowResult.Completed:
                SendPair(id, Named(format, "SHOW_SUCCESS"));
                break;
            case AdShowResult.Rewarded:
                SendBoth("SHOW_SUCCESS", new LoggerParameter(AnalyticsParam.TYPE, "FINISHED"));
                break;
            case AdShowResult.Canceled:
                SendBoth("SHOW_CANCELED", new LoggerParameter(AnalyticsParam.TYPE, "CANCELED"));
                break;
            case AdShowResult.Failed:
                SendBoth("SHOW_FAILED", ErrorOf(mediator, format), new LoggerParameter(AnalyticsParam.TYPE, "FAILED"));
                break;
        }

        // Makes four events of one result. Rewarded from "admob" gives
        // ADMOB_ADS_REWARDED_SHOW_SUCCESS and ADS_REWARDED_SHOW_SUCCESS, then the status event in
        // the same two forms.
        void SendBoth(string what, params LoggerParameter[] told)
        {
            SendPair(id, Named(format, what), told);
            SendPair(id, status, told);
        }
    }

    private static LoggerParameter ErrorOf(IMediatorSystem mediator, AdFormat format)
    {
        // A missing half is replaced on its own, so an error without a message reads "3 -
        // unknown".
        var (code, message) = mediator.GetLastError(format);
        return new LoggerParameter(AnalyticsParam.ERROR, $"{code ?? "unknown"} - {message ?? "unknown"}");
    }

    private static void SendRequest(string id, AdFormat format, string type, LoggerParameter[] more)
    {
        LoggerParameter[] told = [new(AnalyticsParam.TYPE, type), .. more];
        SendPair(id, Named(format, $"REQUEST_{type}"), told);
        SendPair(id, AnalyticsManager.GetEvent(RequestStatus[(int)format]), told);
    }

    /// <summary>
    /// Without a stored request the start is now, so the time sent is about 0 and the floor is -1.
    /// </summary>
    private Request RequestOf(string id, AdFormat format) => _Requests.GetValueOrDefault((id, format)) ?? new Request(Now, (-1, -1));

    private sealed record Request(DateTime Start, (int Index, int Value) Floor)
    {
        /// <summary>
        /// Worked out anew at each read, so it must be read when the outcome arrives.
        /// </summary>
        public long Milliseconds => MillisecondsSince(Start);

        public LoggerParameter[] Price => [new("floor_index", Floor.Index), new("floor_value", Floor.Value)];
    }

    private sealed class MediatorSubscription : IDisposable
    {
        private readonly IMediatorSystem _Mediator;
        private readonly AdAnalyticsHelper _Helper;

        public MediatorSubscription(IMediatorSystem mediator, AdAnalyticsHelper helper)
        {
            (_Mediator, _Helper) = (mediator, helper);
            // Named methods, not lambdas, so that Dispose can remove the very same handlers.
            mediator.OnHandlerStateChanged += OnState;
            mediator.OnAdLoaded += OnLoaded;
            mediator.OnAdShowResult += OnResult;
        }

        public void Dispose()
        {
            _Mediator.OnHandlerStateChanged -= OnState;
            _Mediator.OnAdLoaded -= OnLoaded;
            _Mediator.OnAdShowResult -= OnResult;
        }

        private void OnState(string id, AdFormat format, AdState state) => _Helper.HandleState(_Mediator, format, state);

        /// <summary>
        /// The id comes from the opportunity, while HandleState stores under the mediator's
        /// MediatorID. The two must be equal for a load to find its request.
        /// </summary>
        private void OnLoaded(AdOpportunity opportunity) => _Helper.HandleLoaded(opportunity.MediatorId, opportunity.Format);

        private void OnResult(string adInstanceId, AdFormat format, AdShowResult result) => HandleShowResult(_Mediator, format, result);
    }
}
