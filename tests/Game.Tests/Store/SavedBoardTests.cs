/*
 * Checks when a saved board may be continued. Boards are kept by level and language, and one comes
 * back only if it is unfinished and its words match the level's, apart from spaces.
 */
namespace Fernhollow.Game.Tests.Store;

public sealed class SavedBoardTests : StoreTest
{
    private readonly WSBoard _level = new() { ID = "7", Words = ["ICE CREAM", "PEAR"], GridSize = new GridSize(9, 9) };

    [Fact]
    public void An_unfinished_board_comes_back_however_its_words_are_written()
    {
        Vor.UserData.SaveGameState("7", "en", MakeBoard("ICECREAM", "PEAR"));
        Assert.Equal("ICECREAM", Store.GetSavedBoard(_level)?.words[0]);
        Vor.ConfigData.CurrentLanguage = "de";
        Assert.Null(Store.GetSavedBoard(_level));

        // What is begun and won in another language leaves it alone.
        Vor.UserData.SaveGameState("7", "de", MakeBoard("ICECREAM", "PEAR"));
        // Winning removes the board of the current language, German here, so the English one is
        // found again below.
        Vor.UserData.RegisterGameSuccess("7", 0, updatePoints: false);
        Assert.Null(Store.GetSavedBoard(_level));
        Vor.ConfigData.CurrentLanguage = "en";
        Assert.NotNull(Store.GetSavedBoard(_level));
    }

    [Fact]
    public void A_board_that_cant_go_on_gives_way_to_a_new_one()
    {
        var finished = MakeBoard("ICECREAM", "PEAR");
        finished.foundWords = ["PEAR", "ICECREAM"];
        // A finished board, one with another word and one with an invisible character in a word
        // are all refused, but stay saved.
        foreach (var board in (Board[])[finished, MakeBoard("ICECREAM", "PLUM"), MakeBoard("ICECREAM", "PE\u200BAR")])
        {
            Vor.UserData.SaveGameState("7", "en", board);
            Assert.Null(Store.GetSavedBoard(_level));
            Assert.Single(Vor.UserData.SavedBoards);
        }

        var broken = MakeBoard("ICECREAM", "PEAR");
        // Words without placements can't be restored, so this board is deleted and the failure
        // reported.
        broken.wordPlacements.Clear();
        Vor.UserData.SaveGameState("7", "en", broken);
        Assert.Null(Store.GetSavedBoard(_level));
        Assert.Empty(Vor.UserData.SavedBoards);
        Assert.Contains("ERROR_LOADING_SAVED_BOARD 7 en", Heard.Sorted());
    }

    private static Board MakeBoard(params List<string> words) => new()
    {
        rows = 9, cols = 9, words = words,
        wordPlacements = words.ConvertAll(word => new Board.WordPlacement { word = word, horizontalDirection = 1 }),
    };
}
