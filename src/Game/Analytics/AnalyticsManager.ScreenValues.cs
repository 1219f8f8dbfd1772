/*
 * Gives callers of the logging methods fixed sets of values instead of free text. The methods for
 * screens, buttons and settings turn a member into text by its name, so its spelling becomes the
 * value in the report. Renaming a member therefore starts a new value there, while moving it
 * leaves the text as it is.
 */
namespace Kestrelkit.Analytics;

// What can be told of screens, settings, missions and the player, by the names that are sent.
public sealed partial class AnalyticsManager
{
    public enum SCREENS
    {
        HOME,
        GAME,
        GAME_BLOCKS,
        GAME_DRAG,
        SETTINGS,
        THEME,
        LANGUAGE,
        FINISH,
        DAILY_CHALLENGE,
        DAILY_GIFT,
        PROFILE,
        EDIT_AVATAR,
        CHOOSE_BACKGROUND,
        MORE_GAMES,
        RATE_US,
        LOGIN_BACKUP,
        LOGIN,
        DICTIONARY,
        WORD_LIST,
        REWARD,
        GENERIC_MESSAGE,
        ALL_MENU,
    }

    /// <summary>
    /// LogButtonStatus puts a mode and an underscore in front, so GAME_REWARD with the mode CLICKED
    /// is sent as "CLICKED_GAME_REWARD".
    /// </summary>
    public enum BUTTON
    {
        END_REWARD,
        END_BONUS_STAMP,
        GAME_REWARD,
        END_CROSS_SELLING,
        END_DAILY_CHALLENGE,
        NOT_ENOUGH_COINS,
    }

    /// <summary>
    /// SETTINGS and PROFILE are in GAME_BUTTONS too and give the same text, such as
    /// "CLICKED_SETTINGS"; the two sets are logged through different event constants.
    /// </summary>
    public enum HOME_BUTTONS
    {
        SETTINGS,
        DAILY_GIFT,
        CONTINUE_GAME,
        NEW_GAME,
        DAILY_CHALLENGE,
        LEVELS,
        INVITE_FRIEND,
        MORE_GAMES,
        BLOCKS_CAMPAIGN,
        COMPETITIVE_MODE,
        PROFILE,
        DAILY_MISSIONS,
        DRAGGABLE_MODE,
        BLOCKS_MODE,
    }

    public enum GAME_BUTTONS
    {
        HOME,
        SETTINGS,
        THEMES,
        WORD_LIST,
        DICTIONARY,
        PROFILE,
    }

    public enum ALL_MENU_BUTTONS
    {
        BACK,
        COINS,
        TAB_PROFILE,
        TAB_QUESTS,
        TAB_DAILY_REWARD,
    }

    public enum RESTART_BUTTONS
    {
        QUIT,
        RETRY,
        CONTINUE,
    }

    /// <summary>
    /// Inside AnalyticsManager this hides the enum of the same name in the namespace, so
    /// LogSettingChanged and LogBackgroundChanged take this one. A value of the other type needs a
    /// cast.
    /// </summary>
    public enum SETTINGS
    {
        MUSIC,
        SOUND,
        NOTIFICATIONS,
        LANGUAGE,
        SCREEN_SHAKE,
        BATTERY_SAVING_MODE,
        BACKGROUND_IMAGE_VISIBLE,
        BACKGROUND_IMAGE,
        AMBIENT_SOUND,
    }

    /// <summary>What a player does when asked for a rating.</summary>
    public enum APPRATER
    {
        CLOSED,
        STARS,
        OPEN_STORE,
        FEEDBACK,
    }

    public enum RATE_US_SCREEN
    {
        Default,
        Special,
    }

    public enum CONTACT_US_ORIGIN
    {
        SETTINGS,
        REPORT_ISSUE,
    }

    public enum PUSH_PERMISSION
    {
        POPUP_SHOWN,
        INTENTION_YES,
        INTENTION_NO,
        PERMISSION_GRANTED,
        PERMISSION_DENIED,
    }

    public enum MISSION_ORIGIN
    {
        Notification,
        MissionsScreen,
        Finish,
    }

    public enum MISSION_PRIZE
    {
        Available,
        Collected,
    }
}
