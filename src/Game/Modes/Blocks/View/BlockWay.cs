namespace Tallowmere;

/// <summary>
/// The way of a block in one direction. It knows where the block shall be at last, and lets it go there from wherever it is, as soon as there is room.
/// </summary>
/// <param name="ease">How the block gathers speed.</param>
internal sealed class BlockWay(Ease ease)
{
    private readonly Queue<(double Start, float Place, float Seconds)> _stops = new();
    private (double Start, float From, float To, float Seconds) _leg;
    private double _latest;

    /// <summary>Where the block is, in blocks.</summary>
    public float Place { get; private set; }

    public bool IsOver { get; private set; } = true;

    public void Stand(float place)
    {
        _stops.Clear();
        (Place, IsOver, _latest) = (place, true, 0);
        _leg = (0, place, place, 0);
    }

    /// <summary>Sends the block on. A later order never comes before an earlier one.</summary>
    /// <returns>When it arrives.</returns>
    public double GoTo(float place, double start, float seconds)
    {
        _latest = Math.Max(_latest, start);
        _stops.Enqueue((_latest, place, seconds));
        IsOver = false;
        return _latest + seconds;
    }

    /// <summary>Moves the block to where it is now. True when it arrives for good.</summary>
    public bool Advance(double now)
    {
        if (IsOver)
            return false;
        while (_stops.TryPeek(out var next) && next.Start <= now)
        {
            _stops.Dequeue();
            _leg = (next.Start, PlaceAt(next.Start), next.Place, next.Seconds);
        }
        Place = PlaceAt(now);
        IsOver = _stops.Count == 0 && now >= _leg.Start + _leg.Seconds;
        return IsOver;
    }

    private float PlaceAt(double now)
    {
        var share = _leg.Seconds <= 0 ? 1 : Math.Clamp((float)(now - _leg.Start) / _leg.Seconds, 0, 1);
        return _leg.From + (_leg.To - _leg.From) * ease(share);
    }
}
