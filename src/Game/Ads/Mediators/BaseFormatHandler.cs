namespace Kestrelkit.Ads;

/// <summary>
/// Looks after the one advertisement of its format that a source is loading, holds or shows. The source's own library does the work;
/// its troubles end here, as a state and the last error.
/// </summary>
public abstract class BaseFormatHandler : IDisposable
{
    protected readonly string _AdUnit;
    protected readonly string _MediatorId;
    private int _NextInstanceId;

    protected BaseFormatHandler(AdFormat format, string adUnit, string mediatorId, AdFormatTiming timing)
    {
        Format = format;
        _AdUnit = adUnit ?? throw new ArgumentNullException(nameof(adUnit));
        _MediatorId = mediatorId ?? throw new ArgumentNullException(nameof(mediatorId));
        Timing = timing;
    }

    public event Action<AdFormat, AdState>? OnStateChanged;
    public event Action<AdOpportunity>? OnLoaded;
    public event Action<string, AdFormat, AdShowResult>? OnShowResult;
    public event Action<AdFormat, AdRevenueData>? OnRevenuePaid;
    public event Action<AdFormat>? OnAdClicked;
    public event Action<AdFormat, string>? OnAdInvalidated;

    public AdFormat Format { get; }
    public AdState State { get; private set; }

    /// <summary>Which advertisement is loaded or shown, null for none.</summary>
    public string? AdInstanceId { get; protected set; }

    public AdFormatTiming Timing { get; }

    /// <summary>Seconds. A new handler has waited for ever, and may request at once.</summary>
    public float ElapsedSinceStateChange { get; protected set; } = float.MaxValue;

    public string? LastErrorCode { get; protected set; }
    public string? LastErrorMessage { get; protected set; }

    public abstract void Load();

    public abstract void Show(string adInstanceId);

    public virtual void Tick(float deltaTime) => ElapsedSinceStateChange += deltaTime;

    public virtual void DestroyLoadedAd()
    {
        AdInstanceId = null;
        SetState(AdState.None);
    }

    public virtual FormatHandlerDebugInfo GetDebugInfo() => new(State, ElapsedSinceStateChange, AdInstanceId, false, null);

    public virtual void Dispose() => GC.SuppressFinalize(this);

    public void PromoteToReady()
    {
        if (State == AdState.RequestSuccess)
            SetState(AdState.Ready);
    }

    /// <summary>Tells of the state also when it is the same as before.</summary>
    protected void SetState(AdState state)
    {
        State = state;
        ElapsedSinceStateChange = 0;
        OnStateChanged?.Invoke(Format, state);
    }

    /// <summary>Remembers what went wrong, until something else does.</summary>
    protected void SetError(string? code, string? message) => (LastErrorCode, LastErrorMessage) = (code, message);

    /// <summary>Nothing came of a request.</summary>
    protected void FailLoad(string? code, string? message)
    {
        SetError(code, message);
        AdInstanceId = null;
        SetState(AdState.RequestFailed);
    }

    protected string GenerateInstanceId() => $"{_MediatorId}_{Format}_{_NextInstanceId++}";

    protected AdOpportunity CreateOpportunity(string placementId, float estimatedValue, string adInstanceId) =>
        new(_MediatorId, Format, placementId, estimatedValue, App.Current.Clock.Wall.GetUtcNow().ToUnixTimeMilliseconds(), adInstanceId, 0);

    protected void RaiseAdLoaded(AdOpportunity opportunity) => OnLoaded?.Invoke(opportunity);

    protected void RaiseShowResult(string adInstanceId, AdShowResult result) => OnShowResult?.Invoke(adInstanceId, Format, result);

    protected void RaiseRevenuePaid(AdRevenueData data) => OnRevenuePaid?.Invoke(Format, data);

    protected void RaiseAdClicked() => OnAdClicked?.Invoke(Format);

    protected void RaiseAdInvalidated(string adInstanceId) => OnAdInvalidated?.Invoke(Format, adInstanceId);
}
