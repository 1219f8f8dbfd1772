namespace Fernhollow.Engine;

public enum LogKind
{
    Error = 0,
    Assert = 1,
    Warning = 2,
    Message = 3,
    Exception = 4,
}

/// <summary>One line of the log, with the object it speaks of and, for failures, where it happened.</summary>
public readonly record struct LogEntry(LogKind Kind, string Text, string Stack, object? Context)
{
    public override string ToString() => Stack.Length > 0 ? $"{Kind}: {Text}\n{Stack}" : $"{Kind}: {Text}";
}

/// <summary>The app's log. Whoever wants the lines (console, file, test) listens to <see cref="Written"/>.</summary>
public sealed class Logger
{
    /// <summary>Called on the thread that logs.</summary>
    public event Action<LogEntry>? Written;

    public void Message(string text, object? context = null) => Write(LogKind.Message, text, context);

    public void Warning(string text, object? context = null) => Write(LogKind.Warning, text, context);

    public void Error(string text, object? context = null) => Write(LogKind.Error, text, context);

    public void Exception(Exception error, object? context = null) =>
        Written?.Invoke(new LogEntry(LogKind.Exception, $"{error.GetType().Name}: {error.Message}", error.StackTrace ?? "", context));

    public void Assert(bool condition, string text, object? context = null)
    {
        if (!condition)
            Write(LogKind.Assert, text, context);
    }

    private void Write(LogKind kind, string text, object? context) => Written?.Invoke(new LogEntry(kind, text, "", context));
}
