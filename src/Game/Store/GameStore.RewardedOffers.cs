namespace Tallowmere.ZozeVezari;

// When coins are offered for watching a video.
public sealed partial class GameStore
{
    public static bool ShouldShowRewardedAdButton() => AdsStore.HasInstance && AdsStore.Instance.HasRewarded();

    /// <summary>The same at the end of a level.</summary>
    public static bool ShouldShowLevelCompleteRewardedAdButton() =>
        Vor.rewarded_ads.level_completed is { is_available: true } rules && rules.availability_conditions.ShouldBeAvailable(0) && ShouldShowRewardedAdButton();

    /// <summary>Now and then such an offer wears a stamp, and brings more.</summary>
    public bool ShouldShowLevelCompletedRewardedPromo()
    {
        var stamp = Vor.rewarded_ads.level_completed.promo_stamp;
        return stamp.is_available && GetCurrentManagerLastCompletedLevel() >= stamp.show_after_X_games
            && (stamp.show_every_X_games < 1 || Vor.StatisticsData.TotalGamesPlayed % stamp.show_every_X_games == 0);
    }
}
