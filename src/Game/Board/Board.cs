namespace Quillfeather.ZozeVezari;

/// <summary>
/// The letter grid of one level: its letters, the words hidden in it and what the player has found.
/// It is saved field by field, under the names that stand here. A <see cref="WSBoard"/> asks for one, and a
/// <see cref="WorkingBoard"/> finds places for its words.
/// </summary>
[Serializable]
public sealed partial class Board
{
    /// <summary>A cell without a letter. Only boards in the making have any.</summary>
    public const char BlankChar = '\0';

    public int rows;
    public int cols;

    /// <summary>The words to find. Entry <c>i</c> lies where entry <c>i</c> of <see cref="wordPlacements"/> says.</summary>
    public List<string> words = [];

    /// <summary>Every word of the level, those that are shown from the start included.</summary>
    public List<string> quotesAllWords = [];

    /// <summary>Bonus words: the hidden ones, then every other one that the player discovers.</summary>
    public List<string> extraWords = [];

    /// <summary>One entry for each cell, row by row.</summary>
    public List<BoardCharacters> boardCharacters = [];

    /// <summary>One mark for each cell, in the same order.</summary>
    public List<BoardUtility> boardUtility = [];

    public List<WordPlacement> wordPlacements = [];
    public List<WordPlacement> extraWordPlacements = [];
    public int difficultyIndex = -1;
    public List<string> foundWords = [];
    public List<string> foundExtraWords = [];

    /// <summary>Found words that count for no quest and no avatar yet, because their letters were still hopping when the board was saved.</summary>
    public List<string> untoldWords = [];

    /// <summary>Words whose first letter a hint has shown.</summary>
    public List<string> highlightedWords = [];

    /// <summary>How long it was played when it was last saved, where no countdown says so.</summary>
    public float secondsPlayed;

    /// <summary>Whoever leaves and comes back has had this help all the same.</summary>
    public int hintsUsed;
    public int hintLetter;
    public int hintFan;
    public int hintBomb;
    public int hintRotate;

    public List<string> GetWords() => quotesAllWords.Count > 0 ? quotesAllWords : words;

    /// <summary>The letters by their cells.</summary>
    public Dictionary<Position, char> GetLetters()
    {
        var letters = new Dictionary<Position, char>(boardCharacters.Count);
        foreach (var cell in boardCharacters)
            letters.TryAdd(new Position(cell.row, cell.col), cell.character);
        return letters;
    }

    public void AddFoundExtraWord(string word)
    {
        if (!extraWords.Contains(word))
            extraWords.Add(word);
        if (!foundExtraWords.Contains(word))
            foundExtraWords.Add(word);
    }

    /// <summary>What is special about a cell; null beside the board.</summary>
    public BoardUtility? MarkOf(Position cell) => boardUtility.Find(mark => mark.row == cell.row && mark.col == cell.col);

    /// <summary>True when each word has its place on the board.</summary>
    public bool IsValidBoard() => words.TrueForAll(word => wordPlacements.Exists(placement => placement.word == word));

    /// <summary>Marks the cells anew from the placements of the level's words. Bonus words leave no mark, so that they stay a surprise.</summary>
    public void ProcessBoard()
    {
        boardUtility = boardCharacters.ConvertAll(cell => new BoardUtility { row = cell.row, col = cell.col });
        wordPlacements.ForEach(Mark);
    }

    /// <summary>Lets a word lie where the player has found it: chance may have written it in a second place.</summary>
    public void MoveWord(WordPlacement placement, Position first, Position last)
    {
        placement.startingPosition = first;
        placement.verticalDirection = Math.Sign(last.row - first.row);
        placement.horizontalDirection = Math.Sign(last.col - first.col);
        Mark(placement);
    }

    /// <summary>Turns the board upside down with the words on it. What the fan has blown away is back.</summary>
    public void Turn()
    {
        foreach (var cell in boardCharacters)
            (cell.row, cell.col) = (rows - 1 - cell.row, cols - 1 - cell.col);
        // The last cell has become the first.
        boardCharacters.Reverse();
        foreach (var placement in (List<WordPlacement>)[.. wordPlacements, .. extraWordPlacements])
        {
            placement.startingPosition = new Position(rows - 1 - placement.startingPosition.row, cols - 1 - placement.startingPosition.col);
            (placement.verticalDirection, placement.horizontalDirection) = (-placement.verticalDirection, -placement.horizontalDirection);
        }
        ProcessBoard();
    }

    private void Mark(WordPlacement placement)
    {
        foreach (var cell in placement.GetCells())
            MarkOf(cell)?.character = BoardUtility.OnWord;
    }
}
