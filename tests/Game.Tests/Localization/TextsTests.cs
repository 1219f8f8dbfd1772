/*
 * Checks the shipped texts against what the game's code expects of them. The constructor loads a
 * LocalizationDatabase, and the tests walk its languages. Two tests go by the inherited log, so a
 * logged complaint fails them; the two theories look at the shape of single texts, where words are
 * picked by position or a line is broken at a mark.
 */
namespace Fernhollow.Game.Tests.Localization;

/// <summary>The texts that ship with the game, in every language.</summary>
public sealed class TextsTests : GameTest
{
    private readonly LocalizationDatabase _texts;

    public TextsTests() => _texts = new LocalizationDatabase(App);

    [Fact]
    public void Every_key_has_an_English_text_and_every_translation_fits_it()
    {
        // Only the English table is checked for completeness; None is the one key that may lack a
        // text.
        var english = _texts.GetLocalization("en").Data;
        foreach (var key in Enum.GetValues<LocalizationKeyEnum>())
            Assert.True(key == LocalizationKeyEnum.None || english.ContainsKey(key), $"{key} has no English text.");
        // The translations aren't compared here. That they fit rests on the log having stayed
        // empty since the database was loaded.
        Assert.Empty(Logged);
    }

    [Fact]
    public void Letters_have_every_look_in_every_language()
    {
        foreach (var (code, _) in _texts.Localizations)
        {
            // CurrentFontData follows the current language, so the switch has to come before the
            // looks are applied. The range [1..] leaves out the lowest enum value.
            LocalizationManager.Instance.ChangeLanguage(code);
            foreach (var key in Enum.GetValues<FontKeyEnum>()[1..])
                LocalizationManager.CurrentFontData.Apply(key, new Node("Label").Add<Label>());
        }
        Assert.Empty(Logged);
    }

    /// <summary>The game colours one word of these texts, counted from 0.</summary>
    [Theory]
    [InlineData(LocalizationKeyEnum.NEW_CATEGORY, 1, "")]
    [InlineData(LocalizationKeyEnum.HIGHLIGHT_EFFECT, 2, "{0}")]
    [InlineData(LocalizationKeyEnum.FAN_EFFECT, 2, "{0}")]
    [InlineData(LocalizationKeyEnum.BOMB_EFFECT, 2, "{0}")]
    [InlineData(LocalizationKeyEnum.AVATAR_UNLOCK, 3, "{0}")]
    [InlineData(LocalizationKeyEnum.PLAY_CHALLENGE, 1, "")]
    public void The_word_in_colour_is_there_in_every_language(LocalizationKeyEnum key, int word, string holds)
    {
        foreach (var (code, language) in _texts.Localizations)
        {
            // A language without the key is passed over. Words are cut at single spaces, so word 2
            // needs at least three of them. An empty holds is contained in any word, which leaves
            // the word count as the whole check.
            if (language.Data.TryGetValue(key, out var text))
                Assert.True(text.Split(' ') is var words && words.Length > word && words[word].Contains(holds), $"{code}: {text}");
        }
    }

    /// <summary>The line is broken behind the exclamation mark, and the countdown stands below.</summary>
    [Theory]
    [InlineData(LocalizationKeyEnum.DAILY_REWARD_TIME_LEFT)]
    [InlineData(LocalizationKeyEnum.DAILY_REWARD_TIME_UNTIL)]
    [InlineData(LocalizationKeyEnum.MISSIONS_AVAILABLE_UNTIL)]
    [InlineData(LocalizationKeyEnum.MISSIONS_BEGIN)]
    public void A_call_stands_before_the_countdown_in_every_language(LocalizationKeyEnum key)
    {
        foreach (var (code, language) in _texts.Localizations)
        {
            // The pattern wants exactly two parts, so a text with no exclamation mark fails, and
            // so does one with two. The {0} has to be in the second part.
            if (language.Data.TryGetValue(key, out var text))
                Assert.True(text.Split('!') is [_, var below] && below.Contains("{0}"), $"{code}: {text}");
        }
    }
}
