using Fernhollow.Engine;
using Kestrelkit.Flux;
using Tallowmere;

namespace Fernhollow.Bench;

/// <summary>Themes that change in a real window, while the home screen is seen and then with the window of themes over it.</summary>
internal static class ThemeFigures
{
    private const int Changes = 9;

    public static void Print()
    {
        if (!PageFigures.HasDisplay())
            return;
        using var game = new Tallowmere.Game(new AppOptions { DataFolder = PageFigures.KeptFolder });
        game.Start();
        var watch = new Node("Watch").Add<FrameWatch>();
        game.App.Scenes.Keep(watch.Node);
        watch.Run(ChangeThemes(game.App, watch));
        DesktopHost.Run(game.App, new WindowOptions { Title = "Bench", Size = (1080, 1920) });
    }

    private static IEnumerator<Wait> ChangeThemes(App app, FrameWatch watch)
    {
        yield return Wait.For(FirstScreen.GoHome(app));
        QualityManager.Instance.SetQualityLevel(QualityLevel.High);
        yield return Wait.Seconds(1.5f);
        foreach (var screen in new[] { ScreenIDs.HOME_SCREEN, ScreenIDs.THEME_SCREEN })
        {
            if (screen != ScreenIDs.HOME_SCREEN)
                UIManager.Instance.QueuePush(screen);
            yield return Wait.Seconds(1);
            Figures first = new(), others = new();
            for (var i = 0; i < Changes; i++)
            {
                // Nothing is seen to move in the first frame.
                watch.Counted = first;
                Dispatcher.Dispatch(new ChangedThemeEvent((Theme)((i + 1) % 3)));
                yield return Wait.Frame;
                watch.Counted = others;
                yield return Wait.Seconds(0.6f);
                watch.Counted = null;
                yield return Wait.Seconds(0.3f);
            }
            Console.WriteLine($"{screen}: the first frame {first}; the others {others}");
        }
        app.Quit();
    }
}
