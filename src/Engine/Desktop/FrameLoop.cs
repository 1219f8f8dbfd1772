using System.Diagnostics;

namespace Fernhollow.Engine;

/// <summary>Moves an app on frame by frame, as evenly as its window's display shows them, and draws when something has changed.</summary>
internal sealed class FrameLoop
{
    // Nobody sees them, but the game's time goes on.
    private const double HiddenRate = 4;

    // Where frames are so few, nobody sees a millisecond.
    private const double LeisurelyRate = 15;

    // Whoever wakes the computer up hasn't played while it slept, and loses no time in a level.
    private const double LongestFrame = 2;

    // In a hurry: what other threads do still gets its turn.
    private const double ShortestRest = 0.0005;

    // So many seconds after the last touch, what moves for ever may do so in fewer frames.
    private static readonly (double Seconds, double Rate)[] Rests = [(15, 12), (3, 30)];

    private readonly App _app;
    private readonly SdlWindow _window;
    private readonly PointerLean _lean;
    private readonly Stopwatch _watch = Stopwatch.StartNew();
    private double _last;
    private double _due;
    private double _nextPicture;
    private bool _isInFrame;
    private bool _wasVisible = true;

    public FrameLoop(App app, SdlWindow window)
    {
        (_app, _window) = (app, window);
        _lean = new PointerLean(app);
        window.Resizing = RunFrame;
        app.Renderer.IsWatched = true;
    }

    /// <summary>Runs until the app quits, or for so many seconds. The last frame can be looked at before it is shown.</summary>
    public void Run(double? seconds, Action last)
    {
        while (!_app.IsQuitting)
        {
            _window.ReadEvents();
            if (_watch.Elapsed.TotalSeconds >= seconds)
            {
                _app.Redraw();
                RunFrame(last);
                _app.Quit();
                break;
            }
            RunFrame();
            if (!_app.IsQuitting)
                WaitForNext();
        }
    }

    private void RunFrame() => RunFrame(null);

    private void RunFrame(Action? beforeShowing)
    {
        // The window may ask for a frame while one is being made.
        if (_isInFrame)
            return;
        _isInFrame = true;
        var now = _watch.Elapsed.TotalSeconds;
        _lean.Advance(now - _last);
        _app.Advance(Math.Min(now - _last, LongestFrame));
        _last = now;
        if (_window.IsVisible != _wasVisible)
        {
            _wasVisible = !_wasVisible;
            _app.Own<Sound>().MixAhead(!_wasVisible);
        }
        var isPictureDue = !_app.IsInHurry || now >= _nextPicture;
        if (_app.NeedsRedraw && ((_window.IsVisible && isPictureDue) || beforeShowing != null))
        {
            _nextPicture = now + 1 / _window.DisplayRate;
            var (width, height) = _app.Screen.Pixels;
            _window.Surface.Draw(_app, width, height);
            beforeShowing?.Invoke();
            _window.Surface.Present();
        }
        _app.EndFrame();
        _isInFrame = false;
    }

    private void WaitForNext()
    {
        if (_app.IsInHurry)
        {
            _due = _watch.Elapsed.TotalSeconds + ShortestRest;
            _window.WaitForEvents(() => _due - _watch.Elapsed.TotalSeconds);
            return;
        }
        var rate = Rate();
        var time = 1 / rate;
        if (_window.Surface.WaitsForDisplay && _window.IsVisible)
        {
            // Showing a frame waits for the display, which keeps the time better than any clock here. It only has to come early enough.
            var picture = 1 / _window.DisplayRate;
            time -= picture * (time > 1.5 * picture ? 0.6 : 0.1);
        }
        // Who is late begins at once and doesn't hurry to make up for it.
        _due = Math.Max(_due + time, _watch.Elapsed.TotalSeconds);
        if (!_window.WaitForEvents(() => _due - _watch.Elapsed.TotalSeconds, exactly: rate > LeisurelyRate))
            _due = _watch.Elapsed.TotalSeconds;
    }

    private double Rate()
    {
        if (!_window.IsVisible)
            return HiddenRate;
        double wanted = _app.TargetFrameRate;
        var isDrawnByProcessor = _app.Device.IsDrawnByProcessor;
        if (isDrawnByProcessor && !_app.Tweens.AreOnTheirWay)
            wanted = Math.Min(wanted, Array.Find(Rests, rest => _app.Input.IsQuietFor(rest.Seconds)) is { Rate: > 0 } found ? found.Rate : wanted);
        return DesktopHost.EvenRate(_window.DisplayRate, wanted, isDrawnByProcessor);
    }
}
