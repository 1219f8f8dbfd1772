/*
 * Keeps one handler per ad format for a single source, and stands between those handlers and
 * whoever drives the source. Initialize starts the library, then makes and listens to a handler
 * for each format that has an ad unit; until it has finished, Tick, LoadAd and ShowAd do nothing.
 * Those three go through Usable, which also asks whether the format is active and the subclass
 * allows it, while reading state, hiding and clearing go straight to the handler. What a handler
 * raises comes back through the Pass methods, several of which add the source's id. Dispose cuts
 * these ties before it disposes the handlers.
 */
using System.Numerics;

namespace Kestrelkit.Ads;

/// <summary>
/// What all sources of advertisements do alike: a handler for each format that has an ad unit, called only while its format is
/// wanted, and heard under the source's name. A source brings its library and its handlers.
/// </summary>
public abstract class BaseMediatorSystem : IMediatorSystem
{
    private readonly Dictionary<AdFormat, BaseFormatHandler> _Handlers = [];
    /// <summary>
    /// Kept apart from whether a handler exists. The constructor sets each format to true, so a
    /// source works before anyone has called SetFormatActive.
    /// </summary>
    private readonly Dictionary<AdFormat, bool> _FormatActive = [];
    private int? _PriorityOverride;

    protected BaseMediatorSystem(AdMediatorConfig config)
    {
        _Config = config ?? throw new ArgumentNullException(nameof(config));
        foreach (var format in AdFormats.All)
            _FormatActive[format] = true;
    }

    public event Action<AdOpportunity>? OnAdLoaded;
    public event Action<string, AdFormat, AdShowResult>? OnAdShowResult;
    public event Action<AdFormat, AdRevenueData>? OnAdRevenuePaid;
    public event Action<AdFormat>? OnAdClicked;
    public event Action<string, Vector2>? OnBannerSizeChanged;
    public event Action<string, BannerReloadReason>? OnBannerReload;
    public event Action<string, Vector2>? OnMrecSizeChanged;
    public event Action<string, BannerReloadReason>? OnMrecReload;
    public event Action<string, AdFormat, AdState>? OnHandlerStateChanged;
    public event Action<string, AdFormat, string>? OnAdInvalidated;

    /// <summary>
    /// Not abstract, so a subclass that forgets it compiles, and fails only when the id is first
    /// read.
    /// </summary>
    public virtual string MediatorID =>
        throw new NotImplementedException("Concrete mediators must override MediatorID with a unique string identifier.");

    /// <summary>
    /// A value set here wins over the configured one even after UpdateConfig: with 3 configured and
    /// 1 set, it stays 1. The setter takes a plain int, so an override can be changed but not taken
    /// back.
    /// </summary>
    public int Priority { get => _PriorityOverride ?? _Config.Priority; set => _PriorityOverride = value; }

    public bool IsInitialized { get; private set; }

    public bool IsEnabled => _Config.IsEnabled;

    protected AdMediatorConfig _Config { get; private set; }

    /// <summary>
    /// Asked anew at each tick, load and show by way of CanUseHandler, so a subclass may answer
    /// differently from one moment to the next.
    /// </summary>
    protected virtual bool CanUseHandlers => true;

    /// <summary>Takes over newer settings. Only ad units stay as they were.</summary>
    public void UpdateConfig(AdMediatorConfig? config) => _Config = config ?? _Config;

    public void Initialize()
    {
        // A second run would put new handlers over the old ones in the dictionary, and Dispose
        // would no longer reach the old ones.
        if (IsInitialized)
            return;
        InitializeSdk();
        foreach (var format in AdFormats.All)
        {
            // Without an ad unit CreateHandler isn't even asked. GetHandler then gives null for
            // the format, so commands do nothing and reads fall back to None, default or
            // float.MaxValue.
            if (HasAdUnit(format) && CreateHandler(format) is { } handler)
                Listen(handler);
        }
        // Set last, so a load or show that arrives while handlers are still being made is dropped
        // by Usable.
        IsInitialized = true;
    }

    public void Tick(float deltaTime)
    {
        if (!IsInitialized)
            return;
        // Goes over the formats and not over _Handlers, because a tick can raise an event that
        // ends in Dispose, and clearing the dictionary would break a loop over it.
        foreach (var format in AdFormats.All)
            Usable(format)?.Tick(deltaTime);
    }

    public void SetFormatActive(AdFormat format, bool active) => _FormatActive[format] = active;

    public bool IsFormatActive(AdFormat format) => _FormatActive.GetValueOrDefault(format);

    public bool SupportsFormat(AdFormat format) => _Handlers.ContainsKey(format);

    public void LoadAd(AdFormat format) => Usable(format)?.Load();

    public void ShowAd(AdFormat format, string adInstanceId) => Usable(format)?.Show(adInstanceId);

    /// <summary>
    /// Takes the handler directly and not through Usable, so an ad can still be thrown away once
    /// its format is inactive.
    /// </summary>
    public void ClearFormat(AdFormat format) => GetHandler(format)?.DestroyLoadedAd();

    public AdState GetAdState(AdFormat format) => GetHandler(format)?.State ?? AdState.None;

    public void PromoteToReady(AdFormat format) => GetHandler(format)?.PromoteToReady();

    public void HideBanner() => Placed(AdFormat.BANNER)?.Hide();

    public void CloseBanner() => ClearFormat(AdFormat.BANNER);

    /// <summary>
    /// With float.MaxValue a source without a banner never shortens the interval that AdsManager
    /// finds with Math.Min.
    /// </summary>
    public float GetBannerRefreshIntervalSec() => Placed(AdFormat.BANNER)?.RefreshIntervalSec ?? float.MaxValue;

    public Vector2 GetBannerSizePixels() => Placed(AdFormat.BANNER)?.SizePixels ?? default;

    public void HideMrec() => Placed(AdFormat.MREC)?.Hide();

    public void CloseMrec() => ClearFormat(AdFormat.MREC);

    public float GetMrecRefreshIntervalSec() => Placed(AdFormat.MREC)?.RefreshIntervalSec ?? float.MaxValue;

    public Vector2 GetMrecSizePixels() => Placed(AdFormat.MREC)?.SizePixels ?? default;

    public void SetMrecPlacement(MrecPlacement placement) => Placed(AdFormat.MREC)?.SetPlacement(placement);

    public (string? Code, string? Message) GetLastError(AdFormat format) =>
        GetHandler(format) is { } handler ? (handler.LastErrorCode, handler.LastErrorMessage) : default;

    public virtual (string? Key, int Value) GetTargeting(AdFormat format) => (null, -1);

    public virtual IConsentFormHandler? GetConsentHandler() => null;

    public virtual void NotifyConsentResult(EConsentResult result, bool personalizedAds) { }

    /// <summary>What a developer should know beside the state of the handlers.</summary>
    public virtual MediatorDebugExtras? GetDebugExtras() => null;

    /// <summary>
    /// GetAdUnit trims, so a code made of blanks alone has length 0 and counts as no ad unit.
    /// </summary>
    public bool HasAdUnit(AdFormat format) => GetAdUnit(format).Length > 0;

    public string GetAdUnit(AdFormat format) => _Config.GetCode(format).Trim();

    /// <summary>
    /// Not only for display: PassLoaded writes this number into each opportunity it hands on.
    /// </summary>
    public int GetDebugFormatPriority(AdFormat format) => _Config.GetFormatPriority(format);

    public AdFormatTiming GetHandlerTiming(AdFormat format) => GetHandler(format)?.Timing ?? default;

    public FormatHandlerDebugInfo GetHandlerDebugInfo(AdFormat format) => GetHandler(format)?.GetDebugInfo() ?? default;

    public BaseFormatHandler? GetHandler(AdFormat format) => _Handlers.GetValueOrDefault(format);

    public T? GetHandler<T>(AdFormat format) where T : BaseFormatHandler => GetHandler(format) as T;

    public virtual void Dispose()
    {
        foreach (var handler in _Handlers.Values)
        {
            // Comes before the handler's Dispose, so whatever it raises while closing down reaches
            // nobody here.
            Unlisten(handler);
            handler.Dispose();
        }
        _Handlers.Clear();
        GC.SuppressFinalize(this);
    }

    protected abstract void InitializeSdk();

    /// <summary>Null when the source doesn't serve the format.</summary>
    protected abstract BaseFormatHandler? CreateHandler(AdFormat format);

    protected virtual bool CanUseHandler(AdFormat format) => CanUseHandlers;

    /// <summary>
    /// Null when there is no handler or it isn't a placed one; the banner and rectangle calls then
    /// do nothing or give their fallback.
    /// </summary>
    private BasePlacedHandler? Placed(AdFormat format) => GetHandler<BasePlacedHandler>(format);

    /// <summary>
    /// CanUseHandler is asked last, so an override may count on InitializeSdk having run.
    /// </summary>
    private BaseFormatHandler? Usable(AdFormat format) =>
        IsInitialized && IsFormatActive(format) && CanUseHandler(format) ? GetHandler(format) : null;

    private void Listen(BaseFormatHandler handler)
    {
        // Stored under the format the handler itself reports, not the one CreateHandler was asked
        // for.
        _Handlers[handler.Format] = handler;
        handler.OnLoaded += PassLoaded;
        handler.OnShowResult += PassShowResult;
        handler.OnRevenuePaid += PassRevenue;
        handler.OnAdClicked += PassClick;
        handler.OnStateChanged += PassState;
        handler.OnAdInvalidated += PassInvalidated;
        if (handler is not BasePlacedHandler placed)
            return;
        // Both kinds share one handler type, so the format picks the events they feed: BANNER goes
        // to the banner pair, any other placed format to the rectangle's. Unlisten must use the
        // same test, or its removal would find nothing to remove.
        placed.OnSizeChanged += handler.Format == AdFormat.BANNER ? PassBannerSize : PassMrecSize;
        placed.OnReload += handler.Format == AdFormat.BANNER ? PassBannerReload : PassMrecReload;
    }

    private void Unlisten(BaseFormatHandler handler)
    {
        handler.OnLoaded -= PassLoaded;
        handler.OnShowResult -= PassShowResult;
        handler.OnRevenuePaid -= PassRevenue;
        handler.OnAdClicked -= PassClick;
        handler.OnStateChanged -= PassState;
        handler.OnAdInvalidated -= PassInvalidated;
        if (handler is not BasePlacedHandler placed)
            return;
        placed.OnSizeChanged -= handler.Format == AdFormat.BANNER ? PassBannerSize : PassMrecSize;
        placed.OnReload -= handler.Format == AdFormat.BANNER ? PassBannerReload : PassMrecReload;
    }

    /// <summary>
    /// The priority is read at the moment of loading, so UpdateConfig changes it for later ads and
    /// not for those already handed on.
    /// </summary>
    private void PassLoaded(AdOpportunity opportunity) => OnAdLoaded?.Invoke(opportunity.WithPriority(GetDebugFormatPriority(opportunity.Format)));

    private void PassShowResult(string adInstanceId, AdFormat format, AdShowResult result) => OnAdShowResult?.Invoke(adInstanceId, format, result);

    private void PassRevenue(AdFormat format, AdRevenueData data) => OnAdRevenuePaid?.Invoke(format, data);

    private void PassClick(AdFormat format) => OnAdClicked?.Invoke(format);

    private void PassState(AdFormat format, AdState state) => OnHandlerStateChanged?.Invoke(MediatorID, format, state);

    private void PassInvalidated(AdFormat format, string adInstanceId) => OnAdInvalidated?.Invoke(MediatorID, format, adInstanceId);

    private void PassBannerSize(Vector2 size) => OnBannerSizeChanged?.Invoke(MediatorID, size);

    private void PassBannerReload(BannerReloadReason reason) => OnBannerReload?.Invoke(MediatorID, reason);

    private void PassMrecSize(Vector2 size) => OnMrecSizeChanged?.Invoke(MediatorID, size);

    private void PassMrecReload(BannerReloadReason reason) => OnMrecReload?.Invoke(MediatorID, reason);
}
