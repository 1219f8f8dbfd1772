/*
 * Offers a login on one platform and shows the coins it would bring. OnPush works out the reward
 * anew each time, and the confirm button passes the login to the store, which answers through a
 * callback.
 */
namespace Tallowmere;

/// <summary>Offers to keep the player's progress safe in an account, and thanks for it.</summary>
public sealed class UILoginScreen : UIPopup
{
    private const AuthManager.PLATFORMS Platform = AuthManager.PLATFORMS.FACEBOOK;

    private TextButton _ConfirmButton = null!;

    public override void OnPush(Data? data)
    {
        base.OnPush(data);
        AnalyticsManager.LogScreen(AnalyticsManager.SCREENS.LOGIN);
        var accounts = AuthManager.Instance;
        // A reward that was collected before counts as 0, and 0 leaves the button without a coin
        // text. The empty literal also removes the amount from an earlier push, as the screen is
        // kept cached.
        var coins = accounts.WasRewardCollectForPlatform(Platform) ? 0 : accounts.GetRewardForPlatform(Platform);
        _ConfirmButton.SetLiteral(coins > 0 ? TextButton.Coins($"+ {coins}") : "");
        PushFinished();
    }

    internal static void Build(Node root)
    {
        var screen = root.Add<UILoginScreen>(it => it.KeepCached = true);
        var window = Kit.Window(screen, 880);
        Kit.Header(window).SetupTitle(LocalizationKeyEnum.LOGIN);
        Kit.Text(window, "Message", LocalizationKeyEnum.LOGIN_DESCRIPTION, 40).Balanced = true;
        screen._ConfirmButton = Kit.TextButton(window, "LoginButton", LocalizationKeyEnum.LOGIN, ButtonColor.Blue);
        screen._CloseButtons.Add(Kit.CloseButton(window));
    }

    protected override void OnSetup()
    {
        base.OnSetup();
        _ConfirmButton.AddOnClickListener(OnLoginButton);
    }

    /// <summary>
    /// A login that fails or is given up leaves the popup open, so the player can try again.
    /// </summary>
    private void OnLoginButton() => _Store!.LogIn(Platform, AuthManager.ORIGIN.POPUP, isLogged =>
    {
        // At once, or it would take the question about a backup with it.
        if (isLogged)
            OnCloseButton();
    });
}
