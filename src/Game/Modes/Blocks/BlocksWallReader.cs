using static Quillfeather.RozaVodiru.BlocksWall;

namespace Quillfeather.RozaVodiru;

/// <summary>
/// Reads a wall of blocks in all directions, as it stands and as it can stand after any finds, and says whether something unkind is there that is no
/// part of one of the words.
/// </summary>
public sealed class BlocksWallReader(string[] words, UnkindWords unkind)
{
    /// <summary>Sets of found words, a bit for each, that were looked at already.</summary>
    private readonly HashSet<int> _seen = [];

    internal bool IsKind(BlocksWall wall)
    {
        _seen.Clear();
        return IsKind(wall, found: 0);
    }

    /// <summary>Only as it stands: nobody knows any more which word has brought a letter.</summary>
    public bool IsKind(BoardData board)
    {
        var columns = new Block[board.cols][];
        for (var col = 0; col < columns.Length; col++)
        {
            var column = new List<Block>();
            for (var row = 0; row < board.rows && board[row, col] != BoardData.EmptyChar; row++)
                column.Add(new Block(board[row, col], -1));
            columns[col] = [.. column];
        }
        return !SaysUnkind(columns);
    }

    private bool IsKind(BlocksWall wall, int found)
    {
        if (!_seen.Add(found))
            return true;
        var columns = wall.After(found);
        if (SaysUnkind(columns))
            return false;
        for (var word = 0; word < words.Length; word++)
        {
            if ((found >> word & 1) == 0 && CanTrace(columns, word) && !IsKind(wall, found | 1 << word))
                return false;
        }
        return true;
    }

    /// <summary>Its letters still lie or stand side by side.</summary>
    private static bool CanTrace(Block[][] columns, int word)
    {
        var (firstRow, firstCol, lastRow, lastCol) = (-1, -1, -1, -1);
        for (var col = 0; col < columns.Length; col++)
        {
            for (var row = 0; row < columns[col].Length; row++)
            {
                if (columns[col][row].Word != word)
                    continue;
                if (firstCol < 0)
                    (firstRow, firstCol) = (row, col);
                else if ((row, col) != (lastRow, lastCol + 1) && (row, col) != (lastRow + 1, lastCol))
                    return false;
                (lastRow, lastCol) = (row, col);
            }
        }
        return firstRow == lastRow || firstCol == lastCol;
    }

    private bool SaysUnkind(Block[][] columns)
    {
        for (var col = 0; col < columns.Length; col++)
        {
            for (var row = 0; row < columns[col].Length; row++)
            {
                for (var direction = 0; direction < 9; direction++)
                {
                    if (direction != 4 && SaysUnkind(columns, row, col, direction / 3 - 1, direction % 3 - 1))
                        return true;
                }
            }
        }
        return false;
    }

    private bool SaysUnkind(Block[][] columns, int row, int col, int rowStep, int colStep)
    {
        Span<char> run = stackalloc char[UnkindWords.Longest];
        for (var length = 0; length < run.Length && col >= 0 && col < columns.Length && row >= 0 && row < columns[col].Length; row += rowStep, col += colStep)
        {
            run[length++] = columns[col][row].Letter;
            if (length >= UnkindWords.Shortest && unkind.Has(run[..length]) && !IsPartOfAWord(run[..length].ToString(), rowStep > 0 || colStep < 0))
                return true;
        }
        return false;
    }

    /// <summary>What stands inside a word is the word's own affair, but one that lies backward may say nothing else to whoever reads as usual.</summary>
    private bool IsPartOfAWord(string run, bool readsBackward)
    {
        var reversed = WordChecks.GetReversedWord(run);
        return Array.Exists(words, word => word.ContainsWord(run) || (readsBackward && word.ContainsWord(reversed)));
    }
}
