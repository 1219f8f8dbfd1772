/*
 * Paints two pictures and a colour over each other with the one brush it is given. Its opacity is
 * read first, because each layer then overwrites the brush's colour. The clip cuts off what the
 * scaled pictures leave outside the rectangle.
 */
using System.Numerics;
using SkiaSharp;

namespace Fernhollow.Engine;

/// <summary>
/// One picture that turns into another, both covering the rectangle; over them a colour, as strong as its brightness says.
/// </summary>
public sealed class BlendEffect : MaterialEffect
{
    public const string First = "_Texture_A";
    public const string Second = "_Texture_B";
    public const string Share = "_Blend";
    public const string Overlay = "_Overlay_Color";
    public const string OverlayBrightness = "_Overlay_Color_Brightness";

    public static readonly BlendEffect Instance = new();

    protected internal override void Prepare(Material material) =>
        material.SetPicture(First, "").SetPicture(Second, "").Set(Share, 0).Set(Overlay, Color.Black).Set(OverlayBrightness, 0);

    protected internal override void Draw(SKCanvas canvas, Vector2 size, Material material, SKPaint brush, App app)
    {
        var opacity = brush.ColorF.Alpha;
        var share = Math.Clamp(material.Number(Share), 0, 1);
        canvas.ClipRect(new SKRect(0, 0, size.X, size.Y));
        // The first picture keeps its full opacity below the second: at a share of 0.25, opaque
        // pictures mix as 0.75 to 0.25. Fading both would let the background shine through midway.
        if (share < 1)
            Draw(material.Picture(First), opacity);
        if (share > 0)
            Draw(material.Picture(Second), opacity * share);
        var strength = material.Number(OverlayBrightness);
        if (strength <= 0)
            return;
        var overlay = material.Color(Overlay);
        brush.ColorF = overlay.WithAlpha(overlay.A * Math.Min(strength, 1) * opacity).ToSkia();
        canvas.DrawRect(0, 0, size.X, size.Y, brush);

        void Draw(string name, float visible)
        {
            // Prepare sets empty names, so a picture not yet chosen is skipped.
            if (name.Length == 0)
                return;
            var artwork = app.Pictures.Get(name);
            // The larger ratio covers both sides: a 100 x 100 picture in 200 x 100 grows to 200 x
            // 200 and starts at y = -50.
            var shown = artwork.Size * Math.Max(size.X / artwork.Size.X, size.Y / artwork.Size.Y);
            brush.ColorF = new SKColorF(1, 1, 1, visible);
            artwork.Draw(canvas, SKRect.Create((size.X - shown.X) / 2, (size.Y - shown.Y) / 2, shown.X, shown.Y), app.Renderer, brush);
        }
    }
}
