using System.Numerics;
using SkiaSharp;

namespace Fernhollow.Engine;

public sealed partial class Label
{
    private readonly List<SKShader> _gradients = [];

    protected internal override void Draw(SKCanvas canvas, Vector2 size)
    {
        Settle(Stage.Gradients, size);
        canvas.Translate(0, Top);
        var paint = App.Renderer.Brush;
        var opacity = Color.A * Fade;
        if (_shadow is { } shadow)
        {
            paint.MaskFilter = App.Renderer.Blur(shadow.Blur);
            DrawLetters(canvas, paint, shadow.Color, opacity, shadow.Offset.X, -shadow.Offset.Y);
            paint.MaskFilter = null;
        }
        if (_outline is { } outline)
        {
            paint.Style = SKPaintStyle.Stroke;
            paint.StrokeWidth = outline.Width * 2;
            DrawLetters(canvas, paint, outline.Color, opacity, 0, 0);
            paint.Style = SKPaintStyle.Fill;
        }
        foreach (ref readonly var piece in _placed.Pieces)
        {
            var look = piece.Look;
            paint.Shader = look.Color == null && _gradients.Count > 0 ? _gradients[look.Line] : null;
            var color = look.Color ?? Color with { A = 1 };
            paint.ColorF = color.WithAlpha(color.A * look.Alpha * opacity).ToSkia();
            canvas.DrawText(piece.Letters, 0, 0, paint);
        }
        paint.Shader = null;
        DrawPictures(canvas, paint, opacity);
    }

    private void DrawLetters(SKCanvas canvas, SKPaint paint, Color color, float opacity, float x, float y)
    {
        foreach (ref readonly var piece in _placed.Pieces)
        {
            paint.ColorF = color.WithAlpha(color.A * piece.Look.Alpha * opacity).ToSkia();
            canvas.DrawText(piece.Letters, x, y, paint);
        }
    }

    private void DrawPictures(SKCanvas canvas, SKPaint paint, float opacity)
    {
        foreach (ref readonly var picture in _placed.Pictures)
        {
            var artwork = App.Pictures.Get(picture.Name);
            var height = picture.LetterSize * ShapedText.PictureHeight;
            // It stands around the middle of the capital letters.
            var top = picture.Place.Y - picture.LetterSize * 0.36f - height / 2;
            var rect = SKRect.Create(picture.Place.X, top, height * artwork.Aspect, height);
            paint.ColorF = new SKColorF(1, 1, 1, opacity * picture.Alpha);
            artwork.Draw(canvas, rect, App.Renderer, paint);
        }
    }

    private void PrepareGradients()
    {
        foreach (var shader in _gradients)
            shader.Dispose();
        _gradients.Clear();
        if (_gradient == null)
            return;
        foreach (var box in _placed.Capitals)
            _gradients.Add(_gradient.Over(box));
    }
}
