namespace Fernhollow.Game.Tests.Modes.Blocks;

/// <summary>Walls drawn with letters: the rows from the top, with a dot for each place without a block.</summary>
internal static class BlocksWalls
{
    public static BlocksBoard Build(string wall, string words, string found = "") => new(Save(wall, words, found));

    public static LevelSaveData Save(string wall, string words, string found = "")
    {
        var lines = wall.Split('/');
        var board = new BoardData(lines.Length, lines[0].Length);
        for (var row = 0; row < board.rows; row++)
        {
            for (var col = 0; col < board.cols; col++)
                board[row, col] = lines[^(row + 1)][col] is '.' ? BoardData.EmptyChar : lines[^(row + 1)][col];
        }
        return new LevelSaveData
        {
            wordsInLevel = [.. words.Split(' ')],
            foundLevelWords = [.. found.Split(' ', StringSplitOptions.RemoveEmptyEntries)],
            boardData = board,
        };
    }

    public static string Draw(BoardData board)
    {
        var lines = new List<string>();
        for (var row = board.rows - 1; row >= 0; row--)
            lines.Add(string.Concat(board.serializableBoard.listOfCharLists[row].charList).Replace(BoardData.EmptyChar, '.'));
        return string.Join('/', lines);
    }
}
