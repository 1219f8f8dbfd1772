using Tallowmere.ZozeVezari.DataV2;

namespace Tallowmere.ZozeVezari;

/// <summary>
/// The order for a level's board: its size, its words, and where it is saved. Once made, the letters stand in a
/// <see cref="Board"/>.
/// </summary>
public sealed partial class WSBoard
{
    private Board? _board;

    /// <summary>The language that the board is saved under.</summary>
    public string Language { get; set; } = "";

    /// <summary>Names the board in saved games and statistics.</summary>
    public string ID { get; set; } = "";

    public WSCategory? Category { get; set; }

    /// <summary>The step of the ladder that a daily level stands on.</summary>
    public BoardDificulty? Difficulty { get; set; }

    /// <summary>Seconds to solve it in, where there is a countdown.</summary>
    public float Time { get; set; }

    public GridSize GridSize { get; set; }

    /// <summary>The words to find.</summary>
    public List<string> Words { get; set; } = [];

    /// <summary>Every word of the level, those included that are shown from the start.</summary>
    public List<string> AllWords { get; set; } = [];

    /// <summary>Bonus words to hide where there is room.</summary>
    public List<string> ExtraWords { get; set; } = [];

    /// <summary>Where to look for a board that is laid out by hand.</summary>
    public WSData_Progression? HandLaidBoards { get; set; }

    public int NumberOfWords => Words.Count;

    public int GetBoardSize() => GridSize.Longest;

    public Board? GetBoard() => _board;

    public bool IsGenerated() => _board != null;

    public bool IsCompleted() => _board != null && _board.foundWords.Count == _board.words.Count;

    /// <summary>Takes a board from a saved game.</summary>
    public void SetBoard(Board board) => _board = board;

    /// <summary>Fills the board with random words of its category, none longer than its shorter side.</summary>
    public void SetRandomWords(int count, DeterministicRandom random)
    {
        if (GridSize is { x: > 0, y: > 0 } && Category != null)
            Words = Category.GetRandomWords([], count, Math.Min(GridSize.x, GridSize.y), random);
    }

    /// <summary>True when a saved board has only words of this level, whether or not they are written with hyphens or spaces.</summary>
    public bool Fits(Board saved) => saved.words.TrueForAll(word => BoardWords.Contains(Words, word));

    /// <summary>Which way a word can first be read on the board: the number of its <see cref="Board.WordDirection"/>, -1 when it can't.</summary>
    public int GetWordDirection(string word) =>
        _board != null && GetWordPlacement(_board, word) is { } found
            ? WordDirections.Find(found.verticalDirection, found.horizontalDirection)
            : -1;

    /// <summary>The first place where a word can be read, wherever it was hidden.</summary>
    public static Board.WordPlacement? GetWordPlacement(Board board, string word)
    {
        if (word.Length == 0)
            return null;
        var letters = board.GetLetters();
        for (var row = 0; row < board.rows; row++)
        {
            for (var col = 0; col < board.cols; col++)
            {
                for (var steps = 0; steps < 9; steps++)
                {
                    var placement = new Board.WordPlacement
                    {
                        word = word,
                        startingPosition = new Position(row, col),
                        horizontalDirection = steps / 3 - 1,
                        verticalDirection = steps % 3 - 1,
                    };
                    if (IsReadable(placement))
                        return placement;
                }
            }
        }
        return null;

        bool IsReadable(Board.WordPlacement placement)
        {
            for (var i = 0; i < word.Length; i++)
            {
                if (!letters.TryGetValue(placement.CellOf(i), out var letter) || letter != word[i])
                    return false;
            }
            return true;
        }
    }
}
