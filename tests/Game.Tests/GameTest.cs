using System.IO;

namespace Fernhollow.Game.Tests;

/// <summary>
/// Base of tests that need a running game: a fresh app with a data folder of its own, a wall clock that stands still until
/// it is moved, a fixed seed, and everything that was logged.
/// </summary>
public abstract class GameTest : IDisposable
{
    private readonly TemporaryFolder _folder = new();

    protected GameTest() => App = Start();

    protected App App { get; private set; }

    protected ManualClock Wall { get; set; } = new(new DateTimeOffset(2026, 3, 14, 12, 0, 0, TimeSpan.Zero));

    protected List<LogEntry> Logged { get; } = [];

    protected string DataFolder => _folder.FullPath;

    public virtual void Dispose()
    {
        App.Dispose();
        _folder.Dispose();
        GC.SuppressFinalize(this);
    }

    /// <summary>Ends the running game and starts the next one on the same data folder.</summary>
    protected void Restart()
    {
        App.Dispose();
        App = Start();
    }

    /// <summary>Lets time pass, frame by frame, without drawing.</summary>
    protected void Wait(double seconds = 1)
    {
        for (var time = 0d; time < seconds; time += 1 / 60d)
            App.Step();
    }

    private App Start()
    {
        var app = new App(new AppOptions { DataFolder = DataFolder, WallClock = Wall, Seed = 1 });
        app.Log.Written += Logged.Add;
        return app;
    }
}
