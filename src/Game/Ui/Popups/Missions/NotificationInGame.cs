namespace Tallowmere;

/// <summary>The banner that tells of a completed mission over whatever is on the screen, and pays its reward.</summary>
public sealed partial class NotificationInGame : Component
{
    // Clips of the banner.
    private const int Hidden = 0;
    private const int Shown = 1;
    private const int Intro = 2;
    private const int Outro = 3;

    private ActiveDailyMission? _ActiveMission;

    public required AnimationHelper _AnimationHelper { get; init; }
    public required NotificationButton _NotificationButton { get; init; }

    protected override void OnCreate() => PlayOutroAnimation(instant: true);

    /// <summary>False when there is nothing to tell.</summary>
    public bool SetupMission(ActiveDailyMission? mission)
    {
        _ActiveMission = mission;
        if (mission == null)
            return false;
        var (icon, color) = LookOf(mission.Type);
        _NotificationButton.Initialize(
            mission.ID.ToString(System.Globalization.CultureInfo.InvariantCulture), TextOf(mission), color, icon, mission.CurrentProgress, mission.TargetValue,
            mission.RewardType, mission.RewardAmount, Claim, mission.GetLocalizationArgs());
        return true;
    }

    /// <summary>Seconds until the banner is there.</summary>
    public float PlayIntroAnimation(bool instant) => Play(instant ? Shown : Intro);

    /// <summary>Seconds until the banner is gone.</summary>
    public float PlayOutroAnimation(bool instant) => Play(instant ? Hidden : Outro);

    private float Play(int clip)
    {
        _AnimationHelper.PlayClip(clip);
        return _AnimationHelper.GetCurrentClipLength();
    }

    /// <summary>A mission pays once, wherever it is claimed.</summary>
    private void Claim()
    {
        Dispatcher.Dispatch(new CloseOverlayNotificationEvent());
        var mission = _ActiveMission;
        _ActiveMission = null;
        if (mission is not { IsCollected: false } || !GameStore.HasInstance)
            return;
        mission.IsCollected = true;
        if (WalletOf(mission.RewardType) is { } wallet)
            GameStore.Instance.AddWalletElement(wallet, mission.RewardAmount);
        else
            Vor.Save();
    }

    private static LocalizationKeyEnum TextOf(ActiveDailyMission mission) => mission.LocalizationKey != LocalizationKeyEnum.None ? mission.LocalizationKey : mission.Type switch
    {
        DailyMissionType.FindWords => LocalizationKeyEnum.MISSION_FIND_WORDS,
        DailyMissionType.FindExtraWords => LocalizationKeyEnum.MISSION_FIND_EXTRA_WORDS,
        DailyMissionType.PlayGamesNoHints => LocalizationKeyEnum.MISSION_GAMES_NO_HINTS,
        DailyMissionType.PlayCompetitive => LocalizationKeyEnum.MISSION_PLAY_COMPETITIVE,
        DailyMissionType.PlayBlocks => LocalizationKeyEnum.MISSION_PLAY_BLOCKS,
        DailyMissionType.PlayDrag => LocalizationKeyEnum.MISSION_PLAY_DRAG,
        DailyMissionType.CompleteCategory => LocalizationKeyEnum.MISSION_COMPLETE_CATEGORY,
        _ => LocalizationKeyEnum.MISSION_PLAY_GAMES,
    };

    private static (GenericIcons Icon, Color Color) LookOf(DailyMissionType type) => type switch
    {
        DailyMissionType.FindExtraWords => (GenericIcons.Dictionary, "#F6A623"),
        DailyMissionType.PlayGames or DailyMissionType.PlayGamesNoHints => (GenericIcons.Play, "#3FAE63"),
        DailyMissionType.PlayCompetitive => (GenericIcons.Clock, "#EE6A52"),
        DailyMissionType.PlayBlocks => (GenericIcons.Stacks, "#9A76DD"),
        DailyMissionType.PlayDrag => (GenericIcons.Drag, "#9A76DD"),
        DailyMissionType.CompleteCategory => (GenericIcons.Map, "#57B66A"),
        DailyMissionType.FirstAvatar or DailyMissionType.Avatar => (GenericIcons.Brain, "#F0719B"),
        _ => (GenericIcons.Search, "#3F9BE0"),
    };

    private static WALLET_TYPE? WalletOf(RewardType reward) => reward switch
    {
        RewardType.Coins => WALLET_TYPE.COINS,
        RewardType.Hint => WALLET_TYPE.HINT,
        RewardType.Fan => WALLET_TYPE.FAN,
        RewardType.Bomb => WALLET_TYPE.BOMB,
        RewardType.Shuffle => WALLET_TYPE.SHUFFLE,
        RewardType.Letter => WALLET_TYPE.LETTER,
        RewardType.Tile => WALLET_TYPE.TILE,
        RewardType.Connect_Letter => WALLET_TYPE.CONNECT_LETTER,
        RewardType.Shuffle_Letter => WALLET_TYPE.SHUFFLE_LETTER,
        RewardType.Shuffle_Distractor => WALLET_TYPE.SHUFFLE_DISTRACTOR,
        RewardType.Coins2X => WALLET_TYPE.DOUBLE_COINS,
        _ => null,
    };
}
