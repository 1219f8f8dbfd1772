using System.Numerics;

namespace Fernhollow.Engine;

/// <summary>
/// A window on a larger content, moved by dragging, by the wheel and by code. The content hangs on the upper left of the view;
/// it runs on after a flick and springs back at its ends.
/// </summary>
public class ScrollView : Component, IDraggable, IWheelable
{
    private const float Friction = 3.5f;
    private const float Spring = 14;
    private const float WheelStep = 180;

    // After a hiccup the content goes on where it was.
    private const float LongestStep = 1 / 15f;

    private Vector2 _velocity;
    private Vector2 _lastPosition;
    private Vector2 _goal;
    private bool _isDragged;

    /// <summary>The content moved.</summary>
    public event Action? Moved;

    /// <summary>A drag ended with this velocity.</summary>
    public event Action<Vector2>? Released;

    /// <summary>What is moved: a child whose pivot and anchors are the upper left.</summary>
    public Node Content { get; set; } = null!;

    public bool Horizontal { get; set; }
    public bool Vertical { get; set; } = true;

    /// <summary>How softly the content ends at the sides beyond which it goes on.</summary>
    public float SoftEdge { get; set; }

    /// <summary>False: nothing runs on after a drag.</summary>
    public bool Inertia { get; set; } = true;

    /// <summary>Takes the wheel's way in place of the view; false leaves it to those around. A pager turns its pages with it.</summary>
    public Func<Vector2, bool>? Wheeled { get; set; }

    public Vector2 Velocity
    {
        get => _velocity;
        set => _velocity = value;
    }

    public bool IsDragged => _isDragged;

    /// <summary>How far the content can move: to the left and upwards.</summary>
    public Vector2 Range => Vector2.Max(Vector2.Zero, Content.Size * Content.Scale - Node.Size);

    /// <summary>How far the content has moved, from 0 at its beginning to <see cref="Range"/>.</summary>
    public Vector2 Offset
    {
        get => new(-Content.Position.X, Content.Position.Y);
        set
        {
            var position = new Vector2(Horizontal ? -value.X : Content.Position.X, Vertical ? value.Y : Content.Position.Y);
            if (position == Content.Position)
                return;
            Content.Position = position;
            Moved?.Invoke();
        }
    }

    /// <summary>The place as a share: 0 at the beginning, 1 at the end.</summary>
    public Vector2 Share
    {
        get => Vector2.Clamp(Offset / Vector2.Max(Range, Vector2.One), Vector2.Zero, Vector2.One);
        set => Offset = Vector2.Clamp(value, Vector2.Zero, Vector2.One) * Range;
    }

    /// <summary>Glides to an offset.</summary>
    public Tween ScrollTo(Vector2 offset, float seconds)
    {
        _velocity = Vector2.Zero;
        _goal = Vector2.Clamp(offset, Vector2.Zero, Range);
        return App.Tweens.To(() => Offset, _goal, seconds, value => Offset = value).InRealTime().On(this, nameof(Offset));
    }

    /// <summary>Glides until a part of the content stands in the middle, as far as the ends allow.</summary>
    public Tween ScrollToCenter(Node target, float seconds)
    {
        var middle = Content.ToLocal(target.WorldRect.Center) * Content.Scale;
        return ScrollTo(new Vector2(middle.X, -middle.Y) - Node.Size / 2, seconds);
    }

    /// <summary>The innermost scroll view in which a node is now out of sight.</summary>
    public static ScrollView? HidingFrom(Node node)
    {
        for (var above = node.Parent; above != null; above = above.Parent)
        {
            if (above.Get<ScrollView>() is { IsAwake: true } view && !above.WorldRect.Contains(node.WorldRect.Center))
                return view;
        }
        return null;
    }

    /// <summary>Glides so that a node comes into sight, if it is out of it. Pages are turned whole.</summary>
    public static void Reveal(Node node, float seconds)
    {
        for (; HidingFrom(node) is { } view; node = view.Node)
        {
            if (view.Get<Pager>() is { } pager)
                pager.GoTo(pager.PageOf(node));
            else
                view.ScrollToCenter(node, seconds);
        }
    }

    /// <summary>Stands still at once.</summary>
    public void Halt()
    {
        App.Tweens.Stop(this);
        _velocity = Vector2.Zero;
    }

    public bool TakesDrag(Pointer pointer)
    {
        var way = pointer.Position - pointer.PressedAt;
        return Math.Abs(way.X) > Math.Abs(way.Y) ? Horizontal : Vertical;
    }

    public void OnDragStart(Pointer pointer)
    {
        Halt();
        _isDragged = true;
    }

    public void OnDrag(Pointer pointer)
    {
        var step = new Vector2(-pointer.Moved.X, pointer.Moved.Y);
        var beyond = Beyond(Offset);
        // Beyond the ends the content follows ever less.
        if (beyond.X * step.X > 0)
            step.X *= 1 / (1 + Math.Abs(beyond.X) / 80);
        if (beyond.Y * step.Y > 0)
            step.Y *= 1 / (1 + Math.Abs(beyond.Y) / 80);
        Offset += step;
    }

    public void OnDragEnd(Pointer pointer)
    {
        _isDragged = false;
        Released?.Invoke(_velocity);
        if (!Inertia)
            _velocity = Vector2.Zero;
    }

    public bool OnWheel(Pointer pointer, Vector2 amount)
    {
        var way = new Vector2(Horizontal ? amount.X : 0, Vertical ? -amount.Y : 0);
        // What only runs sideways takes the ordinary wheel too, unless something around it runs up and down.
        if (!Vertical && amount.X == 0 && !Hearers.Above<ScrollView>(Node.Parent).Exists(static view => view.Vertical))
            way.X = -amount.Y;
        if (Wheeled != null)
            return way != Vector2.Zero && Wheeled(way);
        var isGliding = App.Tweens.IsMoving(this, nameof(Offset));
        var from = isGliding ? _goal : Offset;
        if (Vector2.Clamp(from + way * WheelStep, Vector2.Zero, Range) == from)
            return (isGliding && way != Vector2.Zero) || (way.Y != 0 && Range.Y > 0 && !Hearers.Above<ScrollView>(Node.Parent).Exists(static view => view.Vertical));
        ScrollTo(from + way * WheelStep, 0.2f);
        return true;
    }

    protected override void OnEnable() => App.Input.PointerPressed += HaltUnder;

    protected override void OnDisable()
    {
        App.Input.PointerPressed -= HaltUnder;
        _isDragged = false;
    }

    protected override void OnUpdate()
    {
        if (Content == null)
            return;
        SoftenEdges();
        var delta = Math.Min(App.Clock.RealDelta, LongestStep);
        if (delta <= 0)
            return;
        if (_isDragged)
        {
            var speed = (Offset - _lastPosition) / delta;
            _velocity = Vector2.Lerp(_velocity, speed, Math.Min(1, delta * 20));
        }
        else if (!App.Tweens.IsMoving(this))
            RunOn(delta);
        _lastPosition = Offset;
    }

    /// <summary>A finger stops what runs on, also on a button of the content.</summary>
    private void HaltUnder(Pointer pointer)
    {
        if (Inertia && pointer.PressedOn is { } pressed && (pressed == Node || pressed.IsBelow(Node)))
            Halt();
    }

    /// <summary>The less is hidden beyond a side, the narrower is its edge.</summary>
    private void SoftenEdges()
    {
        var widest = new Vector2(Horizontal ? SoftEdge : 0, Vertical ? SoftEdge : 0);
        var before = Vector2.Clamp(Offset, Vector2.Zero, widest);
        var after = Vector2.Clamp(Range - Offset, Vector2.Zero, widest);
        Node.ClipFade = new Padding(before.X, before.Y, after.X, after.Y);
    }

    /// <summary>How far an offset lies outside the range: below 0 before the beginning, above it after the end.</summary>
    private Vector2 Beyond(Vector2 offset) => offset - Vector2.Clamp(offset, Vector2.Zero, Range);

    private void RunOn(float delta)
    {
        var beyond = Beyond(Offset);
        if (beyond != Vector2.Zero)
        {
            _velocity = Vector2.Zero;
            var back = beyond * MathF.Exp(-Spring * delta);
            Offset += (back.Length() < 0.5f ? Vector2.Zero : back) - beyond;
        }
        else if (_velocity.LengthSquared() > 100)
        {
            Offset += _velocity * delta;
            _velocity *= MathF.Exp(-Friction * delta);
        }
        else
            _velocity = Vector2.Zero;
    }
}
