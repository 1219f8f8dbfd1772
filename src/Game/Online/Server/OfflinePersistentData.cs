namespace Kestrelkit.GameServices;

/// <summary>Requests that could not be sent, the oldest first: each as its type's name, a semicolon, and what it says.</summary>
public sealed class OfflinePersistentData : PersistentDataHelper<OfflinePersistentData>
{
    public const string FileName = "OfflineData";

    private static readonly Dictionary<string, Func<string, BaseServiceRequest>> Kinds = new()
    {
        [typeof(LogAdRequests).FullName!] = static json => new LogAdRequests(json, isNew: false),
        [typeof(GameScoreService).FullName!] = static json => new GameScoreService(json, isNew: false),
    };

    public List<string> _Requests = [];

    public bool HasRequests => _Requests.Count > 0;

    public void AddRequest(BaseServiceRequest request)
    {
        _Requests.Add($"{request.GetType().FullName};{request.Json}");
        Save(false);
    }

    /// <summary>The oldest one. What can't be read, perhaps from another version of the game, is dropped.</summary>
    public BaseServiceRequest? GetRequest()
    {
        while (HasRequests)
        {
            var (kind, json) = _Requests[0].Split(';', 2) is [var first, var second] ? (first, second) : ("", "");
            if (json.Length > 0 && Kinds.TryGetValue(kind, out var make))
                return make(json);
            App.Current.Log.Warning($"[GameServices] Offline: malformed or unknown request entry, discarding: {_Requests[0]}");
            RemoveRequest();
        }
        return null;
    }

    public void RemoveRequest()
    {
        if (!HasRequests)
            return;
        _Requests.RemoveAt(0);
        Save(false);
    }
}
