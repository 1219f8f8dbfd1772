/*
 * Answers questions about advertisements by asking the AdsStore, and turns wishes to show or hide
 * one into events for which the store has registered. Questions may come before the store exists:
 * without it they fall back to false or to the general settings. A yes about showing is only a
 * forecast, since the store checks its rules again when the event arrives.
 */
namespace Tallowmere;

/// <summary>The advertisements, for whoever may ask before there are any.</summary>
public static class AdsHelper
{
    public static AdsStore? Store => AdsStore.HasInstance ? AdsStore.Instance : null;

    /// <summary>
    /// Reads the setting itself, so the answer doesn't depend on a store being there.
    /// </summary>
    public static bool AreAdsDisabled => Vor.ConfigData.Ads_Disabled;

    /// <summary>
    /// When none is due the store still calls back, with Completed, so the caller can put its next
    /// step into the callback.
    /// </summary>
    public static void ShowInterstitial(GameMode mode, Action<AdShowResult>? callback, bool testing) =>
        Dispatcher.Dispatch(new RequestInterstitialEvent(mode, callback, testing));

    public static bool CanRequestInterstitial(GameMode mode, int levelOffset, bool testing) => Store?.CanRequestInterstitial(mode, levelOffset, testing) ?? false;

    public static bool CanShowInterstitial(GameMode mode, int levelOffset, bool testing) => Store?.CanShowInterstitial(mode, levelOffset, testing) ?? false;

    public static bool WillShowInterstitial(GameMode mode, bool testing) => Store?.WillShowInterstitial(mode, testing) ?? false;

    /// <summary>
    /// Without a store a mode gets the general conditions, even if it has its own in the map.
    /// </summary>
    public static Availability GetInterstitialAvailability(GameMode mode) =>
        Store?.GetInterstitialAvailability(mode) ?? Vor.ads.availability.interstitials.availability_conditions;

    public static int GetInterstitialInterval(GameMode mode) => Store?.GetInterstitialInterval(mode) ?? Vor.ads.availability.interstitials.interval;

    public static void ShowRewarded(Action? onRewardedShowed, Action? onRewardedCancelled, Action? onNoRewarded, string origin = Constants.OriginTest) =>
        Dispatcher.Dispatch(new RequestRewardedEvent(origin, onRewardedShowed, onRewardedCancelled, onNoRewarded, onNoRewarded));

    public static bool HasRewarded() => Store?.HasRewarded() ?? false;

    public static bool CanRequestRewarded(int levelOffset, bool testing) => Store?.CanRequestRewarded(levelOffset, testing) ?? false;

    public static bool CanShowRewardedBonusButton(bool useGamesPlayed) => Store?.CanShowRewardedBonusButton(useGamesPlayed) ?? false;

    public static void ShowBanner() => Dispatcher.Dispatch(new RequestBannerEvent());

    public static void HideBanner() => Dispatcher.Dispatch(new RequestHideBannerEvent());

    /// <summary>
    /// Also true while a banner is still being requested.
    /// </summary>
    public static bool IsBannerShowing() => Store?.IsBannerShowing() ?? false;

    public static bool CanShowBanner() => Store?.CanShowBanner() ?? false;

    public static bool ShouldShowBanner() => Store?.ShouldShowBanner() ?? false;

    public static bool CanRequestAppOpen(int levelOffset, bool testing) => Store?.CanRequestAppOpen(levelOffset, testing) ?? false;

    public static bool CanShowColdStartAOAD() => Store?.CanShowColdStartAOAD() ?? false;

    public static bool CanShowBackgroundAOAD() => Store?.CanShowBackgroundAOAD() ?? false;
}
