namespace Fernhollow.Game.Tests.Boards;

public class BoardCreatorTests : GameTest
{
    [Fact]
    public void A_seed_gives_the_same_board_for_ever()
    {
        var board = Make(new BoardConfig { rows = 6, cols = 6, words = ["BADGER", "MOSS", "OWL", "FERN"], extraWords = ["FOX"] });
        Assert.Equal("BADGER OWLczw lFXmfM gEOdOu fRFScp oNSxsh", Lines(board));
    }

    [Fact]
    public void Every_word_can_be_read_where_it_was_placed()
    {
        for (var seed = 1; seed <= 50; seed++)
        {
            var board = Make(new BoardConfig { rows = 8, cols = 7, words = ["LANTERN", "BADGER", "STEPS", "GLOW", "PATH", "GATE"], extraWords = ["TEA"] }, seed);
            Assert.Equal(6, board.words.Count);
            foreach (var placement in (List<Board.WordPlacement>)[.. board.wordPlacements, .. board.extraWordPlacements])
            {
                for (var i = 0; i < placement.word.Length; i++)
                    Assert.Equal(placement.word[i], board.boardCharacters[placement.CellOf(i).row * board.cols + placement.CellOf(i).col].character);
            }
            Assert.DoesNotContain(board.boardCharacters, cell => cell.character == Board.BlankChar);
        }
    }

    [Fact]
    public void Words_are_cleaned_and_repeated_or_empty_ones_left_out()
    {
        var config = new BoardConfig { rows = 9, cols = 9, words = ["", "Tree", "ICE-CREAM", "TREE", " - "], extraWords = ["", "SNOW-MAN"] };
        var board = Make(config);
        Assert.Equal(["ICECREAM", "Tree"], board.words);
        Assert.Equal(["SNOWMAN"], board.extraWords);
    }

    [Fact]
    public void The_grid_grows_once_for_a_word_that_is_too_long()
    {
        var fits = new BoardConfig { rows = 4, cols = 4, words = ["BROOK", "OWL"] };
        Assert.Equal(["BROOK", "OWL"], Make(fits).words);
        Assert.Equal((5, 5), (fits.rows, fits.cols));

        // The other words are there all the same, and no more time is spent on it.
        var never = new BoardConfig { rows = 4, cols = 4, words = ["LANTERN", "OWL"], retries = 100 };
        Assert.Equal(["OWL"], Make(never).words);
        Assert.Equal((5, 5), (never.rows, never.cols));
    }

    [Fact]
    public void Without_a_limit_of_time_words_move_until_all_have_a_place()
    {
        // They fill the grid, so all have to lie side by side.
        var full = new BoardConfig { rows = 4, cols = 4, words = ["FERN", "MOSS", "BARK", "LEAF"], extraWords = ["OWL"], algoTimeoutInMilliseconds = 0 };
        var worker = new BoardCreatorWorker(full);
        worker.Run();
        Assert.Null(worker.CompletedBoard);
        Assert.Equal("Could not place all the words on the board", worker.Error);

        full.extraWords = [];
        for (var seed = 1; seed <= 20; seed++)
            Assert.Equal(["LEAF", "BARK", "MOSS", "FERN"], Make(full, seed).words);
    }

    [Fact]
    public void Without_a_limit_of_time_attempts_can_be_counted()
    {
        var config = new BoardConfig { rows = 3, cols = 3, words = ["OWL", "FERN"], numSamplesToGenerate = 5, clock = new EffortClock { CellsPerMillisecond = 1 } };
        config.algoTimeoutInMilliseconds = config.algoAdjustInMilliseconds = 0;
        Assert.Equal(["OWL"], Make(config).words);
        Assert.Equal(5 * 2 * 9, config.clock.ElapsedMilliseconds);
    }

    [Fact]
    public void A_board_that_does_not_please_is_made_anew_a_few_times()
    {
        var seen = new List<Board>();
        var config = new BoardConfig { rows = 5, cols = 5, words = ["OWL"], retries = 3, isGood = board => { seen.Add(board); return false; } };
        var last = Make(config);
        Assert.Equal(3, seen.Count);
        Assert.DoesNotContain(last, seen);

        // One that says something unkind is only taken when there seem to be no others.
        var tries = 0;
        config.isFair = _ => ++tries == 8;
        Make(config);
        Assert.Equal(8, tries);
    }

    [Fact]
    public void Only_the_latest_order_is_delivered_and_on_the_main_thread()
    {
        var delivered = new List<string>();
        BoardCreator.CreateBoard(new BoardConfig { rows = 5, cols = 5, words = ["OWL"] }, board => delivered.Add(board!.words[0]));
        BoardCreator.CreateBoard(new BoardConfig { rows = 5, cols = 5, words = ["FOX"] }, board =>
        {
            delivered.Add(board!.words[0]);
            Assert.True(App.IsMainThread);
            BoardCreator.CreateBoard(new BoardConfig { words = null! }, none => delivered.Add(none == null ? "none" : "some"));
        });
        Assert.Empty(delivered);
        new HeadlessHost(App).AdvanceUntil(() => delivered.Count == 2);
        Assert.Equal(["FOX", "none"], delivered);
        Assert.Single(Logged);
    }

    private static Board Make(BoardConfig config, int seed = 1)
    {
        config.detRandom = new DeterministicRandom(seed);
        var worker = new BoardCreatorWorker(config);
        worker.Run();
        Assert.Equal("", worker.Error);
        return worker.CompletedBoard!;
    }

    internal static string Lines(Board board)
    {
        var lines = "";
        foreach (var cell in board.boardCharacters)
            lines += cell.col == 0 && cell.row > 0 ? $" {cell.character}" : cell.character;
        return lines;
    }
}
