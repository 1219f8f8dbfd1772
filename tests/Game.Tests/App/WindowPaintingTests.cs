using System.IO;
using SkiaSharp;

namespace Fernhollow.Game.Tests;

/// <summary>A window in which only the changes are painted always shows the same as one that is painted whole.</summary>
public sealed class WindowPaintingTests : IDisposable
{
    // What lies between two pixels may be rounded to the other side.
    private const int Rounding = 24;
    private const int Few = 60;

    private readonly TemporaryFolder _folder = new();
    private readonly Tallowmere.Game _game;
    private readonly HeadlessHost _host;

    public WindowPaintingTests()
    {
        _game = new Tallowmere.Game(new AppOptions { DataFolder = _folder.FullPath, Seed = 1 });
        _host = new HeadlessHost(_game.App, 450, 800);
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

    private void Watch(string what, double seconds)
    {
        var wrongBefore = 0;
        for (var frame = 0; frame < seconds * 60; frame++)
        {
            _host.Advance(HeadlessHost.FrameSeconds);
            var window = _host.Window();
            if (frame % 4 > 0)
                continue;
            using var whole = _game.App.Renderer.Capture(window.Width, window.Height);
            using var pixels = whole.PeekPixels();
            // Some things are drawn in another way the second time, so both pictures are a second one.
            window = _host.Window();
            var wrong = CountDifferences(window.GetPixelSpan<byte>(), pixels.GetPixelSpan<byte>());
            // What comes to rest gets its final look some frames earlier or later. What is forgotten stays wrong.
            Assert.False(wrong > Few && wrongBefore > Few, $"{what}: {wrong} places differ in frame {frame}.");
            wrongBefore = wrong;
        }
    }

    private static int CountDifferences(ReadOnlySpan<byte> some, ReadOnlySpan<byte> others)
    {
        var count = 0;
        for (var i = 0; i < some.Length; i++)
            count += Math.Abs(some[i] - others[i]) > Rounding ? 1 : 0;
        return count;
    }
}
