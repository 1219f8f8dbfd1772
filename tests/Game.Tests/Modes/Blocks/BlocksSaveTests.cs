using static Fernhollow.Game.Tests.Modes.Blocks.BlocksWalls;

namespace Fernhollow.Game.Tests.Modes.Blocks;

public class BlocksSaveTests : GameTest
{
    [Fact]
    public void A_level_comes_back_as_it_was_left()
    {
        Vor.Initialize(autoRemoteFetch: false);
        var data = BlocksGameData.Load("blocks_data");
        var level = Save("S..Y/CATS", "CAT SAYS", found: "");
        level.language = "en";
        level.tileHints["CAT"] = 1;
        data.SaveGameState(5, level);
        data.Save(false);

        Restart();
        Vor.Initialize(autoRemoteFetch: false);
        data = BlocksGameData.Load("blocks_data");
        var saved = data.GetSavedBoard(5)!;
        Assert.Equal("S..Y/CATS", Draw(saved.boardData));
        Assert.Equal(1, saved.tileHints["CAT"]);

        // Another language has a wall of its own on the same floor.
        Vor.ConfigData.CurrentLanguage = level.language = "de";
        Assert.Null(data.GetSavedBoard(5));
        data.SaveGameState(5, level);
        Assert.Same(level, data.GetSavedBoard(5));
        data.DeleteBoard(5);
        Vor.ConfigData.CurrentLanguage = "en";
        Assert.Same(saved, data.GetSavedBoard(5));
    }

    [Fact]
    public void The_first_floor_begins_with_the_wall_of_its_writer_unless_it_has_begun()
    {
        Vor.Initialize(autoRemoteFetch: false);
        var data = BlocksGameData.Load("blocks_data");
        var first = PreparedBlocksLevel.ReadAll("""
            { "level_save_data": [{ "words_in_level": ["CAT", "SUN"], "found_words": "SUN,,", "time": -3,
              "letter_hints": [{ "key": "CAT", "value": 0 }, { "key": "CAT", "value": 1 }],
              "board_data": { "rows": 2, "cols": 2, "grid": [["C", "A"], ["T", "-"]] } }] }
            """)[0];
        data.LoadSavedBoard(first, overrideLevelNumber: 1);
        var level = data.GetSavedBoard(1)!;
        Assert.Equal("T./CA", Draw(level.boardData));
        Assert.Equal(["SUN"], level.foundLevelWords);
        Assert.Equal((0, 1), (level.time, level.letterHints["CAT"]));
        Assert.True(BlocksBoard.CanPlay(level));

        data.LoadSavedBoard(first, overrideLevelNumber: 1);
        Assert.Same(level, data.GetSavedBoard(1));
    }
}
