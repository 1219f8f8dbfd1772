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
        var brush = App.Renderer.Brush;
        var opacity = Color.A * Fade;
        if (_shadow is { } shadow)
        {
            brush.MaskFilter = App.Renderer.Blur(shadow.Blur);
            DrawLetters(canvas, brush, shadow.Color, opacity, shadow.Offset.X, -shadow.Offset.Y);
            brush.MaskFilter = null;
        }
        if (_outline is { } outline)
        {
            brush.Style = SKPaintStyle.Stroke;
            brush.StrokeWidth = outline.Width * 2;
            DrawLetters(canvas, brush, outline.Color, opacity, 0, 0);
            brush.Style = SKPaintStyle.Fill;
        }
        foreach (ref readonly var piece in _placed.Pieces)
        {
            var look = piece.Look;
            brush.SetShader(look.Color == null && _gradients.Count > 0 ? _gradients[look.Line] : null);
            var color = look.Color ?? Color with { A = 1 };
            brush.ColorF = color.WithAlpha(color.A * look.Alpha * opacity).ToSkia();
            canvas.DrawText(piece.Letters, 0, 0, brush);
        }
        brush.SetShader(null);
        DrawPictures(canvas, brush, opacity);
    }

    private void DrawLetters(SKCanvas canvas, SKPaint brush, Color color, float opacity, float x, float y)
    {
        foreach (ref readonly var piece in _placed.Pieces)
        {
            brush.ColorF = color.WithAlpha(color.A * piece.Look.Alpha * opacity).ToSkia();
            canvas.DrawText(piece.Letters, x, y, brush);
        }
    }

    private void DrawPictures(SKCanvas canvas, SKPaint brush, float opacity)
    {
        foreach (ref readonly var picture in _placed.Pictures)
        {
            var artwork = App.Pictures.Get(picture.Name);
            var height = picture.LetterSize * ShapedText.PictureHeight;
            // It stands around the middle of the capital letters.
            var top = picture.Place.Y - picture.LetterSize * 0.36f - height / 2;
            var rect = SKRect.Create(picture.Place.X, top, height * artwork.Aspect, height);
            brush.ColorF = new SKColorF(1, 1, 1, opacity * picture.Alpha);
            artwork.Draw(canvas, rect, App.Renderer, brush);
        }
    }

    private void PrepareGradients()
    {
        DropGradients();
        if (_gradient == null)
            return;
        foreach (var box in _placed.Capitals)
            _gradients.Add(_gradient.Over(box));
    }

    private void DropGradients()
    {
        foreach (var shader in _gradients)
            shader.Dispose();
        _gradients.Clear();
    }
}
