using System.Threading.Tasks;

namespace Kestrelkit.GameServices;

/// <summary>Sends requests to the game's server, one after the other, each with the tokens that it needs.</summary>
internal sealed partial class NetworkManager : IDisposable
{
    /// <summary>Stands for the status of an answer that never came.</summary>
    public const int NoAnswer = -1;

    public const float NoProgress = -1;

    private const int OK = 200;
    private const int Created = 201;
    private const int Unauthorized = 401;
    private const int FirstRefusal = 400;
    private const int FirstServerError = 500;

    private const float PauseBetweenRequests = 0.25f;
    private const float FirstPauseAfterFailure = 0.5f;
    private const int MostDoublings = 6;

    private readonly Queue<(BaseServiceRequest Request, Action? OnComplete)> _DispatchQueue = new();
    private readonly OfflineManager _Offline;
    private readonly string _Locale;
    private bool _IsSending;
    private bool _IsStopped;

    public NetworkManager(Uri server, string locale)
    {
        (_Server, _Locale) = (server, locale);
        _Origin = App.Current.Settings.Get(GameServicesTracker.OriginSetting, server.GetLeftPart(UriPartial.Authority));
        _Offline = new OfflineManager(this);
        _Offline.Replay();
    }

    public void Dispatch(BaseServiceRequest request, Action? onComplete)
    {
        _DispatchQueue.Enqueue((request, onComplete));
        if (_IsSending)
            return;
        _IsSending = true;
        App.Current.Post(SendAll);
    }

    public void OnPushTokenChanged(string pushToken)
    {
        _ServiceData._PushToken = pushToken;
        _ServiceData.Save(false);
        Dispatch(new SetPushToken(pushToken), null);
    }

    /// <summary>The game ends. What is to be kept and has not been answered yet is sent in the next run.</summary>
    public void Dispose()
    {
        _IsStopped = true;
        foreach (var (request, _) in _DispatchQueue)
        {
            if (request.IsKept)
                _Offline.Keep(request);
        }
        _Client.Dispose();
    }

    private async void SendAll()
    {
        while (_DispatchQueue.TryPeek(out var next))
        {
            var (request, onComplete) = next;
            try
            {
                request.ResultType = await Process(request);
            }
            catch (Exception error)
            {
                // Whoever waits for the answer must not wait for ever.
                request.ResultType = ServiceRequestResultType.Invalid;
                App.Current.Log.Error($"[GameServices] Update Exception: {error}");
                AnalyticsManager.LogException(error);
            }
            if (_IsStopped)
                return;
            _DispatchQueue.Dequeue();
            if (request is { ResultType: ServiceRequestResultType.Failed, IsKept: true })
            {
                _Offline.Keep(request);
                _Offline.Replay();
            }
            if (onComplete != null)
                App.Current.Guard(onComplete, request);
            await Frames.RealSeconds(PauseBetweenRequests);
        }
        _IsSending = false;
    }

    private async Task<ServiceRequestResultType> Process(BaseServiceRequest request)
    {
        var status = NoAnswer;
        for (var attempts = 0; attempts <= request.MaximumTimeoutRetries && !_IsStopped;)
        {
            status = await GetTokens(request.TokenType);
            if (status != OK)
            {
                attempts++;
                continue;
            }
            status = await Exchange(request);
            if (status is OK or Created)
                return ServiceRequestResultType.Success;
            attempts++;
            if (status == Unauthorized)
                _ServiceData.Forget(TokenType.SESSION, TokenType.USER, TokenType.REFRESH);
            if (status < FirstServerError)
                await Frames.RealSeconds(FirstPauseAfterFailure * (1 << Math.Min(attempts, MostDoublings)));
            if (status != Unauthorized)
                break;
        }
        return status < FirstRefusal ? ServiceRequestResultType.Failed : ServiceRequestResultType.Invalid;
    }
}
