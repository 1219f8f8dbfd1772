using System.Numerics;

namespace Kestrelkit.Ads;

public interface IAdQueryService
{
    bool IsAdReady(AdFormat format);

    AdState GetAdState(AdFormat format);
}

public interface IAdShowService
{
    /// <summary>False when nothing can be shown; then the callback is never called.</summary>
    bool ShowAd(AdFormat format, Action<AdShowResult>? callback);
}

/// <summary>Knows which advertisement can be shown, and shows it. When that happens is decided elsewhere.</summary>
public interface IAdsManager : IAdQueryService, IAdShowService, IDisposable
{
    /// <summary>The sources have started, and the question of privacy is settled.</summary>
    bool IsInitialized { get; }

    void Initialize(IReadOnlyList<IMediatorSystem> mediators, IAdManagerDataProvider dataProvider);

    void RequestAd(AdFormat format);

    void RequestAllAds();

    bool AdsDisabled { get; set; }

    void StopAds();

    void StartAds();

    void ClearInterstitials();

    void ClearRewarded();

    void ClearAppOpenAds();

    bool IsFormatEnabled(AdFormat format);

    /// <summary>Lets advertisements of a format be requested, or not.</summary>
    void SetFormatEnabled(AdFormat format, bool enabled);

    IConsentFormHandler? ResolveConsentHandler();

    void ReapplyConsentToNetworks();

    void ShowPrivacyOptionsForm(Action<EConsentResult>? callback);

    void ShowBanner();

    void HideBanner();

    void SetBannerVisible(bool visible);

    bool IsBannerVisible { get; }

    Vector2 BannerSizePixels { get; }

    event Action<Vector2>? OnBannerSizeChanged;

    void ShowMrec(MrecPlacement placement);

    void HideMrec();

    void SetMrecVisible(bool visible);

    void SetMrecPosition(MrecPlacement placement);

    bool IsMrecVisible { get; }

    Vector2 MrecSizePixels { get; }

    MrecPlacement MrecPosition { get; }

    event Action<Vector2>? OnMrecSizeChanged;

    event Action<AdState, IMediatorSystem?>? OnMrecStateChanged;

    /// <summary>Local time; the smallest there is for never.</summary>
    DateTime GetLastShownDateTime(AdFormat format);

    event Action? OnInitialized;

    event Action<EConsentResult, bool>? OnConsentResolved;

    event Action<AdFormat, AdState>? OnAdStateChanged;

    event Action<AdFormat, AdRevenueData>? OnAdRevenuePaid;

    event Action<AdState, IMediatorSystem?>? OnInterstitialStateChanged;

    event Action<AdState, IMediatorSystem?>? OnRewardedStateChanged;

    event Action<AdState, IMediatorSystem?>? OnBannerStateChanged;

    event Action<AdState, IMediatorSystem?>? OnAppOpenStateChanged;

    /// <summary>Asked before one is shown between levels. Whoever answers true keeps it away.</summary>
    event Func<IMediatorSystem, bool>? OnInterstitialPreShow;

    event Action<AdFormat>? OnAdClicked;

    /// <summary>What advertisements have earned with this player, in millionths.</summary>
    long GetUserLTV();

    event Action<UserLTVChangedData>? OnUserLTVChanged;
}
