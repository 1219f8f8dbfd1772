namespace Tallowmere.ZozeVezari;

// The player's account, as far as the game has a part in it.
public sealed partial class GameStore
{
    /// <summary>Says thank you for signing in, once for each way to do it.</summary>
    public void RewardLogin(AuthManager.PLATFORMS platform)
    {
        var accounts = AuthManager.Instance;
        if (accounts.WasRewardCollectForPlatform(platform))
            return;
        AddWalletElement(WALLET_TYPE.COINS, accounts.GetRewardForPlatform(platform));
        accounts.SetRewardCollected(platform);
    }

    /// <summary>Asks whether the player means it.</summary>
    public void ShowLogoutPopup(Action onPop) => UIMessageScreen.Open(new MessageData(
        MessageLayoutOptions.GenericConfirm, LocalizationKeyEnum.LOGOUT, LocalizationKeyEnum.None, LocalizationKeyEnum.LOGOUT_DESCRIPTION, null,
        GenericIcons.None, true, onPop,
        new MessageButton(LogOut, LocalizationKeyEnum.LOGOUT), new MessageButton(null, LocalizationKeyEnum.CANCEL)));

    private void LogOut()
    {
        AuthManager.Instance.Logout();
        CloseCurrentMessage();
    }
}
