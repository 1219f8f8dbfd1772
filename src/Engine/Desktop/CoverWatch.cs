using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Fernhollow.Engine;

/// <summary>
/// Tells whether other windows hide all of this one, under X11: the window library only passes on what other systems say about it.
/// </summary>
internal sealed unsafe partial class CoverWatch : IDisposable
{
    private const nint VisibilityChangeMask = 1 << 16;
    private const int FullyHidden = 2;

    private readonly nint _display;

    private CoverWatch(nint display) => _display = display;

    public bool IsCovered { get; private set; }

    /// <summary>Null under other systems.</summary>
    public static CoverWatch? Of(SDL_Window* window)
    {
        var id = SDL_GetNumberProperty(SDL_GetWindowProperties(window), SDL_PROP_WINDOW_X11_WINDOW_NUMBER, 0);
        if (id == 0)
            return null;
        try
        {
            // A connection of its own hears of nothing else.
            var display = XOpenDisplay(null);
            if (display == 0)
                return null;
            _ = XSelectInput(display, (nint)id, VisibilityChangeMask);
            _ = XFlush(display);
            return new CoverWatch(display);
        }
        catch (DllNotFoundException)
        {
            return null;
        }
    }

    public void Look()
    {
        Happening happening;
        while (XPending(_display) > 0)
        {
            _ = XNextEvent(_display, &happening);
            IsCovered = happening.State == FullyHidden;
        }
    }

    public void Dispose() => _ = XCloseDisplay(_display);

    [LibraryImport("libX11.so.6", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint XOpenDisplay(string? name);

    [LibraryImport("libX11.so.6")]
    private static partial int XSelectInput(nint display, nint window, nint mask);

    [LibraryImport("libX11.so.6")]
    private static partial int XFlush(nint display);

    [LibraryImport("libX11.so.6")]
    private static partial int XPending(nint display);

    [LibraryImport("libX11.so.6")]
    private static partial int XNextEvent(nint display, Happening* happening);

    [LibraryImport("libX11.so.6")]
    private static partial int XCloseDisplay(nint display);

    /// <summary>What the server tells, as long as the longest of its messages.</summary>
    [StructLayout(LayoutKind.Sequential, Size = 24 * 8)]
    private struct Happening
    {
        public int Type;
        public nint Serial;
        public int WasSent;
        public nint Display;
        public nint Window;
        public int State;
    }
}
