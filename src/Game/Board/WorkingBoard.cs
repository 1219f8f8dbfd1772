using static Quillfeather.ZozeVezari.Board;

namespace Quillfeather.ZozeVezari;

/// <summary>A grid in the making: knows where a word may start, and takes words in and out.</summary>
internal sealed class WorkingBoard
{
    private const int Directions = (int)WordDirection.COUNT;
    private const int Axes = Directions / 2;

    private readonly char[] _letters;

    /// <summary>For each cell, a bit for each of the four lines on which a word already runs through it.</summary>
    private readonly byte[] _lines;

    private readonly Stack<(int Cell, char Letter, byte Lines)> _undo = new();

    public WorkingBoard(int rows, int cols)
    {
        Rows = rows;
        Columns = cols;
        _letters = new char[rows * cols];
        _lines = new byte[rows * cols];
    }

    public int Rows { get; }
    public int Columns { get; }

    public void Clear()
    {
        Array.Clear(_letters);
        Array.Clear(_lines);
        _undo.Clear();
    }

    /// <summary>
    /// Collects every start from which a word fits: inside the grid, crossing others only where the letters agree, and never along another
    /// word's own line. The order, and the numbers drawn for it, decide which board a seed gives.
    /// </summary>
    public void FindStarts(string word, BoardConfig config, List<WordStart> starts)
    {
        starts.Clear();
        var random = config.detRandom;
        Span<WordDirection> directions = stackalloc WordDirection[Directions];
        for (var cell = 0; cell < _letters.Length; cell++)
        {
            if (_letters[cell] != BlankChar && _letters[cell] != word[0])
                continue;
            for (var i = 0; i < Directions; i++)
                directions[i] = (WordDirection)i;
            for (var i = Directions - 1; i > 0; i--)
            {
                var other = random.Range(0, i);
                (directions[i], directions[other]) = (directions[other], directions[i]);
            }
            foreach (var direction in directions)
            {
                if (Fits(word, cell, direction))
                    starts.Add(new WordStart(cell / Columns, cell % Columns, direction));
            }
        }
        config.clock.Add(_letters.Length);
    }

    public void Place(string word, WordStart start)
    {
        var cell = start.Row * Columns + start.Column;
        var step = Step(start.Direction);
        foreach (var letter in word)
        {
            _undo.Push((cell, _letters[cell], _lines[cell]));
            _letters[cell] = letter;
            _lines[cell] |= LineBit(start.Direction);
            cell += step;
        }
    }

    /// <summary>Takes back the last word placed, which has so many letters.</summary>
    public void Undo(int letters)
    {
        for (var i = 0; i < letters; i++)
        {
            var (cell, letter, lines) = _undo.Pop();
            _letters[cell] = letter;
            _lines[cell] = lines;
        }
    }

    /// <summary>The board with these words on it, its empty cells filled with letters.</summary>
    public Board Build(List<PlacedWord> words, List<PlacedWord> extraWords, BoardConfig config)
    {
        var empty = 0;
        foreach (var letter in _letters)
            empty += letter == BlankChar ? 1 : 0;
        var filler = BoardCharacterFiller.GenerateRandomCharacters(empty, config.randomCharacters, config.detRandom);
        var board = new Board
        {
            rows = Rows,
            cols = Columns,
            words = words.ConvertAll(placed => placed.Word),
            wordPlacements = words.ConvertAll(placed => placed.ToPlacement()),
            extraWords = extraWords.ConvertAll(placed => placed.Word),
            extraWordPlacements = extraWords.ConvertAll(placed => placed.ToPlacement()),
            boardCharacters = new List<BoardCharacters>(_letters.Length),
        };
        var used = 0;
        for (var cell = 0; cell < _letters.Length; cell++)
        {
            var letter = _letters[cell];
            if (letter == BlankChar && used < filler.Length)
                letter = filler[used++];
            board.boardCharacters.Add(new BoardCharacters { character = letter, row = cell / Columns, col = cell % Columns });
        }
        return board;
    }

    private bool Fits(string word, int cell, WordDirection direction)
    {
        var room = Math.Min(Room(cell / Columns, Rows, direction.RowStep()), Room(cell % Columns, Columns, direction.ColumnStep()));
        // A cell at the edge starts nothing towards it, not even a word of one letter.
        if (room < Math.Max(word.Length, 2))
            return false;
        var step = Step(direction);
        var line = LineBit(direction);
        foreach (var letter in word)
        {
            if ((_lines[cell] & line) != 0 || (_letters[cell] != BlankChar && _letters[cell] != letter))
                return false;
            cell += step;
        }
        return true;
    }

    /// <summary>Cells from a position to the edge, both included, on one axis.</summary>
    private static int Room(int position, int size, int step) => step switch
    {
        < 0 => position + 1,
        > 0 => size - position,
        _ => int.MaxValue,
    };

    private int Step(WordDirection direction) => direction.RowStep() * Columns + direction.ColumnStep();

    private static byte LineBit(WordDirection direction) => (byte)(1 << (int)direction % Axes);
}

/// <summary>Where a word begins and which way it runs.</summary>
internal readonly record struct WordStart(int Row, int Column, WordDirection Direction);

/// <summary>A word that has found its place.</summary>
internal readonly record struct PlacedWord(string Word, WordStart Start)
{
    public WordPlacement ToPlacement() => new()
    {
        word = Word,
        startingPosition = new Position(Start.Row, Start.Column),
        verticalDirection = Start.Direction.RowStep(),
        horizontalDirection = Start.Direction.ColumnStep(),
    };
}
