/*
 * Runs the board check over the shipped levels and looks at how their word counts follow one
 * another.
 */
using System.IO;
using Fernhollow.ContentCheck;

namespace Fernhollow.Game.Tests.Levels;

/// <summary>The levels that the game ships.</summary>
public class CampaignTests : GameTest
{
    [Fact]
    public void Every_board_is_a_joy() =>
        Assert.Empty(BoardsCheck.Run(Path.GetDirectoryName(LevelsCheck.Find(AppContext.BaseDirectory))!));

    [Fact]
    public void Nobody_can_tell_the_number_of_words_from_that_of_the_level_before()
    {
        var data = LevelContent.Current.SearchData;
        var repeats = 0;
        // Compares 39 pairs, from levels 21 and 22 to 59 and 60. Between 10 and 29 must be equal,
        // so neither repeating nor changing is a sure guess.
        for (var index = 22; index <= 60; index++)
            repeats += data.GetLevel(index)!.WordCount == data.GetLevel(index - 1)!.WordCount ? 1 : 0;
        Assert.InRange(repeats, 10, 29);
    }
}
