using System.Buffers;
using System.Globalization;
using System.IO;
using System.Text.Json;
using System.Threading;

namespace Kestrelkit.Analytics;

/// <summary>
/// What the game has told about itself, as a diary in the player's own folder: a line of JSON for each report, with its time. When
/// the file is full it steps aside for a fresh one, and the one before is dropped. Callable from any thread.
/// </summary>
public sealed class Reports : IDisposable
{
    public const string FileName = "reports.jsonl";
    public const string OlderFileName = "reports-older.jsonl";
    public const int FullAt = 1_000_000;

    private static readonly JsonWriterOptions Options = new() { Encoder = System.Text.Encodings.Web.JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    private readonly App _app = App.Current;
    private readonly Lock _writing = new();
    private readonly ArrayBufferWriter<byte> _line = new();
    private readonly Utf8JsonWriter _json;
    private FileStream? _file;
    private bool _hasEnded;

    public Reports() => _json = new Utf8JsonWriter(_line, Options);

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

    public void Exception(Exception error) => Write("exception", $"{error.GetType().Name}: {error.Message}", json => json.WriteString("stack", error.StackTrace));

    public void Dispose()
    {
        lock (_writing)
        {
            _hasEnded = true;
            _file?.Dispose();
            _json.Dispose();
        }
    }

    private static void WriteValue(Utf8JsonWriter json, LoggerParameter parameter)
    {
        if (parameter.ValueType == LoggerParameter.ParamValueType.LONG)
            json.WriteNumber(parameter.ParameterName, parameter.ValueLong);
        else if (parameter.ValueType == LoggerParameter.ParamValueType.DOUBLE && double.IsFinite(parameter.ValueDouble))
            json.WriteNumber(parameter.ParameterName, parameter.ValueDouble);
        else
            json.WriteString(parameter.ParameterName, parameter.ValueText);
    }

    private void Write(string kind, string what, Action<Utf8JsonWriter>? more = null)
    {
        lock (_writing)
        {
            if (_hasEnded)
                return;
            _line.ResetWrittenCount();
            _json.Reset();
            _json.WriteStartObject();
            _json.WriteString("at", _app.Clock.UtcNow.ToString("yyyy-MM-dd HH:mm:ss.fff", CultureInfo.InvariantCulture));
            _json.WriteString(kind, what);
            more?.Invoke(_json);
            _json.WriteEndObject();
            _json.Flush();
            _line.Write("\n"u8);
            try
            {
                Keep(_line.WrittenSpan);
            }
            catch (Exception error) when (PersistentFileIO.IsFileProblem(error))
            {
                _hasEnded = true;
                _app.Log.Warning($"No more reports are written: {error.Message}");
            }
        }
    }

    private void Keep(ReadOnlySpan<byte> line)
    {
        var path = _app.Data.PathOf(FileName);
        if (_file?.Length + line.Length > FullAt)
        {
            _file!.Dispose();
            File.Move(path, _app.Data.PathOf(OlderFileName), overwrite: true);
            _file = null;
        }
        if (_file == null)
        {
            Directory.CreateDirectory(_app.Data.Folder);
            // Without a buffer every line is on its way at once, also when the game is killed.
            _file = new FileStream(path, FileMode.Append, FileAccess.Write, FileShare.ReadWrite | FileShare.Delete, bufferSize: 0);
        }
        _file.Write(line);
    }
}
