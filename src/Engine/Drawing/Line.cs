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
    private readonly List<SKPath> _pieces = [];
    private SKPath? _path;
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
        set => SetPath(ref _endColor, value);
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

    protected internal override void MarkPlaces(List<Rect> places)
    {
        BuildPath();
        var bounds = _path!.Bounds;
        places.Add(new Rect(bounds.Left, bounds.Top, bounds.Width, bounds.Height).Grow(_width / 2 + 1));
    }

    public void SetPoints(params ReadOnlySpan<Vector2> points)
    {
        _points.Clear();
        _points.AddRange(points);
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
        CutPieces();
        if (_pieces.Count == 0)
            return;
        // Points are seen from the pivot with y up.
        canvas.Translate(size.X * Node.Pivot.X, size.Y * (1 - Node.Pivot.Y));
        canvas.Scale(1, -1);
        var brush = App.Renderer.Brush;
        brush.Style = SKPaintStyle.Stroke;
        brush.StrokeWidth = _width;
        brush.StrokeCap = SKStrokeCap.Round;
        var end = _endColor ?? Color;
        // Where pieces overlap, one takes the other's place: otherwise a transparent line would look like a string of beads.
        var isApart = _pieces.Count > 1 && (Color.A < 1 || end.A < 1);
        if (isApart)
        {
            canvas.SaveLayer();
            brush.BlendMode = SKBlendMode.Src;
        }
        for (var i = 0; i < _pieces.Count; i++)
        {
            var color = Color.Lerp(Color, end, _from + (_to - _from) * (i + 0.5f) / _pieces.Count);
            brush.ColorF = color.WithAlpha(color.A * Fade).ToSkia();
            canvas.DrawPath(_pieces[i], brush);
        }
        if (isApart)
            canvas.Restore();
        brush.BlendMode = SKBlendMode.SrcOver;
        brush.StrokeCap = SKStrokeCap.Butt;
        brush.Style = SKPaintStyle.Fill;
    }

    protected override void OnDestroy() => Rebuild(all: true);

    private void SetPath<T>(ref T field, T value, bool all = false)
    {
        if (Set(ref field, value))
            Rebuild(all);
    }

    private void Rebuild(bool all)
    {
        foreach (var piece in _pieces)
            piece.Dispose();
        _pieces.Clear();
        if (all)
        {
            _path?.Dispose();
            _path = null;
        }
        Changed();
    }

    private void BuildPath()
    {
        if (_path != null)
            return;
        _path = LinePath.Through(CollectionsMarshal.AsSpan(_points), _isSmooth);
        using var measure = new SKPathMeasure(_path, false, 1);
        _length = measure.Length;
    }

    /// <summary>The part that is shown, in one piece, or in many where the colour changes along the line.</summary>
    private void CutPieces()
    {
        BuildPath();
        if (_pieces.Count > 0 || _points.Count == 0 || _from >= _to)
            return;
        if (_endColor == null && _from <= 0 && _to >= 1)
        {
            _pieces.Add(new SKPath(_path));
            return;
        }
        var count = _endColor == null ? 1 : Math.Clamp((int)(_length * (_to - _from) / ColorStep), 1, 200);
        using var measure = new SKPathMeasure(_path, false, 1);
        for (var i = 0; i < count; i++)
        {
            var from = _from + (_to - _from) * i / count;
            var to = _from + (_to - _from) * (i + 1) / count;
            if (measure.GetSegment(from * _length, to * _length, true) is { } piece)
                _pieces.Add(piece);
        }
    }
}
