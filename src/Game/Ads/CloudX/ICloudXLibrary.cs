namespace Kestrelkit.Ads;

/// <summary>
/// The library behind <see cref="CloudXMediatorSystem"/>. Its events tell of the ad units of all formats, and come on the main
/// thread; only <see cref="RevenuePaid"/> may come on any other.
/// </summary>
public interface ICloudXLibrary
{
    event Action? Initialized;
    event Action<CloudXError>? InitializationFailed;
    event Action<CloudXAd>? Loaded;
    event Action<string, CloudXError>? LoadFailed;
    event Action<CloudXAd, CloudXError>? ShowFailed;
    event Action<CloudXAd>? Hidden;
    event Action<CloudXAd>? Rewarded;
    event Action<CloudXAd>? Clicked;
    event Action<CloudXAd>? RevenuePaid;

    bool IsInitialized { get; }

    void Initialize(string appKey);

    /// <summary>Null as long as the player hasn't said anything.</summary>
    void SetConsent(bool? userConsent, bool? doNotSell);

    /// <summary>Makes room for a banner. It changes only when it is loaded again, never by itself.</summary>
    void CreateBanner(string adUnit, BannerPosition position);

    void Load(AdFormat format, string adUnit);

    bool IsReady(string adUnit);

    void Show(string adUnit);

    void Hide(string adUnit);

    void Destroy(string adUnit);
}

/// <param name="Revenue">Dollars for this one showing.</param>
public sealed record CloudXAd(string AdUnit, double Revenue, string? Network, string? Placement, string? NetworkPlacement);

public sealed record CloudXError(string Code, string? Message)
{
    public string Text => Message ?? Code;
}
