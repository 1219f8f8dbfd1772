namespace Fernhollow.Bench;

/// <summary>A game without a window, whose player has come home for the first time. Chance is the same each time.</summary>
internal sealed class NewPlayer : IDisposable
{
    private readonly TemporaryFolder _folder = new();
    private readonly Tallowmere.Game _game;

    public NewPlayer()
    {
        _game = new Tallowmere.Game(new AppOptions { DataFolder = _folder.FullPath, Seed = 1 });
        Host = new HeadlessHost(_game.App);
        _game.Start();
        FirstScreen.GoHome(Host);
    }

    public HeadlessHost Host { get; }

    public void Dispose()
    {
        _game.Dispose();
        _folder.Dispose();
    }
}
