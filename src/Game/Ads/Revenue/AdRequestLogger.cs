/*
 * Follows each request through an AdRequestItem and sends the settled ones to the server in
 * batches. Begin creates the item in a dictionary, a load or showing also puts it in the saved
 * PendingRequests, and revenue or a failure moves it through Finish to the saved Requests. Tick
 * sends and empties that list. The constructor first settles what an earlier run left pending.
 */
using System.Globalization;
using System.Text.Json;
using Kestrelkit.GameServices;

namespace Kestrelkit.Ads;

/// <summary>Notes what becomes of each request for an advertisement, and reports it to the game's server after every half hour of play.</summary>
public sealed class AdRequestLogger : IDisposable
{
    private const float SEND_INTERVAL_SEC = 1800;

    private readonly IAdManagerDataProvider _DataProvider;
    private readonly List<MediatorSubscription> _Subscriptions = [];

    /// <summary>The last request of each source and format, until it is known how it ended.</summary>
    private readonly Dictionary<(string MediatorId, AdFormat Format), AdRequestItem> _RequestsByMediatorFormat = [];
    /// <summary>
    /// In seconds of ticked time; it is not saved, so each run starts from zero.
    /// </summary>
    private float _SendTimer;

    public AdRequestLogger(IAdManagerDataProvider dataProvider, IReadOnlyList<IMediatorSystem> mediators)
    {
        _DataProvider = dataProvider ?? throw new ArgumentNullException(nameof(dataProvider));
        // Has to run before the subscriptions, or it could close requests of this run as if they
        // were left over.
        CloseLastRun();
        foreach (var mediator in mediators)
            _Subscriptions.Add(new MediatorSubscription(mediator, this));
    }

    private static DateTime Now => App.Current.Clock.UtcNow;

    private AdRequestData Data => _DataProvider.GetAdRequestData();

    public void Tick(float deltaTime)
    {
        _SendTimer += deltaTime;
        // With nothing to report the timer keeps its value, so once the interval has passed the
        // first settled request goes out at the next tick.
        if (_SendTimer < SEND_INTERVAL_SEC || Data.Requests.Count == 0)
            return;
        _SendTimer = 0;
        // The text must be built before the list is cleared. Clearing and saving come before the
        // send, so a restart does not report the same items again.
        var report = Describe(Data.Requests, _DataProvider.GetAdjustNetworkName());
        Data.LastUpdate = Now.Ticks;
        Data.Requests.Clear();
        _DataProvider.Save();
        new LogAdRequests(report).SendRequest();
    }

    /// <summary>A source has gone.</summary>
    public void UnsubscribeMediator(string mediatorId)
    {
        // An unknown id does nothing. Requests already noted for the source stay and are still
        // reported.
        if (_Subscriptions.FindLast(it => it.Mediator.MediatorID == mediatorId) is not { } subscription)
            return;
        subscription.Dispose();
        _Subscriptions.Remove(subscription);
    }

    public void Dispose()
    {
        // Pending items are not touched; they stay in the saved data for CloseLastRun at the next
        // start.
        _Subscriptions.ForEach(static subscription => subscription.Dispose());
        _Subscriptions.Clear();
        _RequestsByMediatorFormat.Clear();
    }

    private static string Describe(List<AdRequestItem> requests, string acquisition) => JsonSerializer.Serialize(new
    {
        requests = requests.ConvertAll(request => new
        {
            format = request.Format.ToString(),
            date = new DateTime(request.Date).ToString("O", CultureInfo.InvariantCulture),
            request_network = request.RequestNetwork,
            fill_network = request.FillNetwork,
            keyapp_key = request.KvpKey,
            aquisition_source = acquisition.Length > 0 ? acquisition : "unknown",
            size = request.Size,
            mediator_name = request.MediatorId,
            value = request.Value,
            request_delay = request.RequestDelay,
            keyapp_value = request.KvpValue,
            session_id = request.SessionID,
            showed = request.Showed,
            fill = request.Fill,
        }),
    });

    /// <summary>Whole milliseconds; what was left lying for weeks counts as the longest that can be told.</summary>
    private static int MillisecondsSince(long date) => (int)Math.Min((Now.Ticks - date) / TimeSpan.TicksPerMillisecond, int.MaxValue);

    /// <summary>What was loaded when the game ended will not be heard of any more.</summary>
    private void CloseLastRun()
    {
        var data = Data;
        // Older saved games had one of each.
        foreach (var single in (AdRequestItem[])[data.LastInt, data.LastRewarded, data.LastAppOpenAd])
        {
            single.Showed = false;
            data.PendingRequests.Add(single);
        }
        (data.LastInt, data.LastRewarded, data.LastAppOpenAd) = (new(), new(), new());
        // Begin sets Initialized, so empty placeholders from the three single fields are dropped
        // here. FindAll makes a new list, which is why the old one can be cleared next.
        var left = data.PendingRequests.FindAll(static request => request.Initialized);
        data.PendingRequests.Clear();
        // Showed keeps its value, so an advertisement that was seen but brought no revenue still
        // counts as seen. The delay becomes the age of the request at this start.
        foreach (var request in left)
        {
            (request.Fill, request.RequestDelay) = (true, MillisecondsSince(request.Date));
            data.Requests.Add(request);
        }
        if (left.Count > 0)
            _DataProvider.Save();
    }

    private AdRequestItem Begin(IMediatorSystem mediator, AdFormat format)
    {
        var (key, value) = mediator.GetTargeting(format);
        // Replaces an open request of the same source and format. If that one has loaded, it is
        // still in PendingRequests and can be found by its AdInstanceId.
        return _RequestsByMediatorFormat[(mediator.MediatorID, format)] = new AdRequestItem
        {
            Initialized = true,
            Format = format,
            Date = Now.Ticks,
            MediatorId = mediator.MediatorID,
            RequestNetwork = mediator.MediatorID,
            KvpKey = key ?? "n/a",
            KvpValue = value,
            SessionID = _DataProvider.GetSessionCount(),
        };
    }

    private void HandleState(IMediatorSystem mediator, AdFormat format, AdState state)
    {
        if (state == AdState.Requesting)
        {
            Begin(mediator, format);
            return;
        }
        // A request that is already settled has left the dictionary, so late states for it are
        // ignored.
        if (!_RequestsByMediatorFormat.TryGetValue((mediator.MediatorID, format), out var request))
            return;
        if (state == AdState.RequestFailed)
        {
            FinishUnseen(request);
        }
        else if (state == AdState.Showing)
        {
            // Only these two formats record a size, such as "320x50".
            if (format is AdFormat.BANNER or AdFormat.MREC)
            {
                var size = format == AdFormat.BANNER ? mediator.GetBannerSizePixels() : mediator.GetMrecSizePixels();
                request.Size = string.Create(CultureInfo.InvariantCulture, $"{size.X}x{size.Y}");
            }
            request.Showed = true;
            KeepPending(request);
        }
    }

    private void HandleLoaded(IMediatorSystem mediator, AdOpportunity opportunity)
    {
        // A load without an open request begins one on the spot, and its delay is then about 0.
        var request = _RequestsByMediatorFormat.GetValueOrDefault((mediator.MediatorID, opportunity.Format)) ?? Begin(mediator, opportunity.Format);
        // From here on Find can reach the item by this id, even after a newer request has taken
        // its place in the dictionary.
        request.AdInstanceId = opportunity.AdInstanceId;
        request.RequestDelay = MillisecondsSince(request.Date);
        (request.Fill, request.Showed) = (true, false);
        KeepPending(request);
    }

    private void HandleRevenue(IMediatorSystem mediator, AdFormat format, AdRevenueData data)
    {
        // The first payment settles the request, so a second one for the same advertisement finds
        // nothing and is ignored.
        if (Find(mediator, format, data.AdInstanceId) is not { } request)
            return;
        (request.Fill, request.Showed) = (true, true);
        request.Value = data.AmountMicros;
        (request.FillNetwork, request.GroupName) = (data.Network, data.GroupName);
        // Trim removes the trailing space when the network is empty: "admob " becomes "admob".
        request.RequestNetwork = $"{request.MediatorId} {data.Network}".Trim();
        Finish(request);
    }

    private void HandleResult(IMediatorSystem mediator, AdFormat format, string adInstanceId, AdShowResult result)
    {
        // Other results leave the item pending, to be settled by revenue or at the next start.
        if (result == AdShowResult.Failed && Find(mediator, format, adInstanceId) is { } request)
            FinishUnseen(request);
    }

    /// <summary>The request that has brought an advertisement. One that is settled isn't found again.</summary>
    private AdRequestItem? Find(IMediatorSystem mediator, AdFormat format, string adInstanceId) => adInstanceId.Length > 0
        ? Data.PendingRequests.Find(request => request.AdInstanceId == adInstanceId)
        : _RequestsByMediatorFormat.GetValueOrDefault((mediator.MediatorID, format));

    private void KeepPending(AdRequestItem request)
    {
        // Both the load and the showing come through here, so the item may already be listed. The
        // save is needed either way, because its fields have changed.
        if (!Data.PendingRequests.Contains(request))
            Data.PendingRequests.Add(request);
        _DataProvider.Save();
    }

    private void FinishUnseen(AdRequestItem request)
    {
        // Counts from the request to this failure, and replaces a delay noted at the load.
        request.RequestDelay = MillisecondsSince(request.Date);
        (request.Fill, request.Showed) = (false, false);
        Finish(request);
    }

    private void Finish(AdRequestItem request)
    {
        Data.Requests.Add(request);
        Data.PendingRequests.Remove(request);
        // The key may already belong to a newer request, which must not be removed along with this
        // one.
        if (_RequestsByMediatorFormat.GetValueOrDefault((request.MediatorId, request.Format)) == request)
            _RequestsByMediatorFormat.Remove((request.MediatorId, request.Format));
        _DataProvider.Save();
    }

    private sealed class MediatorSubscription : IDisposable
    {
        private readonly AdRequestLogger _Logger;

        public MediatorSubscription(IMediatorSystem mediator, AdRequestLogger logger)
        {
            (Mediator, _Logger) = (mediator, logger);
            // Dispose must mirror these four, or the mediator would go on calling a logger that
            // has been disposed.
            mediator.OnHandlerStateChanged += OnState;
            mediator.OnAdLoaded += OnLoaded;
            mediator.OnAdRevenuePaid += OnRevenue;
            mediator.OnAdShowResult += OnResult;
        }

        public IMediatorSystem Mediator { get; }

        public void Dispose()
        {
            Mediator.OnHandlerStateChanged -= OnState;
            Mediator.OnAdLoaded -= OnLoaded;
            Mediator.OnAdRevenuePaid -= OnRevenue;
            Mediator.OnAdShowResult -= OnResult;
        }

        private void OnState(string id, AdFormat format, AdState state) => _Logger.HandleState(Mediator, format, state);

        private void OnLoaded(AdOpportunity opportunity) => _Logger.HandleLoaded(Mediator, opportunity);

        private void OnRevenue(AdFormat format, AdRevenueData data) => _Logger.HandleRevenue(Mediator, format, data);

        private void OnResult(string adInstanceId, AdFormat format, AdShowResult result) => _Logger.HandleResult(Mediator, format, adInstanceId, result);
    }
}
