using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Fernhollow.Engine;

/// <summary>How the window opens.</summary>
public sealed record WindowOptions
{
    public string Title { get; init; } = "";

    /// <summary>Draw in memory instead of through OpenGL, as it also happens where there is none.</summary>
    public bool Raster { get; init; }

    /// <summary>Size at the first start. Without one, a portrait window that fits the display.</summary>
    public (int Width, int Height)? Size { get; init; }

    /// <summary>End by itself after this many seconds, with a picture of the last frame in <see cref="PictureFile"/>.</summary>
    public double? Seconds { get; init; }

    public string? PictureFile { get; init; }
}

/// <summary>How a run in a window ended.</summary>
public enum HostResult
{
    Ended = 0,

    /// <summary>No window could be opened; the log says why.</summary>
    NoWindow = 1,

    /// <summary>The window could not be used any more; the log says why.</summary>
    Failed = 2,

    /// <summary>The picture that was asked for shows nothing.</summary>
    BlankPicture = 3,
}

/// <summary>Runs an app in a window of the desktop: moves it on, draws it when something changed, and tells it what the player does.</summary>
public static class DesktopHost
{
    /// <summary>Runs until the app quits.</summary>
    public static HostResult Run(App app, WindowOptions options)
    {
        using var window = SdlWindow.Open(app, options);
        if (window == null)
            return HostResult.NoWindow;
        app.Device.HasSpeakers = true;
        app.Log.Message($"Drawing with {window.Surface.Description}.");
        // Ended from a terminal, with the terminal or with the whole machine, the game still saves.
        using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, EndGently);
        using var terminate = PosixSignalRegistration.Create(PosixSignal.SIGTERM, EndGently);
        using var hangUp = PosixSignalRegistration.Create(PosixSignal.SIGHUP, EndGently);
        try
        {
            return Run(app, window, options);
        }
        catch (Exception error)
        {
            // Without its window the game can't go on, but what the player has done is kept.
            app.Log.Exception(error);
            app.Quit();
            return HostResult.Failed;
        }

        void EndGently(PosixSignalContext signal)
        {
            signal.Cancel = true;
            app.Post(app.Quit);
        }
    }

    private static HostResult Run(App app, SdlWindow window, WindowOptions options)
    {
        var result = HostResult.Ended;
        var lean = new PointerLean(app);
        var watch = Stopwatch.StartNew();
        var last = watch.Elapsed.TotalSeconds;
        while (!app.IsQuitting)
        {
            window.ReadEvents();
            var now = watch.Elapsed.TotalSeconds;
            lean.Advance(now - last);
            app.Advance(now - last);
            last = now;
            var mustEnd = options.Seconds is { } seconds && now >= seconds;
            if ((app.NeedsRedraw || mustEnd) && window.IsVisible)
            {
                var (width, height) = app.Screen.Pixels;
                window.Surface.Draw(app, width, height);
                if (mustEnd && options.PictureFile != null && !window.Surface.Save(options.PictureFile))
                    result = HostResult.BlankPicture;
                window.Surface.Present();
            }
            app.EndFrame();
            if (mustEnd)
                app.Quit();
            var rate = window.IsVisible ? app.TargetFrameRate : 10;
            if (!app.IsQuitting)
                window.WaitForEvents(TimeSpan.FromSeconds(last + 1.0 / rate - watch.Elapsed.TotalSeconds));
        }
        window.RememberPlace();
        return result;
    }
}
