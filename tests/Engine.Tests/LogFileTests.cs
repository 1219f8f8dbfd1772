/*
 * Writes through an App's log into a temporary folder and reads the files back, to check both what
 * LogFile records and that its size stays bounded.
 */
using System.IO;

namespace Fernhollow.Engine.Tests;

public sealed class LogFileTests : IDisposable
{
    private readonly TemporaryFolder _folder = new();

    public void Dispose() => _folder.Dispose();

    [Fact]
    public void The_log_tells_what_ran_and_what_went_wrong_and_never_grows_for_ever()
    {
        using var app = new App(new AppOptions { DataFolder = _folder.FullPath });
        _ = new LogFile(app, "Game 1.2.3", mostBytes: 2_000);
        app.Log.Warning("a loose plank");
        app.Log.Exception(new InvalidOperationException("a broken bridge"));
        var text = File.ReadAllText(_folder.PathOf(LogFile.FileName));
        Assert.All(["Game 1.2.3", ".NET", "Warning: a loose plank", "InvalidOperationException: a broken bridge"], part => Assert.Contains(part, text));

        // The messages alone come to 4390 bytes, more than twice the limit, so old text has to
        // give way while the newest line stays.
        for (var i = 0; i < 500; i++)
            app.Log.Message($"step {i}");
        Assert.EndsWith("step 499\n", File.ReadAllText(_folder.PathOf(LogFile.FileName)));
        // The limit gets 200 bytes of leeway, and no file may be left empty.
        foreach (var file in new DirectoryInfo(_folder.FullPath).GetFiles())
            Assert.InRange(file.Length, 1, 2_200);
    }
}
