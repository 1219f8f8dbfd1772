namespace Tallowmere.ZozeVezari;

// What the player is told when a background can't be had, as often as the settings allow.
public sealed partial class ImagesProvider
{
    private readonly RoutineSlot _WarningMessageHandle = new();

    /// <summary>Who tells the player: the game store, unless there is someone else. Without anybody nothing is said.</summary>
    public IBackgroundsHost? Host
    {
        get => field ?? (GameStore.HasInstance ? GameStore.Instance : null);
        set;
    }

    private void ShowOfflineBackgroundWarning()
    {
        var setting = Vor.ConfigData.Background_WarningMessage_NoBackground;
        if (MayWarn(setting.show_message, setting.once_per_session || setting.once_per_user, Vor.ConfigData.Backgrounds_ShowedMessage_NoBackground))
        {
            Warn(LocalizationKeyEnum.BACKGROUND_OFFLINE_TITLE, LocalizationKeyEnum.BACKGROUND_OFFLINE,
                () => Vor.ConfigData.Backgrounds_ShowedMessage_NoBackground = true);
        }
    }

    private void ShowNoInternetWarning()
    {
        var setting = Vor.ConfigData.Background_WarningMessage_NoInternet;
        if (MayWarn(setting.show_message, setting.once_per_session || setting.once_per_user, Vor.ConfigData.Backgrounds_ShowedMessage_NoInternet))
        {
            Warn(LocalizationKeyEnum.OFFLINE_TITLE, LocalizationKeyEnum.BACKGROUND_NO_INTERNET,
                () => Vor.ConfigData.Backgrounds_ShowedMessage_NoInternet = true);
        }
    }

    private static bool MayWarn(bool show, bool once, bool wasClosed) => show && !(once && wasClosed);

    /// <summary>One warning at a time; those that come while it waits for the board are dropped.</summary>
    private void Warn(LocalizationKeyEnum title, LocalizationKeyEnum message, Action markClosed)
    {
        if (Host is not { } host)
            return;
        Run(_WarningMessageHandle, host.WaitForBoardToFinishInitializing(() =>
            host.ShowGenericMessagePopup(title, LocalizationKeyEnum.None, message, () =>
            {
                markClosed();
                Vor.ConfigData.Save(false);
            })));
    }
}
