using System.Globalization;
using System.IO;
using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Fernhollow.Engine;

/// <summary>The program's window and what the player does in it.</summary>
internal sealed unsafe class SdlWindow : IDisposable
{
    private const string LacksGraphics = "LacksGraphics";
    private const string Maximized = "Maximized";
    private const string Day = "yyyy-MM-dd";

    /// <summary>On a lower display a tall window would be so narrow that its words could hardly be read.</summary>
    private const int LowestForTall = 900;

    private static readonly string[] GraphicsDevices = ["/dev/dri", "/dev/nvidiactl", "/dev/dxg"];

    private readonly App _app;
    private readonly SDL_Window* _window;
    private readonly CoverWatch? _covers;
    private readonly GCHandle _self;
    private bool _wantsText;
    private bool _isHidden;
    private bool _isOccluded;

    private SdlWindow(App app, SDL_Window* window, WindowSurface surface)
    {
        _app = app;
        _window = window;
        Surface = surface;
        app.Input.Clipboard = new SdlClipboard();
        (app.Device.GraphicsName, app.Device.GraphicsVendor) = (surface.GraphicsName, surface.GraphicsVendor);
        app.Device.IsDrawnByProcessor = surface.IsDrawnByProcessor;
        app.Device.OpenLink = link => SDL_OpenURL(link.OriginalString);
        app.Device.ReadBattery = ReadBattery;
        _covers = CoverWatch.Of(window);
        _self = GCHandle.Alloc(this);
        SDL_AddEventWatch(&WatchResizing, GCHandle.ToIntPtr(_self));
        MeasureWindow();
    }

    public WindowSurface Surface { get; }

    /// <summary>False while the window is minimised or hidden behind others: nothing needs to be drawn.</summary>
    public bool IsVisible => !_isHidden && !_isOccluded && _covers?.IsCovered != true;

    /// <summary>How many pictures a second its display shows.</summary>
    public double DisplayRate { get; private set; } = 60;

    /// <summary>Called where the system holds the loop while the player drags the window's edge: a frame is due.</summary>
    public Action? Resizing { get; set; }

    public static SdlWindow? Open(App app, WindowOptions options)
    {
        SDL_SetAppMetadata(options.Title, null, options.Identifier);
        // The press that brings the window to the front is meant for what lies under it.
        SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1");
        // Pixels that were made in memory go to the window as they are, not through OpenGL once more.
        SDL_SetHint(SDL_HINT_FRAMEBUFFER_ACCELERATION, "0");
        // The library takes every game for a film: the display would never rest, and the desktop would lose its effects.
        SDL_SetHint(SDL_HINT_VIDEO_ALLOW_SCREENSAVER, "1");
        SDL_SetHint(SDL_HINT_VIDEO_X11_NET_WM_BYPASS_COMPOSITOR, "0");
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO))
        {
            app.Log.Error($"No window can be opened here: {SDL_GetError()}. The game needs a display.");
            return null;
        }
        var (width, height) = ChooseSize(app, options);
        var flags = SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY;
        if (options.Raster == false || (options.Raster == null && !IsKnownToLackGraphics(app)))
        {
            SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_STENCIL_SIZE, 8);
            var window = SDL_CreateWindow(options.Title, width, height, flags | SDL_WindowFlags.SDL_WINDOW_OPENGL);
            var problem = SDL_GetError() ?? "";
            var surface = window == null ? null : GlSurface.Create(window, out problem);
            if (surface != null && (options.Raster == false || !surface.IsDrawnByProcessor))
                return Show(app, options, window, surface);
            if (surface == null)
                app.Log.Warning($"OpenGL is not to be had ({problem}); the processor draws instead.");
            else
                app.Settings.Set(LacksGraphics, app.Clock.UtcNow.ToString(Day, CultureInfo.InvariantCulture));
            // Where the processor does OpenGL's work, too, the game's own drawing in memory does the same with a fraction of it.
            surface?.Dispose();
            if (window != null)
                SDL_DestroyWindow(window);
        }
        var plain = SDL_CreateWindow(options.Title, width, height, flags);
        if (plain != null)
            return Show(app, options, plain, new RasterSurface(plain));
        app.Log.Error($"No window can be opened here: {SDL_GetError()}");
        SDL_Quit();
        return null;
    }

    public void ReadEvents()
    {
        SDL_Event happening;
        while (SDL_PollEvent(&happening))
            Handle(happening);
        _covers?.Look();
        var wantsText = _app.Input.Focus.Current is { WantsText: true };
        if (wantsText == _wantsText)
            return;
        _wantsText = wantsText;
        if (!wantsText)
        {
            SDL_StopTextInput(_window);
            return;
        }
        SDL_StartTextInput(_window);
        // Input methods show their suggestions below the field.
        if (_app.Input.Focus.Current is Component field)
        {
            var area = AreaOf(field.Node);
            SDL_SetTextInputArea(_window, &area, 0);
        }
    }

    /// <summary>
    /// Rests while there are seconds left. A click or a key ends the rest, so that it is answered at once; then the answer is false.
    /// </summary>
    /// <param name="secondsLeft">Asked whenever something has come.</param>
    /// <param name="exactly">Otherwise it may be a millisecond longer, and the processor wakes once instead of twice.</param>
    public bool WaitForEvents(Func<double> secondsLeft, bool exactly = true)
    {
        SDL_Event happening;
        for (var left = secondsLeft(); left > 0; left = secondsLeft())
        {
            // The library counts in milliseconds.
            if (exactly && left < 0.001)
            {
                SDL_DelayNS((ulong)(left * 1e9));
                continue;
            }
            if (!SDL_WaitEventTimeout(&happening, (int)(exactly ? left * 1000 : Math.Ceiling(left * 1000))))
                continue;
            Handle(happening);
            if ((SDL_EventType)happening.type is not (SDL_EventType.SDL_EVENT_MOUSE_MOTION or SDL_EventType.SDL_EVENT_FINGER_MOTION))
                return false;
        }
        return true;
    }

    /// <summary>Stores where the window stands, for the next start.</summary>
    public void RememberPlace()
    {
        var flags = SDL_GetWindowFlags(_window);
        _app.Settings.Set(Maximized, (flags & SDL_WindowFlags.SDL_WINDOW_MAXIMIZED) != 0 ? "1" : "");
        if ((flags & (SDL_WindowFlags.SDL_WINDOW_MAXIMIZED | SDL_WindowFlags.SDL_WINDOW_MINIMIZED | SDL_WindowFlags.SDL_WINDOW_FULLSCREEN)) != 0)
            return;
        int x, y, width, height;
        SDL_GetWindowPosition(_window, &x, &y);
        SDL_GetWindowSize(_window, &width, &height);
        _app.Settings.Set("Window", FormattableString.Invariant($"{x},{y},{width},{height}"));
    }

    public void Dispose()
    {
        SDL_RemoveEventWatch(&WatchResizing, GCHandle.ToIntPtr(_self));
        _self.Free();
        _covers?.Dispose();
        Surface.Dispose();
        SDL_DestroyWindow(_window);
        // Sound may go on a little longer than the window.
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO);
    }

    /// <summary>
    /// Only asking OpenGL who does its work takes a tenth of a second and 90 MB, so the answer holds for a month. Under Linux nobody
    /// needs to ask where no driver has a device.
    /// </summary>
    private static bool IsKnownToLackGraphics(App app) =>
        (OperatingSystem.IsLinux() && !Array.Exists(GraphicsDevices, Path.Exists))
        || (DateTime.TryParseExact(app.Settings.Get(LacksGraphics), Day, CultureInfo.InvariantCulture, DateTimeStyles.None, out var found)
            && Math.Abs((app.Clock.UtcNow - found).TotalDays) < 30);

    private static float? ReadBattery()
    {
        int percent;
        SDL_GetPowerInfo(null, &percent);
        return percent < 0 ? null : percent / 100f;
    }

    private static SdlWindow Show(App app, WindowOptions options, SDL_Window* window, WindowSurface surface)
    {
        SDL_SetWindowMinimumSize(window, 270, 360);
        if (StoredPlace(app) is { } place)
            SDL_SetWindowPosition(window, place.X, place.Y);
        if (options.Size == null && app.Settings.Get(Maximized) != "")
            SDL_MaximizeWindow(window);
        if (options.Icon != "")
            SetIcon(window, app.Pictures.Get(options.Icon));
        return new SdlWindow(app, window, surface);
    }

    private static void SetIcon(SDL_Window* window, Artwork art)
    {
        const int size = 128;
        using var bitmap = art.InSquare(size);
        var pixels = SDL_CreateSurfaceFrom(size, size, SDL_PixelFormat.SDL_PIXELFORMAT_ARGB8888, bitmap.GetPixels(), bitmap.RowBytes);
        SDL_SetWindowIcon(window, pixels);
        SDL_DestroySurface(pixels);
    }

    private static (int Width, int Height) ChooseSize(App app, WindowOptions options)
    {
        if (options.Size is { } size)
            return size;
        if (StoredPlace(app) is { } place)
            return (place.Width, place.Height);
        SDL_Rect display;
        var primary = SDL_GetPrimaryDisplay();
        var (roomWidth, room) = SDL_GetDisplayUsableBounds(primary, &display) ? (display.w, display.h) : (1920, 1080);
        // Where everything is shown larger, so is the game. Without an answer the scale is 0.
        var scale = Math.Max(1, SDL_GetDisplayContentScale(primary));
        var height = Math.Clamp(room * 9 / 10, 480, (int)(1280 * scale));
        return (room < LowestForTall * scale ? Math.Min(height * 16 / 10, roomWidth * 9 / 10) : height * 9 / 16, height);
    }

    /// <summary>The stored place, unless the display it was on is gone.</summary>
    private static (int X, int Y, int Width, int Height)? StoredPlace(App app)
    {
        var parts = Array.ConvertAll(
            app.Settings.Get("Window").Split(','), part => int.TryParse(part, CultureInfo.InvariantCulture, out var number) ? number : int.MinValue);
        if (parts.Length != 4 || Array.IndexOf(parts, int.MinValue) >= 0)
            return null;
        SDL_Rect display;
        var stored = new SDL_Rect { x = parts[0], y = parts[1], w = parts[2], h = parts[3] };
        if (!SDL_GetDisplayUsableBounds(SDL_GetDisplayForRect(&stored), &display))
            return null;
        var isOnDisplay = parts[0] > display.x - parts[2] + 50 && parts[0] < display.x + display.w - 50
            && parts[1] >= display.y - 50 && parts[1] < display.y + display.h - 50;
        return isOnDisplay && parts[2] >= 270 && parts[3] >= 360 && parts[2] <= display.w && parts[3] <= display.h ? (parts[0], parts[1], parts[2], parts[3]) : null;
    }

    private void Handle(in SDL_Event happening)
    {
        var input = _app.Input;
        switch ((SDL_EventType)happening.type)
        {
            case SDL_EventType.SDL_EVENT_QUIT:
            case SDL_EventType.SDL_EVENT_WINDOW_CLOSE_REQUESTED:
                _app.Quit();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_PIXEL_SIZE_CHANGED:
            case SDL_EventType.SDL_EVENT_WINDOW_RESIZED:
                MeasureWindow();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_DISPLAY_CHANGED:
                MeasureWindow();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_OCCLUDED:
                _isOccluded = true;
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_EXPOSED:
                _isOccluded = false;
                _app.Redraw();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED:
                _isHidden = true;
                _app.Own<Sound>().Pause(true);
                _app.NotifyPause(true);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_RESTORED or SDL_EventType.SDL_EVENT_WINDOW_MAXIMIZED when _isHidden:
                _isHidden = false;
                _app.Redraw();
                _app.Own<Sound>().Pause(false);
                _app.NotifyPause(false);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED:
                // Headphones may have come meanwhile.
                _app.Own<Sound>().Open();
                _app.NotifyFocus(true);
                break;
            case SDL_EventType.SDL_EVENT_AUDIO_DEVICE_REMOVED when !happening.adevice.recording:
                _app.Own<Sound>().NoteLoss();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
                _app.NotifyFocus(false);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_MOUSE_LEAVE:
                input.Leave(Pointer.Mouse);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION when happening.motion.which != SDL_TOUCH_MOUSEID:
                input.Move(Pointer.Mouse, ToWorld(happening.motion.x, happening.motion.y));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN when IsMainButton(happening.button):
                SDL_CaptureMouse(true);
                input.Press(Pointer.Mouse, ToWorld(happening.button.x, happening.button.y));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP when IsMainButton(happening.button):
                SDL_CaptureMouse(false);
                input.Release(Pointer.Mouse, ToWorld(happening.button.x, happening.button.y));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                input.Wheel(ToWorld(happening.wheel.mouse_x, happening.wheel.mouse_y), new Vector2(happening.wheel.x, happening.wheel.y));
                break;
            case SDL_EventType.SDL_EVENT_FINGER_DOWN:
                input.Press(FingerId(happening.tfinger), FingerPlace(happening.tfinger));
                break;
            case SDL_EventType.SDL_EVENT_FINGER_MOTION:
                input.Move(FingerId(happening.tfinger), FingerPlace(happening.tfinger));
                break;
            case SDL_EventType.SDL_EVENT_FINGER_UP:
                input.Release(FingerId(happening.tfinger), FingerPlace(happening.tfinger));
                break;
            case SDL_EventType.SDL_EVENT_FINGER_CANCELED:
                input.Cancel(FingerId(happening.tfinger));
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN:
                input.PressKey(SdlKeys.Read(happening.key));
                break;
            case SDL_EventType.SDL_EVENT_TEXT_INPUT:
                input.TypeText(Marshal.PtrToStringUTF8((nint)happening.text.text) ?? "");
                break;
        }
    }

    private void MeasureWindow()
    {
        int width, height;
        if (SDL_GetWindowSizeInPixels(_window, &width, &height))
            _app.Screen.Resize(width, height);
        var display = SDL_GetCurrentDisplayMode(SDL_GetDisplayForWindow(_window));
        DisplayRate = display == null || display->refresh_rate < 24 ? 60 : display->refresh_rate;
    }

    /// <summary>Some systems keep the program waiting while the window's edge is dragged, and only tell that it has to be drawn.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static SDLBool WatchResizing(nint self, SDL_Event* happening)
    {
        if ((SDL_EventType)happening->type == SDL_EventType.SDL_EVENT_WINDOW_EXPOSED && happening->window.data1 == 1
            && GCHandle.FromIntPtr(self).Target is SdlWindow { _app.IsMainThread: true } window)
        {
            window.MeasureWindow();
            window.Resizing?.Invoke();
        }
        return true;
    }

    private Vector2 ToWorld(float x, float y)
    {
        var density = SDL_GetWindowPixelDensity(_window);
        return _app.Screen.FromPixels(x * density, y * density);
    }

    private SDL_Rect AreaOf(Node node)
    {
        var rect = node.WorldRect;
        var density = SDL_GetWindowPixelDensity(_window);
        var start = _app.Screen.ToPixels(new Vector2(rect.X, rect.Y + rect.Height)) / density;
        var size = rect.Size * _app.Screen.PixelsPerUnit / density;
        return new SDL_Rect { x = (int)start.X, y = (int)start.Y, w = (int)size.X, h = (int)size.Y };
    }

    private Vector2 FingerPlace(SDL_TouchFingerEvent finger) =>
        _app.Screen.FromPixels(finger.x * _app.Screen.Pixels.Width, finger.y * _app.Screen.Pixels.Height);

    // Fingers get small numbers of their own, apart from the mouse and from the game's made-up drags.
    private static int FingerId(SDL_TouchFingerEvent finger) => 1 + (int)((ulong)finger.fingerID % 64);

    private static bool IsMainButton(SDL_MouseButtonEvent button) => button.button == 1 && button.which != SDL_TOUCH_MOUSEID;

    private sealed class SdlClipboard : Clipboard
    {
        public override string Text
        {
            get => SDL_GetClipboardText() ?? "";
            set => SDL_SetClipboardText(value);
        }
    }
}
