/*
 * Builds the three notices that are tied to the present day. LocalPushManager asks IsAvailable
 * first, then GetTimeUntilPush, and reads the texts last, so the texts can lean on what the
 * earlier checks found. Each kind counts back from the coming midnight by TimeDelta seconds.
 */
namespace Tallowmere;

/// <summary>The seven levels of the day were begun, and some are left.</summary>
public sealed class LocalPushDailyChallenge() : LocalPush(
    LocalPushType.DailyChallenge, LocalizationKeyEnum.LOCAL_PUSH_CHALLENGE_TITLE, LocalizationKeyEnum.LOCAL_PUSH_CHALLENGE_TEXT)
{
    /// <summary>
    /// The null check is waived because the manager reads the texts only after IsAvailable has
    /// found the challenge unfinished.
    /// </summary>
    private static DailyLevel Next => Store.DailyGameManager.GetNextLevelToCollect()!;

    public override bool IsAvailable() =>
        base.IsAvailable() && Store.DailyGameManager.IsFirstLevelCompleted() && !Store.IsDailyChallengeCompleted() && Store.IsDailyChallengeAvailable()
        && ExperimentalGamesManager.Instance.IsAvailable();

    /// <summary>
    /// With a TimeDelta of 7200, leaving at 20:00 gives 14400 - 7200 = 7200 seconds, so the notice
    /// comes at 22:00. From 22:00 on the result is zero or less, and CreatePush schedules nothing.
    /// </summary>
    public override int GetTimeUntilPush() => BeforeMidnight(App.Current.Clock.Now);

    /// <summary>
    /// The index counts from 0, so index 2 is shown as level 3.
    /// </summary>
    public override string GetTitle() => TextOf(LocalizationKeyEnum.LOCAL_PUSH_CHALLENGE_TITLE, Next.index + 1);

    public override string GetSubTitle() =>
        TextOfPrizes(SubtitleKey, LocalizationKeyEnum.LOCAL_PUSH_CHALLENGE_TEXT_HINTS, Next.GetRewards());
}

/// <summary>The gift of the day is still closed.</summary>
public sealed class LocalPushDailyReward() : LocalPush(
    LocalPushType.DailyReward, LocalizationKeyEnum.LOCAL_PUSH_REWARD_TITLE, LocalizationKeyEnum.LOCAL_PUSH_REWARD_TEXT)
{
    private static int Day => Vor.UserData.CurrentDailyRewardIndex;

    public override bool IsAvailable() =>
        base.IsAvailable() && Store.IsDailyRewardAvailable() && Store.GetDailyRewardLevel(Day) is { isSolved: false };

    public override int GetTimeUntilPush() => BeforeMidnight(App.Current.Clock.Now);

    public override string GetTitle() => TextOf(LocalizationKeyEnum.LOCAL_PUSH_REWARD_TITLE, Day + 1);

    public override string GetSubTitle() =>
        TextOfPrizes(SubtitleKey, LocalizationKeyEnum.LOCAL_PUSH_REWARD_TEXT_HINTS, Store.GetDailyRewardLevel(Day)!.GetRewards());
}

/// <summary>Some missions are still to do. Their day ends at midnight UTC.</summary>
public sealed class LocalPushDailyQuests() : LocalPush(
    LocalPushType.DailyQuests, LocalizationKeyEnum.LOCAL_PUSH_DAILY_MISSIONS_TITLE, LocalizationKeyEnum.LOCAL_PUSH_DAILY_MISSIONS_TEXT)
{
    public override string Picture => "art/brain";

    public override bool IsAvailable() =>
        base.IsAvailable() && DailyMissionsStore.Instance.IsAvailable && !Vor.DailyMissionsData.AreAllMissionsCompleted();

    public override int GetTimeUntilPush() => BeforeMidnight(App.Current.Clock.UtcNow);
}
