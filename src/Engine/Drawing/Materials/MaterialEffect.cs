using System.Numerics;
using SkiaSharp;

namespace Fernhollow.Engine;

/// <summary>A way of painting a rectangle with the values of a material. It keeps nothing itself, so that many materials share it.</summary>
public abstract class MaterialEffect
{
    /// <summary>Gives a new material the values that the effect knows.</summary>
    protected internal abstract void Prepare(Material material);

    /// <summary>Nothing shines through the rectangle.</summary>
    protected internal virtual bool IsOpaque(Material material) => false;

    /// <summary>Paints the rectangle. The brush carries the opacity; whoever changes more than its colour puts that back.</summary>
    protected internal abstract void Draw(SKCanvas canvas, Vector2 size, Material material, SKPaint brush, App app);
}
