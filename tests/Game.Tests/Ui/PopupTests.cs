namespace Fernhollow.Game.Tests.Ui;

public sealed class PopupTests : ScreenTest
{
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
