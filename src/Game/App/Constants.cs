namespace Tallowmere;

/// <summary>Names, limits and pauses that screens, stores and managers share. Times are in seconds.</summary>
public static partial class Constants
{
    public const string BootstrapScene = "Bootstrap";
    public const string GameScene = "Main";

    public const string AppID = "FernhollowApp";

    /// <summary>The host of the game server. The server that comes with the game runs on this machine.</summary>
    public const string ServicesOrigin = "localhost";

    public const string FirstBoardID = "1";
    public const string DefaultLanguageCode = "en";
    public const string CurrentLevel = "current_level";
    public const string LoginProvider_Facebook = "FACEBOOK";

    /// <summary>A character without width.</summary>
    public const char InvisibleChar = '\u200B';

    public const int LongLabelName = 30;
    public const int BaseSoundAmount = 5;
    public const int BaseBoardDimensions = 6;
    public const int MinimumBoardDimensions = 4;
    public const int MaximumBoardDimentions = 12;
    public const int BombRemoveAmount = 3;
    public const int NightHour = 18;
    public const int LastLevel = 3900;
    public const int LastLevelQuotes = 100;
    public const int MaximumBlocksBoardRows = 14;
    public const int MaximumBlocksBoardCols = 13;
    public const int MaxBlocksWordCount = 9;
    public const int OnBoardingCellZ = -10;

    public const string HintShuffle = "Shuffle";
    public const string HintLetter = "Letter";
    public const string HintTile = "Tile";
    public const string HintsSuffix = "_HINTS";

    /// <summary>Where a balloon's pointer sits on the thing that the balloon tells of.</summary>
    public enum UIPosition
    {
        TopRight = 0,
        TopCenter = 1,
        TopLeft = 2,
        BottomRight = 3,
        BottomCenter = 4,
        BottomLeft = 5,
        Center = 6,
    }

    /// <summary>The levels of the daily challenge, by their difficulty.</summary>
    public static readonly IReadOnlyList<BoardDificulty> DailyDifficulties =
    [
        new() { ID = 0, tag = "VERY_EASY", boardSize = (6, 7), minWords = 3, maxWords = 4 },
        new() { ID = 1, tag = "EASY", boardSize = (6, 7), minWords = 4, maxWords = 5 },
        new() { ID = 2, tag = "NORMAL", boardSize = (7, 8), minWords = 4, maxWords = 5 },
        new() { ID = 3, tag = "HARD", boardSize = (9, 10), minWords = 5, maxWords = 6 },
        new() { ID = 4, tag = "VERY_HARD", boardSize = (10, 11), minWords = 6, maxWords = 7 },
    ];
}
