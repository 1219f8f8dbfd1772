namespace Fernhollow.Gallery;

/// <summary>Opens every message, balloon and title that the game can show.</summary>
internal static class MessagesPage
{
    private static readonly MessageButton Yes = new(null, LocalizationKeyEnum.START_OVER, GenericIcons.Restart);
    private static readonly MessageButton No = new(null, LocalizationKeyEnum.RETURN_TO_MAP, GenericIcons.Home);
    private static readonly MessageButton Buy = new(null, LocalizationKeyEnum.EXTRA_TIME, LocalizationKeyEnum.None, "-40", GenericIcons.Clock_V2, "30");
    private static readonly RewardedButton Video = new(LocalizationKeyEnum.WATCH_AD, LocalizationKeyEnum.FREE, 50, GenericIcons.Ads);

    public static void Build(Node parent)
    {
        ScreensPage.Prepare(parent.App);
        var grid = new Node("Grid", parent).Stretch();
        grid.Add<Grid>(it => (it.Columns, it.CellSize, it.Spacing, it.Align) = (2, new(480, 100), 24, new(0.5f, 1)));

        Say("Confirm", MessageLayoutOptions.GenericConfirm, LocalizationKeyEnum.LIKE_GAME, LocalizationKeyEnum.RATE_APP, Yes, No);
        Say("Time", MessageLayoutOptions.GameOverThreeButtons, LocalizationKeyEnum.GAME_OVER, LocalizationKeyEnum.None, Buy, Yes, No);
        Say("Coins", MessageLayoutOptions.NotEnoughCoins, LocalizationKeyEnum.NOT_ENOUGH_COINS, LocalizationKeyEnum.NOT_ENOUGH_COINS_DESCRIPTION, Video, No);
        Say("Return", MessageLayoutOptions.ReturnToCampaign, LocalizationKeyEnum.CAMPAIGN_MODE, LocalizationKeyEnum.RETURN_TO_CAMPAIGN, Yes, No);

        Open("Quick", ScreenIDs.QUICK_MESSAGE_SCREEN, Constants.DataMessage, new QuickMessageData(LocalizationKeyEnum.RUNNING_OUT_TIME)
        {
            AnimateText = true,
            ColorData = new QuickMessageColorData(true, true, [0], MiscellaneousProvider.GetYellowColorHex()),
        });
        var brain = Open("Brain", ScreenIDs.QUICK_BRAIN_MESSAGE_SCREEN, Constants.DataMessage,
            new QuickMessageData(LocalizationKeyEnum.IDLE_MESSAGE_01) { AnimateText = true });
        Open("Report", ScreenIDs.REPORT_ERROR_SCREEN, Constants.DataValue, "fern");
        Open("Tutorial", ScreenIDs.MESSAGE_ON_BOARDING_SCREEN, Constants.DataMessage, new OnBoardingMessageData
        {
            MessageKey = LocalizationKeyEnum.NOT_ENOUGH_COINS_DESCRIPTION,
            PosY = -300,
            AddCoinIcon = true,
            Buttons = [new MessageButton(null, LocalizationKeyEnum.GOT_IT)],
        });

        Point("Above", Constants.UIPosition.BottomCenter, GenericIcons.None, PaintedIcons.Clover);
        Point("Below", Constants.UIPosition.TopRight, GenericIcons.Light_V2, PaintedIcons.None);
        Open("Middle", ScreenIDs.BALLON_POPUP, Constants.DataValue,
            new BalloonData { AnchorPosition = Constants.UIPosition.Center, MessageKey = LocalizationKeyEnum.RATE_APP });

        Announce("Hint", GameSpacerType.Hint, 3);
        Announce("Bomb", GameSpacerType.Bomb, 2);
        Open("Level", ScreenIDs.GAME_TITLE_SCREEN, Constants.DataName, "Garden birds");
        Open("Category", ScreenIDs.GAME_TITLE_SCREEN, Constants.DataName, "New scene", (Constants.DataSubtitle, "What the beavers left behind"));
        Open("Praise", ScreenIDs.END_GAME_MESSAGE_SCREEN, Constants.DataEndGameMessage, new EndGameMessageData
        {
            Short = LocalizationKeyEnum.MOTIVATION_SHORT_06, Main = LocalizationKeyEnum.MOTIVATION_SPEED_01,
            Extra = LocalizationKeyEnum.MOTIVATION_EXTRA_04, Args = ["38"],
        });
        Button("Gift", static () => new RewardData
        {
            Rewards = [new() { Type = RewardType.Coins, Amount = 120 }, new() { Type = RewardType.Hint, Amount = 1 }, new() { Type = RewardType.Fan, Amount = 2 }],
            TitleKey = LocalizationKeyEnum.FINISH_REWARD,
        }.Open());
        Button("Loading", () =>
        {
            UIManager.Instance.PushLoadingScreen();
            parent.App.Timers.After(3, UIManager.Instance.PopLoadingScreen);
        });

        Node Button(string name, Action act)
        {
            var button = Kit.TextButton(grid, name, name, ButtonColor.Green, 40);
            button.AddOnClickListener(act);
            return button.Node;
        }

        Node Open(string name, UIScreen.ID screen, string key, object value, params (string Key, object Value)[] more) => Button(name, () =>
            UIManager.Instance.QueuePush(screen, new UIScreen.Data([(key, value), .. more])));

        void Say(string name, MessageLayoutOptions layout, LocalizationKeyEnum title, LocalizationKeyEnum text, params MessageButton[] buttons) =>
            Button(name, () => UIMessageScreen.Open(new MessageData(layout, title, LocalizationKeyEnum.None, text, null, GenericIcons.None, true, null, buttons)));

        void Announce(string name, GameSpacerType type, int amount) =>
            Open(name, ScreenIDs.GAME_MESSAGE_SCREEN, Constants.DataType, type, (Constants.DataValue, amount), (Constants.DataAllowFastExit, true));

        void Point(string name, Constants.UIPosition position, GenericIcons sign, PaintedIcons picture) =>
            Open(name, ScreenIDs.BALLON_POPUP, Constants.DataValue, new BalloonData
            {
                AnchorPoint = brain,
                AnchorPosition = position,
                TitleKey = LocalizationKeyEnum.HINT,
                SubtitleKey = LocalizationKeyEnum.FREE,
                GenericIcon = sign,
                Icon = picture,
                MessageKey = LocalizationKeyEnum.IDLE_MESSAGE_02,
            });
    }
}
