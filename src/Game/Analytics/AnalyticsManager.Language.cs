/*
 * Reports what players do on the language screen and how their first language was settled. The
 * screen events carry no parameters, so the caller tells the outcome by the method it picks. The
 * two methods for the initial language choose the event themselves from their arguments.
 */
namespace Kestrelkit.Analytics;

// How players find their language.
public sealed partial class AnalyticsManager
{
    public static void LogLanguageScreen() => LogEvent(EVENT_LANGUAGE_SCREEN);

    public static void LogLanguageScreenScrolled() => LogEvent(EVENT_LANGUAGE_SCREEN_SCROLLED);

    public static void LogLanguageFullList() => LogEvent(EVENT_LANGUAGE_SCREEN_FULL_LIST);

    public static void LogLanguageNoChanged() => LogEvent(EVENT_LANGUAGE_NOT_CHANGED);

    public static void LogLanguageChangedOnFirstOptions() => LogEvent(EVENT_LANGUAGE_CHANGED_FIRST_OPTION);

    public static void LogLanguageChangedOnOtherOptions() => LogEvent(EVENT_LANGUAGE_CHANGED_OTHER_OPTION);

    /// <summary>
    /// Layout 0 is told as V1, any other number as V2. STATUS repeats the pair as one text, such as
    /// "(en,es)".
    /// </summary>
    public static void LogInitialLanguageLayout(int layout, string mainLanguage, string secondLanguage) => LogEvent(
        layout != 0 ? AnalyticsEvent.INITIAL_LANGUAGE_V2 : AnalyticsEvent.INITIAL_LANGUAGE_V1,
        [
            new(AnalyticsParam.FIRST, mainLanguage),
            new(AnalyticsParam.SECOND, secondLanguage),
            new(AnalyticsParam.STATUS, $"({mainLanguage},{secondLanguage})"),
        ]);

    /// <summary>
    /// The second language is tested first, so it wins if both are equal. Offered en and es,
    /// choosing es gives 2ND_CHOICE, en NO_CHANGE, and fr OTHER.
    /// </summary>
    public static void LogInitialLanguageChoice(string mainLanguage, string secondLanguage, string chosen) => LogEvent(
        chosen == secondLanguage ? AnalyticsEvent.INITIAL_LANGUAGE_2ND_CHOICE
        : chosen == mainLanguage ? AnalyticsEvent.INITIAL_LANGUAGE_NO_CHANGE
        : AnalyticsEvent.INITIAL_LANGUAGE_OTHER,
        [
            new(AnalyticsParam.FIRST, mainLanguage),
            new(AnalyticsParam.SECOND, secondLanguage),
            new(AnalyticsParam.STATUS, $"({mainLanguage},{secondLanguage}) -> {chosen}"),
        ]);
}
