/*
 * Checks how texts are chosen by key and language, filled with numbers and put on labels. The
 * constructor writes five small language files, starts an app on that folder and collects what it
 * logs. A test may write further languages before it first needs the texts. ChangeLanguage picks
 * the current one and tells the callbacks, through which labels follow. What a language lacks is
 * taken from English, so the English file here has each text that is used.
 */
using System.IO;
using static Kestrelkit.Localization.LocalizationKeyEnum;

namespace Fernhollow.Game.Tests.Localization;

/// <summary>How texts are found and shown, with a few small languages of their own.</summary>
public sealed class LocalizationTests : IDisposable
{
    private readonly TemporaryFolder _content = new();
    private readonly List<string> _complaints = [];
    private readonly App _app;

    public LocalizationTests()
    {
        // The form after the colon is chosen by the number in place 0, so 1 gives "1 coin" and 2
        // gives "2 coins".
        Write("en", """ "CANCEL": "Cancel", "LEVEL_X": "Level {0}", "TIME": "time", "PLAY": "Play", "COINS_X": "{0} {0:coin|coins}" """);
        // The empty LEVEL_X counts as not translated. A raw string keeps both backslashes, so the
        // text holds a backslash and an n, which a label turns into a line break.
        Write("tr", """ "CANCEL": "iptal", "LEVEL_X": "", "TIME": "<size=80%>i</size>\\nkinci" """);
        Write("pt-br", """ "CANCEL": "Cancelar" """);
        Write("sv", """ "CANCEL": "Avbryt" """, """ "disabled": true, """);
        Write("ar", """ "TIME": "12:30" """, """ "rightToLeft": true, """);
        _app = new App(new AppOptions { ContentFolder = _content.FullPath, DataFolder = _content.FullPath });
        // Each entry is collected, whatever its kind, so a plain message would also break a check
        // for a single complaint. What the app logs while it is being made comes too early for
        // this list.
        _app.Log.Written += entry => _complaints.Add(entry.Text);
    }

    /// <summary>
    /// Looked up on each use rather than kept in a field, so tests use the manager that is current
    /// once the constructor has made the app.
    /// </summary>
    private static LocalizationManager Texts => LocalizationManager.Instance;

    public void Dispose()
    {
        _app.Dispose();
        _content.Dispose();
    }

    [Theory]
    [InlineData("pt-br", "pt-br")]
    [InlineData("PT-BR", "pt-br")]
    [InlineData("xx", "en")]
    [InlineData("sv", "en")]
    [InlineData(null, "en")]
    public void Changes_to_a_language_that_is_offered_or_else_to_English(string? asked, string current)
    {
        // Starting from Turkish makes the move to English a real change, also in the cases that
        // fall back to it.
        Texts.ChangeLanguage("tr");
        var changes = 0;
        Texts.RegisterCallback(() => changes++);

        Texts.ChangeLanguage(asked);
        // The second call asks for what is already current, so the callback must not run again and
        // the count stays 1.
        Texts.ChangeLanguage(asked);

        Assert.Equal((current, 1), (Texts.CurrentLanguageCode, changes));
    }

    /// <summary>
    /// Each expected part is a number followed by the letter of its form. In Russian, 21 takes the
    /// first form like 1, but 11 and 111 take the third, and in Polish 21 takes the third. Where a
    /// text has fewer forms than the language, as with a|b in Russian, the last one serves for the
    /// rest, so 5 gives b.
    /// </summary>
    [Theory]
    [InlineData("en", "a|b", "0b 1a 2b 11b 21b")]
    [InlineData("pt-br", "a|b", "0a 1a 2b")]
    [InlineData("ru", "a|b|c", "0c 1a 2b 5c 11c 12c 21a 22b 111c 112c")]
    [InlineData("ru", "a|b", "1a 2b 5b")]
    [InlineData("pl", "a|b|c", "1a 2b 5c 12c 21c 22b")]
    [InlineData("sl", "a|b|c|d", "1a 2b 3c 5d 101a 104c")]
    [InlineData("lt", "a|b|c", "1a 2b 9b 10c 11c 12c 21a 22b")]
    [InlineData("ro", "a|b|c", "0b 1a 2b 19b 20c 101b 120c")]
    [InlineData("ar", "a|b|c|d|e|f", "0a 1b 2c 3d 10d 11e 99e 100f 103d")]
    public void A_word_agrees_with_its_number(string code, string forms, string expected)
    {
        Texts.Database.Add(code, $$"""{ "name": "{{code}}", "game": ["", ""], "texts": { "": { "LEVEL_X": "{0}{0:{{forms}}}" } } }""", _complaints.Add);
        // A change to the current language does nothing, so another one comes first and the new
        // text is then surely picked up.
        Texts.ChangeLanguage(code == "en" ? "tr" : "en");
        Texts.ChangeLanguage(code);

        // one[..^1] cuts off the letter, so "21a" passes "21" and the text must give back "21a".
        // The number goes in as a string, and the form is still found.
        Assert.Equal(expected, string.Join(' ', Array.ConvertAll(expected.Split(' '), one => Texts.GetTextValue(LEVEL_X, one[..^1]))));
        // What is missing is English, and so are its forms.
        if (code != "en")
            Assert.Equal("1 coin, 21 coins", $"{Texts.GetTextValue(COINS_X, 1)}, {Texts.GetTextValue(COINS_X, 21)}");
        Assert.Empty(_complaints);
    }

    [Fact]
    public void What_is_not_translated_is_English()
    {
        Texts.ChangeLanguage("tr");

        Assert.Equal("iptal", Texts.GetTextValue(CANCEL));
        Assert.Equal("iptal", Texts.GetTextValue("CANCEL"));
        Assert.Equal("Play", Texts.GetTextValue(PLAY));
        // The Turkish text is empty, so the English one is used, and the number is filled into
        // that.
        Assert.Equal("Level 7", Texts.GetTextValue(LEVEL_X, 7));
        // An unknown key gives an empty text here, whereas a label shows the key itself.
        Assert.Equal("", Texts.GetTextValue("NO_SUCH_TEXT"));
    }

    [Fact]
    public void Lists_the_languages_that_are_ready_by_their_own_names()
    {
        // A copied file has a name that is no language code. It is left out with a complaint,
        // while the disabled sv is left out silently.
        Write("sv copy", "");
        Assert.Equal([("ar", "AR"), ("en", "EN"), ("pt-br", "PT-BR"), ("tr", "TR")], Texts.GetSupportedLanguages());
        Assert.StartsWith("texts/sv copy.json is left out", Assert.Single(_complaints));
        Assert.True(Texts.IsLanguageSupported("PT-BR"));
        Assert.False(Texts.IsLanguageSupported("sv"));
        Assert.Equal(("Game", "tr"), Texts.GetInGameLocalizedAppName("TR"));
    }

    /// <summary>
    /// The cases are a place that English doesn't have, an open brace, an unknown key, a key in two
    /// groups and a file that breaks off. The first four cost one text, the last costs the whole
    /// language.
    /// </summary>
    [Theory]
    [InlineData("""{ "name": "DE", "game": ["", ""], "texts": { "": { "LEVEL_X": "Stufe {1}" } } }""", "LEVEL_X has other places")]
    [InlineData("""{ "name": "DE", "game": ["", ""], "texts": { "": { "LEVEL_X": "Stufe {0" } } }""", "LEVEL_X has a brace")]
    [InlineData("""{ "name": "DE", "game": ["", ""], "texts": { "": { "LEVLE_X": "Stufe" } } }""", "LEVLE_X is no text")]
    [InlineData("""{ "name": "DE", "game": ["", ""], "texts": { "": { "PLAY": "Los" }, "-": { "PLAY": "Los" } } }""", "PLAY is there twice")]
    [InlineData("""{ "name": "DE", """, "texts/de.json is left out")]
    public void Leaves_out_what_does_not_fit_and_says_so(string german, string complaint)
    {
        _content.Write("texts/de.json", german);

        Texts.ChangeLanguage("de");

        // In none of the cases is there a usable German LEVEL_X, so the English one is shown and
        // the game goes on.
        Assert.Equal("Level 3", Texts.GetTextValue(LEVEL_X, 3));
        Assert.Contains(complaint, Assert.Single(_complaints, text => text.StartsWith("texts/de.json", StringComparison.Ordinal)));
    }

    [Fact]
    public void A_language_has_as_many_wordings_of_a_text_as_it_likes()
    {
        // The empty wording is skipped silently, and the one without {0} is dropped with a
        // complaint. Three of the five remain.
        Write("de", """ "LEVEL_X": ["Stufe {0}", "", "Bei {0}", "Ohne Zahl", "Nun {0}"] """);
        Texts.ChangeLanguage("de");

        Assert.Contains("LEVEL_X has other places", Assert.Single(_complaints));
        // The turn wraps around at the number of usable wordings: with three of them, turn 3 is
        // the first again.
        Assert.Equal(["Stufe {0}", "Bei {0}", "Nun {0}", "Stufe {0}"], Array.ConvertAll([0, 1, 2, 3], turn => Texts.GetWording(LEVEL_X, turn)));
        Assert.Equal("Stufe 5", Texts.GetTextValue(LEVEL_X, 5));
        Assert.Equal("Play", Texts.GetWording(PLAY, 7));
    }

    [Fact]
    public void Upper_case_follows_the_language_and_spares_tags_and_line_breaks()
    {
        Texts.ChangeLanguage("tr");
        var label = new Node("Label").Add<Label>();

        label.SetLocalizedText(TIME, toUpper: true);
        // Small i becomes İ in Turkish, but the letters inside the tags stay small, or the tag
        // would no longer be the one that was written.
        Assert.Equal("<size=80%>İ</size>\nKİNCİ", label.Text);

        // The arguments are put in before the change to capitals, so iki is changed as well.
        label.SetLocalizedTextLiteral("bir {0}", toUpper: true, args: "iki");
        Assert.Equal("BİR İKİ", label.Text);
    }

    [Fact]
    public void A_label_shows_the_name_of_an_unknown_text_and_keeps_numbers_readable_from_the_right()
    {
        var label = new Node("Label").Add<Label>();
        label.SetLocalizedText("NO_SUCH_TEXT");
        Assert.Equal("NO_SUCH_TEXT", label.Text);

        Texts.ChangeLanguage("ar");
        label.SetLocalizedText(TIME);
        // The text keeps its digits in the written order, and the direction is passed on by a flag
        // of its own.
        Assert.Equal(("12:30", true), (label.Text, label.RightToLeft));
    }

    [Fact]
    public void Labels_follow_the_language_until_they_are_gone()
    {
        var single = new Node("Single").Add<Label>();
        single.Node.Add<LocalizationAutoUpdater>(text => (text.Key, text.Params) = (LEVEL_X, ["5"]));
        var joined = new Node("Joined").Add<Label>();
        joined.Node.Add<LocalizationCompositeAutoUpdater>(text => (text.KeyList, text.Format) = ([CANCEL, PLAY], "{0} - {1}"));
        // The updaters are set up on a step, so the labels have no text from them before it. A
        // later change of language reaches them at once, without a step.
        _app.Step(0.1f);
        Assert.Equal(("Level 5", "Cancel - Play"), (single.Text, joined.Text));

        Texts.ChangeLanguage("pt-br");
        Assert.Equal("Cancelar - Play", joined.Text);

        // The text stays at its last value after this. In Turkish it would read "iptal - Play" if
        // the updater were still called.
        joined.Node.DestroyNow();
        Texts.ChangeLanguage("tr");
        Assert.Equal("Cancelar - Play", joined.Text);
    }

    [Fact]
    public void A_language_can_have_letters_that_look_different()
    {
        // Languages that name no fonts use Default. In a set of looks, None serves for the keys
        // that the set doesn't list.
        WriteFonts("Default", """{ "ROBOTO_SLAB_MEDIUM": { "Weight": "SemiBold", "Shadow": 2 } }""");
        WriteFonts("Thin", """{ "None": { "Weight": "Regular" }, "ROBOTO_MEDIUM_OUTLINE": { "Outline": 4 } }""");
        Write("de", """ "PLAY": "Los" """, """ "fonts": "Thin", """);
        var label = new Node("Label").Add<Label>();
        label.Node.Add<LocalizationAutoUpdater>(text => (text.Key, text.FontKey) = (PLAY, FontKeyEnum.ROBOTO_SLAB_MEDIUM));
        _app.Step(0.1f);
        Assert.Equal((FontWeight.SemiBold, 2), (label.Weight, label.Shadow!.Blur));

        Texts.ChangeLanguage("de");
        // Thin has no ROBOTO_SLAB_MEDIUM, so its None applies, and the shadow of the former look
        // has to go.
        Assert.Equal((FontWeight.Regular, null), (label.Weight, label.Shadow));
        label.UpdateLocalizedFont(FontKeyEnum.ROBOTO_MEDIUM_OUTLINE);
        // The look with an outline gives no weight, and Bold shows that it doesn't take the
        // Regular of None.
        Assert.Equal((FontWeight.Bold, 4), (label.Weight, label.Outline!.Width));

        Texts.ChangeLanguage("en");
        // Default has neither this key nor None, so there is a complaint and the label keeps the
        // SemiBold that the change to English has just given it.
        label.UpdateLocalizedFont(FontKeyEnum.ROBOTO_MEDIUM_OUTLINE);
        Assert.StartsWith("Font data not initialized!", Assert.Single(_complaints));
        Assert.Equal(FontWeight.SemiBold, label.Weight);
    }

    /// <summary>Also those texts that ask for no look.</summary>
    [Fact]
    public void Every_text_is_written_in_the_font_that_a_language_brings()
    {
        // A real font file under another name serves as a second family, whose name is the part
        // before the dash.
        File.Copy(Path.Combine(AppContext.BaseDirectory, "fonts", "OpenSans-Bold.ttf"), _content.PathOf("Wide-Bold.ttf"));
        _app.Typography.Add(new FontFamily("Wide", _content.FullPath));
        WriteFonts("Wide", """{ "None": { "Font": "Wide" } }""");
        WriteFonts("Lost", """{ "None": { "Font": "Fraktur" } }""");
        Write("ar", "", """ "fonts": "Wide", """);
        Write("de", "", """ "fonts": "Lost", """);
        Texts.ChangeLanguage("ar");
        Assert.Equal("Wide", _app.Typography.Family.Name);
        // The font is not known, so the app goes back to its usual family instead of staying with
        // Wide from the language before.
        Texts.ChangeLanguage("de");
        Assert.Contains("no font 'Fraktur'", Assert.Single(_complaints));
        Assert.Equal("OpenSans", _app.Typography.Family.Name);
        // Goes through Arabic once more, so that the return to English really has a font to undo.
        Texts.ChangeLanguage("ar");
        Texts.ChangeLanguage("en");
        Assert.Equal("OpenSans", _app.Typography.Family.Name);
    }

    /// <summary>
    /// The name is what a language file gives under "fonts".
    /// </summary>
    private void WriteFonts(string name, string looks) => _content.Write($"texts/fonts/{name}.json", looks);

    /// <summary>
    /// The text before "game" is put in as it stands, so it has to end with a comma. With two
    /// dollar signs, values go in double braces and single ones are plain JSON.
    /// </summary>
    private void Write(string code, string texts, string more = "") => _content.Write(
        $"texts/{code}.json",
        $$"""{ "name": "{{code.ToUpperInvariant()}}", {{more}} "game": ["Game", "{{code}}"], "texts": { "All": { {{texts}} } } }""");
}
