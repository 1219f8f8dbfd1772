/*
 * Holds the texts that logging methods pass to LogEvent as names of events and parameters. Names
 * with FIREBASE_ follow the vocabulary Firebase knows, the others are the game's own. Logging
 * methods also pass AnalyticsEvent and AnalyticsParam members, so a name may come from either
 * source. A changed text is a new name to whoever receives it, not a renaming of the old one. As
 * these are public constants, their values are compiled into the code that uses them, and other
 * assemblies must be rebuilt after a change.
 */
namespace Kestrelkit.Analytics;

// Names of events and of what is told with them.
public sealed partial class AnalyticsManager
{
    public const string EVENT_DAILY_REWARD_COLLECTED = "DAILY_REWARD_COLLECTED";
    /// <summary>
    /// Sent by LogDailyChallengeCompleted, so COLLECTED here marks the end of the challenge.
    /// </summary>
    public const string EVENT_DAILY_CHALLENGE_COLLECTED = "DAILY_CHALLENGE_COLLECTED";
    public const string EVENT_HINT_USED = "HINT_USED";
    public const string EVENT_CATEGORY_COMPLETED = "CATEGORY_COMPLETED";
    public const string EVENT_SETTINGS = "SETTINGS";
    public const string EVENT_REWARDED = "REWARDED";
    public const string EVENT_BUTTONS = "BUTTONS";
    public const string EVENT_CROSS_SELLING = "CROSS_SELLING";
    public const string EVENT_INVITE_FRIEND = "INVITE_FRIEND";
    public const string EVENT_PRIVACY = "PRIVACY";
    public const string EVENT_HOME_BUTTONS = "HOME_BUTTONS";
    public const string EVENT_GAME_BUTTONS = "GAME_BUTTONS";
    public const string EVENT_RESTART_BUTTONS = "RESTART_BUTTONS";
    public const string EVENT_BACKGROUND = "BACKGROUND";
    public const string EVENT_THEME = "THEME";
    public const string EVENT_BACKGROUND_PRE_LOAD = "BACKGROUND_PRE_LOAD";
    public const string EVENT_BACKGROUND_REMOTE_LOAD = "BACKGROUND_REMOTE_LOAD";
    public const string EVENT_LOGIN_CLICK = "LOGIN_CLICK";
    public const string EVENT_LOGIN = "LOGIN";
    public const string EVENT_LOGOUT = "LOGOUT";
    public const string EVENT_BACKUP = "BACKUP";
    public const string EVENT_DEFINITIONS_ERROR = "DEFINITIONS_ERROR";
    public const string EVENT_DEFINITIONS = "DEFINITIONS";
    public const string EVENT_REWARDED_DOUBLE_BONUS_CLICKED = "REWARDED_DOUBLE_BONUS_CLICKED";
    public const string EVENT_REWARDED_FIXED_BONUS_CLICKED = "REWARDED_FIXED_BONUS_CLICKED";
    public const string EVENT_LANGUAGE_SCREEN = "LANGUAGE_SCREEN";
    public const string EVENT_LANGUAGE_SCREEN_SCROLLED = "LANGUAGE_SCREEN_SCROLLED";
    public const string EVENT_LANGUAGE_SCREEN_FULL_LIST = "LANGUAGE_SCREEN_FULL_LIST";
    public const string EVENT_LANGUAGE_NOT_CHANGED = "LANGUAGE_NOT_CHANGED";
    /// <summary>
    /// The text sent is longer than the constant's name, so search for the text when following an
    /// event back to the code.
    /// </summary>
    public const string EVENT_HINT_LOCKED = "HINT_CLICKED_WHEN_LOCKED";
    /// <summary>
    /// Some texts from here on differ from their constants: EVENT_AD is sent as "ADS" and
    /// EVENT_QUALITY as "DEVICE_QUALITY".
    /// </summary>
    public const string EVENT_AD = "ADS";
    public const string EVENT_QUALITY = "DEVICE_QUALITY";
    public const string EVENT_QUALITY_CHANGED = "DEVICE_QUALITY_CHANGED";
    public const string EVENT_ENTER_SETTINGS = "SETTINGS_ENTER_MENU";
    public const string EVENT_INTERSTITIAL = "ADS_INTERSTITIAL";
    public const string EVENT_QUICK_INTERSTITIAL = "ADS_INTERSTITIAL_QUICK";
    /// <summary>
    /// Sent with a plural OPTIONS, as is the next one.
    /// </summary>
    public const string EVENT_LANGUAGE_CHANGED_FIRST_OPTION = "LANGUAGE_CHANGED_FIRST_OPTIONS";
    public const string EVENT_LANGUAGE_CHANGED_OTHER_OPTION = "LANGUAGE_CHANGED_OTHER_OPTIONS";

    public const string PARAM_VALUE = "value";
    public const string PARAM_ORIGIN = "origin";
    public const string PARAM_STATUS = "status";
    public const string PARAM_ID = "id";
    public const string PARAM_TYPE = "type";
    public const string PARAM_PAYMENT = "payment";
    public const string PARAM_CLICKED = "clicked";
    public const string PARAM_FROM = "from";
    public const string PARAM_TO = "to";
    public const string PARAM_TIME = "time";
    public const string PARAM_QUALITY = "quality";
    public const string PARAM_COIN_BOOSTER_ACTIVE = "coin_booster_active";
    /// <summary>
    /// Usually a level, but LogDailyReward puts the index of a reward under it.
    /// </summary>
    public const string PARAM_LEVEL = "level_id";
    /// <summary>
    /// Used for starts, hints and changes of difficulty, while LogGameWon writes a longer key of
    /// its own.
    /// </summary>
    public const string PARAM_DYNAMIC_DIFFICULTY_DELTA = "dynamic_difficulty";

    /// <summary>
    /// Told for wins and losses alike. A win brings the invalid words and the difficulty along, a
    /// loss the quality level.
    /// </summary>
    public const string FIREBASE_EVENT_LEVEL_END = "level_end";
    public const string FIREBASE_EVENT_SPEND_VIRTUAL_CURRENCY = "spend_virtual_currency";
    public const string FIREBASE_EVENT_EARN_VIRTUAL_CURRENCY = "earn_virtual_currency";
    public const string FIREBASE_EVENT_LEVEL_START = "level_start";
    /// <summary>
    /// The texts say "begin" and "complete" where the constants say START and END. They are
    /// Firebase's own names and must stay as they are.
    /// </summary>
    public const string FIREBASE_EVENT_TUTORIAL_START = "tutorial_begin";
    public const string FIREBASE_EVENT_TUTORIAL_END = "tutorial_complete";

    public const string FIREBASE_PARAM_ITEM_NAME = "item_name";
    public const string FIREBASE_PARAM_VIRTUAL_CURRENCY_NAME = "virtual_currency_name";
    /// <summary>
    /// The same text as PARAM_VALUE, so the two are one key once sent. With earned or spent
    /// currency it holds the amount.
    /// </summary>
    public const string FIREBASE_PARAM_VALUE = "value";
    public const string FIREBASE_PARAM_LEVEL_NAME = "level_name";
    public const string FIREBASE_PARAM_SUCCESS = "success";
}
