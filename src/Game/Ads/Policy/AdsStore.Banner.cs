using System.Numerics;

namespace Tallowmere;

// The banner at the bottom of the window, and who makes room for it.
public sealed partial class AdsStore
{
    /// <summary>Calls back with every size that a banner takes, in the units of the screens; zero when it goes.</summary>
    public static void RegisterBannerSizeChanged(Action<Vector2> callback) => App.Current.Own<Banner>().SizeChanged += callback;

    public static void UnRegisterBannerSizeChanged(Action<Vector2> callback) => App.Current.Own<Banner>().SizeChanged -= callback;

    public static void OnBannerSizeChanged(Vector2 size) => App.Current.Own<Banner>().Report(size);

    public bool CanRequestBanner(int levelOffset, bool testing) =>
        testing || (!AreAdsDisabled() && Vor.ads.availability.banners.availability_conditions.ShouldBeAvailable(levelOffset));

    public bool CanShowBanner() => CanRequestBanner(0, false);

    public bool IsBannerShowing() => Ads.IsBannerVisible || Ads.GetAdState(AdFormat.BANNER) == AdState.Requesting;

    public bool ShouldShowBanner() => CanShowBanner() && !IsBannerShowing();

    public void ShowBanner()
    {
        if (!ShouldShowBanner())
            return;
        AnalyticsManager.LogShowBanner();
        Ads.SetFormatEnabled(AdFormat.BANNER, true);
        Ads.ShowBanner();
    }

    public void HideBanner()
    {
        if (Ads.IsInitialized)
            Ads.HideBanner();
    }

    /// <summary>Libraries measure in pixels.</summary>
    private static void OnBannerPixelsChanged(Vector2 size) => OnBannerSizeChanged(size / App.Current.Screen.PixelsPerUnit);

    private sealed class Banner
    {
        public event Action<Vector2>? SizeChanged;

        public void Report(Vector2 size) => SizeChanged?.Invoke(size);
    }
}
