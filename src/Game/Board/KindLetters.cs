namespace Quillfeather.ZozeVezari;

/// <summary>
/// Chance writes rude words between the others now and then, or one of the board's own a second time, which would lead the player astray.
/// This takes them out, letter by letter.
/// </summary>
public sealed class KindLetters
{
    private const int MostChanges = 20;

    private readonly Board _board;

    /// <summary>The board's own words are among them: a second time they are as unwelcome as the others.</summary>
    private readonly UnkindWords _unkind;
    private readonly char[] _letters;

    /// <summary>Cells whose letter can't change (any more): those on words, then those that are done.</summary>
    private readonly bool[] _isSettled;

    private readonly List<Board.WordPlacement> _placements;

    private KindLetters(Board board, UnkindWords unkind)
    {
        _board = board;
        _letters = [.. board.boardCharacters.ConvertAll(cell => cell.character)];
        _isSettled = new bool[_letters.Length];
        _placements = [.. board.wordPlacements, .. board.extraWordPlacements];
        _unkind = unkind.With(_placements.ConvertAll(placement => placement.word));
        foreach (var placement in _placements)
        {
            foreach (var cell in placement.GetCells())
                _isSettled[IndexOf(cell)] = true;
        }
    }

    /// <summary>Changes letters between the words of a new board until nothing unkind, and no word again, can be read through them.</summary>
    public static void Choose(Board board, UnkindWords unkind, BoardConfig config)
    {
        var letters = new KindLetters(board, unkind);
        for (var cell = 0; cell < letters._letters.Length; cell++)
        {
            if (letters._isSettled[cell])
                continue;
            letters._isSettled[cell] = true;
            for (var changes = 0; changes < MostChanges && letters.IsUnkindThrough(cell); changes++)
                letters._letters[cell] = config.randomCharacters[config.Range(0, config.randomCharacters.Length)].ToCapital();
            board.boardCharacters[cell].character = letters._letters[cell];
        }
    }

    /// <summary>
    /// Where words cross or meet so that something unkind can be read, or one of them once more. No letter between them mends that.
    /// </summary>
    public static Board.WordPlacement? FindUnkindCrossing(Board board, UnkindWords unkind) => new KindLetters(board, unkind).FindUnkind();

    /// <summary>The first thing on a finished board that shouldn't be there; null when all is well.</summary>
    public static Board.WordPlacement? FindUnkind(Board board, UnkindWords unkind)
    {
        var letters = new KindLetters(board, unkind);
        Array.Fill(letters._isSettled, true);
        return letters.FindUnkind();
    }

    private Board.WordPlacement? FindUnkind()
    {
        Span<char> run = stackalloc char[UnkindWords.Longest];
        for (var cell = 0; cell < _letters.Length; cell++)
        {
            for (var direction = Board.WordDirection.Up; direction < Board.WordDirection.COUNT; direction++)
            {
                var placement = new Board.WordPlacement
                {
                    startingPosition = new Position(cell / _board.cols, cell % _board.cols),
                    verticalDirection = direction.RowStep(),
                    horizontalDirection = direction.ColumnStep(),
                };
                for (var length = 0; length < run.Length; length++)
                {
                    var end = placement.CellOf(length);
                    if (!IsInside(end) || !_isSettled[IndexOf(end)])
                        break;
                    run[length] = _letters[IndexOf(end)];
                    if (!IsUnkind(run[..(length + 1)]) || IsPartOfAWord(placement.startingPosition, end, run[..(length + 1)].ToString()))
                        continue;
                    placement.word = run[..(length + 1)].ToString();
                    return placement;
                }
            }
        }
        return null;
    }

    /// <summary>
    /// Looks at every run of letters through a cell, both ways. A run with a cell that isn't settled waits for that one, so each is looked at once.
    /// </summary>
    private bool IsUnkindThrough(int cell)
    {
        var center = new Position(cell / _board.cols, cell % _board.cols);
        Span<char> run = stackalloc char[UnkindWords.Longest];
        for (var direction = Board.WordDirection.Up; direction < Board.WordDirection.COUNT; direction++)
        {
            for (var before = 0; before < UnkindWords.Longest; before++)
            {
                for (var length = 0; length < UnkindWords.Longest; length++)
                {
                    var place = new Position(
                        center.row + (length - before) * direction.RowStep(), center.col + (length - before) * direction.ColumnStep());
                    if (!IsInside(place) || !_isSettled[IndexOf(place)])
                        break;
                    run[length] = _letters[IndexOf(place)];
                    if (length >= before && IsUnkind(run[..(length + 1)]))
                        return true;
                }
            }
        }
        return false;
    }

    private bool IsUnkind(ReadOnlySpan<char> run) => run.Length >= UnkindWords.Shortest && _unkind.Has(run);

    /// <summary>
    /// What stands inside a word is the word's own affair, and so is the word itself. Only one that runs backward may not say something else to
    /// whoever reads as usual.
    /// </summary>
    private bool IsPartOfAWord(Position start, Position end, string run) => _placements.Exists(placement =>
        placement.Covers(start) && placement.Covers(end) && !(RunsBackward(placement) && !placement.word.ContainsWord(run)));

    private static bool RunsBackward(Board.WordPlacement placement) =>
        placement.horizontalDirection < 0 || (placement.horizontalDirection == 0 && placement.verticalDirection < 0);

    private bool IsInside(Position place) => place.row >= 0 && place.row < _board.rows && place.col >= 0 && place.col < _board.cols;

    private int IndexOf(Position place) => place.row * _board.cols + place.col;
}
