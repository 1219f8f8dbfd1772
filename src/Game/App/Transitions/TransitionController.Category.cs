namespace Tallowmere;

// The way from one category of the campaign to the next one. Whatever goes wrong on it, the next level starts, and starts once.
public sealed partial class TransitionController
{
    private readonly RoutineSlot _ChangeBackgroundHandle = new();

    private void OnChangeBackground(ChangeBackgroundEvent change)
    {
        if (!InSearchCampaignMode)
            return;
        var isAnswered = false;
        var startLevel = Once(change.Callback);
        if (!Vor.ConfigData.BackgroundOn || BackgroundNameAt(Campaign!.GetSubChapterForLevel(change.LevelIndex)) is not { } name)
        {
            Answer(null);
            return;
        }
        After(LongestWait, () => Answer(null));
        ImagesProvider.Instance.GetBackground(name, Answer);

        void Answer(LevelBackground? found)
        {
            if (isAnswered)
                return;
            isAnswered = true;
            RunChangeBackground(found, change, startLevel);
        }
    }

    private void RunChangeBackground(LevelBackground? to, ChangeBackgroundEvent change, Action callback)
    {
        if (to == null || (change.ShowMessage && to == _OldGameBackground))
            GoOn(change, callback);
        else
            Run(_ChangeBackgroundHandle, _RunSwitchTransition(to, change.ShowMessage, callback), StartMode.Queue);
    }

    /// <summary>With a message, the next level waits for the player to have read it; without one, for the new picture.</summary>
    private IEnumerator<Wait> _RunSwitchTransition(LevelBackground to, bool showMessage, Action callback)
    {
        if (_FinishTransitionTween != null)
        {
            var patience = App.Clock.Time + LongestWait;
            yield return Wait.Until(() => _FinishTransitionTween == null || App.Clock.Time > patience);
            RunHideFinishTransition();
            yield return Wait.Frames(2);
        }
        EndBlend();
        if (_OldGameBackground == null || _DynamicTransitionImage.Node.Active || !TrySetDynamicMaterial())
        {
            _OldGameBackground = to;
            ShowBackground(true);
            App.Guard(callback, this);
            yield break;
        }
        if (showMessage)
            ShowNewCategoryMessage(callback);
        var speed = showMessage ? Vor.TransitionSpeed : _TransitionFastSpeed;
        SendTransitionToBack();
        _DynamicTransitionImage.Node.Active = true;
        var closing = MoveCover(0, Closed, speed);
        yield return Wait.Seconds(speed);
        _OldGameBackground = to;
        // Another screen may have taken the cover for itself by now.
        if (_CoverTween == closing)
        {
            ShowBackground(true);
            Uncover(speed);
            yield return Wait.Seconds(speed);
        }
        if (!showMessage)
            App.Guard(callback, this);
    }

    /// <summary>What is seen stays, so only the name is new.</summary>
    private void GoOn(ChangeBackgroundEvent change, Action callback)
    {
        if (change.ShowMessage)
            ShowNewCategoryMessage(callback, Campaign!.GetSubChapterForLevel(change.LevelIndex)?.Title.GetTitle());
        else
            App.Guard(callback, this);
    }

    /// <param name="name">Is said alone; without one, the message tells of a new scene.</param>
    private void ShowNewCategoryMessage(Action callback, string? name = null)
    {
        if (!InSearchCampaignMode || !UIManager.Instantiated)
        {
            App.Guard(callback, this);
            return;
        }
        var data = new UIScreen.Data((Constants.DataType, GameSpacerType.Category), (Constants.DataCallback, callback), (Constants.DataName, name));
        UIManager.Instance.QueuePush(ScreenIDs.GAME_TITLE_SCREEN, data, screen =>
        {
            if (screen == null)
                callback();
        });
    }

    private static Action Once(Action? action) => () =>
    {
        var call = action;
        action = null;
        call?.Invoke();
    };
}
