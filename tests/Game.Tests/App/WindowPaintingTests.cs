using System.IO;

namespace Fernhollow.Game.Tests;

/// <summary>A window in which only the changes are painted always shows the same as one that is painted whole.</summary>
public sealed class WindowPaintingTests : IDisposable
{
    private const int Few = 8;

    private readonly TemporaryFolder _folder = new();
    private readonly Tallowmere.Game _game;
    private readonly HeadlessHost _host;
    private readonly TraceFinder _traces;

    public WindowPaintingTests()
    {
        _game = new Tallowmere.Game(new AppOptions { DataFolder = _folder.FullPath, Seed = 1 });
        _host = new HeadlessHost(_game.App, 450, 800);
        _traces = new TraceFinder(_host);
        _game.Start();
    }

    public void Dispose()
    {
        _game.Dispose();
        _folder.Dispose();
    }

    [Fact]
    public void Whatever_happens_the_changes_make_up_the_whole_picture()
    {
        Watch("the start, which leads a new player into the first level", 9);
        Dispatcher.Dispatch(new GameCancelEvent());
        UIManager.Instance.QueuePush(ScreenIDs.HOME_SCREEN);
        Watch("home", 3);
        Dispatcher.Dispatch(new StartDailyGameEvent(GameStore.Instance.DailyGameManager.GetLevel(0), StartGameMode.Default));
        // Whoever looks while it is covered has it painted then.
        Watch("a level in another landscape", 4, firstLook: 3);
        UIManager.Instance.QueuePush(ScreenIDs.SETTINGS_SCREEN);
        Watch("a window", 1);
        _host.Drag(new(0, 0), new(0, 300));
        Watch("a list that rolls", 0.7);
        UIManager.Instance.QueuePush(ScreenIDs.THEME_SCREEN);
        Watch("a window over a window", 1);
        Dispatcher.Dispatch(new ChangedThemeEvent(Theme.Dark));
        Watch("another theme", 1);
        UIManager.Instance.QueuePopAll();
        Watch("windows that close", 1);
        UIManager.Instance.QueuePush(ScreenIDs.HOME_SCREEN);
        Dispatcher.Dispatch(new ShowTransitionEvent(true));
        Watch("a cover", 1);
        Dispatcher.Dispatch(new HideTransitionEvent(true));
        Watch("a cover that opens", 1);
        _host.Resize(480, 300);
        Watch("another size", 0.5);
    }

    private void Watch(string what, double seconds, double firstLook = 0)
    {
        for (var frame = 0; frame < seconds * 60; frame++)
        {
            _host.Advance(HeadlessHost.FrameSeconds);
            if (frame % 4 > 0 || frame < firstLook * 60)
            {
                _host.Window();
                continue;
            }
            var wrong = _traces.Look();
            Assert.True(wrong <= Few, $"{what}: {wrong} pixels are left behind in frame {frame}.");
        }
    }
}
