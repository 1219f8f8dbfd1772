namespace Tallowmere;

// What becomes of the level while another screen is in front.
public abstract partial class UIGameBaseScreen
{
    // What was done when another screen came in front, so that just that is undone when it has gone.
    private bool _isPaused;
    private bool _hasHiddenParts;
    private bool _hasHiddenBoard;
    private bool _arePartsShown;

    /// <summary>The board celebrates, and the screen has given way.</summary>
    protected bool _UIHidden { get; set; }

    public override void OnFocus(ID? oldScreen)
    {
        base.OnFocus(oldScreen);
        AudioManager.PlayMusic(MusicKeysEnum.Music_Game);
        if (_hasHiddenBoard)
        {
            Dispatcher.Dispatch(new SendTransitionToBackgroundEvent());
            Dispatcher.Dispatch(new ShowActiveBoardEvent());
        }
        if (_isPaused)
            Dispatcher.Dispatch(new GameResumeEvent());
        if (_hasHiddenParts && !_UIHidden)
            ShowParts(true);
        (_hasHiddenBoard, _isPaused, _hasHiddenParts) = (false, false, false);
        SetupProfile();
    }

    public override void OnFocusLost(ID? oldScreen)
    {
        if (oldScreen == null || IsPassing(oldScreen))
            return;
        base.OnFocusLost(oldScreen);
        if (oldScreen == ScreenIDs.COMPOUND_SCREEN)
        {
            _hasHiddenBoard = true;
            Dispatcher.Dispatch(new HideActiveBoardEvent());
        }
        if (oldScreen == ScreenIDs.QUICK_MESSAGE_SCREEN || oldScreen == ScreenIDs.QUICK_BRAIN_MESSAGE_SCREEN)
            Pause(new GamePauseTimeEvent());
        else if (Neighbour is { StopsLevel: true })
            Pause(new GamePauseEvent());
        if (Neighbour is not { ReplacesButtons: true } || _UIHidden)
            return;
        _hasHiddenParts = true;
        ShowParts(false);

        void Pause<T>(T pause) where T : IFluxEvent
        {
            _isPaused = true;
            Dispatcher.Dispatch(pause);
        }
    }

    /// <summary>Screens over which the game just goes on.</summary>
    protected virtual bool IsPassing(ID screen) => screen == ScreenIDs.BALLON_POPUP;

    /// <summary>Leaves the board alone and in silence, so that it can celebrate.</summary>
    protected void GiveWay()
    {
        _UIHidden = true;
        ShowParts(false);
        AudioManager.StopMusic(MusicKeysEnum.Music_Game);
        AudioManager.StopAllSoundscapes();
    }

    /// <summary>Lets the buttons around the board come or go.</summary>
    protected void ShowParts(bool isShown)
    {
        if (_arePartsShown == isShown)
            return;
        _arePartsShown = isShown;
        _TopAnimation.PlayClip(isShown ? GamePartMotion.In : GamePartMotion.Out);
        _BottomUIContainer.PlayClip(isShown ? GamePartMotion.In : GamePartMotion.Out);
    }
}
