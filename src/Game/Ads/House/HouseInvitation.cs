namespace Tallowmere;

/// <summary>What the game's own advertisements say: each invites to another way to play, as long as that is open.</summary>
internal sealed record HouseInvitation(
    LocalizationKeyEnum Title, LocalizationKeyEnum Text, LocalizationKeyEnum Action, GenericIcons Icon, ButtonColor Color, Func<bool> IsOpen, Action Go)
{
    /// <summary>By the versions that the settings name, from 1.</summary>
    private static readonly HouseInvitation[] _versions =
    [
        new(
            LocalizationKeyEnum.DAILY_CHALLENGE, LocalizationKeyEnum.ONBOARDING_DAILY_CHALLENGE, LocalizationKeyEnum.PLAY_CHALLENGE,
            GenericIcons.Calendar_V1, ButtonColor.Gold,
            static () => Game.IsDailyChallengeAvailable() && !Game.IsDailyChallengeCompleted() && !IsAtDailyChallenge,
            static () => Dispatcher.Dispatch(new OpenDailyChallengeEvent())),
        new(
            LocalizationKeyEnum.GAME_CHALLENGE_ALT, LocalizationKeyEnum.LOCAL_PUSH_RETURN_DRAG_TEXT, LocalizationKeyEnum.PLAY,
            GenericIcons.Drag, ButtonColor.Violet,
            static () => ExperimentalGamesManager.Instantiated && ExperimentalGamesManager.Instance.IsAvailable()
                && !ExperimentalGamesManager.Instance.IsActiveModeCompleted(),
            static () => PlayFloor(GameStore.MapModes.MissionMode)),
        new(
            LocalizationKeyEnum.BLOCKS_MODE, LocalizationKeyEnum.LOCAL_PUSH_RETURN_BLOCKS_TEXT, LocalizationKeyEnum.PLAY,
            GenericIcons.Stacks, ButtonColor.Blue,
            static () => EventsManager.Instantiated && EventsManager.Instance.IsAvailable() && !EventsManager.Instance.IsCurrentEventCompleted(),
            static () => PlayFloor(GameStore.MapModes.BlocksCampaign)),
    ];

    private static GameStore Game => GameStore.Instance;

    private static bool IsAtDailyChallenge => Game.InDailyMode || UIManager.Instance.IsTopScreen(ScreenIDs.DAILY_CHALLENGE_SCREEN);

    /// <summary>The invitation of a version. An unknown one is the first, and what isn't open makes room for the next that is; null when none is.</summary>
    public static HouseInvitation? Choose(int version)
    {
        var first = version >= 1 && version <= _versions.Length ? version - 1 : 0;
        for (var i = 0; i < _versions.Length; i++)
        {
            if (_versions[(first + i) % _versions.Length] is var invitation && invitation.IsOpen())
                return invitation;
        }
        return null;
    }

    private static void PlayFloor(GameStore.MapModes map)
    {
        UIManager.Instance.QueuePopAll();
        Game.PlayBlocksLevel(map, StartGameMode.Default);
    }
}
