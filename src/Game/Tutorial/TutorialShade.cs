using System.Numerics;
using SkiaSharp;

namespace Tallowmere;

/// <summary>Darkens the screen, but for a word that shines through, and keeps the pointer from what isn't spoken of.</summary>
public sealed class TutorialShade : Visual
{
    private const float FadeSeconds = 0.2f;
    private const float Rim = 6;

    // Of the way from one letter to the next.
    private const float Thickness = 1.06f;

    private readonly SKPaint _paint = new() { IsAntialias = true };
    private (Node First, Node Last)? _word;
    private (Vector2 First, Vector2 Last, float Width) _hole;

    /// <summary>Letters can be drawn over under the shade; all else is out of reach.</summary>
    public bool LeavesBoard { get; set; }

    public bool IsShown { get; private set; }

    protected override bool FadesItself => true;

    /// <summary>Lets a word shine through, from its first letter to its last.</summary>
    public void ShineOn(Node first, Node last) => _word = (first, last);

    public void Show()
    {
        _word = null;
        IsShown = true;
        Node.Active = true;
        Node.FadeTo(1, FadeSeconds);
    }

    public void Hide()
    {
        IsShown = false;
        Node.FadeTo(0, FadeSeconds).Then(() => Node.Active = false);
    }

    public override bool IsHit(Vector2 local)
    {
        if (!IsShown)
            return false;
        var world = Node.ToWorld(local);
        return !LeavesBoard || !CellClickForwarder.AreaIn(App).Contains(world);
    }

    protected override void OnCreate() => (Node.Opacity, Node.Active) = (0, false);

    protected override void OnLateUpdate()
    {
        if (Node.Size != App.Screen.WindowSize)
            Node.Size = App.Screen.WindowSize;
        if (_word is not ({ IsAlive: true } first, { IsAlive: true } last))
            Set(ref _hole, default);
        else
            Set(ref _hole, (Node.ToLocal(first.WorldPosition), Node.ToLocal(last.WorldPosition), first.WorldRect.Width * Thickness));
    }

    protected override void OnDestroy() => _paint.Dispose();

    protected override void Draw(SKCanvas canvas, Vector2 size)
    {
        _paint.ColorF = Palette.Shade.Of(Vor.ConfigData.CurrentTheme).WithAlpha(0.62f * Fade).ToSkia();
        if (_hole.Width <= 0)
        {
            canvas.DrawRect(0, 0, size.X, size.Y, _paint);
            return;
        }
        var way = _hole.Last - _hole.First;
        var half = _hole.Width / 2;
        using var pill = new SKRoundRect(new SKRect(-half, -half, way.Length() + half, half), half);
        canvas.Save();
        var upright = canvas.TotalMatrix;
        canvas.Translate(size.X / 2 + _hole.First.X, size.Y / 2 - _hole.First.Y);
        canvas.RotateRadians(-MathF.Atan2(way.Y, way.X));
        var along = canvas.TotalMatrix;
        canvas.ClipRoundRect(pill, SKClipOperation.Difference, true);
        canvas.SetMatrix(upright);
        canvas.DrawRect(0, 0, size.X, size.Y, _paint);
        canvas.Restore();
        canvas.Save();
        canvas.SetMatrix(along);
        _paint.ColorF = Palette.Cream.WithAlpha(Fade).ToSkia();
        (_paint.Style, _paint.StrokeWidth) = (SKPaintStyle.Stroke, Rim);
        canvas.DrawRoundRect(pill, _paint);
        _paint.Style = SKPaintStyle.Fill;
        canvas.Restore();
    }
}
