/*
 * Fills a board from a JSON tree whose letters and marks are nested arrays, one inner array per
 * row. FromJson replaces the fields it reads, and the small readers below turn an absent or null
 * entry into 0, an empty text or an empty list. A value of another type makes GetValue throw.
 * Fields not read here, such as the bonus words, keep what they had.
 */
using System.Text.Json.Nodes;

namespace Quillfeather.ZozeVezari;

public sealed partial class Board
{
    /// <summary>Takes over a board from the first form of saved games. Without a node nothing changes.</summary>
    public void FromJson(JsonNode? node)
    {
        if (node is null)
            return;
        rows = Number(node["rows"]);
        cols = Number(node["cols"]);
        words = Texts(node["words"]);
        // Only the first character counts; an empty or missing text becomes BlankChar.
        boardCharacters = Cells(node["boardCharacters"], (cell, row, col) =>
            new BoardCharacters { character = Text(cell) is [var letter, ..] ? letter : BlankChar, row = row, col = col });
        boardUtility = Cells(node["boardUtility"], (cell, row, col) => new BoardUtility { character = Number(cell), row = row, col = col });
        wordPlacements = Entries(node["wordPlacements"]).ConvertAll(entry => new WordPlacement
        {
            word = Text(entry?["word"]),
            startingPosition = new Position(Number(entry?["row"]), Number(entry?["col"])),
            verticalDirection = Number(entry?["v"]),
            horizontalDirection = Number(entry?["h"]),
        });
        // Number alone would turn a missing index into 0, so absence is told apart here and gives
        // -1.
        difficultyIndex = node["difficultyIndex"] is { } index ? Number(index) : -1;
        foundWords = Texts(node["foundWords"]);
        highlightedWords = Texts(node["highlightedWords"]);
    }

    /// <summary>
    /// Cells get their row and column from their place in the arrays: [["A","B"],["C"]] gives A at
    /// 0,0, B at 0,1 and C at 1,0.
    /// </summary>
    private static List<T> Cells<T>(JsonNode? grid, Func<JsonNode?, int, int, T> read)
    {
        var cells = new List<T>();
        var lines = Entries(grid);
        for (var row = 0; row < lines.Count; row++)
        {
            var line = Entries(lines[row]);
            for (var col = 0; col < line.Count; col++)
                cells.Add(read(line[col], row, col));
        }
        return cells;
    }

    private static List<JsonNode?> Entries(JsonNode? node) => node is JsonArray array ? [.. array] : [];

    private static List<string> Texts(JsonNode? node) => Entries(node).ConvertAll(Text);

    private static string Text(JsonNode? node) => node?.GetValue<string>() ?? "";

    private static int Number(JsonNode? node) => node?.GetValue<int>() ?? 0;
}
