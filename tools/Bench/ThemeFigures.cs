namespace Fernhollow.Bench;

/// <summary>Themes that change in a real window, while the home screen is seen and then with the window of themes over it.</summary>
internal static class ThemeFigures
{
    private const int Changes = 9;

    public static void Print()
    {
        if (PageFigures.HasDisplay())
            FrameWatch.Play(PageFigures.KeptFolder, new WindowOptions { Title = "Bench", Size = (1080, 1920) }, ChangeThemes);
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
            Console.WriteLine($"{screen}: the first frame {first}; the others {others.OfFrames()}");
        }
        app.Quit();
    }
}
