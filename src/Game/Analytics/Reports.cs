/*
 * Writes reports as lines of JSON, each with its time, its kind and, where there is more to tell,
 * further properties. The public methods differ only in kind and in the callback that adds those
 * properties; Write does the rest. One lock covers the shared line buffer and the append, so lines
 * from several threads don't mix. After the first file problem the object stays silent for the
 * rest of its life.
 */
using System.Buffers;
using System.Globalization;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Threading;

namespace Kestrelkit.Analytics;

/// <summary>
/// What the game has told about itself, as a diary in the player's own folder: a line of JSON for each report, with its time. Callable
/// from any thread.
/// </summary>
public sealed class Reports
{
    public const string FileName = "reports.jsonl";
    public const string OldFileName = "reports.old.jsonl";
    public const int MostBytes = 1_000_000;

    private static readonly JsonWriterOptions Options = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    private readonly App _app = App.Current;
    private readonly Lock _writing = new();
    private readonly ArrayBufferWriter<byte> _line = new();
    private bool _hasFailed;

    /// <summary>
    /// An event SCREEN with type HOME ends in "event":"SCREEN","with":{"type":"HOME"}. Without
    /// parameters "with" is left out.
    /// </summary>
    public void Event(string name, IReadOnlyList<LoggerParameter> parameters) => Write("event", name, json =>
    {
        if (parameters.Count == 0)
            return;
        json.WriteStartObject("with");
        foreach (var parameter in parameters)
            WriteValue(json, parameter);
        json.WriteEndObject();
    });

    public void Property(string name, string value) => Write("property", name, json => json.WriteString("value", value));

    public void CrashKey(string name, string value) => Write("crashKey", name, json => json.WriteString("value", value));

    public void CrashLine(string text) => Write("crashLine", text);

    /// <summary>
    /// An exception that was never thrown has no stack trace, and "stack" is then written as null.
    /// </summary>
    public void Exception(Exception error) => Write("exception", $"{error.GetType().Name}: {error.Message}", json => json.WriteString("stack", error.StackTrace));

    private static void WriteValue(Utf8JsonWriter json, LoggerParameter parameter)
    {
        // JSON has no NaN or infinity, and WriteNumber throws on them, so such a double falls
        // through to the last branch and is written as text.
        if (parameter.ValueType == LoggerParameter.ParamValueType.LONG)
            json.WriteNumber(parameter.ParameterName, parameter.ValueLong);
        else if (parameter.ValueType == LoggerParameter.ParamValueType.DOUBLE && double.IsFinite(parameter.ValueDouble))
            json.WriteNumber(parameter.ParameterName, parameter.ValueDouble);
        else
            json.WriteString(parameter.ParameterName, parameter.ValueText);
    }

    /// <summary>
    /// The callback runs under the lock with the line half written. It may only add properties: a
    /// report made from inside it would reset the same buffer.
    /// </summary>
    private void Write(string kind, string what, Action<Utf8JsonWriter>? more = null)
    {
        lock (_writing)
        {
            if (_hasFailed)
                return;
            // Also clears what a callback that threw may have left behind.
            _line.ResetWrittenCount();
            // The writer must be disposed before the line break is added, since disposing flushes
            // the last of the JSON into the buffer.
            using (var json = new Utf8JsonWriter(_line, Options))
            {
                json.WriteStartObject();
                json.WriteString("at", _app.Clock.UtcNow.ToString("yyyy-MM-dd HH:mm:ss.fff", CultureInfo.InvariantCulture));
                json.WriteString(kind, what);
                more?.Invoke(json);
                json.WriteEndObject();
            }
            _line.Write("\n"u8);
            try
            {
                _app.Data.Append(FileName, OldFileName, _line.WrittenSpan, MostBytes);
            }
            catch (Exception error) when (PersistentFileIO.IsFileProblem(error))
            {
                // Set under the lock, so the warning comes once and later reports return early.
                // Other kinds of exception go on to the caller.
                _hasFailed = true;
                _app.Log.Warning($"No more reports are written: {error.Message}");
            }
        }
    }
}
