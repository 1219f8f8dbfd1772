using System.Numerics;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Fernhollow.Engine;

/// <summary>Which parts of the window have to be painted anew, in tiles.</summary>
internal sealed class ChangedAreas : IDisposable
{
    private const int Tile = 16;

    // What is drawn at a fraction of a pixel reaches into the next one, and into one more where it is put on whole pixels.
    private const float Rim = 1.5f;

    private readonly SKRegion _region = new();
    private readonly List<SKRectI> _rects = [];
    private bool[] _tiles = [];
    private int _columns;
    private int _rows;
    private (int Width, int Height) _size;

    public (int Width, int Height) Size => _size;

    public Rect Window => new(0, 0, _size.Width, _size.Height);

    /// <summary>Tiles that have changed.</summary>
    public int Count { get; private set; }

    public int Pixels => Count * Tile * Tile;

    public bool IsEmpty => Count == 0;

    public bool IsAll => Count == _tiles.Length;

    /// <summary>The changed parts as rectangles that don't overlap.</summary>
    public ReadOnlySpan<SKRectI> Rects => CollectionsMarshal.AsSpan(_rects);

    /// <summary>Begins with nothing for a frame of this size.</summary>
    public void Begin(int width, int height)
    {
        if (_size != (width, height))
        {
            _size = (width, height);
            _columns = (width + Tile - 1) / Tile;
            _rows = (height + Tile - 1) / Tile;
            _tiles = new bool[_columns * _rows];
        }
        Array.Clear(_tiles);
        Count = 0;
    }

    public void AddAll()
    {
        Array.Fill(_tiles, true);
        Count = _tiles.Length;
    }

    /// <summary>Adds a place, in pixels.</summary>
    public void Add(in Rect place)
    {
        if (IsAll || !TryFindTiles(place, out var left, out var top, out var right, out var bottom))
            return;
        for (var row = top; row <= bottom; row++)
        {
            foreach (ref var tile in _tiles.AsSpan(row * _columns + left, right - left + 1))
            {
                Count += tile ? 0 : 1;
                tile = true;
            }
        }
    }

    /// <summary>Whether anything in this place is painted anew.</summary>
    public bool Touches(in Rect place)
    {
        if (!TryFindTiles(place, out var left, out var top, out var right, out var bottom))
            return false;
        for (var row = top; row <= bottom; row++)
        {
            if (_tiles.AsSpan(row * _columns + left, right - left + 1).Contains(true))
                return true;
        }
        return false;
    }

    /// <summary>All has been added: makes the rectangles.</summary>
    public void Finish()
    {
        _rects.Clear();
        var above = 0;
        for (var row = 0; row < _rows; row++)
        {
            var first = _rects.Count;
            var tiles = _tiles.AsSpan(row * _columns, _columns);
            for (var column = 0; column < _columns; column++)
            {
                if (!tiles[column])
                    continue;
                var left = column;
                while (column + 1 < _columns && tiles[column + 1])
                    column++;
                _rects.Add(new SKRectI(left * Tile, row * Tile, Math.Min((column + 1) * Tile, _size.Width), Math.Min((row + 1) * Tile, _size.Height)));
            }
            above = MergeRow(above, first);
        }
    }

    /// <summary>From now on, the canvas is painted only where something has changed.</summary>
    public void Confine(SKCanvas canvas)
    {
        if (IsAll)
            return;
        _region.SetRects(Rects);
        if (canvas.Surface != null)
        {
            canvas.ClipRegion(_region);
            return;
        }
        // Unlike a region, a path keeps its place in a drawing that is written down and then painted in parts.
        using var outline = _region.GetBoundaryPath();
        canvas.ClipPath(outline);
    }

    public void Dispose() => _region.Dispose();

    /// <summary>A row with the same pieces as the one above it becomes a part of that. Answers where the last row begins.</summary>
    private int MergeRow(int above, int first)
    {
        var count = _rects.Count - first;
        if (count == 0 || first - above != count)
            return first;
        for (var i = 0; i < count; i++)
        {
            var (upper, lower) = (_rects[above + i], _rects[first + i]);
            if (upper.Left != lower.Left || upper.Right != lower.Right || upper.Bottom != lower.Top)
                return first;
        }
        for (var i = 0; i < count; i++)
            _rects[above + i] = _rects[above + i] with { Bottom = _rects[first + i].Bottom };
        _rects.RemoveRange(first, count);
        return above;
    }

    private bool TryFindTiles(in Rect place, out int left, out int top, out int right, out int bottom)
    {
        left = Math.Max(0, (int)((place.X - Rim) / Tile));
        top = Math.Max(0, (int)((place.Y - Rim) / Tile));
        right = (int)MathF.Min(_columns - 1, (place.X + place.Width + Rim) / Tile);
        bottom = (int)MathF.Min(_rows - 1, (place.Y + place.Height + Rim) / Tile);
        return place.X + place.Width + Rim > 0 && place.Y + place.Height + Rim > 0 && left <= right && top <= bottom;
    }
}
