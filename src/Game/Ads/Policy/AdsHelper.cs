namespace Tallowmere;

/// <summary>The advertisements, for whoever may ask before there are any.</summary>
public static class AdsHelper
{
    public static AdsStore? Store => AdsStore.HasInstance ? AdsStore.Instance : null;

    public static bool AreAdsDisabled => Vor.ConfigData.Ads_Disabled;

    public static void ShowInterstitial(GameMode mode, Action<AdShowResult>? callback, bool testing) =>
        Dispatcher.Dispatch(new RequestInterstitialEvent(mode, callback, testing));

    public static void ShowRewarded(Action? onRewardedShowed, Action? onRewardedCancelled, Action? onNoRewarded, string origin = "Reward_Test_Ad") =>
        Dispatcher.Dispatch(new RequestRewardedEvent(origin, onRewardedShowed, onRewardedCancelled, onNoRewarded, onNoRewarded));

    public static bool HasRewarded() => Store?.HasRewarded() ?? false;

    public static bool CanShowRewardedBonusButton(bool useGamesPlayed) => Store?.CanShowRewardedBonusButton(useGamesPlayed) ?? false;

    public static void ShowBanner() => Dispatcher.Dispatch(new RequestBannerEvent());

    public static void HideBanner() => Dispatcher.Dispatch(new RequestHideBannerEvent());

    public static bool IsBannerShowing() => Store?.IsBannerShowing() ?? false;

    public static bool CanShowBackgroundAOAD() => Store?.CanShowBackgroundAOAD() ?? false;
}
