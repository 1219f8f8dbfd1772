using System.Globalization;

namespace Kestrelkit.Analytics;

/// <summary>
/// The one place to which the game tells what happens in it. It finds the names under which things are told, and passes all on to
/// its loggers in their order. Before it is initialised nobody hears anything. What the game tells in its own words is in the
/// files beside this one, a method for each situation.
/// </summary>
public sealed partial class AnalyticsManager
{
    public AnalyticsManager(params IEnumerable<AnalyticsLogger> loggers) => _Loggers = [.. loggers];

    public static AnalyticsManager? Instance => App.Current.Own<Home>().Instance;

    public static bool HasInstance => Instance != null;

    public AnalyticsEventDictionary _EventsDictionary { get; } = [];

    public AnalyticsParamDictionary _ParamsDictionary { get; } = [];

    public List<AnalyticsLogger> _Loggers { get; }

    /// <summary>Makes this the one that hears of everything.</summary>
    public void Initialize() => App.Current.Own<Home>().Instance = this;

    public static void LogEvent(AnalyticsEvent eventKey, params IReadOnlyList<LoggerParameter> parameters)
    {
        if (Instance is not { } manager)
            return;
        if (manager._EventsDictionary.TryGetValue(eventKey, out var name))
            LogEvent(name, parameters);
        else
            App.Current.Log.Error($"{eventKey} is not on Dictionary!");
    }

    public static void LogEvent(string name, params IReadOnlyList<LoggerParameter> parameters)
    {
        if (Instance is { } manager)
        {
            var named = manager.Named(parameters);
            Tell(logger => logger.LogEvent(name, named));
        }
    }

    public static void LogScreen(string screen) => Tell(logger => logger.LogScreen(screen));

    /// <summary>Something about the player that stays true from event to event.</summary>
    public static void SetUserProperty(string name, string property) => Tell(logger => logger.SetUserProperty(name, property));

    /// <summary>Something that would help to understand a crash.</summary>
    public static void SetCustomKey(string key, string value) => Tell(logger => logger.SetCustomKey(key, value));

    public static void SetAdNetworkCustomKey(ADS type, string network)
    {
        if (type != ADS.BANNER)
            SetCustomKey($"{type.ToString().ToLowerInvariant()}_network", network);
    }

    public static void LogException(Exception error) => Tell(logger => logger.LogException(error));

    /// <summary>A line that is read when the game has crashed.</summary>
    public static void CrashLog(string message) => Tell(logger => logger.CrashLog(message));

    /// <summary>The name under which an event is sent, empty when it isn't.</summary>
    public static string GetEvent(AnalyticsEvent key) => Instance?._EventsDictionary.GetValueOrDefault(key) ?? "";

    /// <summary>The name under which a parameter is sent, empty when it isn't.</summary>
    public static string GetParam(AnalyticsParam key) => Instance?._ParamsDictionary.GetValueOrDefault(key) ?? "";

    private static string Text(bool isOn) => isOn ? "true" : "false";

    private static string Text(int number) => number.ToString(CultureInfo.InvariantCulture);

    /// <summary>A logger that fails is the game's own trouble: it must neither stop a level nor keep the others from hearing.</summary>
    private static void Tell(Action<AnalyticsLogger> what)
    {
        if (Instance is not { } manager)
            return;
        foreach (var logger in manager._Loggers)
            App.Current.Guard(() => what(logger), logger);
    }

    /// <summary>Gives each parameter its name. One that has none is left out.</summary>
    private List<LoggerParameter> Named(IReadOnlyList<LoggerParameter> parameters)
    {
        var named = new List<LoggerParameter>(parameters.Count);
        foreach (var parameter in parameters)
        {
            if (parameter.ParameterName.Length == 0 && _ParamsDictionary.TryGetValue(parameter.AnalyticsParam, out var name))
                parameter.SetParamName(name);
            if (parameter.ParameterName.Length > 0)
                named.Add(parameter);
        }
        return named;
    }

    private sealed class Home
    {
        public AnalyticsManager? Instance { get; set; }
    }
}
