namespace Fernhollow.Bench;

/// <summary>
/// The moments of the game that must be light on the machine. Whoever builds a page adds a line here: from the home page it leads to
/// the page, and ends when all has arrived.
/// </summary>
internal static class Moments
{
    public static readonly Dictionary<string, Func<App, IEnumerator<Wait>>> All = new(StringComparer.Ordinal)
    {
        ["home"] = _ => StayUntil(hour: 12),
        ["night"] = _ => StayUntil(hour: 23),
        ["level"] = app => Tap(app, "PlayButton"),
        ["settings"] = _ => Push(ScreenIDs.SETTINGS_SCREEN),
        ["themes"] = _ => Push(ScreenIDs.THEME_SCREEN),
        ["won level"] = _ => Push(ScreenIDs.FINISH_SCREEN),
        ["menu"] = _ => Push(ScreenIDs.COMPOUND_SCREEN),
        ["avatars"] = _ => Push(ScreenIDs.AVATAR_SELECTION_SCREEN),
        ["levels"] = _ => Push(ScreenIDs.LEVELS_SCREEN),
        ["places"] = _ => Push(ScreenIDs.BACKGROUND_SELECTION_SCREEN),
    };

    /// <summary>A game that has just opened leads to a moment.</summary>
    public static IEnumerator<Wait> Reach(App app, string moment)
    {
        yield return Wait.For(FirstScreen.GoHome(app));
        // An earlier run on a busy machine may have lowered it.
        QualityManager.Instance.SetQualityLevel(QualityManager.Instance.DefaultLevel);
        yield return Wait.Seconds(1);
        yield return Wait.For(All[moment](app));
    }

    /// <summary>Home, with what is in the air at that hour of the day.</summary>
    private static IEnumerator<Wait> StayUntil(float hour)
    {
        Dispatcher.Dispatch(new DebugDayNightCycleEvent(hour, Instant: true));
        yield break;
    }

    /// <summary>What a button leads to, given some seconds to arrive.</summary>
    private static IEnumerator<Wait> Tap(App app, string button)
    {
        var place = UIManager.Instance.Canvas.FindDeep(button)!.WorldPosition;
        app.Input.Press(Pointer.Mouse, place);
        yield return Wait.Frames(3);
        app.Input.Release(Pointer.Mouse, place);
        yield return Wait.Seconds(4);
    }

    private static IEnumerator<Wait> Push(UIScreen.ID screen)
    {
        UIManager.Instance.QueuePush(screen);
        yield return Wait.Frame;
        yield return Wait.Until(() => UIManager.Instance.IsManagerReady && UIManager.Instance.IsTopScreen(screen));
    }
}
