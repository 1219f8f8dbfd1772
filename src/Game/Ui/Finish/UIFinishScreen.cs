namespace Tallowmere;

/// <summary>A level is won. The lights of its words fly to the mascot, and the player goes on or home.</summary>
public sealed partial class UIFinishScreen : UIScreen
{
    public override void OnPush(Data? data)
    {
        var level = data?.Get<int>(Constants.DataValue) ?? _Store!.GetCurrentLevelIndexOnFinish();
        _Level.Text = LocalizationManager.Instance.GetTextValue(LocalizationKeyEnum.LEVEL_X, level);
        _NextGameButton.Node.Active = _Store!.GetNextCampaignLevel() <= Constants.LastLevel;
        PushFinished();
        Dispatcher.Dispatch(new FinishScreenShowing(_RadianceTarget, () => _RadianceTarget.Pulse(1.15f, 0.4f)));
    }

    public override void OnPop()
    {
        Dispatcher.Dispatch(new HideFinishTransitionEvent());
        PopFinished();
    }

    public override void OnBackButton() => OnHomeButton();

    protected override void OnSetup()
    {
        _NextGameButton.AddOnClickListener(OnPlayButton);
        _HomeButton.AddOnClickListener(OnHomeButton);
    }

    private void OnPlayButton()
    {
        if (!_PushFinished || !HasFocus)
            return;
        OnCloseButton();
        Dispatcher.Dispatch(new StartCampaignGameEvent(_Store!.GetNextCampaignLevel(), StartGameMode.ConsecutiveGame));
    }

    private void OnHomeButton()
    {
        if (!_PushFinished || !HasFocus)
            return;
        Dispatcher.Dispatch(new SendTransitionToForegroundEvent());
        Dispatcher.Dispatch(new ShowTransitionEvent(StartWithBackground: true));
        App.Timers.After(Vor.TransitionSpeed, () =>
        {
            OnCloseButton();
            UIManager.Instance.QueuePush(
                ScreenIDs.HOME_SCREEN, callback: static _ => Dispatcher.Dispatch(new HideTransitionEvent(EndWithBackground: false)));
        });
    }
}
