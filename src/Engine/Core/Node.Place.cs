using System.Numerics;

namespace Fernhollow.Engine;

/// <summary>
/// Where a node is. Its rectangle hangs on a part of its parent's rectangle (the anchors, 0 to 1, from the bottom left);
/// <see cref="Position"/> is the way from there to the node's own <see cref="Pivot"/>. Units are logical, y points up.
/// </summary>
public sealed partial class Node
{
    private Vector2 _anchorMin = new(0.5f);
    private Vector2 _anchorMax = new(0.5f);
    private Vector2 _pivot = new(0.5f);
    private Vector2 _position;
    private Vector2 _sway;
    private Vector2 _sizeDelta = new(100);
    private Vector2 _scale = Vector2.One;
    private float _rotation;

    private bool _placeKnown;
    private Vector2 _size;
    private Vector2 _pivotInParent;
    private Matrix3x2 _world;

    public Vector2 AnchorMin
    {
        get => _anchorMin;
        set => Set(ref _anchorMin, value);
    }

    public Vector2 AnchorMax
    {
        get => _anchorMax;
        set => Set(ref _anchorMax, value);
    }

    /// <summary>Both anchors in one point: the node keeps its size whatever its parent does.</summary>
    public Vector2 Anchor
    {
        get => _anchorMin;
        set
        {
            AnchorMin = value;
            AnchorMax = value;
        }
    }

    /// <summary>The point of the node's own rectangle (0 to 1) that is placed, turned and scaled.</summary>
    public Vector2 Pivot
    {
        get => _pivot;
        set => Set(ref _pivot, value);
    }

    /// <summary>The pivot's way from the anchors.</summary>
    public Vector2 Position
    {
        get => _position;
        set => Set(ref _position, value);
    }

    /// <summary>
    /// A way from its place that no layout touches: for movements that end where they began. What asks for the node's place
    /// gets the one without it.
    /// </summary>
    public Vector2 Sway
    {
        get => _sway;
        set => Set(ref _sway, value, movesLayouts: false);
    }

    /// <summary>The size beyond what the anchors span; with both anchors in one point, the size itself.</summary>
    public Vector2 SizeDelta
    {
        get => _sizeDelta;
        set => Set(ref _sizeDelta, value);
    }

    public Vector2 Scale
    {
        get => _scale;
        set => Set(ref _scale, value, movesLayouts: false);
    }

    /// <summary>Degrees, against the clock.</summary>
    public float Rotation
    {
        get => _rotation;
        set => Set(ref _rotation, value, movesLayouts: false);
    }

    /// <summary>The real size. Setting it keeps the anchors and changes <see cref="SizeDelta"/>.</summary>
    public Vector2 Size
    {
        get
        {
            Settle();
            return _size;
        }
        set => SizeDelta = value - AnchorSpan;
    }

    public float Width
    {
        get => Size.X;
        set => SizeDelta = _sizeDelta with { X = value - AnchorSpan.X };
    }

    public float Height
    {
        get => Size.Y;
        set => SizeDelta = _sizeDelta with { Y = value - AnchorSpan.Y };
    }

    /// <summary>From the lower anchor to the rectangle's lower left corner.</summary>
    public Vector2 OffsetMin
    {
        get => _position - _sizeDelta * _pivot;
        set
        {
            var change = value - OffsetMin;
            SizeDelta -= change;
            Position += change * (Vector2.One - _pivot);
        }
    }

    /// <summary>From the upper anchor to the rectangle's upper right corner.</summary>
    public Vector2 OffsetMax
    {
        get => _position + _sizeDelta * (Vector2.One - _pivot);
        set
        {
            var change = value - OffsetMax;
            SizeDelta += change;
            Position += change * _pivot;
        }
    }

    /// <summary>The rectangle as seen from the pivot.</summary>
    public Rect LocalRect
    {
        get
        {
            Settle();
            return new Rect(-_size * _pivot, _size);
        }
    }

    /// <summary>The size that a layout gave the node last, and the one it had of its own before.</summary>
    internal Vector2 LaidOutSize { get; set; } = new(float.NaN);

    internal Vector2 GivenSize { get; set; }

    /// <summary>From the node's own space (around its pivot) to the screen's.</summary>
    public Matrix3x2 World
    {
        get
        {
            Settle();
            return _world;
        }
    }

    /// <summary>The pivot's place in the parent's own space.</summary>
    public Vector2 PositionInParent
    {
        get
        {
            Settle();
            return _pivotInParent;
        }
        set => Position += value - PositionInParent;
    }

    /// <summary>The pivot's place on the screen, in logical units from its middle.</summary>
    public Vector2 WorldPosition
    {
        get => _parent == null ? PositionInParent : _parent.ToWorld(PositionInParent);
        set => PositionInParent = _parent == null ? value : _parent.ToLocal(value);
    }

    /// <summary>The smallest upright rectangle on the screen that holds the node's rectangle.</summary>
    public Rect WorldRect => LocalRect.Transform(World);

    public Vector2 ToWorld(Vector2 local) => Vector2.Transform(local, World);

    public Vector2 ToLocal(Vector2 world) => Matrix3x2.Invert(World, out var back) ? Vector2.Transform(world, back) : Vector2.Zero;

    /// <summary>Fills the parent, with margins.</summary>
    public Node Stretch(float left = 0, float top = 0, float right = 0, float bottom = 0)
    {
        AnchorMin = Vector2.Zero;
        AnchorMax = Vector2.One;
        OffsetMin = new Vector2(left, bottom);
        OffsetMax = new Vector2(-right, -top);
        return this;
    }

    /// <summary>Hangs the node on one point of its parent (0 to 1). Without a pivot, the same point of the node is taken.</summary>
    public Node At(float anchorX, float anchorY, float x = 0, float y = 0, Vector2? pivot = null)
    {
        Anchor = new Vector2(anchorX, anchorY);
        Pivot = pivot ?? Anchor;
        Position = new Vector2(x, y);
        return this;
    }

    public Node Sized(float width, float height)
    {
        Size = new Vector2(width, height);
        return this;
    }

    private Vector2 AnchorSpan => _parent == null ? Vector2.Zero : (_anchorMax - _anchorMin) * _parent.Size;

    internal void MovePlace()
    {
        if (!_placeKnown)
            return;
        _placeKnown = false;
        foreach (var child in _children)
            child.MovePlace();
    }

    private void Set<T>(ref T field, T value, bool movesLayouts = true)
    {
        if (!Change(ref field, value))
            return;
        MovePlace();
        RedrawAround(movesLayouts);
    }

    // A node whose place is known has a parent whose place is known, so a change needs to travel down only once.
    private void Settle()
    {
        if (_placeKnown)
            return;
        if (_parent == null)
        {
            _size = _sizeDelta;
            _pivotInParent = _position;
        }
        else
        {
            _parent.Settle();
            _size = _parent._size * (_anchorMax - _anchorMin) + _sizeDelta;
            var hook = _anchorMin + (_anchorMax - _anchorMin) * _pivot;
            _pivotInParent = _parent._size * (hook - _parent._pivot) + _position;
        }
        _world = Matrix3x2.CreateScale(_scale);
        if (_rotation != 0)
            _world *= Matrix3x2.CreateRotation(_rotation * MathF.PI / 180);
        _world *= Matrix3x2.CreateTranslation(_pivotInParent + _sway);
        if (_parent != null)
            _world *= _parent._world;
        _placeKnown = true;
    }
}
