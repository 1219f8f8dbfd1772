using System.IO;
using Fernhollow.Engine;
using Kestrelkit.Localization;

namespace Fernhollow.Game.Tests.Localization;

/// <summary>The texts that ship with the game, in every language.</summary>
public sealed class TextsTests : IDisposable
{
    private readonly App _app = new();
    private readonly List<string> _complaints = [];
    private readonly LocalizationDatabase _texts;

    public TextsTests()
    {
        _app.Log.Written += entry => _complaints.Add(entry.Text);
        _texts = new LocalizationDatabase(_app);
    }

    public void Dispose() => _app.Dispose();

    [Fact]
    public void Every_key_has_an_English_text_and_every_translation_fits_it()
    {
        var english = _texts.GetLocalization("en").Data;
        foreach (var key in Enum.GetValues<LocalizationKeyEnum>())
            Assert.True(key == LocalizationKeyEnum.None || english.ContainsKey(key), $"{key} has no English text.");
        Assert.Empty(_complaints);
    }

    /// <summary>The game colours one word of these texts, counted from 0, or breaks the line behind their first sentence.</summary>
    [Theory]
    [InlineData(LocalizationKeyEnum.NEW_CATEGORY, 1, "")]
    [InlineData(LocalizationKeyEnum.HIGHLIGHT_EFFECT, 2, "{0}")]
    [InlineData(LocalizationKeyEnum.FAN_EFFECT, 2, "{0}")]
    [InlineData(LocalizationKeyEnum.BOMB_EFFECT, 2, "{0}")]
    [InlineData(LocalizationKeyEnum.AVATAR_UNLOCK, 3, "{0}")]
    [InlineData(LocalizationKeyEnum.PLAY_CHALLENGE, 1, "")]
    [InlineData(LocalizationKeyEnum.DAILY_REWARD_TIME_LEFT, 1, "")]
    [InlineData(LocalizationKeyEnum.DAILY_REWARD_TIME_UNTIL, 1, "")]
    [InlineData(LocalizationKeyEnum.MISSIONS_AVAILABLE_UNTIL, 1, "")]
    public void The_word_in_colour_is_there_in_every_language(LocalizationKeyEnum key, int word, string holds)
    {
        foreach (var (code, language) in _texts.Localizations)
        {
            if (language.Data.TryGetValue(key, out var text))
                Assert.True(text.Split(' ') is var words && words.Length > word && words[word].Contains(holds), $"{code}: {text}");
        }
    }
}
