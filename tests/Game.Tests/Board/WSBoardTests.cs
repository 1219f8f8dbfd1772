using Tallowmere.ZozeVezari.DataV2;

namespace Fernhollow.Game.Tests.Boards;

public class WSBoardTests : GameTest
{
    [Fact]
    public void A_board_laid_out_by_hand_is_used_unless_chance_is_asked_for()
    {
        var plan = new Board.WordPlacement { word = "", startingPosition = new Position(0, 3), verticalDirection = 1 };
        var level = new WSBoard
        {
            GridSize = new GridSize(3, 3),
            Words = ["OWLS"],
            HandLaidBoards = new WSData_Progression { FullManualLevels = { [7] = new WSData_FullManualLevel([plan, plan]) } },
        };
        var isMade = false;
        level.GenerateBoard(7, made => isMade = made);

        var board = level.GetBoard()!;
        Assert.True(isMade);
        Assert.Equal((4, 4), (board.rows, board.cols));
        Assert.Equal("OWLS", string.Concat(board.boardCharacters.FindAll(cell => cell.col == 3).ConvertAll(cell => cell.character)));
        Assert.Equal((int)Board.WordDirection.Down, level.GetWordDirection("OWLS"));
        Assert.Single(board.wordPlacements);
        Assert.Equal("", plan.word);

        level.GenerateBoard(7, _ => { }, forceRandom: true);
        Assert.False(level.IsGenerated());
    }

    [Theory]
    [InlineData("ACROSS", "DOWN", "ASLANT", 1, 1, 1, true)]
    [InlineData("ACROSS", "DOWN", "ASLANT", 3, 1, 2, false)]
    [InlineData("ACROSS", "DOWN", "ASLANT", 4, 2, 4, true)]
    [InlineData("ACROSS", "DOWN", "ASLANT", 2, 0, 2, false)]
    public void A_good_board_has_words_in_all_directions(string across, string down, string aslant, int horizontal, int vertical, int diagonal, bool isGood)
    {
        var board = new Board();
        Add(across, horizontal, 0, -1);
        Add(down, vertical, 1, 0);
        Add(aslant, diagonal, -1, 1);
        Assert.Equal(isGood, WSBoard.IsAGoodBoard(board));

        void Add(string word, int count, int row, int column)
        {
            for (var i = 0; i < count; i++)
            {
                board.words.Add(word);
                board.wordPlacements.Add(new Board.WordPlacement { word = word, verticalDirection = row, horizontalDirection = column });
            }
        }
    }

    [Fact]
    public void The_search_for_balance_is_shorter_on_wide_grids()
    {
        int[] columns = [1, 3, 5, 6, 9, 11, 12, 14, 21, 23];
        Assert.Equal([11, 10, 10, 9, 8, 7, 6, 5, 1, 0], Array.ConvertAll(columns, WSBoard.RetriesFor));
    }

    [Fact]
    public void A_board_that_fails_is_tried_once_more_without_bonus_words_before_the_caller_hears_of_it()
    {
        var answers = new List<bool>();
        // A bonus word that is no word makes the search fail.
        var level = new WSBoard { GridSize = new GridSize(5, 5), Words = ["OWL"], ExtraWords = [null!] };
        level.GenerateBoard(1, answers.Add);
        new HeadlessHost(App).AdvanceUntil(() => answers.Count == 1);
        Assert.Equal([true], answers);
        Assert.Contains(Logged, entry => entry.Text.Contains("tried once more"));

        level.GridSize = new GridSize(-5, 5);
        level.GenerateBoard(1, answers.Add);
        new HeadlessHost(App).AdvanceUntil(() => answers.Count == 2);
        Assert.Equal([true, false], answers);
        Assert.False(level.IsGenerated());
    }

    [Theory]
    [InlineData(60, 3, "LANTERN GLOW BADGER PATH STEPS GATE", "BADGERS TEALLNP IHROAIG NIAWNAS PATHTTN AUOEEGT YARPRHW KVSLNPF")]
    [InlineData(1, 0, "CAFÉ THÉ OWL", "QVOTXEB GTMJESH IFTÉDAE BSDHEVK PIZEÉÉT OWLMBFI HGNCPAW OAKJSCT")]
    public void A_seed_gives_a_level_the_same_letters_for_ever(int seed, int delta, string words, string letters)
    {
        Vor.Initialize(autoRemoteFetch: false);
        Vor.DynamicDifficultyData.SetDelta("en", delta);
        var level = new WSBoard { GridSize = new GridSize(7, 8), Words = [.. words.Split(' ')], ExtraWords = ["TEA", "OAK"] };
        Assert.Equal(letters, BoardCreatorTests.Lines(level.GenerateBoardNow(seed)!));
    }

    [Fact]
    public void The_words_of_a_board_keep_the_order_in_which_the_level_tells_them()
    {
        var board = new WSBoard { GridSize = new GridSize(8, 9), Words = ["JAM", "ICE CREAM", "TEA", "TOAST"] }.GenerateBoardNow(3)!;
        Assert.Equal(["JAM", "ICECREAM", "TEA", "TOAST"], board.words);
        Assert.Equal(board.words, board.wordPlacements.ConvertAll(placement => placement.word));
    }

    [Fact]
    public void Difficulty_changes_the_letters_between_the_words_and_nothing_else()
    {
        Vor.Initialize(autoRemoteFetch: false);
        var level = new WSBoard { GridSize = new GridSize(8, 9), Words = ["OWL", "FERN", "BADGER"] };
        var usual = level.GenerateBoardNow(3)!;
        Vor.DynamicDifficultyData.SetDelta("en", -5);
        var easy = level.GenerateBoardNow(3)!;

        Assert.Equal(usual.wordPlacements.ConvertAll(word => word.startingPosition), easy.wordPlacements.ConvertAll(word => word.startingPosition));
        Assert.NotEqual(usual.boardCharacters.ConvertAll(cell => cell.character), easy.boardCharacters.ConvertAll(cell => cell.character));
        Assert.Equal(usual.words.ConvertAll(level.GetWordDirection), easy.words.ConvertAll(level.GetWordDirection));
        Assert.Equal(-1, level.GetWordDirection("HEDGEHOG"));
    }

    [Fact]
    public void A_saved_board_fits_its_level_however_its_words_are_spelled()
    {
        var level = new WSBoard { Words = ["ICE CREAM", "HOT-DOG"] };
        Assert.True(level.Fits(new Board { words = ["ICECREAM", "HOTDOG"] }));
        Assert.False(level.Fits(new Board { words = ["ICECREAM", "HAT"] }));
    }
}
