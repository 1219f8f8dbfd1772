using System.IO;

namespace Fernhollow.Game.Tests.Ui;

/// <summary>How the game's buttons answer and what they say, in two small languages.</summary>
public sealed class ButtonTests : IDisposable
{
    private readonly TemporaryFolder _content = new();
    private readonly App _app;
    private readonly Node _root;

    public ButtonTests()
    {
        Write("en", """ "PLAY_LEVEL_X": "play  level {0}", "LEVEL_X_SHORT": "Lv. {0}", "HINT": "Hint" """);
        Write("de", """ "PLAY_LEVEL_X": "Stufe {0} spielen", "LEVEL_X_SHORT": "St. {0}" """);
        _app = new App(new AppOptions { ContentFolder = _content.FullPath, DataFolder = _content.FullPath });
        _root = new Node("Root").Stretch();
    }

    public void Dispose()
    {
        _app.Dispose();
        _content.Dispose();
    }

    [Fact]
    public void A_button_that_is_not_available_answers_in_another_way()
    {
        var answers = new List<string>();
        var hint = Kit.CommandButton(_root, "Hint", CommandButtonType.Hint, "Magnifier", ButtonColor.Blue);
        hint.Initialize(LocalizationKeyEnum.HINT);
        hint.SetNotInteractableCallback(() => answers.Add("locked"));
        hint.AddOnClickListener(() => answers.Add("used"));
        hint.UpdateValues(25, 0, showStack: false, plusSign: true);
        Assert.Equal("+ 25", hint._CostLabel!.Text);
        Click(hint);

        hint.LockButton(LocalizationKeyEnum.LEVEL_X_SHORT, "24");
        hint.UpdateValues(10, 3, showStack: true);
        Assert.False(hint._CostContainer!.Active || hint._StackContainer!.Active);
        Assert.Equal("Lv. 24", hint._PadlockLabel!.Text);
        LocalizationManager.Instance.ChangeLanguage("de");
        Assert.Equal("St. 24", hint._PadlockLabel.Text);
        Click(hint);

        hint.UnlockButton();
        hint.UpdateValues(10, 3, showStack: true);
        Assert.Equal((false, true, "3"), (hint._CostContainer!.Active, hint._StackContainer!.Active, hint._StackLabel!.Text));
        Click(hint);
        Assert.Equal(["used", "locked", "used"], answers);
    }

    [Theory]
    [InlineData(-1, false, "Play Level <color=#EE6A52>24</color>", "Stufe 24 <color=#EE6A52>spielen</color>")]
    [InlineData(0, false, "<color=#EE6A52>Play</color> Level 24", "<color=#EE6A52>Stufe</color> 24 spielen")]
    [InlineData(1, true, "Play <color=#EE6A52>Level</color> <color=#EE6A52>24</color>", "Stufe <color=#EE6A52>24</color> <color=#EE6A52>spielen</color>")]
    public void A_caption_has_its_capitals_and_colours_in_every_language(int index, bool andAllBehind, string english, string german)
    {
        var button = Kit.TextButton(_root, "Play", "");
        button.Initialize(LocalizationKeyEnum.PLAY_LEVEL_X, FontKeyEnum.None, index, "#EE6A52", andAllBehind, "24");
        Assert.Equal(english, button.Text);
        LocalizationManager.Instance.ChangeLanguage("de");
        Assert.Equal(german, button.Text);

        button.Node.DestroyNow();
        LocalizationManager.Instance.ChangeLanguage("en");
        Assert.Equal(german, button.Text);
    }

    [Fact]
    public void A_button_that_has_slept_through_a_change_of_language_wakes_up_in_the_new_one()
    {
        var window = new Node("Window", _root, active: false);
        var button = Kit.TextButton(window, "Play", LocalizationKeyEnum.PLAY_LEVEL_X);
        LocalizationManager.Instance.ChangeLanguage("de");
        window.Active = true;
        Assert.StartsWith("Stufe", button.Text);
    }

    [Fact]
    public void A_sound_of_a_click_is_heard_once_however_often_the_button_is_wired()
    {
        var button = Kit.TextButton(_root, "Play", "");
        var sound = button.Node.Add<ClickCounter>();
        _app.Step();
        button.AddOnClickListener(null);
        button.AddOnClickListener(null);
        button.AddOnClickListener(null, clearEvents: true);
        Click(button);
        Assert.Equal(1, sound.Clicks);
    }

    private void Click(UIButton button)
    {
        button.Button.Click();
        for (var i = 0; i < 30; i++)
            _app.Step();
    }

    private void Write(string code, string texts) => _content.Write(
        $"texts/{code}.json", $$"""{ "name": "{{code}}", "game": ["", ""], "texts": { "All": { {{texts}} } } }""");

    private sealed class ClickCounter : AutoPlay
    {
        public int Clicks { get; private set; }

        protected override void OnStart() => AddAction(AutoPlayType.Click, () => Clicks++);
    }
}
