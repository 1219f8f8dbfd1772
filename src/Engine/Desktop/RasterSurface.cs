using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Fernhollow.Engine;

/// <summary>Frames drawn in memory, for machines without a graphics processor: only what has changed, and large changes by all cores.</summary>
internal sealed unsafe class RasterSurface(SDL_Window* window) : WindowSurface
{
    private readonly FramePainter _painter = new();
    private SDL_Surface* _pixels;

    public override string Description => "the processor";

    public override void Draw(App app, int width, int height)
    {
        var pixels = SDL_GetWindowSurface(window);
        if (pixels == null)
            throw new InvalidOperationException($"The window can't be drawn on: {SDL_GetError()}");
        // The surface is another one after each change of the window's size.
        var isNew = Surface == null || pixels != _pixels || Surface.Canvas.DeviceClipBounds.Size != new SKSizeI(pixels->w, pixels->h);
        if (isNew)
        {
            Surface?.Dispose();
            _pixels = pixels;
            Surface = SKSurface.Create(InfoOf(pixels), pixels->pixels, pixels->pitch);
        }
        _painter.Paint(app, Surface!, isNew);
    }

    public override void Present()
    {
        var rects = _painter.Changed;
        if (rects.IsEmpty)
            return;
        fixed (SKRectI* first = rects)
        {
            var places = stackalloc SDL_Rect[rects.Length];
            for (var i = 0; i < rects.Length; i++)
                places[i] = new SDL_Rect { x = first[i].Left, y = first[i].Top, w = first[i].Width, h = first[i].Height };
            SDL_UpdateWindowSurfaceRects(window, places, rects.Length);
        }
    }

    public override void Dispose()
    {
        _painter.Dispose();
        base.Dispose();
    }

    private static SKImageInfo InfoOf(SDL_Surface* pixels) => new(pixels->w, pixels->h, SKColorType.Bgra8888, SKAlphaType.Opaque);
}
