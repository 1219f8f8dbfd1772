namespace Quillfeather.RozaVodiru;

/// <summary>
/// The rules of the blocks: which words can be traced on the wall, what a find takes away, and how the rest falls. It is settled at every moment:
/// after a find all blocks are at once where they belong, and whoever draws them lets them get there. What it changes is the saved level, so
/// one save after a find holds both the word and the wall.
/// </summary>
public sealed partial class BlocksBoard
{
    private BlocksTile?[,] _places;
    private readonly List<BlocksTile> _tiles = [];

    /// <summary>Takes up a level where it was left. <see cref="CanPlay"/> says whether that is possible.</summary>
    public BlocksBoard(LevelSaveData level)
    {
        Level = level;
        _places = new BlocksTile?[Rows, Cols];
        for (var row = 0; row < Rows; row++)
        {
            for (var col = 0; col < Cols; col++)
            {
                if (level.boardData[row, col] is not BoardData.EmptyChar and var letter)
                    _tiles.Add(_places[row, col] = new BlocksTile { Letter = letter, Row = row, Col = col });
            }
        }
        UpdateSelectableWords();
    }

    public LevelSaveData Level { get; }

    public int Rows => Level.boardData.rows;

    public int Cols => Level.boardData.cols;

    /// <summary>The blocks of the wall; at first from the lowest row up, each row from the left.</summary>
    public IReadOnlyList<BlocksTile> Tiles => _tiles;

    /// <summary>Every word that can be traced now, once, in the order in which one finds them from the lowest row up.</summary>
    public List<SelectableWord> SelectableWords { get; } = [];

    /// <summary>All words are found. Then no block is left either.</summary>
    public bool IsLevelCompleted => Level.GetWordsToFind().Count == 0;

    /// <summary>No word can be traced, though some are left: only new places for the blocks help.</summary>
    public bool IsStuck => SelectableWords.Count == 0 && !IsLevelCompleted;

    public BlocksTile? TileAt(int row, int col) => Level.boardData.IsInside(row, col) ? _places[row, col] : null;

    /// <summary>The blocks of a word, in the order of its letters.</summary>
    public List<BlocksTile> GetTiles(SelectableWord word)
    {
        var tiles = new List<BlocksTile>();
        for (var i = 0; i < word.word.Length; i++)
        {
            var (row, col) = word.CellOf(i);
            if (TileAt(row, col) is { } tile)
                tiles.Add(tile);
        }
        return tiles;
    }

    /// <summary>Takes what the player has traced, from either end. A new word of the level counts as found and leaves the wall at once.</summary>
    public BlocksFind Find(List<BlocksTile> traced, Predicate<string> isExtraWord)
    {
        var text = Read(traced);
        if (text.Length == 0)
            return BlocksFind.Nothing;
        List<BlocksTile> reversed = [.. traced];
        reversed.Reverse();
        var other = Read(reversed);
        if (Find(Level.wordsInLevel, text) == null && (Find(Level.wordsInLevel, other) != null || (!isExtraWord(text) && isExtraWord(other))))
            (traced, text) = (reversed, other);
        if (Find(Level.wordsInLevel, text) is { } word)
        {
            if (Find(Level.foundLevelWords, word) != null)
                return BlocksFind.Of(word, isExtra: false, alreadyFound: true);
            Level.foundLevelWords.Add(word);
            List<BlocksTile> burst = [.. traced];
            // A word that stands bursts from its foot up.
            if (burst[0].Row > burst[^1].Row)
                burst.Reverse();
            return new BlocksFind(word, IsExtra: false, AlreadyFound: false, burst, Remove(traced));
        }
        if (!isExtraWord(text))
            return BlocksFind.Nothing;
        if (Find(Level.foundExtraWords, text) is { } known)
            return BlocksFind.Of(known, isExtra: true, alreadyFound: true);
        Level.foundExtraWords.Add(text);
        return BlocksFind.Of(text, isExtra: true, alreadyFound: false);
    }

    /// <summary>True when a saved level can go on: its wall is whole and has exactly the letters of the words still to find.</summary>
    public static bool CanPlay(LevelSaveData level)
    {
        var board = level.boardData;
        return board is { IsEmpty: false, IsComplete: true } && HasNoHoles(board)
            && LettersOf(string.Concat(board.serializableBoard.listOfCharLists.ConvertAll(line => string.Concat(line.charList))))
                == LettersOf(string.Concat(level.GetWordsToFind()));
    }

    private static string Read(List<BlocksTile> traced) => string.Concat(traced.ConvertAll(tile => tile.Letter));

    private static bool HasNoHoles(BoardData board)
    {
        var (begun, ended) = (false, false);
        for (var col = 0; col < board.cols; col++)
        {
            for (var row = 1; row < board.rows; row++)
            {
                if (board[row, col] != BoardData.EmptyChar && board[row - 1, col] == BoardData.EmptyChar)
                    return false;
            }
            var isEmpty = board[0, col] == BoardData.EmptyChar;
            if (!isEmpty && ended)
                return false;
            begun |= !isEmpty;
            ended |= begun && isEmpty;
        }
        return true;
    }

    private static string LettersOf(string text)
    {
        var letters = text.Replace(BoardData.EmptyChar.ToString(), "").ToCapitals().ToCharArray();
        Array.Sort(letters);
        return new string(letters);
    }

    private static string? Find(List<string> words, string word) =>
        words.Find(known => known.IsSameWord(word));
}
