using Fernhollow.Game.Tests.Store;

namespace Fernhollow.Game.Tests.Ui;

public sealed class LanguageScreenTests : LevelTest
{
    private static string Language => Vor.ConfigData.CurrentLanguage;

    private static string Spoken => LocalizationManager.Instance.CurrentLanguageCode;

    protected override bool ShowsBoard => true;

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void A_language_is_heard_at_once_and_taken_back_unless_it_is_confirmed(int layout)
    {
        Vor.init_language.layout_type = layout;
        Open();
        Choose("Deutsch");
        Assert.Equal(("de", "de"), (Language, Spoken));
        UIManager.Instance.OnBackButton();
        Host.Advance(1);
        Assert.Equal(("en", "en"), (Language, Spoken));

        Host.Tap(Host.Find("LanguageButton")!);
        Host.Advance(1);
        Choose("Deutsch");
        Host.Tap(Host.Find("ConfirmButton")!);
        Host.Advance(1);
        Assert.Equal(("de", 1), (Language, UIManager.Instance.GetScreen(ScreenIDs.SETTINGS_SCREEN)!.Node.Opacity));
    }

    [Fact]
    public void Another_language_leads_home_from_a_level()
    {
        Start(4);
        Open();
        Choose("Deutsch");
        Host.Tap(Host.Find("ConfirmButton")!);
        Assert.True(Host.AdvanceUntil(() => UIManager.Instance.IsTopScreen(ScreenIDs.HOME_SCREEN), 5));
        Host.Advance(1);
        Assert.False(UIManager.Instance.ExistsInStack(ScreenIDs.GAME_SCREEN) || Store.InGameMode || AudioManager.Instance.AreEffectsMuted);
        Assert.True(Vor.ConfigData.SoundEffectsOn);
        Start(4);
    }

    /// <summary>Nobody shall take another language for lost progress, and who has none hears nothing of it.</summary>
    [Theory]
    [InlineData(0, 0, false)]
    [InlineData(0, 5, true)]
    [InlineData(1, 0, false)]
    [InlineData(1, 5, true)]
    public void Whoever_has_a_trail_reads_that_it_waits(int layout, int levels, bool isTold)
    {
        Vor.init_language.layout_type = layout;
        Store.SetCampaignLevel(levels);
        Open();
        var texts = UIManager.Instance.GetTopScreen()!.Node.GetAllBelow<Label>().FindAll(static label => label.Node.ActiveInTree).ConvertAll(static label => label.Text);
        Assert.Equal(isTold, texts.Contains(LocalizationManager.Instance.GetTextValue(LocalizationKeyEnum.LANGUAGE_SUBTITLE)));
    }

    private void Open()
    {
        var english = Host.App.Content.Text("texts/en.json")!;
        LocalizationManager.Instance.Database.Add("de", english.Replace("\"name\": \"English\"", "\"name\": \"Deutsch\""), Assert.Fail);
        UIManager.Instance.QueuePush(ScreenIDs.SETTINGS_SCREEN);
        Host.Advance(1);
        Host.Tap(Host.Find("LanguageButton")!);
        Host.Advance(1);
    }

    private void Choose(string name)
    {
        if (Host.Find("MoreButton") is { } more)
        {
            Host.Tap(more);
            Host.Advance(1);
        }
        var list = Host.Find("AllLanguages")!.Get<ListView>()!;
        foreach (var row in list.Rows)
        {
            if (row.Find("Label")!.Get<Label>()!.Text == name)
                Assert.True(Host.Tap(row));
        }
        Host.Advance(0.5);
    }
}
