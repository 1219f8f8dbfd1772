using System.Numerics;
using System.Threading.Tasks;
using SkiaSharp;

namespace Fernhollow.Engine;

/// <summary>How a picture fills a rectangle of another shape.</summary>
public enum PictureFit
{
    /// <summary>As large as it can be seen whole.</summary>
    Whole,

    /// <summary>So large that nothing stays empty; what sticks out is cut off.</summary>
    Cover,

    /// <summary>Pulled to the rectangle's shape.</summary>
    Stretch,
}

/// <summary>Where a picture that is shown in part begins.</summary>
public enum FillFrom
{
    Left,
    Right,
    Bottom,
    Top,

    /// <summary>Like a clock's hand, from the top.</summary>
    Clock,
}

/// <summary>A drawing or photo from the content, sharp in any size. White ones take the colour of <see cref="Visual.Color"/>.</summary>
public sealed class Picture : Visual
{
    private readonly Tint _tint = new();
    private string _name = "";
    private PictureFit _fit;
    private float _corner;
    private float _amount = 1;
    private FillFrom _fillFrom;
    private bool _inBackground;
    private bool _isLoading;

    public Picture() { }

    public Picture(string name, PictureFit fit = PictureFit.Whole) => (_name, _fit) = (name, fit);

    /// <summary>Name of the content file; empty for none.</summary>
    public string Name
    {
        get => _name;
        set => Set(ref _name, value ?? "");
    }

    public PictureFit Fit
    {
        get => _fit;
        set => Set(ref _fit, value);
    }

    /// <summary>Size of the corners that keep their shape when the picture is stretched, in the picture's own units.</summary>
    public float Corner
    {
        get => _corner;
        set => Set(ref _corner, value);
    }

    /// <summary>The share that is shown, from 0 to 1, beginning at <see cref="FillFrom"/>.</summary>
    public float Amount
    {
        get => _amount;
        set => Set(ref _amount, Math.Clamp(value, 0, 1));
    }

    public FillFrom FillFrom
    {
        get => _fillFrom;
        set => Set(ref _fillFrom, value);
    }

    /// <summary>Doesn't hold up the frame that first shows it, but appears when it has been read. For large pictures.</summary>
    public bool InBackground
    {
        get => _inBackground;
        set => Set(ref _inBackground, value);
    }

    protected internal override bool FadesItself => true;

    protected internal override void Draw(SKCanvas canvas, Vector2 size)
    {
        if (_name.Length == 0 || _amount <= 0 || size.X <= 0 || size.Y <= 0 || !IsReady(canvas, size.X))
            return;
        var artwork = App.Pictures.Get(_name);
        if (_amount < 1)
            ClipToAmount(canvas, size);
        var brush = App.Renderer.Brush;
        brush.ColorF = new SKColorF(1, 1, 1, Color.A * Fade);
        brush.ColorFilter = _tint.For(Color);
        if (_corner > 0)
            DrawStretched(canvas, artwork, size, brush);
        else
            DrawFitted(canvas, artwork, size, brush);
        brush.ColorFilter = null;
    }

    protected override void OnDestroy() => _tint.Dispose();

    /// <summary>Makes the pixels that the next drawing will need. Callable from any thread while none is drawn.</summary>
    internal void Prepare(float pixelScale, float windowScale)
    {
        if (_name.Length == 0 || _inBackground)
            return;
        var artwork = App.Pictures.Get(_name);
        var shown = _corner > 0 ? artwork.Size : ShownSize(artwork, Node.Size);
        artwork.ImageFor(Renderer.PixelsFor(pixelScale, shown.X, windowScale));
    }

    private Vector2 ShownSize(Artwork artwork, Vector2 room)
    {
        var (x, y) = (room.X / artwork.Size.X, room.Y / artwork.Size.Y);
        return _fit == PictureFit.Stretch ? room : artwork.Size * (_fit == PictureFit.Cover ? Math.Max(x, y) : Math.Min(x, y));
    }

    private void DrawFitted(SKCanvas canvas, Artwork artwork, Vector2 size, SKPaint brush)
    {
        var shown = ShownSize(artwork, size);
        if (_fit == PictureFit.Cover)
            canvas.ClipRect(new SKRect(0, 0, size.X, size.Y));
        var start = (size - shown) / 2;
        artwork.Draw(canvas, SKRect.Create(start.X, start.Y, shown.X, shown.Y), App.Renderer, brush);
    }

    private void DrawStretched(SKCanvas canvas, Artwork artwork, Vector2 size, SKPaint brush)
    {
        var image = artwork.ImageFor(App.Renderer.PixelsFor(canvas, artwork.Size.X));
        var scale = image.Width / artwork.Size.X;
        var corner = (int)Math.Min(MathF.Round(_corner * scale), (Math.Min(image.Width, image.Height) - 1) / 2);
        canvas.Scale(1 / scale);
        canvas.DrawImageNinePatch(image, new SKRectI(corner, corner, image.Width - corner, image.Height - corner),
            new SKRect(0, 0, size.X * scale, size.Y * scale), SKFilterMode.Linear, brush);
    }

    private void ClipToAmount(SKCanvas canvas, Vector2 size)
    {
        if (_fillFrom == FillFrom.Clock)
        {
            var reach = size.Length();
            var around = new SKRect(size.X / 2 - reach, size.Y / 2 - reach, size.X / 2 + reach, size.Y / 2 + reach);
            using var builder = new SKPathBuilder();
            builder.MoveTo(size.X / 2, size.Y / 2);
            builder.ArcTo(around, -90, 360 * _amount, false);
            builder.Close();
            using var path = builder.Detach();
            canvas.ClipPath(path, SKClipOperation.Intersect, true);
            return;
        }
        var (width, height) = (size.X * _amount, size.Y * _amount);
        canvas.ClipRect(_fillFrom switch
        {
            FillFrom.Left => new SKRect(0, 0, width, size.Y),
            FillFrom.Right => new SKRect(size.X - width, 0, size.X, size.Y),
            FillFrom.Top => new SKRect(0, 0, size.X, height),
            _ => new SKRect(0, size.Y - height, size.X, size.Y),
        }, SKClipOperation.Intersect, true);
    }

    private bool IsReady(SKCanvas canvas, float width)
    {
        if (!_inBackground || (!_isLoading && App.Pictures.IsReady(_name)))
            return true;
        if (!_isLoading)
            _ = LoadAsync(_name, App.Renderer.PixelsFor(canvas, width));
        return false;
    }

    /// <summary>Reads it, and turns a drawing into the pixels that are wanted.</summary>
    private async Task LoadAsync(string name, float pixels)
    {
        _isLoading = true;
        await App.Background.Run(() => App.Pictures.Get(name).ImageFor(pixels));
        _isLoading = false;
        if (App.IsMainThread)
            Changed();
        else
            App.Post(Changed);
    }
}
