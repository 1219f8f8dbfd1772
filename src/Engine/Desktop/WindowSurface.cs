using System.IO;
using System.Runtime.InteropServices;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Fernhollow.Engine;

/// <summary>Where a window's frames are drawn.</summary>
internal abstract class WindowSurface : IDisposable
{
    protected SKSurface? Surface { get; set; }

    public abstract string Description { get; }

    /// <summary>The graphics processor, as its driver calls it.</summary>
    public virtual string GraphicsName => "";

    public virtual string GraphicsVendor => "";

    public virtual bool IsDrawnByProcessor => true;

    /// <summary>Showing a frame waits until the display begins its next picture.</summary>
    public virtual bool WaitsForDisplay => false;

    /// <summary>Draws what the app shows now, in this size in pixels.</summary>
    public abstract void Draw(App app, int width, int height);

    /// <summary>Shows the frame.</summary>
    public abstract void Present();

    /// <summary>Saves the frame as a PNG. False when it shows nothing but one colour.</summary>
    public bool Save(string file)
    {
        using var image = Surface!.Snapshot();
        using var data = image.Encode(SKEncodedImageFormat.Png, 100);
        using (var stream = File.Create(file))
            data.SaveTo(stream);
        using var pixels = SKBitmap.FromImage(image);
        return Array.Exists(pixels.Pixels, pixel => pixel != pixels.GetPixel(0, 0));
    }

    public virtual void Dispose() => Surface?.Dispose();
}

/// <summary>Frames drawn by the graphics processor.</summary>
internal sealed unsafe class GlSurface : WindowSurface
{
    // OpenGL also runs where nothing but the processor is there to do its work.
    private static readonly string[] ProcessorNames = ["llvmpipe", "softpipe", "swiftshader", "software", "gdi generic", "basic render"];

    private readonly SDL_Window* _window;
    private readonly SDL_GLContextState* _gl;
    private readonly GRContext _context;
    private GRBackendRenderTarget? _target;
    private (int, int) _size;

    private GlSurface(SDL_Window* window, SDL_GLContextState* gl, GRContext context)
    {
        _window = window;
        _gl = gl;
        _context = context;
    }

    public override string Description => $"OpenGL ({GraphicsName})";

    public override string GraphicsName { get; } = Read(0x1F01);

    public override string GraphicsVendor { get; } = Read(0x1F00);

    public override bool IsDrawnByProcessor =>
        Array.Exists(ProcessorNames, name => GraphicsName.Contains(name, StringComparison.OrdinalIgnoreCase));

    public override bool WaitsForDisplay => true;

    private static string Read(uint what)
    {
        var glGetString = (delegate* unmanaged<uint, byte*>)SDL_GL_GetProcAddress("glGetString");
        return glGetString == null ? "" : Marshal.PtrToStringUTF8((nint)glGetString(what)) ?? "";
    }

    /// <summary>Null, with the reason, where OpenGL doesn't work.</summary>
    public static GlSurface? Create(SDL_Window* window, out string problem)
    {
        var gl = SDL_GL_CreateContext(window);
        if (gl == null)
        {
            problem = SDL_GetError() ?? "no context";
            return null;
        }
        SDL_GL_MakeCurrent(window, gl);
        SDL_GL_SetSwapInterval(1);
        // Under X11 the loader answers every name with something callable, so names of another window system are refused here.
        using var api = GRGlInterface.Create(name => name.StartsWith("egl", StringComparison.Ordinal) ? 0 : SDL_GL_GetProcAddress(name));
        var context = api == null ? null : GRContext.CreateGl(api);
        if (context == null)
        {
            problem = "the OpenGL of this machine can't be used";
            SDL_GL_DestroyContext(gl);
            return null;
        }
        problem = "";
        return new GlSurface(window, gl, context);
    }

    public override void Draw(App app, int width, int height)
    {
        app.RedrawDone();
        if (Surface == null || _size != (width, height))
        {
            Surface?.Dispose();
            _target?.Dispose();
            _size = (width, height);
            const uint rgba8 = 0x8058;
            _target = new GRBackendRenderTarget(width, height, 0, 8, new GRGlFramebufferInfo(0, rgba8));
            Surface = SKSurface.Create(_context, _target, GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888)
                ?? throw new InvalidOperationException("The window's OpenGL surface can't be drawn on.");
        }
        app.Renderer.Draw(Surface.Canvas, width, height);
    }

    public override void Present()
    {
        Surface!.Canvas.Flush();
        _context.Flush();
        SDL_GL_SwapWindow(_window);
    }

    public override void Dispose()
    {
        base.Dispose();
        _target?.Dispose();
        _context.Dispose();
        SDL_GL_DestroyContext(_gl);
    }
}
