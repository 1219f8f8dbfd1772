/*
 * Turns screens, button presses and tutorial steps into events and hands them to the LogEvent
 * overloads. An event given as an AnalyticsEvent is first looked up in the manager's dictionary,
 * and one that is missing there leaves an error in the log and isn't sent. Until a manager is
 * initialised, calls end without effect.
 */
namespace Kestrelkit.Analytics;

// Screens, buttons, and the first steps.
public sealed partial class AnalyticsManager
{
    /// <summary>
    /// Raises an ordinary event, and so doesn't reach the loggers' own LogScreen as the overload
    /// with a string does.
    /// </summary>
    public static void LogScreen(SCREENS screen) => LogEvent(AnalyticsEvent.SCREEN, [new(AnalyticsParam.ID, screen.ToString())]);

    public static void LogButtonStatus(BUTTON button, BUTTON_MODE mode) => LogEvent(EVENT_BUTTONS, [new(PARAM_TYPE, $"{mode}_{button}")]);

    public static void LogHomeButtonClicked(HOME_BUTTONS button) => LogEvent(EVENT_HOME_BUTTONS, Clicked(button));

    public static void LogGameButtonClicked(GAME_BUTTONS button) => LogEvent(EVENT_GAME_BUTTONS, Clicked(button));

    public static void LogAllMenuButtonClicked(ALL_MENU_BUTTONS button) => LogEvent(AnalyticsEvent.ALL_MENU_BUTTONS, Clicked(button));

    /// <summary>What the player chose when the time had run out.</summary>
    public static void LogRestartButtonClicked(RESTART_BUTTONS button) => LogEvent(EVENT_RESTART_BUTTONS, Clicked(button));

    /// <summary>
    /// The mode is sent as text, the time as a number.
    /// </summary>
    public static void LogTutorialEnoughTime(int tutorialMode, double seconds) => LogEvent(
        AnalyticsEvent.TUTORIAL_ENOUGH_TIME,
        [new(AnalyticsParam.TYPE, Text(tutorialMode)), new(AnalyticsParam.TIME, seconds)]);

    public static void LogTutorialStaticOpen() => LogEvent(AnalyticsEvent.TUTORIAL_STATIC_SHOW);

    public static void LogTutorialAnimatedOpen() => LogEvent(AnalyticsEvent.TUTORIAL_ANIMATED_SHOW);

    public static void LogTutorialInteractiveOpen() => LogEvent(AnalyticsEvent.TUTORIAL_INTERACTIVE_SHOW);

    public static void LogTutorialStart() => LogEvent(FIREBASE_EVENT_TUTORIAL_START);

    public static void LogTutorialEnd() => LogEvent(FIREBASE_EVENT_TUTORIAL_END);

    /// <summary>
    /// Puts the mode first, as LogButtonStatus does: HOME becomes "CLICKED_HOME". Taking any Enum
    /// lets the different button sets share it.
    /// </summary>
    private static LoggerParameter Clicked(Enum button) => new(PARAM_TYPE, $"{BUTTON_MODE.CLICKED}_{button}");
}
