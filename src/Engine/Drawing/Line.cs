using System.Numerics;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Fernhollow.Engine;

/// <summary>A line through any number of points, as seen from the node's pivot: paths of a map, lasers, traces of a finger.</summary>
public sealed class Line : Visual
{
    // Where the colour changes along the line, it changes in pieces of this length.
    private const float ColorStep = 14;

    private readonly List<Vector2> _points = [];
    private float _width = 10;
    private Color? _endColor;
    private float _from;
    private float _to = 1;
    private bool _isSmooth;
    private bool _isClosed;
    private SKPath? _path;
    private SKPath? _shown;
    private float _length;

    public float Width
    {
        get => _width;
        set => Set(ref _width, value);
    }

    /// <summary>The colour at the line's end, when it is another one than <see cref="Visual.Color"/> at its start.</summary>
    public Color? EndColor
    {
        get => _endColor;
        set => Set(ref _endColor, value);
    }

    /// <summary>The part that is drawn, as shares of the length.</summary>
    public float From
    {
        get => _from;
        set => SetPath(ref _from, Math.Clamp(value, 0, 1));
    }

    public float To
    {
        get => _to;
        set => SetPath(ref _to, Math.Clamp(value, 0, 1));
    }

    /// <summary>Runs through the points in curves instead of corners.</summary>
    public bool IsSmooth
    {
        get => _isSmooth;
        set => SetPath(ref _isSmooth, value, all: true);
    }

    public bool IsClosed
    {
        get => _isClosed;
        set => SetPath(ref _isClosed, value, all: true);
    }

    public IReadOnlyList<Vector2> Points => _points;

    /// <summary>Length of the whole line.</summary>
    public float Length
    {
        get
        {
            BuildPath();
            return _length;
        }
    }

    /// <summary>Fingers reach through.</summary>
    public override bool IsHit(Vector2 local) => false;

    protected internal override float Reach => float.PositiveInfinity;

    protected internal override bool FadesItself => _endColor == null;

    public void SetPoints(params ReadOnlySpan<Vector2> points)
    {
        _points.Clear();
        _points.AddRange(points);
        Rebuild(all: true);
    }

    public void AddPoint(Vector2 point)
    {
        _points.Add(point);
        Rebuild(all: true);
    }

    public void MovePoint(int index, Vector2 point)
    {
        if (_points[index] == point)
            return;
        _points[index] = point;
        Rebuild(all: true);
    }

    /// <summary>The place at a share of the length, as seen from the node's pivot, and the way that the line runs there.</summary>
    public (Vector2 Place, Vector2 Way) At(float share)
    {
        BuildPath();
        if (_points.Count == 0)
            return default;
        using var measure = new SKPathMeasure(_path, false, 1);
        return measure.GetPositionAndTangent(share * _length, out var place, out var way)
            ? (new Vector2(place.X, place.Y), new Vector2(way.X, way.Y))
            : (_points[0], Vector2.UnitX);
    }

    protected internal override void Draw(SKCanvas canvas, Vector2 size)
    {
        BuildPath();
        if (_points.Count == 0 || _from >= _to)
            return;
        // Points are seen from the pivot with y up.
        canvas.Translate(size.X * Node.Pivot.X, size.Y * (1 - Node.Pivot.Y));
        canvas.Scale(1, -1);
        var brush = App.Renderer.Brush;
        brush.Style = SKPaintStyle.Stroke;
        brush.StrokeWidth = _width;
        brush.StrokeCap = SKStrokeCap.Round;
        brush.ColorF = Color.WithAlpha(Color.A * Fade).ToSkia();
        if (_endColor is { } end && end != Color)
            DrawBlended(canvas, brush, end);
        else
            canvas.DrawPath(_shown, brush);
        brush.StrokeCap = SKStrokeCap.Butt;
        brush.Style = SKPaintStyle.Fill;
    }

    protected override void OnDestroy() => Rebuild(all: true);

    private void DrawBlended(SKCanvas canvas, SKPaint brush, Color end)
    {
        using var measure = new SKPathMeasure(_path, false, 1);
        var steps = Math.Clamp((int)(_length * (_to - _from) / ColorStep), 1, 200);
        for (var i = 0; i < steps; i++)
        {
            var from = _from + (_to - _from) * i / steps;
            var to = _from + (_to - _from) * (i + 1) / steps;
            using var piece = measure.GetSegment(from * _length, to * _length, true);
            brush.ColorF = Color.Lerp(Color, end, (from + to) / 2).ToSkia();
            canvas.DrawPath(piece, brush);
        }
    }

    private void SetPath<T>(ref T field, T value, bool all = false)
    {
        if (Set(ref field, value))
            Rebuild(all);
    }

    private void Rebuild(bool all)
    {
        if (_shown != _path)
            _shown?.Dispose();
        _shown = null;
        if (all)
        {
            _path?.Dispose();
            _path = null;
        }
        Changed();
    }

    private void BuildPath()
    {
        if (_path == null)
        {
            _path = LinePath.Through(CollectionsMarshal.AsSpan(_points), _isSmooth, _isClosed);
            using var measure = new SKPathMeasure(_path, false, 1);
            _length = measure.Length;
        }
        if (_shown != null)
            return;
        if (_from <= 0 && _to >= 1)
        {
            _shown = _path;
            return;
        }
        using var parts = new SKPathMeasure(_path, false, 1);
        _shown = parts.GetSegment(_from * _length, _to * _length, true) ?? new SKPath();
    }
}
