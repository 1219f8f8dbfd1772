namespace Tallowmere;

/// <summary>Answers about the advertisements, for whoever may ask before there are any.</summary>
public static class AdsHelper
{
    public static bool AreAdsDisabled => Vor.ConfigData.Ads_Disabled;

    private static AdsStore? Store => AdsStore.HasInstance ? AdsStore.Instance : null;

    public static bool HasRewarded() => Store?.HasRewarded() ?? false;

    public static bool CanShowRewardedBonusButton(bool useGamesPlayed) => Store?.CanShowRewardedBonusButton(useGamesPlayed) ?? false;

    public static bool CanShowBackgroundAOAD() => Store?.CanShowBackgroundAOAD() ?? false;
}
