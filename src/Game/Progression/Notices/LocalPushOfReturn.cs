/*
 * Calls back a player who stays away, with two kinds of notice. The first counts whole days from
 * the last visit and comes TimeDelta seconds before the last of them ends. The second keeps the
 * inherited delay of TimeDelta seconds from leaving, and draws its title, text and payload suffix
 * from one choice, GetReturnType, which looks at what the next campaign level unlocks.
 */
using static Tallowmere.UserData;

namespace Tallowmere;

/// <summary>The mascot gets sleepy when nobody plays for some days.</summary>
public sealed class LocalPushReturnBrain() : LocalPush(
    LocalPushType.ReturnBrainPoints, LocalizationKeyEnum.BRAIN_POINTS_PUSH_TITLE, LocalizationKeyEnum.BRAIN_POINTS_PUSH_TEXT)
{
    public override string Picture => "art/brain";

    public override bool IsAvailable() => base.IsAvailable() && Vor.brain_points.is_available;

    /// <summary>At the midnight that lies so many days after the start of the last day of play.</summary>
    public override int GetTimeUntilPush()
    {
        // Without a stored visit, that is with zero or fewer ticks, the count starts at today's
        // midnight.
        var lastDay = Vor.BrainData.LastVisitDateTicks is > 0 and var visit ? visit : BrainData.GetTodayMidnightTicks();
        // From Monday 00:00, with an Interval of 3 and a TimeDelta of 3600, the notice is due on
        // Wednesday at 23:00. Leaving on Monday at 20:00 gives 51 hours, or 183600 seconds. A
        // moment already past gives a negative number, which CreatePush drops.
        return (int)(new DateTime(lastDay).AddDays(Interval).AddSeconds(-TimeDelta) - App.Current.Clock.Now).TotalSeconds;
    }
}

/// <summary>The game misses the player, and knows what the next level would bring.</summary>
public sealed class LocalPushReturnApp() : LocalPush(
    LocalPushType.ReturnApp, LocalizationKeyEnum.LOCAL_PUSH_GAME_RETURN_TITLE, LocalizationKeyEnum.LOCAL_PUSH_GAME_RETURN_TEXT)
{
    public enum ReturnAppType
    {
        Default = 0,
        CompetitiveUnlock = 1,
        BlocksUnlock = 2,
        DragUnlock = 3,
        AvatarUnlock = 4,
    }

    public override string Picture => "art/brain";

    public override string GetTitle() => GetReturnType() switch
    {
        ReturnAppType.CompetitiveUnlock => TextOf(LocalizationKeyEnum.LOCAL_PUSH_RETURN_COMPETITIVE_TEXT),
        ReturnAppType.BlocksUnlock => TextOf(LocalizationKeyEnum.LOCAL_PUSH_RETURN_BLOCKS_TEXT),
        ReturnAppType.DragUnlock => TextOf(LocalizationKeyEnum.LOCAL_PUSH_RETURN_DRAG_TEXT),
        ReturnAppType.AvatarUnlock => TextOf(LocalizationKeyEnum.LOCAL_PUSH_RETURN_AVATAR_TEXT),
        _ => base.GetTitle(),
    };

    public override string GetSubTitle() => GetReturnType() switch
    {
        ReturnAppType.CompetitiveUnlock => TextOf(LocalizationKeyEnum.CLOSE_TITLE),
        ReturnAppType.BlocksUnlock => TextOf(LocalizationKeyEnum.TRY_TITLE),
        ReturnAppType.DragUnlock => TextOf(LocalizationKeyEnum.LEVEL_AWAY_TITLE),
        ReturnAppType.AvatarUnlock => TextOf(LocalizationKeyEnum.GAME_AWAY_TITLE),
        _ => base.GetSubTitle(),
    };

    /// <summary>
    /// The switch binds tighter than the plus, so it picks only the suffix. The default case sends
    /// the bare type name.
    /// </summary>
    public override string GetPayload() => base.GetPayload() + GetReturnType() switch
    {
        ReturnAppType.CompetitiveUnlock => Constants.LocalPushReturnCompetitiveSuffix,
        ReturnAppType.BlocksUnlock => Constants.LocalPushReturnBlocksSuffix,
        ReturnAppType.DragUnlock => Constants.LocalPushReturnDragSuffix,
        ReturnAppType.AvatarUnlock => Constants.LocalPushReturnAvatarSuffix,
        _ => "",
    };

    /// <summary>
    /// Worked out anew for the title, the text and the payload, which agree because they ask the
    /// same state during one scheduling. An unlocked mode takes precedence over an avatar.
    /// </summary>
    private static ReturnAppType GetReturnType()
    {
        var level = Store.GetNextCampaignLevel();
        var modes = ExtraModesStore.Instance;
        if (modes.ShouldUnlockExtraMode(level, out var slot))
        {
            // A mode without a case here falls through to the avatar check.
            switch (modes.GetModeForUnlockIndex(slot))
            {
                case ExtraGameModes.Competitive: return ReturnAppType.CompetitiveUnlock;
                case ExtraGameModes.Blocks: return ReturnAppType.BlocksUnlock;
                case ExtraGameModes.Draggable: return ReturnAppType.DragUnlock;
            }
        }
        var words = AvatarStore.GetWordsUntilNextAvatar();
        // The avatar may be due on this level or the one after: at level 20, an unlock on 20 or 21
        // counts.
        return level >= Vor.RC_SearchAvatarWords.availability_conditions.levels
            && (AvatarStore.CanUnlockAvatarOnCampaignLevel(level, words) || AvatarStore.CanUnlockAvatarOnCampaignLevel(level + 1, words))
            ? ReturnAppType.AvatarUnlock
            : ReturnAppType.Default;
    }
}
