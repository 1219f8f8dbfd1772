namespace Fernhollow.Game.Tests;

/// <summary>Notes what the game tells about itself.</summary>
public sealed class EventCounter : AnalyticsLogger
{
    private readonly List<string> _events = [];

    public int Count => _events.Count;

    public override void LogEvent(string name, params (string Name, string Value)[] parameters) =>
        _events.Add(name + " " + string.Join(' ', Array.ConvertAll(parameters, parameter => parameter.Value)));

    public override void SetUserProperty(string name, string value) => _events.Add($"{name} = {value}");

    public List<string> Sorted()
    {
        _events.Sort(StringComparer.Ordinal);
        return _events;
    }
}
