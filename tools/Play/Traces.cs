using System.IO;
using SkiaSharp;

namespace Fernhollow.Play;

/// <summary>
/// Plays at random, and complains when the window shows something that isn't there any more: only what changes is painted anew where no
/// graphics processor is.
/// </summary>
internal sealed class Traces(Session session, int seed, System.IO.TextWriter output)
{
    private const int Few = 8;

    private static readonly UIScreen.ID[] Screens =
    [
        ScreenIDs.SETTINGS_SCREEN, ScreenIDs.THEME_SCREEN, ScreenIDs.BACKGROUND_SELECTION_SCREEN, ScreenIDs.LANGUAGE_SCREEN, ScreenIDs.COMPOUND_SCREEN,
        ScreenIDs.LEVELS_SCREEN, ScreenIDs.AVATAR_SELECTION_SCREEN, ScreenIDs.DAILY_REWARD_SCREEN, ScreenIDs.HOME_SCREEN,
    ];

    private readonly Random _random = new(seed);
    private readonly Finger _finger = new(session, new Random(seed + 1));

    private HeadlessHost Host => session.Host;

    private static bool IsPlaying => GameStore.HasInstance && GameStore.Instance.IsGameRunning;

    public void Play(int steps)
    {
        var (finder, story, found) = (new TraceFinder(Host), new List<string>(), 0);
        for (var step = 1; step <= steps; step++)
        {
            story.Add(Act());
            for (var frame = _random.Next(5, 90); frame >= 0; frame--)
            {
                Host.Advance(HeadlessHost.FrameSeconds);
                // A look may mend what it finds, so the first one comes late.
                if (frame is not (0 or 8 or 16))
                {
                    Host.Window();
                    continue;
                }
                if (finder.Look() is not (> Few and var wrong))
                    continue;
                var file = Path.GetFullPath($"trace-{seed}-{step}.png");
                using (var picture = finder.Picture())
                using (var data = picture.Encode(SKEncodedImageFormat.Png, 100))
                    File.WriteAllBytes(file, data.ToArray());
                output.WriteLine($"{wrong} pixels are wrong after {string.Join(", ", story.GetRange(Math.Max(0, story.Count - 6), Math.Min(6, story.Count)))}: {file}");
                found++;
                // The rest of the play is about other traces.
                Host.App.Redraw();
                finder = new TraceFinder(Host);
            }
        }
        output.WriteLine($"{steps} steps, {found} traces");
        if (found > 0)
            throw new PlayException("The window shows what isn't there any more.");
    }

    private string Act()
    {
        var place = new System.Numerics.Vector2(_random.Next(-540, 540), _random.Next(-960, 960));
        var other = new System.Numerics.Vector2(_random.Next(-540, 540), _random.Next(-960, 960));
        switch (_random.Next(14))
        {
            case 0 or 1 or 2:
                Host.Tap(place);
                return $"tap {place.X},{place.Y}";
            case 3:
                Host.Drag(place, other);
                return $"drag {place.X},{place.Y} {other.X},{other.Y}";
            case 4:
                Host.App.Input.Wheel(place, new(0, _random.Next(-4, 5)));
                return $"wheel {place.X},{place.Y}";
            case 5 or 6:
                Host.PressKey(new KeyPress(Key.Escape));
                return "Escape";
            case 7 or 8 when UIManager.Instantiated:
                var screen = Screens[_random.Next(Screens.Length)];
                UIManager.Instance.QueuePush(screen);
                return $"open {screen}";
            case 9 when UIManager.Instantiated:
                var theme = (Theme)_random.Next(3);
                Dispatcher.Dispatch(new ChangedThemeEvent(theme));
                return $"theme {theme}";
            case 10 when UIManager.Instantiated && UIManager.Instance.IsTopScreen(ScreenIDs.HOME_SCREEN):
                var mode = Ways.Names[_random.Next(Ways.Names.Length)];
                Ways.Start(mode, 1 + _random.Next(3));
                return $"start {mode}";
            case 11:
                var (width, height) = (_random.Next(300, 700), _random.Next(400, 800));
                Host.Resize(width, height);
                return $"size {width}x{height}";
            case 12 when GameStore.HasInstance:
                var hour = _random.Next(24);
                Dispatcher.Dispatch(new DebugDayNightCycleEvent(hour, Instant: false));
                return $"{hour} o'clock";
            default:
                if (!IsPlaying || _finger.FindWord() is not { } way)
                    return "rest";
                Host.Drag(way);
                return "find a word";
        }
    }
}
