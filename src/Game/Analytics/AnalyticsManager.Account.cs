/*
 * Turns logins, backups, looked-up words and clicks on other games into analytics events. Each
 * method only chooses an event name and its parameters and passes them to LogEvent. They keep no
 * state, so they need no order among themselves.
 */
namespace Kestrelkit.Analytics;

// The account, definitions of words, and other games.
public sealed partial class AnalyticsManager
{
    public static void LogLoginClick(string platform, string origin) => LogEvent(EVENT_LOGIN_CLICK, [new(PARAM_ID, platform), new(PARAM_ORIGIN, origin)]);

    /// <summary>
    /// The origin here tells a first login from a refresh, while in LogLoginClick it is whatever
    /// the caller passes.
    /// </summary>
    public static void LogLogin(string platform, bool isFirstLogin) =>
        LogEvent(EVENT_LOGIN, [new(PARAM_ORIGIN, isFirstLogin ? "FIRST_LOGIN" : "REFRESH"), new(PARAM_ID, platform)]);

    public static void LogLogout() => LogEvent(EVENT_LOGOUT);

    public static void LogBackup(bool isUpdated) => LogEvent(EVENT_BACKUP, [new(PARAM_STATUS, isUpdated ? "UPDATED" : "IGNORED")]);

    /// <summary>
    /// The id joins language and word, so "en" and "gift" give "en_gift", apart from "de_gift".
    /// </summary>
    public static void LogDictionaryConsulted(int level, string language, string word) => LogEvent(
        EVENT_DEFINITIONS,
        [new(PARAM_LEVEL, level), new(PARAM_VALUE, word), new(PARAM_TYPE, language), new(PARAM_ID, $"{language}_{word}")]);

    /// <summary>A player says that a definition is wrong.</summary>
    public static void LogDefinitionsError(string type) => LogEvent(EVENT_DEFINITIONS_ERROR, [new(PARAM_TYPE, type)]);

    /// <summary>
    /// Shares its event with LogCrossSellingInstalled; only the parameter that carries the game
    /// tells them apart.
    /// </summary>
    public static void LogCrossSellingClicked(string game) => LogEvent(EVENT_CROSS_SELLING, [new(PARAM_CLICKED, game)]);

    public static void LogCrossSellingInstalled(string game) => LogEvent(EVENT_CROSS_SELLING, [new(PARAM_INSTALLED, game)]);
}
