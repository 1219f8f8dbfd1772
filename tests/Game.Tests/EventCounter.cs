/*
 * Collects analytics events and user properties as lines of text, for tests to count or compare.
 */
namespace Fernhollow.Game.Tests;

/// <summary>Notes what the game tells about itself.</summary>
public sealed class EventCounter : AnalyticsLogger
{
    private readonly List<string> _events = [];

    public int Count => _events.Count;

    public override void LogEvent(string name, IReadOnlyList<LoggerParameter> parameters) =>
        _events.Add(name + " " + string.Join(' ', Array.ConvertAll([.. parameters], parameter => parameter.ValueText)));

    public override void SetUserProperty(string name, string property) => _events.Add($"{name} = {property}");

    /// <summary>
    /// Sorts the list itself and hands it out, so the order of arrival is lost and later events
    /// still join it.
    /// </summary>
    public List<string> Sorted()
    {
        _events.Sort(StringComparer.Ordinal);
        return _events;
    }
}
