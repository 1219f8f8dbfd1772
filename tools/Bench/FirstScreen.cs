namespace Fernhollow.Bench;

/// <summary>The way home from wherever the game opens: a new player is in the first level.</summary>
internal static class FirstScreen
{
    public static bool IsHome => UIManager.Instantiated && UIManager.Instance.IsTopScreen(ScreenIDs.HOME_SCREEN) && UIManager.Instance.IsManagerReady;

    public static IEnumerator<Wait> GoHome(App app)
    {
        yield return Wait.Until(() => app.Own<BootTimeline>().IsComplete);
        yield return Wait.Until(static () => IsHome || GameStore.Instance.IsGameRunning);
        if (!IsHome)
        {
            Dispatcher.Dispatch(new GameCancelEvent());
            UIManager.Instance.QueuePopAll();
            UIManager.Instance.QueuePush(ScreenIDs.HOME_SCREEN);
        }
        yield return Wait.Until(static () => IsHome);
    }

    /// <summary>The same for a game without a window.</summary>
    public static void GoHome(HeadlessHost host)
    {
        host.App.Routines.Start(GoHome(host.App));
        if (!host.AdvanceUntil(static () => IsHome))
            throw new InvalidOperationException("The game did not arrive at its home screen.");
    }
}
