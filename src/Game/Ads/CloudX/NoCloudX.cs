/*
 * Stands in where no advertisements can be had. Initialize reports a failure, which
 * CloudXMediatorSystem stores and its handlers then give as the reason when they load. The other
 * events keep no subscribers, and the commands do nothing.
 */
namespace Kestrelkit.Ads;

/// <summary>A library that can't be started.</summary>
internal sealed class NoCloudX : ICloudXLibrary
{
    public event Action<CloudXError>? InitializationFailed;

    // Who can't be started has nothing else to tell.
    public event Action? Initialized { add { } remove { } }
    public event Action<CloudXAd>? Loaded { add { } remove { } }
    public event Action<string, CloudXError>? LoadFailed { add { } remove { } }
    public event Action<CloudXAd, CloudXError>? ShowFailed { add { } remove { } }
    public event Action<CloudXAd>? Hidden { add { } remove { } }
    public event Action<CloudXAd>? Rewarded { add { } remove { } }
    public event Action<CloudXAd>? Clicked { add { } remove { } }
    public event Action<CloudXAd>? RevenuePaid { add { } remove { } }

    /// <summary>
    /// Keeps CloudXDesk.IsOpen false, so the fullscreen handler neither shows an ad nor asks for
    /// one to be destroyed.
    /// </summary>
    public bool IsInitialized => false;

    /// <summary>
    /// The event is read when the posted action runs, so whoever has unsubscribed by then isn't
    /// called.
    /// </summary>
    public void Initialize(string appKey) =>
        App.Current.Post(() => InitializationFailed?.Invoke(new CloudXError("unavailable", "No advertisements are delivered here.")));

    public void SetConsent(bool? userConsent, bool? doNotSell) { }

    public void CreateBanner(string adUnit, BannerPosition position) { }

    public void Load(AdFormat format, string adUnit) { }

    public bool IsReady(string adUnit) => false;

    public void Show(string adUnit) { }

    public void Hide(string adUnit) { }

    public void Destroy(string adUnit) { }
}
