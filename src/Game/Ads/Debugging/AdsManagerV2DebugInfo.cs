/*
 * Holds plain values that describe the advertisements at one moment and does nothing itself.
 * AdsManagerV2DebugInfo has the overall state and a list with one MediatorDebugInfo for each
 * source, which in turn holds a FormatHandlerDebugInfo per format. The fields don't follow the
 * game: whoever wants newer values must fill them again.
 */
using System.Numerics;

namespace Kestrelkit.Ads;

/// <summary>How all advertisements stand at one moment, for developers.</summary>
public sealed class AdsManagerV2DebugInfo
{
    public bool IsInitialized;
    public bool IsActive;
    public bool AdsDisabled;
    public bool ConsentResolved;

    /// <summary>Millionths.</summary>
    public long UserLTV;

    /// <summary>Seconds since the game was started.</summary>
    public float Uptime;

    /// <summary>
    /// What is wanted and what is on the screen are kept apart, since the two can differ.
    /// </summary>
    public bool BannerDesiredVisible;
    public bool IsBannerVisible;
    public Vector2 BannerSizePixels;
    public string? CurrentBannerMediatorId;
    public string? CurrentBannerInstanceId;
    public float CurrentBannerEstimatedValue;
    public float BannerResolveTimer;
    public float BannerResolveIntervalSec;
    public string? PreviousBannerMediatorId;
    public float PreviousBannerEstimatedValue;

    public bool MrecDesiredVisible;
    public bool IsMrecVisible;
    public Vector2 MrecSizePixels;
    public string? CurrentMrecMediatorId;
    public string? CurrentMrecInstanceId;
    public float CurrentMrecEstimatedValue;
    public MrecPlacement DesiredMrecPlacement;
    public MrecPlacement CurrentMrecPlacement;
    public float MrecReadinessPollingTimer;
    public float MrecReadinessPollIntervalSec;

    /// <summary>
    /// The maps start empty, so a format that wasn't filled in is missing and not false or zero.
    /// Read them with TryGetValue.
    /// </summary>
    public Dictionary<AdFormat, bool> FormatEnabled = [];
    public Dictionary<AdFormat, AdState> OrchestratorState = [];

    /// <summary>Local time; the smallest there is for never.</summary>
    public Dictionary<AdFormat, DateTime> LastShownDateTime = [];

    /// <summary>By rank.</summary>
    public List<MediatorDebugInfo> Mediators = [];

    /// <summary>What waits to be shown.</summary>
    public Dictionary<AdFormat, IReadOnlyList<AdOpportunity>> AuctionCandidates = [];
}

/// <summary>How one source stands.</summary>
public sealed class MediatorDebugInfo
{
    public string MediatorId = "";
    public int Priority;
    public bool IsInitialized;
    public bool IsEnabled;
    public Dictionary<AdFormat, bool> SupportsFormat = [];
    public Dictionary<AdFormat, AdState> HandlerState = [];
    /// <summary>
    /// The entries are readonly structs, so an entry is replaced as a whole and never changed in
    /// place.
    /// </summary>
    public Dictionary<AdFormat, FormatHandlerDebugInfo> HandlerDebugInfo = [];
    /// <summary>
    /// Both parts may be null, so an entry alone doesn't mean that something went wrong.
    /// </summary>
    public Dictionary<AdFormat, (string? Code, string? Message)> LastError = [];
    public Dictionary<AdFormat, AdFormatTiming> HandlerTiming = [];
    public Dictionary<AdFormat, string> AdUnits = [];
    public Dictionary<AdFormat, int> FormatPriority = [];
    /// <summary>
    /// Null until it is filled, unlike the maps above, which can be walked through from the start.
    /// </summary>
    public MediatorDebugExtras? Extras;
}

/// <param name="HasPendingLoad">What shall follow is loading behind the one that is shown.</param>
public readonly record struct FormatHandlerDebugInfo(
    AdState State, float ElapsedSinceStateChange, string? AdInstanceId, bool HasPendingLoad, string? PendingAdInstanceId);
