namespace Tallowmere;

/// <summary>Which screens were shown so lately that all they need is still at hand.</summary>
internal sealed class FamiliarScreens
{
    /// <summary>What nobody looks at is dropped after about this time.</summary>
    private const double MemorySeconds = 30;

    private readonly Dictionary<string, double> _lastSeen = new(StringComparer.Ordinal);

    /// <summary>Asks as a screen is about to be shown, and remembers it.</summary>
    public bool IsStrange(string screen)
    {
        var now = App.Current.Clock.RealTime;
        var isStrange = !_lastSeen.TryGetValue(screen, out var seen) || now - seen > MemorySeconds;
        _lastSeen[screen] = now;
        return isStrange;
    }
}
