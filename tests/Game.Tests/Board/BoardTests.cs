using System.Text.Json.Nodes;
using static Quillfeather.ZozeVezari.Board;

namespace Fernhollow.Game.Tests.Boards;

public class BoardTests
{
    [Fact]
    public void Cells_of_words_are_marked_also_on_a_turned_board_and_those_of_bonus_words_are_not()
    {
        var board = new Board { rows = 2, cols = 3, words = ["OWL"], extraWords = ["FOX"] };
        for (var cell = 0; cell < 6; cell++)
            board.boardCharacters.Add(new BoardCharacters { character = "OWLFOX"[cell], row = cell / 3, col = cell % 3 });
        // The last letter lies outside.
        board.wordPlacements.Add(new WordPlacement { word = "OWL", startingPosition = new Position(0, 1), horizontalDirection = 1 });
        board.extraWordPlacements.Add(new WordPlacement { word = "FOX", startingPosition = new Position(1, 0), horizontalDirection = 1 });

        board.ProcessBoard();

        Assert.Equal([0, 1, 1, 0, 0, 0], board.boardUtility.ConvertAll(mark => mark.character));
        Assert.True(board.IsValidBoard());

        board.boardUtility[3].character = BoardUtility.BlownAway;
        board.Turn();
        Assert.Equal("XOFLWO", string.Concat(board.boardCharacters.ConvertAll(cell => cell.character)));
        Assert.Equal([0, 0, 0, 1, 1, 0], board.boardUtility.ConvertAll(mark => mark.character));
        Assert.Equal(new Position(0, 0), board.extraWordPlacements[0].CellOf(2));

        board.wordPlacements[0].word = "owl";
        Assert.False(board.IsValidBoard());
    }

    [Fact]
    public void A_bonus_word_is_kept_once()
    {
        var board = new Board { words = ["OWL"] };
        board.AddFoundExtraWord("FOX");
        board.AddFoundExtraWord("FOX");
        Assert.Equal(["FOX"], board.extraWords);
        Assert.Equal(["FOX"], board.foundExtraWords);
        Assert.Equal(["OWL"], board.GetWords());
    }

    [Fact]
    public void Boards_of_the_first_saved_games_can_be_read()
    {
        var board = new Board { words = ["KEPT"] };
        board.FromJson(null);
        Assert.Equal(["KEPT"], board.words);

        board.FromJson(JsonNode.Parse("""
            {
              "rows": 2, "cols": 3, "words": ["OWL"], "foundWords": ["OWL"],
              "boardCharacters": [["O", "W", "L"], ["A", "B", "C"]],
              "boardUtility": [[1, 1, 1], [0, 2, 0]],
              "wordPlacements": [{ "word": "OWL", "row": 0, "col": 2, "h": -1, "v": 0 }]
            }
            """));

        Assert.Equal("OWLABC", string.Concat(board.boardCharacters.ConvertAll(cell => cell.character)));
        Assert.Equal((1, 1, BoardUtility.BlownAway), (board.boardUtility[4].row, board.boardUtility[4].col, board.boardUtility[4].character));
        Assert.Equal(("OWL", new Position(0, 2), -1),
            (board.wordPlacements[0].word, board.wordPlacements[0].startingPosition, board.wordPlacements[0].horizontalDirection));
        Assert.Equal(-1, board.difficultyIndex);
        Assert.Empty(board.highlightedWords);
    }
}
