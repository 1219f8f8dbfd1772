namespace Kestrelkit.Ads;

/// <summary>Requests for advertisements that are still to be reported.</summary>
public sealed class AdRequestData
{
    public List<AdRequestItem> Requests = [];
    public List<AdRequestItem> PendingRequests = [];

    // Single requests of an older form of saved games.
    public AdRequestItem LastInt = new();
    public AdRequestItem LastRewarded = new();
    public AdRequestItem LastAppOpenAd = new();

    public long LastUpdate;
}

/// <summary>What became of one request.</summary>
public sealed class AdRequestItem
{
    public bool Initialized;

    /// <summary>Milliseconds until the answer.</summary>
    public int RequestDelay;

    /// <summary>Ticks of the request's start, UTC.</summary>
    public long Date;
    public bool Fill;

    /// <summary>What it paid, in millionths.</summary>
    public float Value;
    public AdFormat Format;
    public string MediatorId = "";
    public string AdInstanceId = "";
    public string RequestNetwork = "";
    public string FillNetwork = "";
    public string GroupName = "";
    public string KvpKey = "";
    public string Size = "";
    public int KvpValue;
    public int SessionID;
    public bool Showed;
}
