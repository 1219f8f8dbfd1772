/*
 * Turns a JSON file of levels into saves that can be played. ReadAll reads the entries, and
 * ToSaveData copies one into a new LevelSaveData, its wall included. Field names must equal the
 * file's keys, as nothing maps them.
 */
using System.Text.Json;

namespace Quillfeather.RozaVodiru;

/// <summary>A level with its wall as writers make it: <c>levels/LANG/blocks-first-level.json</c> has one. Its fields are the file's.</summary>
public sealed class PreparedBlocksLevel
{
    private const string NoBlock = "-";
    /// <summary>
    /// The serializer skips public fields by default, which would leave each entry empty.
    /// </summary>
    private static readonly JsonSerializerOptions Options = new() { IncludeFields = true };

    public int level_number;
    public string found_words = "";
    public string found_extra_words = "";
    public List<Hint> letter_hints = [];
    public List<Hint> tile_hints = [];
    public int time;
    public List<string> words_in_level = [];
    public Wall? board_data;

    /// <summary>The levels of a file. A text that is none throws.</summary>
    public static List<PreparedBlocksLevel> ReadAll(string json) => JsonSerializer.Deserialize<LevelFile>(json, Options)?.level_save_data ?? [];

    public LevelSaveData ToSaveData()
    {
        // An empty found_words gives no finds rather than one empty word. The initial size stays
        // -1, so Show takes it from this wall.
        var level = new LevelSaveData
        {
            wordsInLevel = [.. words_in_level],
            foundLevelWords = [.. found_words.Split(',', StringSplitOptions.RemoveEmptyEntries)],
            foundExtraWords = [.. found_extra_words.Split(',', StringSplitOptions.RemoveEmptyEntries)],
            time = Math.Max(0, time),
        };
        letter_hints.ForEach(hint => level.letterHints[hint.key] = hint.value);
        tile_hints.ForEach(hint => level.tileHints[hint.key] = hint.value);
        // Without a wall the save keeps its empty board of 0 by 0, not null.
        if (board_data != null)
            level.boardData = board_data.ToBoardData();
        return level;
    }

    public sealed class Hint
    {
        public string key = "";
        public int value;
    }

    /// <summary>The rows from the bottom up, a text of one letter for each block.</summary>
    public sealed class Wall
    {
        public int rows;
        public int cols;
        public List<List<string>> grid = [];

        public BoardData ToBoardData()
        {
            // The sizes are taken as written, not counted from the grid. The constructor with
            // sizes would add blank rows ahead of the grid's own.
            var board = new BoardData { rows = rows, cols = cols };
            foreach (var row in grid)
            {
                // Only the first letter of a text counts: "A", "-", "B" becomes A, EmptyChar, B.
                board.serializableBoard.listOfCharLists.Add(new BoardData.SerializableCharList
                {
                    charList = row.ConvertAll(block => block is NoBlock or "" ? BoardData.EmptyChar : block[0]),
                });
            }
            return board;
        }
    }

    private sealed class LevelFile
    {
        public List<PreparedBlocksLevel> level_save_data = [];
    }
}
