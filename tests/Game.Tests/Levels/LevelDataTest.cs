/*
 * Gives each test its own app over a temporary content folder, a clock that starts at a fixed
 * moment, and a list of the logged entries other than plain messages. A derived test puts its
 * level files in place with Write and then calls Read, which builds and initializes the data from
 * them. Dispose closes the app before its folder is removed.
 */
using System.IO;
using Tallowmere.ZozeVezari.DataV2;

namespace Fernhollow.Game.Tests.Levels;

/// <summary>Base of tests that write their own level content.</summary>
public abstract class LevelDataTest : IDisposable
{
    private readonly TemporaryFolder _folder = new();

    protected LevelDataTest()
    {
        // Initializers run before this body, so the folder and the clock already exist here.
        App = new App(new AppOptions { ContentFolder = _folder.FullPath, DataFolder = _folder.PathOf("data"), WallClock = Wall });
        App.Log.Written += entry =>
        {
            if (entry.Kind != LogKind.Message)
                Logged.Add(entry);
        };
        Write("progression.json", "{}");
    }

    protected App App { get; }

    protected ManualClock Wall { get; } = new(new DateTimeOffset(2026, 3, 14, 12, 0, 0, TimeSpan.Zero));

    /// <summary>What went wrong.</summary>
    protected List<LogEntry> Logged { get; } = [];

    public void Dispose()
    {
        App.Dispose();
        _folder.Dispose();
        GC.SuppressFinalize(this);
    }

    protected void Write(string file, string text) => _folder.Write($"levels/{file}", text);

    protected WSData Read()
    {
        var data = new WSData(App.Content);
        data.Initialize();
        return data;
    }
}
