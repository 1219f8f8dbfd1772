using Fernhollow.Engine;

namespace Tallowmere;

/// <summary>
/// The running game: an app with everything registered that the game is made of. What the game's static doors answer lives
/// in it and ends with it, so several games can run side by side and a test starts a fresh one in milliseconds.
/// </summary>
public sealed class Game : IDisposable
{
    public Game(AppOptions? options = null)
    {
        App = new App(options);
    }

    public App App { get; }

    public void Dispose() => App.Dispose();
}
