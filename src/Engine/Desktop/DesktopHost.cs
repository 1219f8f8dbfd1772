using System.Runtime.InteropServices;

namespace Fernhollow.Engine;

/// <summary>How the window opens.</summary>
public sealed record WindowOptions
{
    public string Title { get; init; } = "";

    /// <summary>By this the desktop knows whose window it is: the name of the program's entry in the menu.</summary>
    public string? Identifier { get; init; }

    /// <summary>The picture that stands for the program in the taskbar.</summary>
    public string Icon { get; init; } = "";

    /// <summary>
    /// Draw in memory (true) or through OpenGL (false). Without a wish, the game draws in memory where there is no graphics processor.
    /// </summary>
    public bool? Raster { get; init; }

    /// <summary>Size at the first start. Without one, a window that fits the display: tall where there is room for it, else wide.</summary>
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

    /// <summary>
    /// A rate that the display can show evenly: each frame for the same number of its pictures. Without a graphics processor,
    /// frames come about as often as on most displays, however quick this one is.
    /// </summary>
    public static double EvenRate(double display, double wanted, bool isDrawnByProcessor)
    {
        if (wanted >= 60 && !isDrawnByProcessor)
            return display;
        return display / Math.Max(1, Math.Round(display / wanted, MidpointRounding.AwayFromZero));
    }

    private static HostResult Run(App app, SdlWindow window, WindowOptions options)
    {
        var result = HostResult.Ended;
        new FrameLoop(app, window).Run(options.Seconds, () =>
        {
            if (options.PictureFile != null && !window.Surface.Save(options.PictureFile))
                result = HostResult.BlankPicture;
        });
        window.RememberPlace();
        return result;
    }
}
