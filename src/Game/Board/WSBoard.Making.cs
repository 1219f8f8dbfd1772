using Tallowmere.ZozeVezari.DataV2;

namespace Tallowmere.ZozeVezari;

// How a board gets its letters: from a hand that laid it out, or from the search for a good random one.
public sealed partial class WSBoard
{
    /// <summary>Added to the seed when it gave no board at all.</summary>
    private const int SecondSeed = 7919;

    /// <summary>
    /// Makes the board of a seed, always the same one. The callback hears whether there is one: at once for a board laid out by hand,
    /// in a later frame for all others.
    /// </summary>
    public void GenerateBoard(int seed, Action<bool> callback, bool forceRandom = false)
    {
        _board = null;
        if (!forceRandom && HandLaidBoards?.GetFullManualLevel(seed) is { } level)
        {
            _board = LayOut(level, seed);
            callback(true);
            return;
        }
        Generate(MakeConfig(seed, ExtraWords), board =>
        {
            if (board != null)
            {
                callback(true);
                return;
            }
            App.Current.Log.Error($"The board of level {ID} could not be made from the seed {seed}. It is tried once more.");
            Generate(MakeConfig(unchecked(seed + SecondSeed), []), second => callback(second != null));
        });
    }

    /// <summary>As <see cref="GenerateBoard"/>, on the spot: for tools and tests. Null when the search fails.</summary>
    public Board? GenerateBoardNow(int seed, bool forceRandom = false)
    {
        if (!forceRandom && HandLaidBoards?.GetFullManualLevel(seed) is { } level)
            return _board = LayOut(level, seed);
        var config = MakeConfig(seed, ExtraWords);
        var worker = new BoardCreatorWorker(config);
        worker.Run();
        return Finish(worker.CompletedBoard, config);
    }

    /// <summary>Enough words run down, across and aslant, at least about a quarter each.</summary>
    public static bool IsAGoodBoard(Board board)
    {
        var (vertical, horizontal, diagonal) = (0, 0, 0);
        foreach (var placement in board.wordPlacements)
        {
            if (placement.horizontalDirection == 0)
                vertical++;
            else if (placement.verticalDirection == 0)
                horizontal++;
            else
                diagonal++;
        }
        var least = Math.Max(1, (int)MathF.Round(board.words.Count * 0.25f));
        return vertical >= least && horizontal >= least && diagonal >= least;
    }

    /// <summary>How often an unbalanced board is made anew. Wide grids take longer and balance themselves.</summary>
    public static int RetriesFor(int columns) => 10 - (int)((columns - 4) / 9f * 5);

    private void Generate(BoardConfig config, Action<Board?> made) => BoardCreator.CreateBoard(config, board => made(Finish(board, config)));

    private BoardConfig MakeConfig(int seed, List<string> extraWords)
    {
        var words = Words.ConvertAll(word => word.Replace(BoardWords.ZeroWidthSpace, ""));
        var unkind = LevelContent.Current.SearchData.UnkindWords;
        return new BoardConfig
        {
            rows = GridSize.y,
            cols = GridSize.x,
            words = words,
            extraWords = [.. extraWords],
            // Accented letters come as often as the words have them.
            randomCharacters = WSData.DefaultCharacters + string.Concat(words.ConvertAll(AccentedLetters)),
            detRandom = new DeterministicRandom((uint)seed),
            isGood = IsAGoodBoard,
            retries = RetriesFor(GridSize.x),
            isFair = board => KindLetters.FindUnkindCrossing(board, unkind) == null,
        };
    }

    private static string AccentedLetters(string word) => string.Concat(Array.FindAll(word.ToCharArray(), letter => !char.IsAscii(letter)));

    /// <summary>Suits the letters between the words to the player, and keeps the board.</summary>
    private Board? Finish(Board? board, BoardConfig config)
    {
        if (board == null)
            return null;
        var delta = Vor.Initialized ? DynamicDifficultyObserver.GetCurrentDelta() : 0;
        if (delta != 0)
        {
            var (least, most) = DynamicDifficultyHandler.GetDeltaRangeFromTiers(Vor.dynamic_difficulty.difficulty_tiers);
            BoardCharacterFiller.ApplyDifficultyToBoard(board, board.words, config, delta, least, most);
        }
        KindLetters.Choose(board, LevelContent.Current.SearchData.UnkindWords, config);
        KeepOrder(board);
        return _board = board;
    }

    /// <summary>The search places long words first. The list of words shows them as the level tells them.</summary>
    private void KeepOrder(Board board)
    {
        var places = Words.ConvertAll(BoardWords.OnBoard);
        board.wordPlacements.Sort((one, other) => places.IndexOf(one.word).CompareTo(places.IndexOf(other.word)));
        board.words = board.wordPlacements.ConvertAll(placement => placement.word);
    }

    private Board LayOut(WSData_FullManualLevel level, int seed)
    {
        var placements = level.WordsPlacement;
        if (placements.Exists(placement => placement.startingPosition.col >= GridSize.x || placement.startingPosition.row >= GridSize.y))
            GridSize = new GridSize(GridSize.x + 1, GridSize.y + 1);

        var board = new Board { rows = GridSize.y, cols = GridSize.x, words = Words };
        var config = new BoardConfig { randomCharacters = WSData.DefaultCharacters, detRandom = new DeterministicRandom((uint)seed) };
        for (var cell = 0; cell < board.rows * board.cols; cell++)
        {
            // The last letter never comes; the boards that are out there were laid out so.
            var letter = config.randomCharacters[config.Range(0, config.randomCharacters.Length - 1)];
            board.boardCharacters.Add(new Board.BoardCharacters { character = letter, row = cell / board.cols, col = cell % board.cols });
        }
        for (var i = 0; i < Math.Min(placements.Count, Words.Count); i++)
            board.wordPlacements.Add(Write(board, Words[i], placements[i]));
        KindLetters.Choose(board, LevelContent.Current.SearchData.UnkindWords, config);
        return board;
    }

    /// <summary>Writes a word onto a board. The plan is the content's, so it stays as it is.</summary>
    private static Board.WordPlacement Write(Board board, string word, Board.WordPlacement plan)
    {
        var placement = new Board.WordPlacement
        {
            word = word,
            startingPosition = new Position(Math.Min(plan.startingPosition.row, board.rows - 1), Math.Min(plan.startingPosition.col, board.cols - 1)),
            verticalDirection = plan.verticalDirection,
            horizontalDirection = plan.horizontalDirection,
        };
        for (var i = 0; i < word.Length; i++)
        {
            var (row, col) = (placement.CellOf(i).row, placement.CellOf(i).col);
            if (row >= 0 && row < board.rows && col >= 0 && col < board.cols)
                board.boardCharacters[row * board.cols + col].character = word[i];
        }
        return placement;
    }
}
