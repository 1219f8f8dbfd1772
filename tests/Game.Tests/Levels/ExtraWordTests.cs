/*
 * Checks when ExtraWordPicker gives a level bonus words and which ones it may take. The choice
 * follows the settings, the size of the board and a seed.
 */
namespace Fernhollow.Game.Tests.Levels;

public class ExtraWordTests : LevelDataTest
{
    [Fact]
    public void A_level_gets_bonus_words_when_it_is_its_turn()
    {
        // With a board of 6, hedgehogs is too long, and OWL is already a word of the level.
        Write("en/bonus-words.txt", "owl\nfox\nelm\nbee\nhedgehogs\nlast");
        Vor.Initialize(autoRemoteFetch: false);
        var settings = Vor.extra_words;
        settings.is_available = true;
        settings.availability_conditions = new Availability();
        (settings.interval, settings.min_board_size, settings.min_extra_words, settings.max_extra_words) = (3, 5, 2, 2);
        PlayProgress.Source = new OneLevelDone();
        var data = Read();

        var words = Choose(3, 6);
        Assert.Equal(2, words.Count);
        Assert.DoesNotContain("OWL", words);
        Assert.DoesNotContain("HEDGEHOGS", words);
        // The same seed must choose the same words again.
        Assert.Equal(words, Choose(3, 6));
        Assert.Empty(Choose(4, 6));
        Assert.Empty(Choose(3, 4));
        Assert.Empty(Choose(3, -1));
        // Two levels are now required, but the player has done one. forceAdd gets past this and
        // past the maximum of 2.
        settings.availability_conditions.levels = 2;
        Assert.Empty(Choose(3, 6));
        Assert.Equal(6, Choose(3, 6, forceAdd: true).Count);

        List<string> Choose(int level, int boardSize, bool forceAdd = false) =>
            ExtraWordPicker.InitializeExtraWords(data, level, ["OWL"], 7, boardSize, category: null, seed: level, forceAdd);
    }
}
