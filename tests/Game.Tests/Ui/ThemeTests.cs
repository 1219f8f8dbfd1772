namespace Fernhollow.Game.Tests.Ui;

public sealed class ThemeTests : ScreenTest
{
    private readonly List<string> _announced = [];

    public ThemeTests()
    {
        Dispatcher.RegisterObserver<GameStore, ChangedThemeEvent>(this, it => _announced.Add($"{it.NewTheme}"));
        Dispatcher.RegisterObserver<GameStore, BackgroundVisiblityChangedEvent>(this, it => _announced.Add($"visible {it.Visible}"));
        Dispatcher.RegisterObserver<GameStore, DynamicBackgroundSwitchedEvent>(this, _ => _announced.Add("dynamic"));
        Dispatcher.RegisterObserver<GameStore, CustomBackgroundSwitchedEvent>(this, _ => _announced.Add("custom"));
    }

    [Fact]
    public void A_theme_is_worn_by_all_at_once_and_softly()
    {
        var label = new Node("Ink").Add(new Label("ink"));
        label.Node.Themed(new ThemeColors("#000000", "#808080", "#FFFFFF"));
        var moon = new Node("Moon");
        label.Node.Get<ThemeElement>()!.Dark.ObjectBG = moon;
        label.Node.Get<ThemeElement>()!.UpdateElement();
        Assert.Equal((Color.Black, false), (label.Color, moon.Active));

        Dispatcher.Dispatch(new ChangedThemeEvent(Theme.Dark));
        Assert.Equal((Theme.Dark, Color.White, true), (Vor.ConfigData.CurrentTheme, label.Color, moon.Active));
        Assert.NotNull(App.Scenes.FindFirst<Afterimage>());
        Wait();
        Assert.Null(App.Scenes.FindFirst<Afterimage>());
    }

    [Fact]
    public void A_weak_machine_and_a_low_battery_get_the_simpler_surface()
    {
        ShapeStyle glass = new("#FFFFFF", "#000000"), paper = new("#FFFFFF");
        var shape = new Node("Window").Add(new Shape(paper));
        shape.Node.Add<QualityThemeElement>(element =>
        {
            element.Nature.MaterialBG = glass;
            var alternative = element.AlternativeOf(Theme.Nature);
            (alternative.MaterialBG, alternative.SwitchMaterialOnBatterySaving, alternative.MinimumQualityLevel) = (paper, true, QualityLevel.Medium);
        });
        Assert.Equal(glass, shape.Style);
        Dispatcher.Dispatch(new SwitchBatterySavingSettingEvent());
        Assert.Equal(paper, shape.Style);
        Dispatcher.Dispatch(new SwitchBatterySavingSettingEvent());
        Assert.Equal(glass, shape.Style);
        var quality = new Node("Quality").Add<QualityManager>();
        quality.Initialize();
        quality.SetQualityLevel(QualityLevel.Low);
        Assert.Equal(paper, shape.Style);
    }

    [Fact]
    public void The_panel_wears_a_theme_at_once_and_tells_of_the_background_when_it_closes()
    {
        Stack.QueuePush(ScreenIDs.THEME_SCREEN);
        Wait();
        var panel = App.Scenes.FindFirst<ThemesPanel>()!;
        Press(panel._BackgroundButton);
        // After a look at the places, the switch is where it was left.
        panel.OnScreenPush();
        Assert.False(panel._BackgroundButton.IsOn);
        Press(panel._ThemeButtons[(int)Theme.Light]);
        Assert.Equal(["Light"], TakeAnnounced());
        Assert.Equal([false, true, false], panel._ThemeButtons.ConvertAll(button => button.IsOn));

        Press(panel._BackgroundButton);
        Dispatcher.Dispatch(new QueueCustomBackgroundSwitchedEvent("3_2"));
        Press(panel._BackgroundButton);
        Dispatcher.Dispatch(new QueueDynamicBackgroundSwitchedEvent());
        Assert.Equal((true, ""), (Vor.ConfigData.DynamicBackgroundOn, Vor.ConfigData.CustomBackgroundIDInUse));
        Assert.Empty(_announced);
        Stack.QueuePop();
        Wait();
        Assert.Equal(["visible False", "dynamic"], TakeAnnounced());
        Assert.False(Vor.ConfigData.BackgroundOn);

        Stack.QueuePush(ScreenIDs.THEME_SCREEN);
        Wait();
        Assert.False(panel._BackgroundButton.IsOn);
        Stack.QueuePop();
        Wait();
        Assert.Empty(_announced);

        // The game is closed while the panel is open.
        Stack.QueuePush(ScreenIDs.THEME_SCREEN);
        Wait();
        Press(panel._BackgroundButton);
        App.Quit();
        Assert.True(Vor.ConfigData.BackgroundOn);
    }

    [Fact]
    public void The_panel_names_the_background_that_was_chosen()
    {
        Dispatcher.Dispatch(new QueueDynamicBackgroundSwitchedEvent());
        Assert.Equal((false, "1_1"), (Vor.ConfigData.DynamicBackgroundOn, Vor.ConfigData.CustomBackgroundIDInUse));
        Stack.QueuePush(ScreenIDs.THEME_SCREEN);
        Wait();
        var panel = App.Scenes.FindFirst<ThemesPanel>()!;
        var place = LevelContent.Current.SearchData.GetChapters()[0].SubChapters[0].Title.GetTitle();
        Assert.StartsWith(place, panel._BackgroundChangeText.Characters, StringComparison.Ordinal);
        Assert.Equal((true, "Change Background"), (panel._BackgroundChangeButton.Button.Interactable, panel._BackgroundChangeButton.Text));
    }

    [Fact]
    public void There_is_no_choice_in_a_level_that_has_a_background_of_its_own()
    {
        GameStore.Instance.PlayWith(GameStore.Instance.DailyGameManager);
        Stack.QueuePush(ScreenIDs.THEME_SCREEN);
        Wait();
        Assert.True(App.Scenes.FindFirst<ThemesPanel>()!._BackgroundChangeButton.Button.Interactable);
        Stack.QueuePop();
        App.Templates.AddScreen(ScreenIDs.GAME_SCREEN, static node => node.Add<EmptyScreen>());
        Stack.QueuePush(ScreenIDs.GAME_SCREEN);
        Stack.QueuePush(ScreenIDs.THEME_SCREEN);
        Wait();
        var panel = Stack.GetTopScreen()!.Node.GetBelow<ThemesPanel>()!;
        Assert.Equal((false, "Not Available"), (panel._BackgroundChangeButton.Button.Interactable, panel._BackgroundChangeButton.Text));
        Assert.Equal("Daily challenge background", panel._BackgroundChangeText.Characters);
    }

    private void Press(UIButton button)
    {
        button.Button.Click();
        Wait(0.5);
    }

    private List<string> TakeAnnounced()
    {
        List<string> announced = [.. _announced];
        _announced.Clear();
        return announced;
    }
}
