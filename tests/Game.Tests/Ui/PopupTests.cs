namespace Fernhollow.Game.Tests.Ui;

public sealed class PopupTests : ScreenTest
{
    [Fact]
    public void A_message_opens_over_settings_and_a_second_one_over_it_each_dimming_the_one_below()
    {
        Open(ScreenIDs.HOME_SCREEN);
        Open(ScreenIDs.SETTINGS_SCREEN);
        var settings = (UIPopup)Stack.GetTopScreen()!;
        Say(LocalizationKeyEnum.LIKE_GAME);
        var first = (UIPopup)Stack.GetTopScreen()!;
        Say(LocalizationKeyEnum.OFFLINE_TITLE);
        var second = (UIPopup)Stack.GetTopScreen()!;

        (UIPopup Popup, int Dim)[] levels = [(settings, 10), (first, 35), (second, 36)];
        foreach (var (popup, dim) in levels)
        {
            Assert.Equal(dim, popup._BackgroundOverlay!.Sorting!.Value.Order);
            Assert.True(popup.Node.Sorting!.Value.Order > dim);
        }
        // Of two things in the same layer the later sibling is in front.
        Assert.True(first.Node.Sorting!.Value.Order <= 36 && first.Node.SiblingIndex < second.Node.SiblingIndex);

        foreach (var left in new UIScreen[] { first, settings, Stack.GetScreen(ScreenIDs.HOME_SCREEN)! })
        {
            App.Input.PressKey(new KeyPress(Key.Escape));
            Wait();
            Assert.Same(left, Stack.GetTopScreen());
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
