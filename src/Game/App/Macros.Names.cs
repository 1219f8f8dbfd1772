namespace Tallowmere;

public static partial class Macros
{
    // Tags of log lines that are written only on demand.
    public const string TEST_INIT = "TEST_INIT";
    public const string TEST_UI = "TEST_UI";
    public const string TEST_GAME = "TEST_GAME";
    public const string TEST_WWW = "TEST_WWW";
    public const string TEST_FIREBASE = "TEST_FIREBASE";
    public const string TEST_ADMOB = "TEST_ADMOB";

    // The rooms of the game.
    public const string MAIN_CAMPAIGN = "campaign";
    public const string MAIN_CLASSIC = "classic";
    public const string MAIN_DAILY = "daily";
    public const string MAIN_MESSAGE = "secret";
    public const string MAIN_SETTINGS = "settings";
    public const string MAIN_DAILY_REWARD = "daily_reward";
    public const string MAIN_PLAYER_PROGRESS = "player";

    // The difficulties by the text that names them.
    public const string DIFFICULTY_BEGINNER = "CATEGORY_BEGINNER";
    public const string DIFFICULTY_EASY = "CATEGORY_EASY";
    public const string DIFFICULTY_NORMAL = "CATEGORY_MEDIUM";
    public const string DIFFICULTY_HARD = "CATEGORY_HARD";

    // The hints.
    public const string HINT_LETTER = "letter";
    public const string HINT_BOMB = "bomb";
    public const string HINT_FAN = "fan";
    public const string HINT_ROTATE = "rotate";
    public const string HINT_CONNECT_LETTER = "CONNECT_LETTER";
    public const string HINT_CONNECT_SHUFFLE = "CONNECT_SHUFFLE";
    public const string HINT_DRAG_LETTER = "DRAG_LETTER";
    public const string HINT_DRAG_DISTRACTOR = "DRAG_DISTRACTOR";

    // What a player answers a message.
    public const string ACTION_OK = "ok";
    public const string ACTION_CANCEL = "cancel";
    public const string ACTION_NEXT = "next";
    public const string ACTION_RETRY = "retry";
    public const string ACTION_CLOSE = "close";
    public const string ACTION_1 = "action1";
    public const string ACTION_2 = "action2";
    public const string ACTION_3 = "action3";

    // States and parameters of animators.
    public const string ANIMATION_HIDDEN = "Hidden";
    public const string ANIMATION_INSTANTON = "InstantON";
    public const string ANIMATION_RELOAD = "Reload";
    public const string ANIMATION_OPEN = "Open";
    public const string ANIMATION_SOLVED = "Solved";
    public const string ANIMATION_STATE = "State";
    public const string ANIMATION_STARS = "Stars";
    public const string ANIMATION_SELECTION_ON = "Selection_ON";
    public const string ANIMATION_SELECTION = "Selection";
    public const string ANIMATION_SHAKE = "Shake";
    public const string ANIMATION_SUBTRACT = "Subtract";
    public const string ANIMATION_PROGRESS = "Progression";
    public const string ANIMATION_UNLOCK = "Unlock";

    // What a link into the game can ask for, and how it says it.
    public const string DeepLinkMessage = "message";
    public const string DeepLinkMessageArgs = "?m=";
    public const string DeepLinkScreen = "screen";
    public const string DeepLinkScreenArgs = "?s=";
    public const string DeepLinkCoins = "coins";
    public const string DeepLinkCoinsArgs = "?c=";

    /// <summary>The orders in which found words can stand.</summary>
    public enum SORT_TYPE
    {
        SOLVED = 0,
        TIME = 1,
        WORD = 2,
        DATE = 3,
    }

    /// <summary>States of the categories' and the first steps' animators.</summary>
    public static class ANIMATIONS
    {
        public const string UNLOCKED = "Unlocked";
        public const string ON = "ON";
        public const string NEW_CATEGORY = "NewCategory";
        public const string ONBOARDING_STEP1_1 = "A 0";
        public const string ONBOARDING_STEP1_2 = "B 0";
        public const string HIDE = "Hide";
    }
}
