using System.Threading;

namespace Tallowmere;

/// <summary>Remembers what was logged, for whoever looks for a fault on a device without a console.</summary>
public sealed class DebugManager : Manager<DebugManager>
{
    private const int MostCharacters = 100;
    private const int MostLogs = 1000;

    private readonly Lock _lock = new();
    private readonly Queue<(LogKind Type, string Text)> _Logs = [];

    /// <summary>The last lines, the oldest first.</summary>
    public List<(LogKind Type, string Text)> GetLogs()
    {
        lock (_lock)
            return [.. _Logs];
    }

    protected override void OnStart() => Initialize();

    protected override void OnEnable()
    {
        lock (_lock)
            _Logs.Clear();
        App.Log.Written += Remember;
    }

    protected override void OnDisable() => App.Log.Written -= Remember;

    /// <summary>Lines come from any thread.</summary>
    private void Remember(LogEntry entry)
    {
        lock (_lock)
        {
            if (_Logs.Count == MostLogs)
                _Logs.Dequeue();
            _Logs.Enqueue((entry.Kind, entry.Text.Length > MostCharacters ? entry.Text[..MostCharacters] : entry.Text));
        }
    }
}
