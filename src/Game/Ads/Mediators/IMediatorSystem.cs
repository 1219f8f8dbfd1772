using System.Numerics;

namespace Kestrelkit.Ads;

/// <summary>One source of advertisements. It loads and shows them; which of all sources shows one is decided by <see cref="AdsManager"/>.</summary>
public interface IMediatorSystem : IDisposable
{
    string MediatorID { get; }

    /// <summary>The lowest comes first.</summary>
    int Priority { get; set; }

    bool IsInitialized { get; }

    void Initialize();

    void Tick(float deltaTime);

    /// <summary>Whether the format is wanted at the moment. What isn't is neither loaded nor shown, and grows no older.</summary>
    void SetFormatActive(AdFormat format, bool active);

    bool SupportsFormat(AdFormat format);

    void LoadAd(AdFormat format);

    void ShowAd(AdFormat format, string adInstanceId);

    /// <summary>Throws away what is loaded.</summary>
    void ClearFormat(AdFormat format);

    AdState GetAdState(AdFormat format);

    /// <summary>Confirms that what has been loaded is known, and ready to be shown.</summary>
    void PromoteToReady(AdFormat format);

    /// <summary>Takes the banner from the screen, and keeps it.</summary>
    void HideBanner();

    /// <summary>Takes the banner from the screen, and throws it away.</summary>
    void CloseBanner();

    float GetBannerRefreshIntervalSec();

    /// <summary>What the current request tells whoever may want to buy it.</summary>
    (string? Key, int Value) GetTargeting(AdFormat format);

    Vector2 GetBannerSizePixels();

    event Action<string, Vector2>? OnBannerSizeChanged;

    event Action<string, BannerReloadReason>? OnBannerReload;

    void HideMrec();

    /// <summary>Takes the rectangle from the screen, and throws it away.</summary>
    void CloseMrec();

    float GetMrecRefreshIntervalSec();

    Vector2 GetMrecSizePixels();

    event Action<string, Vector2>? OnMrecSizeChanged;

    event Action<string, BannerReloadReason>? OnMrecReload;

    void SetMrecPlacement(MrecPlacement placement);

    /// <summary>Asks the player about privacy, if this source can.</summary>
    IConsentFormHandler? GetConsentHandler();

    void NotifyConsentResult(EConsentResult result, bool personalizedAds);

    event Action<AdOpportunity>? OnAdLoaded;

    event Action<string, AdFormat, AdShowResult>? OnAdShowResult;

    event Action<AdFormat, AdRevenueData>? OnAdRevenuePaid;

    event Action<AdFormat>? OnAdClicked;

    event Action<string, AdFormat, AdState>? OnHandlerStateChanged;

    /// <summary>A loaded advertisement has become too old, or was dropped.</summary>
    event Action<string, AdFormat, string>? OnAdInvalidated;

    (string? Code, string? Message) GetLastError(AdFormat format);
}
