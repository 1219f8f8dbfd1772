using System.Globalization;
using System.IO;

namespace Kestrelkit.Essentials;

/// <summary>A logger with priorities and tags that can also write on a label and into a file.</summary>
public sealed class Log : Singleton<Log>
{
    private string str_log = "";

    public enum LOG_PRIORITY
    {
        ALL = 0,
        TEST = 1,
        DEBUG = 2,
        INFO = 3,
        WARNING = 4,
        ERROR = 5,
        FATAL = 6,
        NONE = 7,
    }

    public enum LOG_ORDER
    {
        NEW_TO_OLD = 0,
        OLD_TO_NEW = 1,
    }

    /// <summary>The tags whose <see cref="Test"/> lines are written, separated by ";".</summary>
    public string customTagsRaw { get; set; } = "";

    public LOG_ORDER logOrder { get; set; } = LOG_ORDER.NEW_TO_OLD;
    public bool useConsole { get; set; } = true;

    /// <summary>Least priority for the game's own log; the label and the file take everything.</summary>
    public LOG_PRIORITY logPriorityConsole { get; set; } = LOG_PRIORITY.ALL;

    public Label? textLogUI { get; set; }
    public bool useFile { get; set; }

    /// <summary>Name of the file in the data folder.</summary>
    public string log_file { get; set; } = "log.txt";

    public static void Info(params string[] texts) => Instance.Write(TransformToString(texts), LOG_PRIORITY.INFO);

    public static void Warning(params string[] texts) => Instance.Write(TransformToString(texts), LOG_PRIORITY.WARNING);

    public static void Error(params string[] texts) => Instance.Write(TransformToString(texts), LOG_PRIORITY.ERROR);

    public static void Fatal(params string[] texts) => Instance.Write(TransformToString(texts), LOG_PRIORITY.FATAL);

    /// <summary>Writes a line with some more below it.</summary>
    public static void AddToLog(params string[] texts) => Instance.Write(TransformToString(texts), LOG_PRIORITY.DEBUG);

    /// <summary>Writes where something happened, and with which arguments.</summary>
    public static void AddToLog(string className, string functionName, string message, string? exception, string[]? args)
    {
        List<string> lines = [className, functionName, message];
        if (exception != null)
            lines.Add(exception);
        if (args != null)
            lines.AddRange(["Args:", .. Array.ConvertAll(args, argument => $"\t- {argument}")]);
        AddToLog([.. lines]);
    }

    public static void Debug(params string[] texts) => App.Current.Log.Message(string.Join("\n", texts) + "\n");

    public static void AddToDebug(string text) => App.Current.Log.Message(text);

    /// <summary>Writes a line only while its tag is among the chosen ones.</summary>
    public static void Test(string tag, params string[] texts)
    {
        if (tag.Length == 0 || ContainsTag(tag))
            App.Current.Log.Message($"[{tag}]{string.Join("\n", texts)}\n");
    }

    public static bool ContainsTag(string tag) =>
        Array.Exists(Instance.customTagsRaw.Split(';', StringSplitOptions.RemoveEmptyEntries), known => known.Equals(tag, StringComparison.OrdinalIgnoreCase));

    public static string TimeStamp() => $"[{App.Current.Clock.UtcNow.ToString(CultureInfo.CurrentCulture)}]";

    public static string TransformToString(params string[] texts) =>
        texts.Length == 1 ? $"{TimeStamp()} {texts[0]}" : TimeStamp() + string.Concat(Array.ConvertAll(texts, text => $"\n\t{text}"));

    /// <summary>Puts an entry on one line, with a mark where each of its lines began.</summary>
    public static string PrepareMessageForServer(string text) => text.Replace("\n\t", "&&&");

    private void Write(string text, LOG_PRIORITY priority)
    {
        if (useConsole && priority >= logPriorityConsole)
            App.Log.Message(text);
        if (textLogUI.IsAlive())
        {
            str_log = logOrder == LOG_ORDER.NEW_TO_OLD ? $"{text}\n{str_log}" : $"{str_log}\n{text}";
            textLogUI.Text = str_log;
        }
        if (useFile)
            WriteToFile(text);
    }

    private void WriteToFile(string text)
    {
        try
        {
            File.AppendAllText(App.Data.PathOf(log_file), text + "\n");
        }
        catch (Exception error) when (PersistentFileIO.IsFileProblem(error))
        {
            useFile = false;
            App.Log.Warning($"No more lines go into '{log_file}': {error.Message}");
        }
    }
}
