namespace Tallowmere;

/// <summary>Base of the screens around a board. It knows when the level may be left, and the way home.</summary>
public abstract class UIGameBaseScreen : UIScreen
{
    /// <summary>Seconds in which the letters leave before the cover closes.</summary>
    private const float BoardLeaveDelay = 0.35f;

    public override void OnBackButton() => OnHomeButton();

    /// <summary>The level is being played, and nothing lies over it.</summary>
    protected bool CanExitScreen() =>
        _PushFinished && _Store is { IsGameRunning: true, InputLocked: false }
        && HasFocus && !OnBoardingManager.Instance.IsShowingStep();

    /// <summary>Leaves the level. One whose words are all found counts as won.</summary>
    protected void OnHomeButton()
    {
        if (!CanExitScreen())
            return;
        _Store!.TryFinalizeCompletedGameBeforeExitToHome();
        Dispatcher.Dispatch(new GameCancelEvent());
        App.Timers.After(BoardLeaveDelay, () =>
        {
            Dispatcher.Dispatch(new SendTransitionToForegroundEvent());
            Dispatcher.Dispatch(new ShowTransitionEvent(StartWithBackground: true));
            App.Timers.After(Vor.TransitionSpeed, GoHome);
        });
    }

    private void GoHome()
    {
        OnCloseButton();
        UIManager.Instance.QueuePush(
            ScreenIDs.HOME_SCREEN, callback: static _ => Dispatcher.Dispatch(new HideTransitionEvent(EndWithBackground: false)));
    }
}
