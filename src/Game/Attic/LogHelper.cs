using System.Text;

namespace Kestrelkit.Essentials;

/// <summary>Remembers the last lines of the log, warnings excepted, and packs them into a text that can be sent.</summary>
public static class LogHelper
{
    private const uint Kept = 100;

    private static ReadOnlySpan<byte> Key => [0x71, 0x1D, 0xA3, 0x08, 0x5C, 0xE2, 0x39, 0x96, 0x4B, 0xF0, 0x27, 0xBD, 0x64, 0x12];

    private static Recorder Here => App.Current.Own<Recorder>();

    /// <summary>Begins to listen.</summary>
    public static void Initialize()
    {
        if (Here.IsListening)
            return;
        Here.IsListening = true;
        var recorder = Here;
        App.Current.Log.Written += entry =>
        {
            if (entry.Kind != LogKind.Warning)
                recorder.Items.Enqueue(new LogItem { Type = entry.Kind, Log = entry.Text, StackTrace = entry.Stack });
        };
    }

    /// <summary>Remembers a line that is not in the log, of any kind.</summary>
    public static void RegisterLog(string message, string stackTrace, LogKind kind) =>
        Here.Items.Enqueue(new LogItem { Type = kind, Log = message, StackTrace = stackTrace });

    /// <summary>The remembered lines, oldest first.</summary>
    public static LogItem[] GetLogs() => Here.Items.GetArray();

    public static string GetBase64()
    {
        var bytes = RecordSerializer.WriteBytes(new LogDump { Logs = GetLogs() });
        FileCodec.Shift(bytes, Key, 1);
        return Convert.ToBase64String(bytes);
    }

    /// <summary>Unpacks what <see cref="GetBase64"/> gave.</summary>
    public static LogDump GetLogDump(string text)
    {
        var bytes = Convert.FromBase64String(text);
        FileCodec.Shift(bytes, Key, -1);
        return RecordSerializer.Read<LogDump>(Encoding.UTF8.GetString(bytes))!;
    }

    public struct LogItem
    {
        public LogKind Type;
        public string Log;
        public string StackTrace;
    }

    public sealed class LogDump
    {
        public LogItem[] Logs = [];
    }

    private sealed class Recorder
    {
        public ConcurrentFixedQueue<LogItem> Items { get; } = new(Kept);
        public bool IsListening { get; set; }
    }
}
