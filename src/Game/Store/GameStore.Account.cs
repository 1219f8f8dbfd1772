namespace Tallowmere.ZozeVezari;

// The player's account, as far as the game has a part in it.
public sealed partial class GameStore
{
    /// <summary>Signs the player in, and says thank you for the first time. Calls back with whether it worked.</summary>
    public void LogIn(AuthManager.PLATFORMS platform, AuthManager.ORIGIN origin, Action<bool> callback)
    {
        TriggerBackupPopup = true;
        AuthManager.Instance.Login(platform, origin, isLogged =>
        {
            TriggerBackupPopup = isLogged;
            if (isLogged)
                RewardLogin(platform);
            else if (AuthManager.Instance.Service is BackupFolder)
                ShowBackupFailure(LocalizationKeyEnum.BACKUP_LOGIN_FAILED);
            else if (!HasInternet())
                ShowGenericMessagePopup(LocalizationKeyEnum.OFFLINE_TITLE, LocalizationKeyEnum.None, LocalizationKeyEnum.GENERIC_OFFLINE, null);
            callback(isLogged);
        });
    }

    /// <summary>Asks whether the player means it.</summary>
    public void ShowLogoutPopup(Action onPop) => UIMessageScreen.Open(new MessageData(
        MessageLayoutOptions.GenericConfirm, LocalizationKeyEnum.LOGOUT, LocalizationKeyEnum.None, LocalizationKeyEnum.LOGOUT_DESCRIPTION, null,
        GenericIcons.None, true, onPop,
        new MessageButton(LogOut, LocalizationKeyEnum.LOGOUT), new MessageButton(null, LocalizationKeyEnum.CANCEL)));

    private void LogOut()
    {
        BackupUser();
        AuthManager.Instance.Logout();
        CloseCurrentMessage();
    }

    private void RewardLogin(AuthManager.PLATFORMS platform)
    {
        var accounts = AuthManager.Instance;
        if (accounts.WasRewardCollectForPlatform(platform))
            return;
        AddWalletElement(WALLET_TYPE.COINS, accounts.GetRewardForPlatform(platform));
        accounts.SetRewardCollected(platform);
    }
}
