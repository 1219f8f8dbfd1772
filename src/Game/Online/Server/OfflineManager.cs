using System.Threading.Tasks;

namespace Kestrelkit.GameServices;

/// <summary>Keeps what the server could not be told, and tells it again and again, the oldest first.</summary>
internal sealed class OfflineManager(NetworkManager network)
{
    private const float PauseBetweenReplays = 5;

    private readonly OfflinePersistentData _OfflineData = OfflinePersistentData.Load(OfflinePersistentData.FileName, out _);
    private bool _IsReplaying;

    public void Keep(BaseServiceRequest request) => _OfflineData.AddRequest(request);

    public void Replay()
    {
        if (_IsReplaying || !_OfflineData.HasRequests)
            return;
        _IsReplaying = true;
        App.Current.Post(ReplayAll);
    }

    private async void ReplayAll()
    {
        while (_OfflineData.GetRequest() is { } request)
        {
            var isDone = new TaskCompletionSource();
            network.Dispatch(request, isDone.SetResult);
            await isDone.Task;
            if (request.ResultType != ServiceRequestResultType.Failed)
                _OfflineData.RemoveRequest();
            await Frames.RealSeconds(PauseBetweenReplays);
        }
        _IsReplaying = false;
    }
}
