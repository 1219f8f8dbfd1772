namespace Quillfeather.ZozeVezari;

/// <summary>
/// Measures a search by the work it does instead of by time, so that no board depends on how fast or how busy a machine is.
/// </summary>
public sealed class EffortClock
{
    /// <summary>Cells that the search looks at in one of these milliseconds: a modest phone's pace.</summary>
    public int CellsPerMillisecond { get; init; } = 1000;

    public long ElapsedMilliseconds => _cells / CellsPerMillisecond;

    private long _cells;

    public void Restart() => _cells = 0;

    public void Add(int cells) => _cells += cells;
}
