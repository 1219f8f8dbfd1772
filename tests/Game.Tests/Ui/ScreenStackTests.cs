using System.Numerics;

namespace Fernhollow.Game.Tests.Ui;

public sealed class ScreenStackTests : ScreenTest
{
    [Fact]
    public void Screens_come_and_go_one_after_the_other()
    {
        Stack.QueuePush(Id("A"));
        Assert.Equal("pushed A, gained A", TakeHappened());
        Stack.QueuePush(Id("B"));
        Stack.QueuePush(Id("C"));
        Assert.Equal("", TakeHappened());
        Wait();
        Assert.Equal("arrived A, lost A, pushed B, arrived B, lost B, pushed C, gained C, arrived C", TakeHappened());
        Assert.Equal("CBA", Shown);

        Stack.QueuePop(popped => Happened.Add($"answered {popped}"));
        Assert.Equal("lost C, gained B, popped C", TakeHappened());
        Wait();
        Assert.Equal("answered C", TakeHappened());

        Push("C");
        TakeHappened();
        Stack.QueuePopTo(Id("A"), include: true, popped => Happened.Add($"answered {popped}"));
        Wait();
        Assert.Equal("lost C, popped C, lost B, popped B, lost A, popped A, answered A", TakeHappened());
        Assert.Equal("", Shown);
    }

    [Fact]
    public void A_task_can_wait_for_a_screen_to_have_come_and_gone()
    {
        var visit = App.Routines.Start(Utilities._WaitForScreenToShowAndHide(Id("A")));
        Push("B");
        Push("A");
        Assert.True(visit.IsRunning);
        Push("C");
        Assert.False(visit.IsRunning);
    }

    [Fact]
    public void A_screen_can_ask_for_others_while_it_is_pushed()
    {
        Add("F", screen => screen.Pushing = _ =>
        {
            Stack.QueuePush(Id("A"));
            // By its turn another screen is in front: the request comes to nothing, and the screen in front gets its focus after all.
            Stack.QueuePop();
        });
        Push("F");
        Assert.Equal("pushed F, arrived F, lost F, pushed A, arrived A, gained A", TakeHappened());
        Assert.Equal("AF", Shown);
    }

    [Fact]
    public void A_screen_that_is_there_at_once_runs_what_it_asked_for_before_its_own_push_is_told()
    {
        Add("F", screen =>
        {
            screen._AnimationType = UIScreen.AnimationType.None;
            screen.Pushing = _ => Stack.QueuePush(Id("A"), instant: true);
        });
        Stack.QueuePush(Id("F"), callback: _ => Happened.Add("answered"));
        Assert.Equal("answered, arrived F, lost F, arrived A, pushed A, gained A, pushed F", TakeHappened());
        Assert.True(Stack.GetScreen<ProbeScreen>(Id("A"))!.HasFocus);
        Assert.False(Stack.GetScreen<ProbeScreen>(Id("F"))!.HasFocus);
    }

    [Fact]
    public void Every_caller_is_answered()
    {
        var answers = new List<string>();
        Stack.QueuePush(Id("A"), callback: screen =>
        {
            answers.Add($"{screen!.id}");
            Stack.QueuePush(Id("B"), callback: next => answers.Add($"{next!.id}"));
        });
        Wait();
        Stack.QueuePush(Id("A"), callback: screen => answers.Add(screen == null ? "refused" : "twice"));
        Stack.QueuePush(Id("Nowhere"), callback: screen => answers.Add(screen == null ? "missing" : "?"));
        Add("Broken", screen => screen.Pushing = _ => throw new InvalidOperationException("No data."));
        Stack.QueuePush(Id("Broken"), callback: screen => answers.Add(screen == null ? "broken" : "?"));
        Stack.QueuePush(Id("D"));
        Stack.QueuePush(Id("C"), callback: screen => answers.Add($"{screen!.id}"));
        Stack.QueuePush(Id("C"), callback: screen => answers.Add(screen == null ? "refused" : "twice"));
        Wait();
        Assert.Equal(["A", "B", "refused", "missing", "broken", "C", "refused"], answers);
        Assert.Equal("CDBA", Shown);
        Assert.Contains(Logged, entry => entry.Text.Contains("'Nowhere'"));
        Assert.Contains(Logged, entry => entry.Text.Contains("No data."));
        Assert.True(Stack.GetScreen<ProbeScreen>(Id("C"))!.HasFocus);
    }

    [Fact]
    public void What_fails_on_the_way_stops_nobody()
    {
        Add("K", screen => (screen.KeepCached, screen.Popping) = (true, () => throw new InvalidOperationException("No way out.")));
        Dispatcher.RegisterObserver<UIManager, ScreenFocusLostEvent>(new Listener(), _ => throw new InvalidOperationException("Not listening."));
        Push("A");
        Push("K");
        Stack.QueuePop(_ => Happened.Add("answered"));
        Wait();
        Assert.Equal("A", Shown);
        Assert.Contains("answered", Happened);
        Assert.True(Push("K").HasFocus);
        Assert.Equal("KA", Shown);
    }

    [Theory]
    [InlineData("B", true, "OA")]
    [InlineData("B", false, "OBA")]
    [InlineData("O", true, "CBA")]
    [InlineData("Nowhere", true, "OA")]
    public void An_overlay_stays_when_the_screens_under_it_leave(string target, bool include, string left)
    {
        Add("O", screen => screen.ExcludeFromPopTo = true);
        foreach (var name in new[] { "A", "B", "C", "O" })
            Push(name);
        Stack.QueuePopTo(Id(target), include);
        Wait(2);
        Assert.Equal(left, Shown);
        Assert.True(((ProbeScreen)Stack.GetTopScreen()!).HasFocus);
    }

    [Fact]
    public void A_passing_line_holds_nobody_back_who_leaves_and_asks_for_the_same_screen_again()
    {
        Add("O", screen => screen.IgnoreFocusMethods = true);
        var first = Push("A");
        Push("B");
        Push("O");
        Stack.OnBackButton();
        Wait(0.02);
        Assert.True(first.HasFocus && first.Node.CatchesPointer);
        Stack.QueuePush(Id("B"));
        Wait();
        Assert.Equal("BA", Shown);
    }

    [Fact]
    public void A_screen_that_waits_to_leave_can_be_asked_for_again()
    {
        Push("A");
        Push("B");
        Stack.QueuePopAll();
        Stack.QueuePush(Id("A"));
        Stack.QueuePush(Id("A"));
        Wait(2);
        Assert.Equal("A", Shown);
        Assert.True(Stack.GetScreen<ProbeScreen>(Id("A"))!.HasFocus);
    }

    [Fact]
    public void A_cached_screen_is_woken_and_a_second_copy_goes()
    {
        Add("K", screen => screen.KeepCached = true);
        // Both are asked for before the first one is there.
        Stack.QueuePush(Id("A"));
        Stack.QueuePush(Id("K"));
        Stack.QueuePush(Id("K"));
        Wait(2);
        var top = Stack.GetTopScreen()!;
        Stack.QueuePopTo(Id("A"), include: false);
        Wait(2);
        Assert.Equal("A", Shown);
        Assert.Single(Stack.AdjustmentContainer.Children, node => node.Name == "K");

        UIScreen.Data? handed = null;
        ((ProbeScreen)top).Pushing = data => handed = data;
        var bag = new UIScreen.Data();
        Stack.QueuePush(Id("K"), bag);
        Assert.Same(top, Stack.GetTopScreen());
        Assert.Same(bag, handed);
        Assert.Equal(1, ((ProbeScreen)top).Setups);
        Wait();
        Assert.Equal(1, top.Node.Opacity);
        Stack.QueuePop(instant: true);
        Stack.QueuePush(Id("K"), instant: true);
        Assert.Equal(1, top.Node.Opacity);
    }

    [Fact]
    public void Only_the_screen_in_front_takes_pointer_and_keys()
    {
        Add("Quiet", screen => screen.IgnoreFocusMethods = true);
        Add("B", screen => screen.KeepCached = true);
        Push("B", instant: true);
        Stack.QueuePop(instant: true);
        var below = Push("A");
        var button = new Node("Button", below.Node).Add<Button>();
        App.Input.Focus.Move(button);
        Push("Quiet");
        Assert.True(below.HasFocus);
        Assert.Same(button, App.Input.Focus.Current);
        Assert.True(Push("B").Node.CatchesPointer);
        Assert.Null(App.Input.Focus.Current);
        Stack.QueuePopTo(Id("Quiet"), include: true);
        Wait(2);

        App.Input.Focus.Move(button);
        Push("C");
        Assert.False(below.Node.CatchesPointer);
        Assert.Null(App.Input.Focus.Current);
        Stack.QueuePop();
        Wait();
        Assert.True(below.Node.CatchesPointer);
        Assert.Same(button, App.Input.Focus.Current);
    }

    /// <summary>Windows, full screens and overlays that come, go, hide each other and leave from below, in any order.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void Whatever_comes_and_goes_the_foremost_screen_can_be_used_and_is_seen(int seed)
    {
        var random = new Random(seed);
        Add("O", screen => screen.IgnoreFocusMethods = true);
        Add("Q", screen => (screen.IgnoreFocusMethods, screen.ExcludeFromPopTo) = (true, true));
        Add("P", screen => (screen.OverrideManagedSorting, screen.OverrideSortValue, screen.MultipleInstances) = (true, 20, true));
        Stack.SetCacheAllScreens(seed == 2);
        Push("A");
        for (var step = 0; step < 150; step++)
        {
            var name = Id($"{"ABCOQP"[random.Next(6)]}");
            if (random.Next(3) > 0)
                Stack.QueuePush(name, instant: random.Next(3) == 0);
            else if (random.Next(2) == 0)
                Stack.QueuePopTo(name, include: name != Id("A"));
            else if (Stack.GetScreen(name) is { } one && name != Id("A"))
                Stack.QueuePop(one);
            if (random.Next(3) == 0)
                continue;
            Wait(random.Next(2) == 0 ? 0.1 : 0.8);
            if (!Stack.IsManagerReady)
                continue;
            var shown = new List<ProbeScreen>();
            foreach (var node in Stack.AdjustmentContainer.Children)
            {
                if (node.ActiveInTree)
                    shown.Add(node.Get<ProbeScreen>()!);
            }
            var usable = shown.FindLast(screen => !screen.IgnoreFocusMethods)!;
            Assert.True(usable.HasFocus && usable.Node.CatchesPointer, $"step {step}: {usable.id} is dead in\n{Stack.DebugPrintStack()}");
            for (var i = 1; i < shown.Count; i++)
                Assert.True(shown[i].Node.Sorting!.Value.Order >= shown[i - 1].Node.Sorting!.Value.Order);
            Assert.DoesNotContain(shown, screen => screen != usable && !screen.IgnoreFocusMethods && screen.HasFocus);
        }
        Assert.DoesNotContain(Logged, entry => entry.Kind is LogKind.Error or LogKind.Exception);
    }

    [Fact]
    public void A_screen_that_never_arrives_or_leaves_is_named_and_the_others_go_on()
    {
        Add("Lost", screen => screen.Pushing = _ => screen.After(0.05f, () => screen.Node.Active = false));
        Add("Stuck", screen => screen.Popping = () => screen.After(0.05f, () => screen.Enabled = false));
        Push("A");
        Push("Lost");
        Stack.QueuePush(Id("Stuck"));
        Wait(12);
        Assert.Equal("StuckA", Shown);
        Stack.QueuePop();
        Stack.QueuePush(Id("B"));
        Wait(12);
        Assert.Equal("BA", Shown);
        Assert.Equal(2, Logged.FindAll(entry => entry.Kind == LogKind.Error && entry.Text.Contains("never reported")).Count);
        Assert.True(Stack.GetScreen<ProbeScreen>(Id("B"))!.HasFocus);
    }

    [Fact]
    public void What_a_visit_waits_for_ends_with_it()
    {
        var calls = "";
        Add("K", screen =>
        {
            screen.KeepCached = true;
            screen.Pushing = _ =>
            {
                screen.After(3, () => calls += "late");
                screen.Every(0.5f, () => calls += ".");
            };
        });
        Push("K");
        Stack.QueuePop();
        Wait();
        calls = "";
        Wait(4);
        Assert.Equal("", calls);
    }

    [Fact]
    public void A_second_visit_begins_at_the_top_and_without_the_keyboard()
    {
        ScrollView view = null!;
        Button last = null!;
        Add("K", screen =>
        {
            screen.KeepCached = true;
            var list = new Node("List", screen.Node).Sized(400, 500);
            var content = new Node("Content", list) { Pivot = new Vector2(0, 1) }.At(0, 1).Sized(400, 2000);
            last = new Node("Last", content).At(0.5f, 0).Sized(300, 100).Add<Button>();
            view = list.Add<ScrollView>(it => it.Content = content);
        });
        Push("K");
        view.Offset = view.Range;
        view.Velocity = new Vector2(0, -4000);
        App.Input.Focus.Move(last);
        Stack.QueuePop();
        Wait();
        Push("K");
        Assert.Equal(Vector2.Zero, view.Offset);
        Assert.Null(App.Input.Focus.Current);
    }

    [Fact]
    public void A_close_button_works_once_and_only_when_the_screen_has_arrived()
    {
        Push("A");
        Stack.QueuePush(Id("B"));
        Stack.OnBackButton();
        Wait();
        Assert.Equal("BA", Shown);
        var screen = Stack.GetTopScreen()!;
        screen.OnCloseButton();
        screen.OnCloseButton();
        Wait();
        Assert.Equal("A", Shown);

        // Asked to leave while others are on their way, it stays below them, and leaves when it is asked again.
        screen = Push("B");
        Stack.QueuePush(Id("C"));
        Stack.QueuePush(Id("D"));
        screen.OnCloseButton();
        Wait(2);
        while (Stack.GetTopScreen() != screen)
        {
            Stack.QueuePop();
            Wait();
        }
        screen.OnCloseButton();
        Wait();
        Assert.Equal("A", Shown);

        // So it does when a passing line was on its way, which leaves it the focus.
        Add("O", line => line.IgnoreFocusMethods = true);
        screen = Push("B");
        Push("C");
        Stack.QueuePop();
        Stack.QueuePush(Id("O"));
        screen.OnCloseButton();
        Wait(2);
        Assert.Equal("OBA", Shown);
        screen.OnCloseButton();
        Wait();
        Assert.Equal("A", Shown);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Nobody_gets_the_focus_behind_the_loading_screen(bool leavesByItself)
    {
        App.Templates.AddScreen(ScreenIDs.LOADING_SCREEN, node => node.Add(new ProbeScreen { Popping = () => Happened.Add("uncovers") }));
        (Stack.UseLoadingScreen, Stack.AutoPopLoadingScreen) = (true, leavesByItself);
        Stack.OnSceneChanged();
        Assert.True(Stack.IsLoadingScreenVisible);
        Push("A");
        Assert.Equal(leavesByItself ? "pushed A, uncovers, arrived A" : "pushed A, arrived A", TakeHappened());
        Assert.False(Stack.GetScreen<ProbeScreen>(Id("A"))!.HasFocus);
    }

    [Fact]
    public void Screens_that_sleep_lift_no_other_over_the_popups()
    {
        Stack.SetCacheAllScreens(true);
        for (var i = 0; i < 40; i++)
        {
            Add($"Old{i}");
            Stack.QueuePush(Id($"Old{i}"), instant: true);
            Stack.QueuePop(instant: true);
        }
        Push("A");
        Stack.QueuePush(ScreenIDs.THEME_SCREEN);
        Assert.True(Stack.GetTopScreen()!.Node.Sorting!.Value.Order > Stack.GetScreen(Id("A"))!.Node.Sorting!.Value.Order);
    }

    [Fact]
    public void On_the_weakest_machines_every_screen_is_there_at_once()
    {
        App.Device.MemoryMegabytes = 1500;
        new Node("QualityManager").Add<QualityManager>(quality => quality._MinimumScreenAnimationsLevel = QualityLevel.Low);
        QualityManager.Instance.Initialize();
        Stack.QueuePush(Id("A"));
        Wait(0.05);
        Assert.Equal("arrived A, pushed A, gained A", TakeHappened());
        Stack.QueuePop();
        Wait(0.05);
        Assert.Equal("", Shown);
    }

    [Fact]
    public void The_last_screens_are_remembered()
    {
        Assert.Equal("", Stack.GetLastTwoScreens());
        Push("A", instant: true);
        Assert.Equal("A", Stack.GetLastTwoScreens());
        foreach (var name in "BCDE")
            Push($"{name}", instant: true);
        Assert.Equal("E;D", Stack.GetLastTwoScreens());
    }

    private sealed class Listener : IFluxObserver;
}
