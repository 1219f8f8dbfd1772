namespace Tallowmere.ZozeVezari;

// When coins are offered for watching a video.
public sealed partial class GameStore
{
    /// <summary>So many seconds a level listens for the moment of an offer.</summary>
    private const int LongestRewardedWait = 60;

    private readonly RoutineSlot _RewardedTask = new();

    /// <summary>In a level coins are offered to who hasn't found a word for a while. A new player finds out without them.</summary>
    public bool ShouldShowRewardedAdButton() =>
        Vor.rewarded_ads.game is { is_available: true } rules && (!InSearchCampaignMode || rules.availability_conditions.ShouldBeAvailable(0))
        && ShouldShowRewardedAds() && AdsHelper.HasRewarded();

    /// <summary>A video was watched during a level. The next one is offered after another while.</summary>
    public void ShowedRewardedAds()
    {
        Record.AddWatchedRewarded();
        StartRewardedTask();
    }

    /// <summary>Tells the level's screen when coins may be offered, if that is soon.</summary>
    public void StartRewardedTask() => Run(_RewardedTask, AnnounceRewarded(), StartMode.Replace);

    /// <summary>The same offer at the end of a level.</summary>
    public static bool ShouldShowLevelCompleteRewardedAdButton() =>
        Vor.rewarded_ads.level_completed is { is_available: true } rules && rules.availability_conditions.ShouldBeAvailable(0) && AdsHelper.HasRewarded();

    /// <summary>Now and then such an offer wears a stamp, and brings more.</summary>
    public bool ShouldShowLevelCompletedRewardedPromo()
    {
        var stamp = Vor.rewarded_ads.level_completed.promo_stamp;
        return stamp.is_available && (!(InSearchCampaignMode || InSearchCompetitiveMode) || GetCurrentManagerLastCompletedLevel() >= stamp.show_after_X_games)
            && (stamp.show_every_X_games < 1 || Vor.StatisticsData.TotalGamesPlayed % stamp.show_every_X_games == 0);
    }

    private bool ShouldShowRewardedAds() => InGameMode && Record.SecondsWithoutWord > Vor.rewarded_ads.game.seconds_show_button;

    private IEnumerator<Wait> AnnounceRewarded()
    {
        for (var second = 0; second < LongestRewardedWait; second++)
        {
            yield return Wait.Seconds(1);
            if (!ShouldShowRewardedAds())
                continue;
            Dispatcher.Dispatch(new RewardedAvailableEvent());
            yield break;
        }
    }
}
