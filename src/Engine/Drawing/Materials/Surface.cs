/*
 * Lets the material's effect paint the node's rectangle, and listens to the material's Changed
 * event, a subscription that the Material setter moves along with the material.
 */
using System.Numerics;
using SkiaSharp;

namespace Fernhollow.Engine;

/// <summary>A node's rectangle painted with a material.</summary>
public sealed class Surface : Visual
{
    private Material? _material;

    public Surface() { }

    public Surface(Material material) => Material = material;

    public Material? Material
    {
        get => _material;
        set
        {
            if (_material == value)
                return;
            // Several surfaces can share a material, so the old one must stop calling this one.
            if (_material != null)
                _material.Changed -= Changed;
            _material = value;
            if (_material != null)
                _material.Changed += Changed;
            Changed();
        }
    }

    protected internal override bool FadesItself => true;

    /// <summary>
    /// Without a material the comparison with true gives false; alpha 1 at opacity 0.5 isn't opaque
    /// either.
    /// </summary>
    protected internal override bool IsOpaque(float opacity) => Color.A * opacity >= 1 && _material?.Effect.IsOpaque(_material) == true;

    /// <summary>
    /// Unsubscribes through the setter; a material that lives longer would otherwise keep this
    /// surface reachable.
    /// </summary>
    protected override void OnDestroy() => Material = null;

    protected internal override void Draw(SKCanvas canvas, Vector2 size)
    {
        if (_material == null)
            return;
        var brush = App.Renderer.Brush;
        // Alpha 0.5 at a fade of 0.5 gives the brush 0.25.
        brush.ColorF = Color.WithAlpha(Color.A * Fade).ToSkia();
        _material.Effect.Draw(canvas, size, _material, brush, App);
    }
}
