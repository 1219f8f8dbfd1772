namespace Fernhollow.Game.Tests.Ui;

public sealed class PopupTests : ScreenTest
{
    // The real one needs the whole game.
    public PopupTests() => Add(ScreenIDs.HOME_SCREEN.defaultTemplateName, home => home.IsFirst = true);

    [Fact]
    public void A_message_opens_over_settings_and_a_second_one_over_it_which_hides_the_first()
    {
        Open(ScreenIDs.HOME_SCREEN);
        Open(ScreenIDs.SETTINGS_SCREEN);
        var settings = (UIPopup)Stack.GetTopScreen()!;
        Say(LocalizationKeyEnum.LIKE_GAME);
        var first = (UIPopup)Stack.GetTopScreen()!;
        Say(LocalizationKeyEnum.OFFLINE_TITLE);
        var second = (UIPopup)Stack.GetTopScreen()!;

        UIPopup[] levels = [settings, first, second];
        for (var i = 0; i < levels.Length; i++)
        {
            var dim = levels[i]._BackgroundOverlay!.Sorting!.Value.Order;
            Assert.True(levels[i].Node.Sorting!.Value.Order > dim);
            Assert.True(i == 0 || dim > levels[i - 1].Node.Sorting!.Value.Order);
        }
        Assert.Equal((0, 1), (first.Node.Opacity, second.Node.Opacity));

        foreach (var left in new UIScreen[] { first, settings, Stack.GetScreen(ScreenIDs.HOME_SCREEN)! })
        {
            App.Input.PressKey(new KeyPress(Key.Escape));
            Wait();
            Assert.Same(left, Stack.GetTopScreen());
            Assert.Equal(1, left.Node.Opacity);
        }
        App.Input.PressKey(new KeyPress(Key.Escape));
        Wait();
        Assert.True(Stack.IsTopScreen(ScreenIDs.HOME_SCREEN));
    }

    [Fact]
    public void A_message_that_must_be_answered_has_no_other_way_out()
    {
        Open(ScreenIDs.HOME_SCREEN);
        var answer = "";
        Say(LocalizationKeyEnum.LIKE_GAME, canClose: false, () => answer = "left", new MessageButton(() => Stack.QueuePop(), LocalizationKeyEnum.OK));
        var message = Stack.GetTopScreen()!;
        Assert.False(message._CloseButtons[0].Node.ActiveInTree);
        Stack.OnBackButton();
        Wait();
        Assert.Same(message, Stack.GetTopScreen());
        message.Node.FindDeep("First")!.Get<Button>()!.Click();
        Wait();
        Assert.Equal("left", answer);
        Assert.True(Stack.IsTopScreen(ScreenIDs.HOME_SCREEN));
    }

    [Fact]
    public void A_message_that_follows_another_one_at_once_leaves_it_its_own_end()
    {
        Open(ScreenIDs.HOME_SCREEN);
        var left = "";
        Say(LocalizationKeyEnum.LIKE_GAME, left: () => left += "first");
        Stack.QueuePop();
        Say(LocalizationKeyEnum.OFFLINE_TITLE, left: () => left += " second");
        Assert.Equal("first", left);
        Stack.QueuePop();
        Wait();
        Assert.Equal("first second", left);
    }

    [Theory]
    [InlineData(MessageLayoutOptions.GameOverThreeButtons, "Offer First Second", false)]
    [InlineData(MessageLayoutOptions.NotEnoughCoinsSingleButton, "First", false)]
    [InlineData((MessageLayoutOptions)99, "", true)]
    public void A_message_shows_the_buttons_of_its_kind_and_can_always_be_left(MessageLayoutOptions layout, string buttons, bool canClose)
    {
        Open(ScreenIDs.HOME_SCREEN);
        // The screen is kept: nothing of its first visit may be seen in the second.
        Say(LocalizationKeyEnum.LIKE_GAME, true, null, new MessageButton(null, LocalizationKeyEnum.OK), new MessageButton(null, LocalizationKeyEnum.CANCEL));
        Stack.QueuePop();
        Wait();
        UIMessageScreen.Open(new MessageData(
            layout, LocalizationKeyEnum.GAME_OVER, LocalizationKeyEnum.None, LocalizationKeyEnum.CATEGORY_X, ["<b>Bo</b>"], GenericIcons.None, false, null,
            Array.ConvertAll(new[] { "1", "2", "3" }, number => new MessageButton(null, LocalizationKeyEnum.OK, LocalizationKeyEnum.None, number, GenericIcons.Play))));
        Wait();
        var message = Stack.GetTopScreen()!;
        var shown = new List<string>();
        foreach (var node in message.Node.FindDeep("Panel")!.Children)
        {
            if (node.Active && node.Get<TextButton>() is { } button)
            {
                shown.Add(node.Name);
                Assert.Equal($"{shown.Count}", button._LiteralLabel!.Text);
            }
        }
        Assert.Equal((buttons, canClose), (string.Join(' ', shown), message._CloseButtons[0].Node.Active));
        Assert.Contains("<\u2060b>Bo", message.Node.FindDeep("Message")!.Get<Label>()!.Characters);
        if (!canClose)
            message.Node.FindDeep("First")!.Get<Button>()!.Click();
        else
            Stack.OnBackButton();
        Wait();
        Assert.True(Stack.IsTopScreen(ScreenIDs.HOME_SCREEN));
    }

    [Fact]
    public void A_video_pays_its_coins_once()
    {
        Open(ScreenIDs.HOME_SCREEN);
        RequestRewardedEvent video = default;
        new Node("Ads").Add(new VideoStore(request => video = request));
        UIMessageScreen.Open(new MessageData(
            MessageLayoutOptions.NotEnoughCoins, LocalizationKeyEnum.NOT_ENOUGH_COINS, LocalizationKeyEnum.None,
            LocalizationKeyEnum.None, null, GenericIcons.None, true, null,
            new RewardedButton(LocalizationKeyEnum.WATCH_AD, LocalizationKeyEnum.FREE, 50, GenericIcons.Ads)));
        Wait();
        Stack.GetTopScreen()!.Node.FindDeep("Offer")!.Get<Button>()!.Click();
        var before = GameStore.Instance.GetWalletAmount(WALLET_TYPE.COINS);
        video.OnShowed!();
        video.OnCancelled!();
        Wait(3);
        Assert.Equal(before + 50, GameStore.Instance.GetWalletAmount(WALLET_TYPE.COINS));
        Assert.True(Stack.IsTopScreen(ScreenIDs.HOME_SCREEN));
    }

    private sealed class VideoStore(Action<RequestRewardedEvent> show) : FluxStore<VideoStore>
    {
        protected override void RegisterEvents() => RegisterEvent(show);
    }

    [Fact]
    public void A_switch_of_the_settings_changes_what_is_stored_and_shows_it()
    {
        Open(ScreenIDs.SETTINGS_SCREEN);
        var toggle = Stack.GetTopScreen()!.Node.FindDeep("ScreenShake")!.Get<ToggleButton>()!;
        Assert.False(toggle.IsOn);
        toggle.Button.Click();
        Wait();
        Assert.True(toggle.IsOn);
        Assert.True(Vor.ConfigData.ScreenShakeOn);
        Assert.Equal(0, toggle.Node.Get<Animator>()!.GetFloat(Constants.FLOAT_STATE));

        toggle.Button.Click();
        Stack.GetTopScreen()!.Node.FindDeep("BatterySaving")!.Get<ToggleButton>()!.Button.Click();
        Assert.Equal((false, true), (Vor.ConfigData.ScreenShakeOn, Vor.ConfigData.BatterySavingOn));
    }

    [Fact]
    public void A_chosen_language_is_spoken_and_kept_before_anybody_hears_of_it()
    {
        LocalizationManager.Instance.Database.Add("xx", """{ "name": "Xx", "game": ["F", ""], "texts": { "A": { "OK": "Xoo" } } }""", Assert.Fail);
        var heard = "";
        Dispatcher.RegisterObserver<GameStore, LanguageChangedEvent>(
            this, it => heard = $"{it.Code} {GameStore.GetCurrentLanguage()} {LocalizationManager.Instance.GetTextValue(LocalizationKeyEnum.OK)}");
        Dispatcher.Dispatch(new LanguageChangedEvent("xx"));
        Assert.Equal("xx xx Xoo", heard);
        GameStore.Instance.ChangeLanguage("nobody's");
        Assert.Equal(("en", "Xoo"), (GameStore.GetCurrentLanguage(), LocalizationManager.Instance.GetTextValue(LocalizationKeyEnum.OK)));
    }

    private void Open(UIScreen.ID id)
    {
        Stack.QueuePush(id);
        Wait();
    }

    private void Say(LocalizationKeyEnum title, bool canClose = true, Action? left = null, params MessageButton[] buttons)
    {
        UIMessageScreen.Open(new MessageData(
            MessageLayoutOptions.GenericConfirm, title, LocalizationKeyEnum.None, LocalizationKeyEnum.None, null, GenericIcons.None, canClose, left, buttons));
        Wait();
    }
}
