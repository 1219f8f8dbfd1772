using System.Numerics;
using static Quillfeather.ZozeVezari.Board;

namespace Quillfeather.ZozeVezari;

/// <summary>A grid in the making: finds places for words and remembers them. It is thrown away when its <see cref="Board"/> is done.</summary>
internal sealed class WorkingBoard
{
    private const int Directions = (int)WordDirection.COUNT;
    private const int Axes = Directions / 2;
    private const int DrawsPerCell = Directions - 1;

    private readonly char[] _letters;

    /// <summary>For each cell, a bit for each of the four lines on which a word already runs through it.</summary>
    private readonly byte[] _lines;

    /// <summary>For each cell and direction, the cells from there to the edge.</summary>
    private readonly int[] _room;

    private readonly int[] _steps = new int[Directions];

    // What the last search for a start has seen, cell by cell: which directions fit, and the numbers that decide their order.
    private readonly byte[] _fitting;
    private readonly long[] _draws;

    public WorkingBoard(int rows, int columns)
    {
        Rows = rows;
        Columns = columns;
        var cells = rows * columns;
        _letters = new char[cells];
        _lines = new byte[cells];
        _room = new int[cells * Directions];
        _fitting = new byte[cells];
        _draws = new long[cells * DrawsPerCell];
        for (var i = 0; i < _room.Length; i++)
        {
            var direction = (WordDirection)(i % Directions);
            var cell = i / Directions;
            _room[i] = Math.Min(Room(cell / columns, rows, direction.RowStep()), Room(cell % columns, columns, direction.ColumnStep()));
            _steps[(int)direction] = direction.RowStep() * columns + direction.ColumnStep();
        }
    }

    public int Rows { get; }
    public int Columns { get; }

    public void Clear()
    {
        Array.Clear(_letters);
        Array.Clear(_lines);
    }

    /// <summary>Puts a word in a random place where it fits. Null when there is none.</summary>
    public WordPlacement? TryPlace(string word, BoardConfig config)
    {
        var starts = FindStarts(word, config);
        return starts == 0 ? null : Place(word, GetStart(config.Range(0, starts)));
    }

    /// <summary>Every place where a word fits, in the order that chance gave them.</summary>
    public List<Start> FindAllStarts(string word, BoardConfig config)
    {
        var starts = new List<Start>();
        for (var left = FindStarts(word, config); starts.Count < left;)
            starts.Add(GetStart(starts.Count));
        return starts;
    }

    public WordPlacement Place(string word, Start start)
    {
        var (cell, direction) = start;
        var placement = new WordPlacement
        {
            word = word,
            startingPosition = new Position(cell / Columns, cell % Columns),
            verticalDirection = direction.RowStep(),
            horizontalDirection = direction.ColumnStep(),
        };
        foreach (var letter in word)
        {
            _letters[cell] = letter;
            _lines[cell] |= LineBit((int)direction);
            cell += _steps[(int)direction];
        }
        return placement;
    }

    /// <summary>Remembers the grid as it is. Calling the answer brings it back.</summary>
    public Action Remember()
    {
        var (letters, lines) = ((char[])_letters.Clone(), (byte[])_lines.Clone());
        return () =>
        {
            letters.CopyTo(_letters, 0);
            lines.CopyTo(_lines, 0);
        };
    }

    /// <summary>The letters of all cells, row by row, with filler in the empty ones.</summary>
    public List<BoardCharacters> Fill(BoardConfig config)
    {
        var filler = BoardCharacterFiller.GenerateRandomCharacters(_letters.AsSpan().Count(BlankChar), config);
        var used = 0;
        var cells = new List<BoardCharacters>(_letters.Length);
        for (var cell = 0; cell < _letters.Length; cell++)
        {
            var letter = _letters[cell];
            if (letter == BlankChar && used < filler.Length)
                letter = filler[used++];
            cells.Add(new BoardCharacters { character = letter, row = cell / Columns, col = cell % Columns });
        }
        return cells;
    }

    /// <summary>
    /// Counts the starts from which a word fits. At every cell where it could begin, seven numbers are drawn to shuffle the directions.
    /// They are only kept here, since one cell's order will matter; but drawn they must be, for the sequence decides the board.
    /// </summary>
    private int FindStarts(string word, BoardConfig config)
    {
        var count = 0;
        for (var cell = 0; cell < _letters.Length; cell++)
        {
            _fitting[cell] = 0;
            if (_letters[cell] != BlankChar && _letters[cell] != word[0])
                continue;
            for (var i = 0; i < DrawsPerCell; i++)
                _draws[cell * DrawsPerCell + i] = config.Next();
            for (var direction = 0; direction < Directions; direction++)
            {
                if (Fits(word, cell, direction))
                    _fitting[cell] |= (byte)(1 << direction);
            }
            count += BitOperations.PopCount(_fitting[cell]);
        }
        return count;
    }

    /// <summary>The start with this number among those last found.</summary>
    private Start GetStart(int number)
    {
        var cell = 0;
        for (; number >= BitOperations.PopCount(_fitting[cell]); cell++)
            number -= BitOperations.PopCount(_fitting[cell]);

        Span<int> directions = [0, 1, 2, 3, 4, 5, 6, 7];
        var draws = _draws.AsSpan(cell * DrawsPerCell, DrawsPerCell);
        // The last entry never stays in its place; boards of old seeds rely on it.
        for (var i = DrawsPerCell; i > 0; i--)
        {
            var other = (int)(draws[DrawsPerCell - i] % i);
            (directions[i], directions[other]) = (directions[other], directions[i]);
        }
        foreach (var direction in directions)
        {
            if ((_fitting[cell] & 1 << direction) != 0 && number-- == 0)
                return new Start(cell, (WordDirection)direction);
        }
        throw new InvalidOperationException("A start was counted that isn't there.");
    }

    /// <summary>True when a word stays inside, crosses others only where the letters agree, and never runs along another's line.</summary>
    private bool Fits(string word, int cell, int direction)
    {
        // A cell at the edge starts nothing towards it, not even a word of one letter.
        if (_room[cell * Directions + direction] < Math.Max(word.Length, 2))
            return false;
        var line = LineBit(direction);
        var step = _steps[direction];
        var lines = _lines;
        foreach (var letter in word)
        {
            // An empty cell has no lines, so most cells take one look.
            var taken = lines[cell];
            if (taken != 0 && ((taken & line) != 0 || _letters[cell] != letter))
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

    private static byte LineBit(int direction) => (byte)(1 << direction % Axes);

    /// <summary>Where a word begins, and which way it runs.</summary>
    public readonly record struct Start(int Cell, WordDirection Direction);
}
