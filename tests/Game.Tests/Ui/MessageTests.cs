namespace Fernhollow.Game.Tests.Ui;

/// <summary>What shows over the game for a moment, and what points at parts of it.</summary>
public sealed class MessageTests : ScreenTest
{
    [Fact]
    public void A_quick_message_leaves_alone_and_never_takes_the_game_from_the_player()
    {
        var game = Push("A");
        Open(ScreenIDs.QUICK_MESSAGE_SCREEN, Constants.DataMessage, new QuickMessageData(LocalizationKeyEnum.CATEGORY_X, "<b>Bo</b>") { OnScreenDelay = 1 });
        Assert.True(game.HasFocus && game.Node.CatchesPointer);
        Assert.Equal("Scene <\u2060b>Bo<\u2060/b>", Stack.GetTopScreen()!.Node.FindDeep("Message")!.Get<Label>()!.Characters);
        Push("B");
        Wait(2);
        Assert.Equal("BA", Shown);
        Stack.OnBackButton();
        Wait();
        Assert.True(game.HasFocus);
    }

    [Theory]
    [InlineData("Garden birds", null, 3.5)]
    [InlineData("A rather long title of a level", "and more", 4.5)]
    [InlineData(null, null, 4)]
    public void A_title_is_written_stays_to_be_read_and_lets_the_game_go_on(string? title, string? second, double seconds)
    {
        Push("A");
        var calls = 0;
        Open(ScreenIDs.GAME_TITLE_SCREEN, Constants.DataCallback, () => { calls++; }, (Constants.DataName, title), (Constants.DataSubtitle, second));
        Wait(1);
        var text = string.Concat(Stack.GetTopScreen()!.Node.GetAllBelow<Label>().ConvertAll(label => label.Characters));
        Assert.StartsWith((title ?? "New scene") + second, text);
        Assert.Equal(0, calls);
        Wait(seconds);
        Assert.Equal((1, "A"), (calls, Shown));
    }

    [Fact]
    public void The_tutorial_covers_the_board_only_while_there_is_a_button_to_press()
    {
        Push("A");
        var closed = "";
        Tell(new OnBoardingMessageData { MessageLiteral = "One", Buttons = [new MessageButton(() => closed += "button", LocalizationKeyEnum.GOT_IT)] });
        Stack.GetTopScreen()!.Node.FindDeep("Background")!.Get<PressBeside>()!.Pressed!();
        Assert.Equal("button", closed);
        Stack.QueuePop();
        Wait();
        Tell(new OnBoardingMessageData { MessageLiteral = "Two", PosY = 300 });
        var screen = Stack.GetTopScreen()!;
        Assert.False(screen.Node.FindDeep("Background")!.Active || screen.Node.FindDeep("GotItButton")!.Active);
        Assert.True(Stack.GetScreen<ProbeScreen>(Id("A"))!.HasFocus);

        void Tell(OnBoardingMessageData message) => Open(ScreenIDs.MESSAGE_ON_BOARDING_SCREEN, Constants.DataMessage, message);
    }

    [Fact]
    public void A_balloon_goes_with_the_next_touch_or_after_a_while()
    {
        var game = Push("A");
        var gone = 0;
        Show(closesItself: false);
        Wait(8);
        App.Input.Press(Pointer.Mouse, default);
        Wait();
        Assert.Equal((1, "A"), (gone, Shown));
        Show(closesItself: true);
        Wait(6);
        Assert.Equal((2, "A"), (gone, Shown));
        Assert.True(game.HasFocus);

        void Show(bool closesItself) => Open(ScreenIDs.BALLON_POPUP, Constants.DataValue, new BalloonData
        {
            AnchorPoint = game.Node, AnchorPosition = Constants.UIPosition.TopLeft, MessageKey = LocalizationKeyEnum.RATE_APP,
            AllowAutoClose = closesItself, OnPopCallback = () => gone++,
        });
    }

    [Fact]
    public void A_balloon_stays_beside_what_it_points_at_in_every_window()
    {
        var button = new Node("Button", Push("A").Node).At(0.5f, 1).Sized(100, 100);
        Open(ScreenIDs.BALLON_POPUP, Constants.DataValue, new BalloonData
        {
            AnchorPoint = button, AnchorPosition = Constants.UIPosition.BottomCenter, MessageKey = LocalizationKeyEnum.RATE_APP,
        });
        CheckPlace();
        App.Screen.Resize(1280, 800);
        Wait();
        CheckPlace();
        // The play area is the same in a narrower window. What stands beside it isn't.
        App.Screen.Resize(900, 800);
        button.Position = new(-400, 0);
        Wait();
        CheckPlace();

        void CheckPlace()
        {
            var balloon = Stack.GetTopScreen()!.Node.FindDeep("Window")!.WorldRect;
            Assert.InRange(button.WorldRect.Center.X, balloon.Min.X, balloon.Max.X);
            Assert.InRange(button.WorldRect.Min.Y - balloon.Max.Y, 0, 100);
        }
    }

    [Fact]
    public void The_loading_screen_fills_its_bar_before_it_gives_the_game_back()
    {
        Stack.UseLoadingScreen = true;
        Stack.OnSceneChanged();
        Assert.False(Stack.IsLoadingScreenVisible);
        Stack.PushLoadingScreen();
        var game = Push("A");
        Assert.False(game.HasFocus);
        Wait();
        Stack.PopLoadingScreen();
        Assert.False(game.HasFocus);
        Wait(2);
        Assert.True(game.HasFocus);
        Assert.Equal("gained A", Happened[^1]);
    }

    private void Open(UIScreen.ID screen, string key, object value, params (string Key, object? Value)[] more)
    {
        var data = new UIScreen.Data((key, value));
        foreach (var (other, with) in more)
        {
            if (with != null)
                data.Add(other, with);
        }
        Stack.QueuePush(screen, data);
        Wait(0.5);
    }
}
