namespace Tallowmere.ZozeVezari;

// When coins are offered for watching a video.
public sealed partial class GameStore
{
    public static bool ShouldShowRewardedAdButton() => AdsStore.HasInstance && AdsStore.Instance.HasRewarded();
}
