using System.Text.Json;

namespace Quillfeather.ZozeVezari;

public sealed partial class Board
{
    private static readonly JsonEncodedText CharacterName = JsonEncodedText.Encode(nameof(BoardCharacters.character));
    private static readonly JsonEncodedText RowName = JsonEncodedText.Encode(nameof(BoardCharacters.row));
    private static readonly JsonEncodedText ColName = JsonEncodedText.Encode(nameof(BoardCharacters.col));

    /// <summary>The letter of one cell.</summary>
    [Serializable]
    public sealed class BoardCharacters : IStoredByHand
    {
        public char character;
        public int row;
        public int col;

        void IStoredByHand.WriteFields(Utf8JsonWriter json)
        {
            json.WriteString(CharacterName, [character]);
            json.WriteNumber(RowName, row);
            json.WriteNumber(ColName, col);
        }
    }

    /// <summary>What is special about one cell.</summary>
    [Serializable]
    public sealed class BoardUtility : IStoredByHand
    {
        /// <summary>The cell lies on a word to find.</summary>
        public const int OnWord = 1;

        /// <summary>The fan has blown the cell's letter away.</summary>
        public const int BlownAway = 2;

        /// <summary>The mark: 0, <see cref="OnWord"/> or <see cref="BlownAway"/>.</summary>
        public int character;
        public int row;
        public int col;

        void IStoredByHand.WriteFields(Utf8JsonWriter json)
        {
            json.WriteNumber(CharacterName, character);
            json.WriteNumber(RowName, row);
            json.WriteNumber(ColName, col);
        }
    }

    /// <summary>Where a word lies: the cell of its first letter and the step to the next one.</summary>
    [Serializable]
    public sealed class WordPlacement : IComparable<WordPlacement>
    {
        public string word = "";
        public Position startingPosition;
        public int verticalDirection;
        public int horizontalDirection;

        public Position LastCell => CellOf(word.Length - 1);

        public Position CellOf(int letter) => new(
            startingPosition.row + letter * verticalDirection,
            startingPosition.col + letter * horizontalDirection);

        /// <summary>The cells of all its letters, in their order.</summary>
        public Position[] GetCells()
        {
            var cells = new Position[word.Length];
            for (var i = 0; i < cells.Length; i++)
                cells[i] = CellOf(i);
            return cells;
        }

        /// <summary>Asked for every way to read a new board, so it makes no garbage.</summary>
        public bool Covers(Position cell)
        {
            for (var i = 0; i < word.Length; i++)
            {
                if (CellOf(i) == cell)
                    return true;
            }
            return false;
        }

        /// <summary>By word, in the order of its own alphabet.</summary>
        public int CompareTo(WordPlacement? other) => LetterCase.Comparer.Compare(word, other?.word);
    }

    /// <summary>The eight ways in which a word can run, clockwise. The opposite of one is four further on.</summary>
    public enum WordDirection
    {
        Up = 0,
        UpRight = 1,
        Right = 2,
        DownRight = 3,
        Down = 4,
        DownLeft = 5,
        Left = 6,
        UpLeft = 7,
        COUNT = 8,
    }
}
