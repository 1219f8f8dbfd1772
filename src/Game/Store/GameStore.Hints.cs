namespace Tallowmere.ZozeVezari;

// Hints that are asked for by name, and the card that can come before a hint of the search board.
public sealed partial class GameStore
{
    private void RegisterHintEvents()
    {
        RegisterEvent<HintEvent>(OnHint);
        RegisterEvent<HintLetterEvent>(hint => AfterSpacer(GameSpacerType.Hint, 1, hint));
        RegisterEvent<HintFanEvent>(hint => AfterSpacer(GameSpacerType.Fan, hint.Positions.Count, hint));
        RegisterEvent<HintBombEvent>(hint => AfterSpacer(GameSpacerType.Bomb, hint.WordsToReveal, hint));
    }

    /// <summary>The player can't pay. Coins for a video are offered only when there is one.</summary>
    public void ShowNotEnoughCoins()
    {
        MessageButton[] buttons = [];
        if (AdsHelper.HasRewarded())
        {
            AnalyticsManager.LogButtonStatus(AnalyticsManager.BUTTON.NOT_ENOUGH_COINS, AnalyticsManager.BUTTON_MODE.SHOW);
            buttons = [new RewardedButton(LocalizationKeyEnum.WATCH_AD, LocalizationKeyEnum.None, ConfigData.RewardAdGame_Coins.GetValue(), GenericIcons.None)];
        }
        var sources = Vor.extra_words.availability_conditions.ShouldBeAvailableViaCampaign(0)
            ? LocalizationKeyEnum.NOT_ENOUGH_COINS_DESCRIPTION
            : LocalizationKeyEnum.NOT_ENOUGH_COINS_EARLY;
        UIMessageScreen.Open(new MessageData(
            buttons.Length > 0 ? MessageLayoutOptions.NotEnoughCoins : MessageLayoutOptions.NotEnoughCoinsSingleButton,
            LocalizationKeyEnum.NOT_ENOUGH_COINS, LocalizationKeyEnum.None, sources, [],
            GenericIcons.None, showCloseButton: true, onScreenPop: null, buttons));
    }

    /// <summary>Shows a card over the board.</summary>
    /// <param name="onExit">Runs when it has gone, or when there is one already.</param>
    public void ShowGameMessageScreen(
        GameSpacerType type, int value, Action onExit, bool allowFastExit, bool excludeFromPopTo, string title = "", string subtitle = "")
    {
        var data = new UIScreen.Data(
            (Constants.DataType, type),
            (Constants.DataValue, value),
            (Constants.DataCallback, onExit),
            (Constants.DataName, title),
            (Constants.DataSubtitle, subtitle),
            (Constants.DataAllowFastExit, allowFastExit),
            (Constants.DataExcludeFromPopTo, excludeFromPopTo));
        UIManager.Instance.QueuePush(ScreenIDs.GAME_MESSAGE_SCREEN, data, screen =>
        {
            if (screen == null)
                onExit();
        });
    }

    /// <summary>The hints of the blocks and quote modes. A name that the mode in play doesn't have asks for nothing.</summary>
    private void OnHint(HintEvent asked)
    {
        if (InBlocksMode)
            HintBlocks(asked.Type);
        else
            HintQuote(asked.Type);
    }

    /// <summary>Passes a hint on to the board: at once, or when the card that tells of it has gone.</summary>
    private void AfterSpacer<THint>(GameSpacerType type, int value, THint hint) where THint : IFluxEvent
    {
        if (!Vor.message_settings.show_spacer_before_hints)
        {
            Emit(hint);
            return;
        }
        // The other hints are settled on the board when they are paid. The bomb strikes later.
        var level = CurrentGameManager?.CurrentBoard;
        if (type == GameSpacerType.Bomb)
            Owe(OwedFor.Hint, 0, RewardType.Bomb, 1);
        ShowGameMessageScreen(type, value, Go, allowFastExit: true, excludeFromPopTo: true);

        void Go()
        {
            if (!InGameMode || CurrentGameManager!.CurrentBoard != level)
                return;
            if (type == GameSpacerType.Bomb)
                SettleHint(hasWorked: true);
            Emit(hint);
            Dispatcher.Dispatch(new SaveGameEvent());
        }
    }
}
