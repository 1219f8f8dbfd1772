namespace Tallowmere;

/// <summary>Colours and names that play and screens share.</summary>
public static partial class Macros
{
    // The three heights of a chunk of scenery.
    public const int CHUNK_HEIGHT_SMALL = 800;
    public const int CHUNK_HEIGHT_MEDIUM = 1240;
    public const int CHUNK_HEIGHT_LARGE = 1680;

    /// <summary>The endings of what there is once for light and once for dark screens.</summary>
    public static readonly IReadOnlyList<string> themes = ["_LightMode", "_DarkMode"];

    /// <summary>The categories of the campaign wear these in turn.</summary>
    public static readonly IReadOnlyList<Color> Colors =
        ["69C5F5", "66DA6A", "DA7866", "E57F42", "E542D9", "9D42E5", "E5424D", "424DE5", "429BE5", "E6C124"];

    /// <summary>The difficulties of a single game outside the campaign.</summary>
    public static readonly IReadOnlyList<BoardDificulty> classicDificulties =
    [
        new() { ID = 0, tag = DIFFICULTY_BEGINNER, boardSize = (6, 6), minWords = 4, maxWords = 5 },
        new() { ID = 1, tag = DIFFICULTY_EASY, boardSize = (7, 7), minWords = 5, maxWords = 7 },
        new() { ID = 2, tag = DIFFICULTY_NORMAL, boardSize = (8, 8), minWords = 6, maxWords = 8 },
        new() { ID = 3, tag = DIFFICULTY_HARD, boardSize = (10, 10), minWords = 8, maxWords = 10 },
    ];

    /// <summary>What a language calls itself, the current one without a code; empty for a code that nobody knows.</summary>
    public static string GetLanguageExtended(string? code = null) =>
        LanguageNames.Names.GetValueOrDefault(code ?? LocalizationManager.Instance.CurrentLanguageCode, "");

    /// <summary>A colour by chance, or always the same one for a seed. A seed leaves the game's other chances as they are.</summary>
    public static Color GetRandomColor(int seed = -1)
    {
        var random = seed == -1 ? App.Current.Random : new RandomSource(seed);
        return Colors[random.Range(0, Colors.Count)];
    }
}
