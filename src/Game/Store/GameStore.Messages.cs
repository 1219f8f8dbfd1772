namespace Tallowmere.ZozeVezari;

// What the player is told: in passing, or with something to decide.
public sealed partial class GameStore : IBackgroundsHost
{
    /// <summary>The last one speaks of hints.</summary>
    private static readonly LocalizationKeyEnum[] IdleMessages =
        [LocalizationKeyEnum.IDLE_MESSAGE_01, LocalizationKeyEnum.IDLE_MESSAGE_03, LocalizationKeyEnum.IDLE_MESSAGE_02];

    private readonly RoutineSlot _LoadScreenAfterScreenHandle = new();

    /// <summary>Calls back once letters can be dragged over. Nobody is called when no level comes.</summary>
    public IEnumerator<Wait> WaitForBoardToFinishInitializing(Action callback)
    {
        yield return Wait.While(() => GetActiveGameState() is GameState.GeneratingBoard or GameState.BoardActive or GameState.Initializing);
        if (IsGameRunning)
            callback();
    }

    /// <summary>Says something that only has to be read.</summary>
    public void ShowGenericMessagePopup(LocalizationKeyEnum title, LocalizationKeyEnum subtitle, LocalizationKeyEnum message, Action? onPop, params string[] arguments) =>
        UIMessageScreen.Open(new MessageData(
            MessageLayoutOptions.GenericConfirm, title, subtitle, message, arguments, GenericIcons.None, true, onPop,
            new MessageButton(CloseCurrentMessage, LocalizationKeyEnum.GOT_IT)));

    /// <summary>There is no video to watch.</summary>
    public void ShowNoRewardMessage() =>
        ShowGenericMessagePopup(LocalizationKeyEnum.OFFLINE_TITLE, LocalizationKeyEnum.REWARDED_OFFLINE, LocalizationKeyEnum.None, null);

    /// <summary>Shows a line for a moment.</summary>
    /// <param name="onShown">Is called when it is there, or when it can't be shown.</param>
    public void ShowQuickMessage(QuickMessageData message, Action? onShown = null)
    {
        UIManager.Instance.QueuePush(ScreenIDs.QUICK_MESSAGE_SCREEN, new UIScreen.Data((Constants.DataMessage, message)), _ => onShown?.Invoke());
    }

    /// <summary>Lets the mascot say a line.</summary>
    /// <param name="useNegativeSet">It is sorry.</param>
    public void ShowQuickBrainMessage(QuickMessageData message, bool useNegativeSet, bool allowFastExit)
    {
        var data = new UIScreen.Data(
            (Constants.DataMessage, message),
            (Constants.DataNegativeSet, useNegativeSet),
            (Constants.DataAllowFastExit, allowFastExit));
        UIManager.Instance.QueuePush(ScreenIDs.QUICK_BRAIN_MESSAGE_SCREEN, data);
    }

    /// <summary>Finds words for a won level. False when there is nothing to say.</summary>
    public bool TryShowEndGameMessage()
    {
        var text = MotivationalStringProvider.GetString();
        if (!text.IsValid())
            return false;
        var data = new UIScreen.Data((Constants.DataEndGameMessage, EndGameMessageData.Of(text)));
        UIManager.Instance.QueuePush(ScreenIDs.END_GAME_MESSAGE_SCREEN, data);
        return true;
    }

    /// <summary>The player has not touched the board for a while.</summary>
    public void ShowRandomIdleMessage()
    {
        AnalyticsManager.LogEvent(AnalyticsEvent.IDLE_MESSAGE);
        var count = SearchHints.IsHintAvailable(HintType.Letter, daily: false) ? IdleMessages.Length : IdleMessages.Length - 1;
        var message = IdleMessages[App.Random.Range(0, count)];
        ShowQuickBrainMessage(new QuickMessageData(message) { AnimateText = true, OnScreenDelay = 1.5f }, useNegativeSet: false, allowFastExit: false);
    }

    /// <summary>After some lost races against the clock: a way back to the quiet levels.</summary>
    public void ShowReturnToCampaignPopup()
    {
        AnalyticsManager.LogReturnToCampaign(AnalyticsManager.BUTTON_MODE.SHOW);
        UIMessageScreen.Open(new MessageData(
            MessageLayoutOptions.ReturnToCampaign, LocalizationKeyEnum.CAMPAIGN_MODE, LocalizationKeyEnum.None, LocalizationKeyEnum.RETURN_TO_CAMPAIGN, [],
            GenericIcons.None, showCloseButton: false, onScreenPop: null,
            new MessageButton(ReturnToCampaign, LocalizationKeyEnum.CAMPAIGN_MODE, GenericIcons.Play),
            new MessageButton(CloseMessageAtOnce, LocalizationKeyEnum.CANCEL, GenericIcons.Close)));
    }

    public void CloseCurrentMessage() => UIManager.Instance.QueuePopTo(ScreenIDs.MESSAGE_SCREEN, include: true);

    /// <summary>Opens something behind the cover once a screen has gone.</summary>
    public void LoadScreenAfterScreen(UIScreen.ID toClose, Action? push, float extraDelay) =>
        App.Routines.Start(_LoadScreenAfterScreenHandle, OpenAfter(toClose, push, extraDelay));

    private static void CloseMessageAtOnce() => UIManager.Instance.QueuePopTo(ScreenIDs.MESSAGE_SCREEN, include: true, instant: true);

    private void ReturnToCampaign()
    {
        AnalyticsManager.LogReturnToCampaign(AnalyticsManager.BUTTON_MODE.CLICKED);
        CloseMessageAtOnce();
        Dispatcher.Dispatch(new GameCancelEvent());
        Dispatcher.Dispatch(new StartCampaignGameEvent(GetNextCampaignLevel(), StartGameMode.Default));
    }

    private static IEnumerator<Wait> OpenAfter(UIScreen.ID toClose, Action? push, float extraDelay)
    {
        Dispatcher.Dispatch(new ShowTransitionEvent(StartWithBackground: false));
        UIManager.Instance.QueuePopTo(toClose, include: true);
        yield return Wait.Seconds(Constants.DefaultDelay);
        yield return Wait.While(() => UIManager.Instance.IsTopScreen(toClose));
        push?.Invoke();
        if (extraDelay > 0)
            yield return Wait.Seconds(extraDelay);
        Dispatcher.Dispatch(new HideTransitionEvent(EndWithBackground: true));
    }
}
