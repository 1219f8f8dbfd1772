using System.Numerics;
using SkiaSharp;

namespace Fernhollow.Engine;

/// <summary>
/// An effect written in Skia's shading language. Its uniforms take the material's values of the same names; <c>size</c> is the
/// rectangle's size and <c>time</c> the seconds since the start. A shader that can't be read is logged and paints nothing.
/// </summary>
public sealed class ShaderEffect : MaterialEffect
{
    private readonly SKRuntimeEffect? _shader;
    private readonly string? _errors;
    private readonly Action<Material>? _prepare;
    private bool _isReported;

    public ShaderEffect(string source, Action<Material>? prepare = null)
    {
        _shader = SKRuntimeEffect.CreateShader(source, out var errors);
        _errors = errors;
        _prepare = prepare;
    }

    protected internal override void Prepare(Material material) => _prepare?.Invoke(material);

    protected internal override void Draw(SKCanvas canvas, Vector2 size, Material material, SKPaint brush, App app)
    {
        if (_shader == null)
        {
            if (!_isReported)
                app.Log.Error($"A material's shader can't be read: {_errors}");
            _isReported = true;
            return;
        }
        using var uniforms = new SKRuntimeEffectUniforms(_shader);
        foreach (var name in _shader.Uniforms)
        {
            uniforms.Add(name, name switch
            {
                "size" => new SKPoint(size.X, size.Y),
                "time" => (float)app.Clock.Time,
                _ when material.IsColor(name) => material.Color(name).ToSkia(),
                _ => material.Number(name),
            });
        }
        using var pictures = new SKRuntimeEffectChildren(_shader);
        foreach (var name in _shader.Children)
            pictures.Add(name, PictureOver(size, material.Picture(name), canvas, app));
        using var shader = _shader.ToShader(uniforms, pictures);
        brush.SetShader(shader);
        canvas.DrawRect(0, 0, size.X, size.Y, brush);
        brush.SetShader(null);
    }

    /// <summary>The picture pulled over the whole rectangle, read in the rectangle's own units.</summary>
    private static SKShader PictureOver(Vector2 size, string name, SKCanvas canvas, App app)
    {
        if (name.Length == 0)
            return SKShader.CreateColor(SKColors.Transparent);
        var image = app.Pictures.Get(name).ImageFor(app.Renderer.PixelsFor(canvas, size.X));
        return image.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, Sampling.Smooth,
            SKMatrix.CreateScale(size.X / image.Width, size.Y / image.Height));
    }
}
