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

    protected internal abstract void Draw(SKCanvas canvas, Vector2 size);

    /// <summary>Stores a value that is seen, and asks for a new picture when it changed.</summary>
    protected bool Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return false;
        field = value;
        if (IsAwake)
            App.Redraw();
        return true;
    }
}
