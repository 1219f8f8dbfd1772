namespace Fernhollow.Game.Tests.Boards;

public class FillerTests
{
    [Theory]
    [InlineData(1, "ABÉ", "É")]
    [InlineData(2, "ABÄÖÜ", "ÄÖ")]
    [InlineData(0, "ABC", "")]
    [InlineData(3, "", "")]
    public void Accented_letters_are_never_missing_while_there_is_room(int cells, string alphabet, string expected)
    {
        for (var seed = 0; seed < 20; seed++)
        {
            var letters = BoardCharacterFiller.GenerateRandomCharacters(cells, Letters(alphabet, seed));
            Assert.Equal(alphabet.Length > 0 ? cells : 0, letters.Length);
            foreach (var letter in letters)
                Assert.Contains(letter, alphabet);
            if (expected.Length > 0)
                Assert.True(Array.TrueForAll(letters, letter => letter > 127));
        }
    }

    [Theory]
    [InlineData(0, 5, 0, "")]
    [InlineData(2, 5, 4, "OWLAEIU")]
    [InlineData(7, 5, 10, "OWLAEIU")]
    [InlineData(1, 4, 2, "OWLAEIU")]
    [InlineData(-5, 5, 10, "QXZJKWVABCDEFGHIMNPRSTUY")]
    public void A_share_of_the_filler_follows_the_difficulty(int delta, int range, int draws, string pool)
    {
        var board = new Board { rows = 1, cols = 13 };
        for (var col = 0; col < 13; col++)
            board.boardCharacters.Add(new Board.BoardCharacters { character = col < 3 ? "OWL"[col] : '.', col = col });
        board.wordPlacements.Add(new Board.WordPlacement { word = "OWL", horizontalDirection = 1 });
        var letters = Letters("ABCDEFGHIJKLMNOPQRSTUVWXYZ", 5);

        BoardCharacterFiller.ApplyDifficultyToBoard(board, ["OWL"], letters, delta, -range, range);

        Assert.Equal("OWL", string.Concat(board.boardCharacters.GetRange(0, 3).ConvertAll(cell => cell.character)));
        Assert.All(board.boardCharacters.GetRange(3, 10), cell => Assert.True(cell.character == '.' || pool.Contains(cell.character)));
        var expected = new DeterministicRandom(5);
        for (var i = 0; i < 2 * draws; i++)
            expected.Next();
        Assert.Equal(expected.Next(), letters.detRandom.Next());
    }

    private static BoardConfig Letters(string alphabet, int seed) =>
        new() { randomCharacters = alphabet, detRandom = new DeterministicRandom(seed) };
}

public class KindLettersTests
{
    [Fact]
    public void Nothing_unkind_can_be_read_between_the_words()
    {
        // The word itself may hold it; the letters around it may not.
        var unkind = new UnkindWords(string.Join('\n', UnkindWords.Mark("bad"), UnkindWords.Mark("bab"), UnkindWords.Mark("dab")));
        var board = new Board { rows = 6, cols = 6 };
        for (var cell = 0; cell < 36; cell++)
            board.boardCharacters.Add(new Board.BoardCharacters { character = cell < 6 ? "BADGER"[cell] : "BAD"[cell % 3], row = cell / 6, col = cell % 6 });
        board.wordPlacements.Add(new Board.WordPlacement { word = "BADGER", horizontalDirection = 1 });

        KindLetters.Choose(board, unkind, new BoardConfig { randomCharacters = "ABCDEF", detRandom = new DeterministicRandom(1) });

        Assert.Equal("BADGER", string.Concat(board.boardCharacters.GetRange(0, 6).ConvertAll(cell => cell.character)));
        var found = WSBoard.GetWordPlacement(board, "BAD")!;
        Assert.Equal((new Position(0, 0), 1, 0), (found.startingPosition, found.horizontalDirection, found.verticalDirection));
        Assert.Null(WSBoard.GetWordPlacement(board, "BAB"));
        board.boardCharacters[0].character = '.';
        Assert.Null(WSBoard.GetWordPlacement(board, "BAD"));
    }

    [Fact]
    public void No_word_stands_on_a_board_twice()
    {
        var board = Lines("OWL", "LWO", "WOL");
        board.wordPlacements.Add(new Board.WordPlacement { word = "OWL", horizontalDirection = 1 });
        Assert.Equal("OWL", KindLetters.FindUnkind(board, new UnkindWords(""))?.word);

        KindLetters.Choose(board, new UnkindWords(""), new BoardConfig { randomCharacters = "OWL", detRandom = new DeterministicRandom(1) });
        Assert.Null(KindLetters.FindUnkind(board, new UnkindWords("")));
    }

    [Theory]
    [InlineData("RAT", true)]
    [InlineData("CAR", false)]
    public void Words_may_not_cross_so_that_they_say_something_unkind(string unkind, bool isSaid)
    {
        // CAR is a word and may say what it likes. R and AT are two, and together they say RAT.
        var board = Lines("CR", "AA", "RT");
        board.wordPlacements.Add(new Board.WordPlacement { word = "CAR", verticalDirection = 1 });
        board.wordPlacements.Add(new Board.WordPlacement { word = "R", startingPosition = new Position(0, 1), verticalDirection = 1 });
        board.wordPlacements.Add(new Board.WordPlacement { word = "AT", startingPosition = new Position(1, 1), verticalDirection = 1 });
        Assert.Equal(isSaid, KindLetters.FindUnkindCrossing(board, new UnkindWords(UnkindWords.Mark(unkind))) != null);
    }

    [Theory]
    [InlineData("RAT", 1, false)]
    [InlineData("RAT", -1, true)]
    [InlineData("TAT", -1, false)]
    public void A_word_that_is_unkind_when_turned_round_runs_forward(string word, int direction, bool isSaid)
    {
        var letters = direction > 0 ? word : WordChecks.GetReversedWord(word);
        var board = Lines(letters);
        board.wordPlacements.Add(new Board.WordPlacement { word = word, startingPosition = new Position(0, direction > 0 ? 0 : 2), horizontalDirection = direction });
        Assert.Equal(isSaid, KindLetters.FindUnkindCrossing(board, new UnkindWords(UnkindWords.Mark("TAR"))) != null);
    }

    private static Board Lines(params string[] lines)
    {
        var board = new Board { rows = lines.Length, cols = lines[0].Length };
        for (var row = 0; row < board.rows; row++)
        {
            for (var col = 0; col < board.cols; col++)
                board.boardCharacters.Add(new Board.BoardCharacters { character = lines[row][col], row = row, col = col });
        }
        return board;
    }
}
