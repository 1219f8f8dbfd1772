/*
 * Keeps a history of requests for each format and updates it from the events of the AdsManager. A
 * request begins when a handler reports Requesting; it is then found by mediator and format, and
 * each further state is added to its timeline until a failure or None ends it. The same object
 * sits in the format's queue and in the map of active requests, so a change made through one is
 * seen through the other. Payments are matched by mediator and format as well.
 */
namespace Kestrelkit.Ads;

public enum ERequestOutcome
{
    InProgress = 0,
    Ready = 1,
    Shown = 2,
    Failed = 3,
    Expired = 4,
    Cleared = 5,
}

/// <param name="Timestamp">Seconds since the game was started.</param>
public readonly record struct DebugStateTransition(AdState State, float Timestamp, string? ErrorCode, string? ErrorMessage);

/// <summary>A request for an advertisement, and what became of it step by step.</summary>
public sealed class DebugAdRequest
{
    public int Id;
    public AdFormat Format;
    public string MediatorId = "";
    public List<DebugStateTransition> Timeline = new(8);
    public float? EstimatedValue;
    public string? AdInstanceId;
    public AdRevenueData? Revenue;
    public AdShowResult? ShowResult;
    public ERequestOutcome Outcome;
}

/// <summary>Follows the last requests of each format, for developers.</summary>
public sealed class AdsDebugRequestTracker(AdsManager ads)
{
    private const int BUFFER_SIZE_PER_FORMAT = 20;

    /// <summary>The newest last.</summary>
    private readonly Dictionary<AdFormat, Queue<DebugAdRequest>> _Buffers =
        AdFormats.ToMap(static _ => new Queue<DebugAdRequest>(BUFFER_SIZE_PER_FORMAT));

    /// <summary>Those that are still going on.</summary>
    private readonly Dictionary<(string MediatorId, AdFormat Format), DebugAdRequest> _ActiveByMediatorFormat = [];
    /// <summary>
    /// Counts through all formats together, so the numbers within one format may have gaps.
    /// </summary>
    private int _NextId;
    private bool _IsSubscribed;

    private static float Now => (float)App.Current.Clock.RealTime;

    public void Subscribe()
    {
        if (_IsSubscribed)
            return;
        _IsSubscribed = true;
        ads.OnHandlerStateChanged += HandleStateChanged;
        ads.OnAdRevenuePaid += HandleRevenuePaid;
    }

    public void Unsubscribe()
    {
        _IsSubscribed = false;
        ads.OnHandlerStateChanged -= HandleStateChanged;
        ads.OnAdRevenuePaid -= HandleRevenuePaid;
    }

    /// <summary>Fills the list with the format's requests, the newest first.</summary>
    public void GetRequests(AdFormat format, List<DebugAdRequest> output)
    {
        // The caller's list is filled anew, but with the live requests and not with copies: they
        // go on changing while they are shown.
        output.Clear();
        output.AddRange(_Buffers[format]);
        output.Reverse();
    }

    private void HandleStateChanged(string mediatorId, AdFormat format, AdState state)
    {
        var key = (mediatorId, format);
        // A new request takes the place of one still active under the same key. The older one
        // stays in the queue with the outcome it had.
        if (state == AdState.Requesting)
            _ActiveByMediatorFormat[key] = Begin(mediatorId, format);
        // Nothing is known of a request that began before Subscribe, so its states are passed over
        // until the next Requesting.
        if (!_ActiveByMediatorFormat.TryGetValue(key, out var request))
            return;
        var hasFailed = state is AdState.RequestFailed or AdState.ShowFailed or AdState.Timeout;
        // The error is fetched now, while it belongs to this state. Other states get null for code
        // and message.
        var (code, message) = hasFailed ? ads.GetMediatorLastError(mediatorId, format) : default;
        request.Timeline.Add(new DebugStateTransition(state, Now, code, message));
        if (state == AdState.Ready)
            request.Outcome = ERequestOutcome.Ready;
        if (hasFailed)
            request.Outcome = ERequestOutcome.Failed;
        // A payment for an active request sets ShowResult, so Ready, payment, None ends as Shown,
        // and Ready, None without a payment as Cleared.
        if (state == AdState.None)
            request.Outcome = request.ShowResult != null ? ERequestOutcome.Shown : ERequestOutcome.Cleared;
        // The request is over. What comes under this key is ignored until the next Requesting.
        if (hasFailed || state == AdState.None)
            _ActiveByMediatorFormat.Remove(key);
    }

    private DebugAdRequest Begin(string mediatorId, AdFormat format)
    {
        var requests = _Buffers[format];
        // The 21st request pushes out the oldest. If that one is still active it goes on being
        // updated, but GetRequests no longer returns it.
        if (requests.Count == BUFFER_SIZE_PER_FORMAT)
            requests.Dequeue();
        var request = new DebugAdRequest { Id = _NextId++, Format = format, MediatorId = mediatorId };
        requests.Enqueue(request);
        return request;
    }

    /// <summary>Some pay only after they have gone.</summary>
    private void HandleRevenuePaid(AdFormat format, AdRevenueData paid)
    {
        if (!_ActiveByMediatorFormat.TryGetValue((paid.MediatorId, format), out var request))
        {
            foreach (var earlier in _Buffers[format])
            {
                if (earlier.MediatorId == paid.MediatorId && earlier.Outcome == ERequestOutcome.Ready)
                    request = earlier;
            }
            if (request == null)
                return;
            request.Outcome = ERequestOutcome.Shown;
        }
        (request.Revenue, request.ShowResult) = (paid, AdShowResult.Completed);
    }
}
