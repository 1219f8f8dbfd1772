using System.Globalization;
using Fernhollow.Game.Tests.Store;

namespace Fernhollow.Game.Tests.Ui;

public sealed class DictionaryScreenTests : LevelTest
{
    protected override bool ShowsBoard => true;

    private string Definition => Host.Find("Definition/Text")!.Get<Label>()!.Characters;

    [Fact]
    public void Found_words_are_explained_one_after_the_other_and_can_be_reported()
    {
        Store.SetCampaignLevel(11);
        Start(12);
        Find(2);
        Assert.NotNull(Host.Find("DictionaryButton"));
        UIManager.Instance.QueuePush(ScreenIDs.DICTIONARY_SCREEN);
        Host.Advance(1);
        var words = Store.GetFoundWords(sortAlphabetically: true);
        Assert.Equal(2, Host.Find("Level/Words")!.Children.Count);
        Assert.Null(Host.Find("Extra"));

        Host.Tap(Host.Find($"Level/Words/{words[1]}")!);
        Host.Advance(1);
        var second = Definition;
        Host.Tap(Host.Find("FoundWords/Line/Next")!);
        Host.Advance(1);
        Assert.StartsWith("1. (", second, StringComparison.Ordinal);
        Assert.StartsWith("1. (", Definition, StringComparison.Ordinal);
        Assert.NotEqual(second, Definition);

        Host.Tap(Host.Find("ReportErrorButton")!);
        Host.Advance(1);
        var dictionary = UIManager.Instance.GetScreen(ScreenIDs.DICTIONARY_SCREEN)!;
        Assert.Equal(0, dictionary.Node.Opacity);
        Host.Tap(Host.Find("Meaning")!);
        Host.Advance(1);
        Assert.StartsWith("Thank you", Host.Find("Message")!.Get<Label>()!.Characters, StringComparison.Ordinal);
        Host.Advance(2);
        Assert.Equal((true, 1), (UIManager.Instance.IsTopScreen(ScreenIDs.DICTIONARY_SCREEN), dictionary.Node.Opacity));

        // Asked for again while it is still leaving.
        UIManager.Instance.QueuePop();
        UIManager.Instance.QueuePush(ScreenIDs.DICTIONARY_SCREEN);
        Host.Advance(1);
        Assert.Equal(2, Host.Find("Level/Words")!.Children.Count);
    }

    [Fact]
    public void Words_stand_in_the_order_of_their_own_alphabet()
    {
        var before = CultureInfo.CurrentCulture;
        // Where CH is a letter behind H.
        CultureInfo.CurrentCulture = new CultureInfo("cs");
        Store.Record.allWordsFound.AddRange(["HEAT", "CHILLY", "SNOW"]);
        Assert.Equal(["CHILLY", "HEAT", "SNOW"], Store.GetFoundWords(sortAlphabetically: true));
        CultureInfo.CurrentCulture = before;
    }
}
