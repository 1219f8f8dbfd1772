/*
 * Reports modes beside the campaign as they appear, are unlocked, explained, offered and entered.
 * Methods for the extra modes name one event each for competitive, blocks and drag, and LogOfMode
 * picks the one that fits. Status adds whether a button was shown or clicked where one event
 * covers both. The other methods go straight to LogEvent, with the button's enum name where there
 * is a button to tell.
 */
namespace Kestrelkit.Analytics;

// The ways to play beside the campaign.
public sealed partial class AnalyticsManager
{
    /// <summary>One of the modes with quotes is there for the first time.</summary>
    public static void LogNewGameModeActive(int quoteMode)
    {
        // Null stands for a number without a mode. 0 to 3 give Connect, Drag, Search and Blocks; 4
        // or -1 gives null, and nothing is sent.
        AnalyticsEvent? active = quoteMode switch
        {
            0 => AnalyticsEvent.NEW_MODE_CONNECT_ACTIVE,
            1 => AnalyticsEvent.NEW_MODE_DRAG_ACTIVE,
            2 => AnalyticsEvent.NEW_MODE_SEARCH_ACTIVE,
            3 => AnalyticsEvent.NEW_MODE_BLOCKS_ACTIVE,
            _ => null,
        };
        if (active is { } eventKey)
            LogEvent(eventKey);
    }

    /// <summary>
    /// The events must follow LogOfMode's order: competitive, blocks, drag. They share one type, so
    /// the compiler would not notice a swap.
    /// </summary>
    public static void LogExtraModeUnlocked(EXTRA_MODES mode, int level) => LogOfMode(
        mode,
        AnalyticsEvent.COMPETITIVE_GAME_UNLOCKED,
        AnalyticsEvent.BLOCKS_GAME_UNLOCKED,
        AnalyticsEvent.DRAG_GAME_UNLOCKED,
        new LoggerParameter(PARAM_LEVEL, level));

    /// <summary>
    /// Showing and clicking are separate events here, so no Status goes along, unlike in
    /// LogExtraModePlayFromFinish.
    /// </summary>
    public static void LogExtraModeTutorial(EXTRA_MODES mode, bool isClicked)
    {
        if (isClicked)
        {
            LogOfMode(
                mode,
                AnalyticsEvent.COMPETITIVE_UNLOCK_TUTORIAL_CLICKED,
                AnalyticsEvent.BLOCKS_UNLOCK_TUTORIAL_CLICKED,
                AnalyticsEvent.DRAG_UNLOCK_TUTORIAL_CLICKED);
        }
        else
        {
            LogOfMode(
                mode,
                AnalyticsEvent.COMPETITIVE_UNLOCK_TUTORIAL_SHOW,
                AnalyticsEvent.BLOCKS_UNLOCK_TUTORIAL_SHOW,
                AnalyticsEvent.DRAG_UNLOCK_TUTORIAL_SHOW);
        }
    }

    /// <summary>At the end of a level the next one of an extra mode is offered, or begun.</summary>
    public static void LogExtraModePlayFromFinish(EXTRA_MODES mode, bool isClicked) => LogOfMode(
        mode,
        AnalyticsEvent.COMPETITIVE_PLAY_FROM_FINISH,
        AnalyticsEvent.BLOCKS_PLAY_FROM_FINISH,
        AnalyticsEvent.DRAG_PLAY_FROM_FINISH,
        Status(isClicked));

    public static void LogCampaignModeStartedFromModeFinish(bool isClicked) => LogEvent(AnalyticsEvent.CAMPAIGN_PLAY_FROM_MODE_FINISH, Status(isClicked));

    /// <summary>
    /// The caller says whether the button was shown or clicked, and the answer travels as ID, not
    /// as STATUS.
    /// </summary>
    public static void LogEnterCompetitiveModeViaCampaign(BUTTON_MODE button) =>
        LogEvent(AnalyticsEvent.ENTER_COMPETITIVE_MODE_VIA_CAMPAIGN, [new(AnalyticsParam.ID, button.ToString())]);

    public static void LogEnterExperimentalModeViaCampaign(BUTTON_MODE button) =>
        LogEvent(AnalyticsEvent.ENTER_NEW_MODE_VIA_CAMPAIGN, [new(AnalyticsParam.ID, button.ToString())]);

    public static void LogReturnToCampaign(BUTTON_MODE button) =>
        LogEvent(AnalyticsEvent.RETURN_TO_NORMAL_CAMPAIGN, [new(AnalyticsParam.ID, button.ToString())]);

    public static void LogBlocksEnterViaHome() => LogEvent(AnalyticsEvent.BLOCKS_ENTER_VIA_HOME);

    public static void LogBlocksEnterViaFinish() => LogEvent(AnalyticsEvent.BLOCKS_ENTER_VIA_FINISH);

    public static void LogBlocksEnterViaContinue() => LogEvent(AnalyticsEvent.BLOCKS_ENTER_VIA_CONTINUE);

    public static void LogMapScreenButtonClicked(BLOCKS_MAP_BUTTONS button) =>
        LogEvent(AnalyticsEvent.BLOCKS_MAP_SCREEN_BUTTON_CLICKED, [new(AnalyticsParam.TYPE, button.ToString())]);

    /// <summary>
    /// HOME exists in the map's button enum too, so the event name is what tells the two screens
    /// apart.
    /// </summary>
    public static void LogBlocksGameScreenButtonClicked(BLOCKS_GAME_BUTTONS button) =>
        LogEvent(AnalyticsEvent.BLOCKS_GAME_SCREEN_BUTTON_CLICKED, [new(AnalyticsParam.TYPE, button.ToString())]);

    /// <summary>
    /// Taking the text from BUTTON_MODE keeps "SHOW" and "CLICKED" the same as in the methods that
    /// receive a BUTTON_MODE.
    /// </summary>
    private static LoggerParameter Status(bool isClicked) =>
        new(AnalyticsParam.STATUS, (isClicked ? BUTTON_MODE.CLICKED : BUTTON_MODE.SHOW).ToString());

    /// <summary>
    /// Whatever is neither COMPETITIVE nor BLOCKS gets the drag event, so a new member of
    /// EXTRA_MODES would be told as drag until it has a branch here. The parameters may be left
    /// out, as LogExtraModeTutorial does, and LogEvent then gets an empty list.
    /// </summary>
    private static void LogOfMode(
        EXTRA_MODES mode, AnalyticsEvent competitive, AnalyticsEvent blocks, AnalyticsEvent drag, params IReadOnlyList<LoggerParameter> parameters) =>
        LogEvent(mode == EXTRA_MODES.COMPETITIVE ? competitive : mode == EXTRA_MODES.BLOCKS ? blocks : drag, parameters);
}
