/*
 * Watches memory while levels, screens, themes and music keep changing. Print starts a fresh
 * process for each window size, so that one size does not inherit the memory of the other, and
 * Measure runs the game there. Play reaches the home page, puts this object in place as the
 * campaign of the transition, and then alternates rounds of changes with readings. The level
 * counter links the two: PlayOn raises it, and the transition asks this object which place belongs
 * to it.
 */
using System.Diagnostics;
using System.Globalization;
using Tallowmere.ZozeVezari.DataV2;

namespace Fernhollow.Bench;

/// <summary>
/// What ten minutes of changing levels, screens and themes leave in memory, in a real window and with sounds. Nobody waits to look at it, so it
/// takes a minute and a half.
/// </summary>
internal sealed class MemoryFigures : ICampaignPlaces
{
    public const string Verb = "memory-once";

    private const int Minutes = 10;
    private const int Rounds = 6;
    private const float Look = 0.15f;
    private const int Chapters = 40;

    private static readonly UIScreen.ID[] Screens = [ScreenIDs.SETTINGS_SCREEN, ScreenIDs.THEME_SCREEN];

    private int _level;

    public bool InSearchCampaignMode => true;

    public WSSubChapter GetCurrentSubChapter() => GetSubChapterForLevel(_level);

    /// <summary>
    /// Each level is a place of its own, with a name made from two numbers: level 1 gives "2_1",
    /// level 39 gives "40_1" and level 40 gives "1_2". The 60 rounds of a run therefore never name
    /// the same place twice.
    /// </summary>
    public WSSubChapter GetSubChapterForLevel(int levelIndex) =>
        new("1", new WSTitle(""), levelIndex, levelIndex, $"{1 + levelIndex % Chapters}_{1 + levelIndex / Chapters % 3}");

    public static void Print()
    {
        if (!PageFigures.HasDisplay())
            return;
        foreach (var (width, height) in new[] { ("540", "960"), ("1080", "1920") })
        {
            Console.WriteLine($"{width} × {height}");
            using var process = Process.Start("dotnet", ["exec", typeof(MemoryFigures).Assembly.Location, Verb, width, height]);
            process.WaitForExit();
        }
    }

    /// <summary>The program that <see cref="Print"/> starts for each size.</summary>
    public static void Measure(string width, string height)
    {
        var size = (int.Parse(width, CultureInfo.InvariantCulture), int.Parse(height, CultureInfo.InvariantCulture));
        using var game = new Tallowmere.Game(new AppOptions { DataFolder = PageFigures.KeptFolder });
        game.Start();
        game.App.Routines.Start(new MemoryFigures().Play(game.App));
        DesktopHost.Run(game.App, new WindowOptions { Title = "Bench", Size = size });
    }

    private IEnumerator<Wait> Play(App app)
    {
        yield return Wait.For(Moments.Reach(app, "home"));
        app.Scenes.FindFirst<TransitionController>()!.Campaign = this;
        // The loop goes one past the last minute on purpose: minute 10 plays no more rounds and
        // only takes the final reading. Readings come at 0, 5 and 10.
        for (var minute = 0; minute <= Minutes; minute++)
        {
            if (minute % 5 == 0)
                Console.WriteLine($"  after {minute,2} minutes: {Measure()}");
            for (var round = 0; minute < Minutes && round < Rounds; round++)
                yield return Wait.For(PlayOn());
        }
        app.Quit();
    }

    /// <summary>What happens in ten seconds: a level, a window over it, another theme.</summary>
    private IEnumerator<Wait> PlayOn()
    {
        // Raised once a round and before the steps, because they read it only when they run and
        // must all see the same level. Odd levels open the theme screen, even ones the settings.
        _level++;
        Action[] steps =
        [
            () => Dispatcher.Dispatch(new SendTransitionToForegroundEvent()),
            () => Dispatcher.Dispatch(new ShowTransitionEvent(true)),
            () => Dispatcher.Dispatch(new InitializeShuffleGameEvent()),
            () => Dispatcher.Dispatch(new SendTransitionToBackgroundEvent()),
            () => Dispatcher.Dispatch(new HideTransitionEvent(true)),
            () => Dispatcher.Dispatch(new ScreenshotShowEvent(ScreenCaptureType.FullScreen)),
            () => UIManager.Instance.QueuePush(Screens[_level % Screens.Length]),
            () => Dispatcher.Dispatch(new ChangedThemeEvent((Theme)(_level % 3))),
            () => AudioManager.PlayMusic(_level % 2 == 0 ? MusicKeysEnum.Music_Home : MusicKeysEnum.Music_Game),
            () => Dispatcher.Dispatch(new ScreenshotHideEvent()),
            () => UIManager.Instance.QueuePop(),
        ];
        // The order matters: the cover is shown before it is hidden, and the screen pushed here is
        // popped by the last step. Eleven steps of 0.15 seconds make 1.65 seconds a round, or
        // about 99 seconds for all 60.
        foreach (var step in steps)
        {
            step();
            yield return Wait.Seconds(Look);
        }
    }

    private static string Measure()
    {
        using var process = Process.GetCurrentProcess();
        // Both numbers count 1,048,576 bytes as a megabyte. Nothing is collected first, so dead
        // objects may still be included.
        return $"{process.WorkingSet64 >> 20} MB, of which {GC.GetTotalMemory(false) / 1048576.0:0.0} MB are the game's own objects";
    }
}
