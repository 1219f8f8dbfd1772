using System.Diagnostics;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Kestrelkit.Essentials;

/// <summary>Writes to the log with the filter text of the calling class in front.</summary>
public static class CDebug
{
    [MethodImpl(MethodImplOptions.NoInlining)]
    public static void Log(string message, object? context = null) => App.Current.Log.Message(Mark(message, new StackFrame(1)), context);

    [MethodImpl(MethodImplOptions.NoInlining)]
    public static void LogWarning(string message, object? context = null) => App.Current.Log.Warning(Mark(message, new StackFrame(1)), context);

    [MethodImpl(MethodImplOptions.NoInlining)]
    public static void LogError(string message, object? context = null) => App.Current.Log.Error(Mark(message, new StackFrame(1)), context);

    public static void LogException(Exception error) => App.Current.Log.Exception(error);

    /// <summary>The attribute of the method's class, or of the nearest class around it.</summary>
    public static LogFilterAttribute? GetLogFilterAttribute(MethodBase? method)
    {
        for (var type = method?.DeclaringType; type != null; type = type.DeclaringType)
        {
            if (type.GetCustomAttribute<LogFilterAttribute>() is { } attribute)
                return attribute.Filter.Length > 0 ? attribute : null;
        }
        return null;
    }

    private static string Mark(string message, StackFrame caller) =>
        GetLogFilterAttribute(caller.GetMethod()) is { } attribute ? $"#{attribute.Filter}# {message}" : message;
}
