using System.Numerics;
using SkiaSharp;

namespace Fernhollow.Engine;

/// <summary>
/// A component that draws something in its node's rectangle. The canvas given to <see cref="Draw"/> has its origin at the
/// rectangle's upper left corner, y pointing down, in logical units.
/// </summary>
public abstract class Visual : Component, IHitArea
{
    private Color _color = Color.White;

    /// <summary>Tint and opacity of this drawing alone; the node's opacity comes on top of it.</summary>
    public Color Color
    {
        get => _color;
        set => Set(ref _color, value);
    }

    /// <summary>True where the drawing catches the pointer: in its whole rectangle, unless it says otherwise.</summary>
    public virtual bool IsHit(Vector2 local) => Node.LocalRect.Contains(local);

    /// <summary>How far the drawing may reach beyond the rectangle. Drawings that are out of sight are left out.</summary>
    protected internal virtual float Reach => 0;

    /// <summary>Adds the places that the drawing covers now, as seen from the node's pivot: only where something changes, the window is painted anew.</summary>
    protected internal virtual void MarkPlaces(List<Rect> places) => places.Add(Node.LocalRect.Grow(Math.Min(Reach, 10_000)));

    /// <summary>
    /// True when the drawing honours <see cref="Fade"/>. A fading node that has nothing else to draw is then spared the
    /// detour over a picture of its own.
    /// </summary>
    protected internal virtual bool FadesItself => false;

    /// <summary>The opacity to draw with, 1 unless <see cref="FadesItself"/>.</summary>
    protected internal float Fade { get; internal set; } = 1;

    /// <summary>
    /// Whether nothing shines through the rectangle, drawn with this opacity. While it fills the window, what lies behind it isn't drawn.
    /// </summary>
    protected internal virtual bool IsOpaque(float opacity) => false;

    protected internal abstract void Draw(SKCanvas canvas, Vector2 size);

    /// <summary>Stores a value that is seen, and asks for a new picture when it changed.</summary>
    protected bool Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return false;
        field = value;
        Changed();
        return true;
    }

    /// <summary>Something that is seen has changed, or will be seen once this wakes.</summary>
    protected void Changed()
    {
        if (IsAwake)
            Node.Redraw(movesLayouts: this is ILayoutSource);
        else if (IsAlive)
            Node.ChangeAsleep();
    }
}
