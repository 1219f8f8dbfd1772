namespace Kestrelkit.Essentials;

/// <summary>Marks what the methods of a class write through <see cref="CDebug"/>, so that it can be found in the log.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class LogFilterAttribute(string filter) : Attribute
{
    public string Filter { get; } = filter;
}
