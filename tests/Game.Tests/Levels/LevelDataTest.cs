using System.IO;
using Tallowmere.ZozeVezari.DataV2;

namespace Fernhollow.Game.Tests.Levels;

/// <summary>Base of tests that write their own level content.</summary>
public abstract class LevelDataTest : IDisposable
{
    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("fernhollow-levels-");

    protected LevelDataTest()
    {
        App = new App(new AppOptions { ContentFolder = _folder.FullName, DataFolder = Path.Combine(_folder.FullName, "data"), WallClock = Wall });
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
        _folder.Delete(recursive: true);
        GC.SuppressFinalize(this);
    }

    protected void Write(string file, string text)
    {
        var path = Path.Combine(_folder.FullName, "levels", file);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, text);
    }

    protected WSData Read()
    {
        var data = new WSData(App.Content);
        data.Initialize();
        return data;
    }
}
