using System.Numerics;

namespace Tallowmere;

// How a block gets to where it belongs: down first, and then to the side.
public sealed partial class BlocksWorldGridItem
{
    private readonly BlockWay _rows = new(Eases.InQuad);
    private readonly BlockWay _cols = new(Eases.InOutQuad);
    private int _landing;

    /// <summary>Nobody can touch a block on its way, also while it only waits for those below it.</summary>
    public bool IsFalling => !_rows.IsOver || !_cols.IsOver;

    /// <summary>Puts the block at once where it belongs.</summary>
    public void Stand()
    {
        _rows.Stand(Tile.Row);
        _cols.Stand(Tile.Col);
        Place();
    }

    /// <summary>Lets the block fall.</summary>
    /// <param name="landing">How it lands: one of the <see cref="LetterClips"/>.</param>
    /// <returns>When it lands.</returns>
    public double Fall(int row, double start, float seconds, int landing)
    {
        _landing = landing;
        return _rows.GoTo(row, start, seconds);
    }

    /// <summary>Lets the block slide to another column.</summary>
    /// <returns>When it stands there.</returns>
    public double Shift(int col, double start, float seconds) => _cols.GoTo(col, start, seconds);

    protected override void OnUpdate()
    {
        if (!IsFalling)
            return;
        if (_rows.Advance(App.Clock.Time))
            PlayAnimation(_landing);
        _cols.Advance(App.Clock.Time);
        Place();
    }

    private void Place() => Node.Position = PlaceOf(_rows.Place, _cols.Place);

    /// <summary>The middle of a place on the wall, from the lower left corner.</summary>
    private static Vector2 PlaceOf(float row, float col) => new Vector2(col + 0.5f, row + 0.5f) * CellSize;
}
