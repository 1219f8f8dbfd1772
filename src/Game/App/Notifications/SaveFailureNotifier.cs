namespace Tallowmere;

/// <summary>Tells the player, once, that nothing can be saved any more, as on a full disk, and has the game keep trying.</summary>
public sealed class SaveFailureNotifier : Component
{
    private bool _HasTold;

    protected override void OnCreate() => SaveQueue.Here.Failed += OnFailed;

    protected override void OnDestroy() => SaveQueue.Here.Failed -= OnFailed;

    private void OnFailed(string reason) => App.Post(() =>
    {
        if (!IsAlive)
            return;
        Vor.ScheduleSave();
        if (!_HasTold)
            Run(Tell());
        _HasTold = true;
    });

    /// <summary>Not before the first screen is there, and the splash has gone.</summary>
    private IEnumerator<Wait> Tell()
    {
        yield return Wait.Until(() => App.Own<BootTimeline>().IsComplete);
        GameStore.Instance.ShowGenericMessagePopup(
            LocalizationKeyEnum.SAVE_FAILED_TITLE, LocalizationKeyEnum.None, LocalizationKeyEnum.SAVE_FAILED_TEXT, onPop: null);
    }
}
