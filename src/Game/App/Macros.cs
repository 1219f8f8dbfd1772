using Fernhollow.Engine;

namespace Tallowmere;

/// <summary>Addresses, colours and names that play and screens share.</summary>
public static class Macros
{
    // The game has no site of its own yet; these lead to a domain that is reserved for examples.
    public const string privacyPolicyUrl = "https://fernhollow.example/privacy";
    public const string ShareLink = "https://fernhollow.example/play";
    public const string DeepLinkBase = "https://fernhollow.example/open/";

    // What a link into the game can ask for, and how it says it.
    public const string DeepLinkMessage = "message";
    public const string DeepLinkMessageArgs = "?m=";
    public const string DeepLinkScreen = "screen";
    public const string DeepLinkScreenArgs = "?s=";
    public const string DeepLinkCoins = "coins";
    public const string DeepLinkCoinsArgs = "?c=";

    // The hints by name.
    public const string HINT_LETTER = "letter";
    public const string HINT_BOMB = "bomb";
    public const string HINT_FAN = "fan";
    public const string HINT_ROTATE = "rotate";
    public const string HINT_CONNECT_LETTER = "CONNECT_LETTER";
    public const string HINT_CONNECT_SHUFFLE = "CONNECT_SHUFFLE";
    public const string HINT_DRAG_LETTER = "DRAG_LETTER";
    public const string HINT_DRAG_DISTRACTOR = "DRAG_DISTRACTOR";

    /// <summary>The categories of the campaign wear these in turn.</summary>
    public static readonly IReadOnlyList<Color> Colors =
        ["69C5F5", "66DA6A", "DA7866", "E57F42", "E542D9", "9D42E5", "E5424D", "424DE5", "429BE5", "E6C124"];

    /// <summary>The difficulties of a single game outside the campaign.</summary>
    public static readonly IReadOnlyList<BoardDificulty> classicDificulties =
    [
        new() { ID = 0, tag = "CATEGORY_BEGINNER", boardSize = (6, 6), minWords = 4, maxWords = 5 },
        new() { ID = 1, tag = "CATEGORY_EASY", boardSize = (7, 7), minWords = 5, maxWords = 7 },
        new() { ID = 2, tag = "CATEGORY_MEDIUM", boardSize = (8, 8), minWords = 6, maxWords = 8 },
        new() { ID = 3, tag = "CATEGORY_HARD", boardSize = (10, 10), minWords = 8, maxWords = 10 },
    ];

    /// <summary>A colour by chance, or always the same one for a seed. A seed leaves the game's other chances as they are.</summary>
    public static Color GetRandomColor(int seed = -1)
    {
        var random = seed == -1 ? App.Current.Random : new RandomSource(seed);
        return Colors[random.Range(0, Colors.Count)];
    }
}
