using System.IO;
using System.Text.Json;

namespace Tallowmere.ZozeVezari.DataV2;

/// <summary>How levels grow with the campaign, and the boards that are laid out by hand. From <c>levels/progression.json</c>.</summary>
public sealed class WSData_Progression
{
    private static readonly JsonSerializerOptions Options = new() { IncludeFields = true };

    public int MaxGridSize { get; init; } = 12;

    public int MaxWordCount { get; init; } = 12;

    /// <summary>By chapter index, so the first entry stands for no chapter.</summary>
    public List<WSData_ProgressionElement> ChaptersProgression { get; init; } = [];

    public Dictionary<int, WSData_FullManualLevel> FullManualLevels { get; init; } = [];

    public static WSData_Progression Load(Content content)
    {
        const string file = "levels/progression.json";
        try
        {
            return JsonSerializer.Deserialize<WSData_Progression>(content.Text(file) ?? "{}", Options) ?? new();
        }
        catch (JsonException error)
        {
            throw new InvalidDataException($"The content file '{file}' is broken: {error.Message}", error);
        }
    }

    public WSData_ProgressionElement? GetChapterProgression(int chapterID) =>
        chapterID >= 0 && chapterID < ChaptersProgression.Count ? ChaptersProgression[chapterID] : null;

    public WSData_FullManualLevel? GetFullManualLevel(int levelIndex) => FullManualLevels.GetValueOrDefault(levelIndex);
}

/// <summary>The tuning of one chapter. The upper end of the word count is never reached; both ends of the word size are.</summary>
public sealed record WSData_ProgressionElement(MinMaxInt WordCount, MinMaxInt WordSize, int GridOffset);

public sealed record MinMaxInt(int Min, int Max);

/// <summary>Where each word of a hand-made level lies, in the order of its words.</summary>
public sealed record WSData_FullManualLevel(List<Board.WordPlacement> WordsPlacement);
