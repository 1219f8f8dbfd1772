using System.IO;

namespace Fernhollow.Engine.Tests;

public sealed class LogFileTests : IDisposable
{
    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("fernhollow-test-");

    public void Dispose() => _folder.Delete(recursive: true);

    [Fact]
    public void The_log_tells_what_ran_and_what_went_wrong_and_never_grows_for_ever()
    {
        using var app = new App(new AppOptions { DataFolder = _folder.FullName });
        _ = new LogFile(app, "Game 1.2.3", mostBytes: 2_000);
        app.Log.Warning("a loose plank");
        app.Log.Exception(new InvalidOperationException("a broken bridge"));
        var text = File.ReadAllText(Path.Combine(_folder.FullName, LogFile.FileName));
        Assert.All(["Game 1.2.3", ".NET", "Warning: a loose plank", "InvalidOperationException: a broken bridge"], part => Assert.Contains(part, text));

        for (var i = 0; i < 500; i++)
            app.Log.Message($"step {i}");
        Assert.EndsWith("step 499\n", File.ReadAllText(Path.Combine(_folder.FullName, LogFile.FileName)));
        foreach (var file in _folder.GetFiles())
            Assert.InRange(file.Length, 1, 2_200);
    }
}
