namespace Quillfeather.ZozeVezari;

/// <summary>Chance writes rude words between the others now and then. This takes them out, letter by letter.</summary>
public sealed class KindLetters
{
    private const int MostChanges = 20;

    private readonly Board _board;
    private readonly UnkindWords _unkind;
    private readonly char[] _letters;

    /// <summary>Cells whose letter can't change (any more): those on words, then those that are done.</summary>
    private readonly bool[] _isSettled;

    private KindLetters(Board board, UnkindWords unkind)
    {
        _board = board;
        _unkind = unkind;
        _letters = [.. board.boardCharacters.ConvertAll(cell => cell.character)];
        _isSettled = new bool[_letters.Length];
        foreach (var placement in (List<Board.WordPlacement>)[.. board.wordPlacements, .. board.extraWordPlacements])
        {
            for (var i = 0; i < placement.word.Length; i++)
                _isSettled[IndexOf(placement.CellOf(i))] = true;
        }
    }

    /// <summary>Changes letters between the words of a new board until nothing unkind can be read through them.</summary>
    public static void Choose(Board board, UnkindWords unkind, BoardConfig config)
    {
        if (unkind.IsEmpty)
            return;
        var letters = new KindLetters(board, unkind);
        for (var cell = 0; cell < letters._letters.Length; cell++)
        {
            if (letters._isSettled[cell])
                continue;
            letters._isSettled[cell] = true;
            for (var changes = 0; changes < MostChanges && letters.IsUnkindThrough(cell); changes++)
                letters._letters[cell] = char.ToUpperInvariant(config.randomCharacters[config.Range(0, config.randomCharacters.Length)]);
            board.boardCharacters[cell].character = letters._letters[cell];
        }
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
                    if (length >= before && length + 1 >= UnkindWords.Shortest && _unkind.Has(run[..(length + 1)].ToString()))
                        return true;
                }
            }
        }
        return false;
    }

    private bool IsInside(Position place) => place.row >= 0 && place.row < _board.rows && place.col >= 0 && place.col < _board.cols;

    private int IndexOf(Position place) => place.row * _board.cols + place.col;
}
