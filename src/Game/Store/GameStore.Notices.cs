using System.Globalization;

namespace Tallowmere.ZozeVezari;

// What the game's own notices lead to, and what messages from outside bring. Nothing else can open the game with a wish: not the command line.
public sealed partial class GameStore
{
    private readonly RoutineSlot _LocalPushGameTask = new();
    private readonly RoutineSlot _GiftAtHomeTask = new();

    /// <summary>The notice speaks of a level, which then opens without the home screen.</summary>
    public static bool ShouldOpenCampaignFromLocalPush(string? payload) =>
        payload?.Contains(nameof(LocalPushType.CompleteLevel), StringComparison.Ordinal) == true || IsPersonalizedReturnAppPayload(payload);

    /// <summary>The notice speaks of what this player likes.</summary>
    public static bool IsPersonalizedReturnAppPayload(string? payload) => Array.Exists(
        [Constants.LocalPushReturnCompetitiveSuffix, Constants.LocalPushReturnBlocksSuffix, Constants.LocalPushReturnDragSuffix, Constants.LocalPushReturnAvatarSuffix],
        suffix => Is(payload, nameof(LocalPushType.ReturnApp) + suffix));

    public void HandleOpenFromLocalPush(string payload)
    {
        const string Hints = nameof(LocalPushType.CompleteLevel) + Constants.HintsSuffix;
        if (Is(payload, nameof(LocalPushType.DailyReward)))
            OpenMenu(CompoundTab.DailyReward);
        else if (Is(payload, nameof(LocalPushType.DailyChallenge)))
            OpenIfThere(ScreenIDs.DAILY_CHALLENGE_SCREEN, null);
        else if (Is(payload, nameof(LocalPushType.DailyQuests)))
            OpenMenu(CompoundTab.Quests);
        else if (Is(payload, nameof(LocalPushType.CompleteLevel)) || Is(payload, Hints) || Is(payload, nameof(LocalPushType.CompleteLevel_WithClue))
            || IsPersonalizedReturnAppPayload(payload))
            PlayNextLevel();
        if (Is(payload, Hints))
            Run(_LocalPushGameTask, WaitForBoardToFinishInitializing(GiveHint));
    }

    /// <summary>A message from outside: gifts, and a screen to open.</summary>
    public void ProcessPushData(IReadOnlyDictionary<string, string>? data)
    {
        foreach (var (key, value) in data ?? new Dictionary<string, string>())
        {
            switch (key)
            {
                case Constants.PushCoins: OweNotice(RewardType.Coins, value); break;
                case Constants.PushHint: OweNotice(RewardType.Hint, value); break;
                case Constants.PushFan: OweNotice(SearchHints.IsHintAvailable(HintType.Fan, daily: false) ? RewardType.Fan : RewardType.Hint, value); break;
                case Constants.PushBomb: OweNotice(SearchHints.IsHintAvailable(HintType.Bomb, daily: false) ? RewardType.Bomb : RewardType.Hint, value); break;
                case Constants.PushScreen: OpenNamed(value); break;
                default: AnalyticsManager.CrashLog($"WRONG PUSH VALUES [{key}][{value}]"); break;
            }
        }
        if (GetOwed(OwedFor.Notice).Count == 0)
            return;
        Vor.Save();
        ShowNoticeRewards(LocalizationKeyEnum.DAILY_REWARD);
    }

    /// <summary>Something outside the game has earned a gift. It disturbs no level: the player opens it at home.</summary>
    public void GiveAtHome(RewardType type, int amount, LocalizationKeyEnum title)
    {
        Owe(OwedFor.Notice, 0, type, amount);
        Vor.Save();
        Run(_GiftAtHomeTask, ShowAtHome(title), StartMode.Replace);
    }

    /// <summary>
    /// Who has come far enough is asked once whether the game may call back, and once whether messages may come from outside, if anybody could
    /// bring them. Who has switched all that off is left alone.
    /// </summary>
    public void CheckForPushPermissions()
    {
        if (!ConfigData.NotificationsOn || !Vor.game_setup_v2.push_notification_availability.ShouldBeAvailableViaCampaign(0))
            return;
        if (!LocalPushManager.Instance.IsInitialized)
            LocalPushManager.Instance.RequestPermision();
        if (ConfigData.Push_Shown || !FirebaseManager.Instantiated || FirebaseManager.Instance is not { PushService: not null } cloud)
            return;
        cloud.AskForPermissions();
        cloud.SetupMessaging();
        ConfigData.Push_Shown = true;
        Vor.Save();
    }

    private static bool Is(string? payload, string kind) => string.Equals(payload, kind, StringComparison.OrdinalIgnoreCase);

    private void OpenNamed(string screen)
    {
        switch (screen.ToLowerInvariant())
        {
            case Constants.PushScreenDailyReward: OpenMenu(CompoundTab.DailyReward); break;
            case Constants.PushScreenDailyChallenge: OpenIfThere(ScreenIDs.DAILY_CHALLENGE_SCREEN, null); break;
            case Constants.PushScreenCampaignGame: PlayNextLevel(); break;
            default: AnalyticsManager.CrashLog($"WRONG SCREEN DEEPLINK: {screen}"); break;
        }
    }

    private void OweNotice(RewardType type, string amount)
    {
        if (int.TryParse(amount, NumberStyles.Integer, CultureInfo.InvariantCulture, out var number))
            Owe(OwedFor.Notice, 0, type, number);
    }

    private IEnumerator<Wait> ShowAtHome(LocalizationKeyEnum title)
    {
        yield return Wait.Until(InHomeScreen);
        if (GetOwed(OwedFor.Notice).Count > 0)
            ShowNoticeRewards(title);
    }

    /// <summary>The wallet gets them when they have been seen, or at the next start.</summary>
    private void ShowNoticeRewards(LocalizationKeyEnum title) => new RewardData
    {
        Rewards = GetOwed(OwedFor.Notice).ConvertAll(static owed => new RewardElement { Type = owed.type, Amount = owed.amount }),
        AutoCollect = true,
        TitleKey = title,
        OldScreen = ScreenIDs.HOME_SCREEN,
        OnScreenPop = _ => PayOwed(OwedFor.Notice),
    }.Open();

    private void PlayNextLevel()
    {
        if (!IsCampaignCompleted())
            Dispatcher.Dispatch(new StartCampaignGameEvent(GetNextCampaignLevel(), StartGameMode.Default));
    }

    private void GiveHint()
    {
        AddWalletElement(WALLET_TYPE.HINT, 1);
        ShowQuickMessage(new QuickMessageData(LocalizationKeyEnum.DAILY_WON_HINT, 1) { AnimateText = true, OnScreenDelay = 0.2f });
    }

    private void OpenMenu(CompoundTab tab)
    {
        OpenIfThere(ScreenIDs.COMPOUND_SCREEN, new UIScreen.Data((Constants.DataValue, tab)));
    }

    private void OpenIfThere(UIScreen.ID screen, UIScreen.Data? data)
    {
        if (App.Templates.Has(screen.defaultTemplateName))
            UIManager.Instance.QueuePush(screen, data);
    }
}
