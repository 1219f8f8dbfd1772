using System.Text;

namespace Tallowmere.ZozeVezari;

// What leads out of the game: friends, help, and the page about privacy.
public sealed partial class GameStore
{
    /// <summary>Hands over an invitation for friends. The first one of a day brings coins.</summary>
    public void InviteFriend()
    {
        CopyWords(AppInfo.InviteLink);
        var coins = HasInviteAFriendToday() ? 0 : CountCoins(Vor.game_setup_v2.coins_per_friend_invite);
        if (!HasInviteAFriendToday())
        {
            AnalyticsManager.LogInviteFriend();
            Dispatcher.Dispatch(new InviteFriendEvent());
        }
        ShowGenericMessagePopup(
            LocalizationKeyEnum.INVITE_FRIENDS, LocalizationKeyEnum.None,
            coins > 0 ? LocalizationKeyEnum.SHARE_COPIED_FOR_COINS : LocalizationKeyEnum.SHARE_COPIED, null, $"{coins}");
    }

    /// <summary>Hands over words that recommend the game to anybody.</summary>
    public void ShareApp()
    {
        AnalyticsManager.LogShareApp();
        CopyWords(AppInfo.ShareLink);
        ShowGenericMessagePopup(LocalizationKeyEnum.SHARE_LEVEL_TITLE, LocalizationKeyEnum.None, LocalizationKeyEnum.SHARE_COPIED, null);
    }

    /// <summary>Today's invitation has brought its coins.</summary>
    public bool HasInviteAFriendToday() => Vor.UserData.LastInviteDay == App.Clock.Now.DayOfYear;

    /// <summary>
    /// Whether the player has played enough to be asked for a rating, and enough again since the last time. The end of a level goes by the
    /// campaign instead: see <see cref="AppRaterHelper"/>.
    /// </summary>
    public bool ShouldShowAppRater()
    {
        var (rules, played) = (Vor.app_rater, Vor.StatisticsData.TotalGamesPlayed);
        return played >= rules.availability_conditions.levels && Vor.StatisticsData.TotalSessions >= rules.availability_conditions.session
            && !ConfigData.AppRater_DontShowAgain
            && (ConfigData.AppRater_GamesWhenShown <= 0 || played >= ConfigData.AppRater_GamesWhenShown + rules.next_show);
    }

    /// <summary>Begins a letter to those who help, with what they will ask for.</summary>
    /// <param name="feedback">What the player has written already; empty for nothing.</param>
    public void ContactUs(string feedback)
    {
        var subject = $"[Fernhollow] {(feedback.Length > 0 ? "Feedback" : "")} Platform:{AppInfo.AppPlatform} - Version: {AppInfo.Version}";
        if (AppInfo.SupportEmail is { Length: > 0 } address)
            SayUnless(EmailHelper.SendEmail(address, subject, DescribeGame(feedback)), LocalizationKeyEnum.SUPPORT, LocalizationKeyEnum.LINK_NOT_OPENED);
        else
            SayUnless(false, LocalizationKeyEnum.SUPPORT, LocalizationKeyEnum.SUPPORT_NO_ADDRESS);
    }

    public void PrivacyPolicy() => OpenPage(AppInfo.PrivacyPolicy, LocalizationKeyEnum.PRIVACY_POLICY, LocalizationKeyEnum.PRIVACY_NO_PAGE);

    /// <summary>Whether the player is one of those who are asked if advertisements may follow their habits. Who has answered may change their mind.</summary>
    public static bool HasPrivacySettings() => Vor.cmp_consent.enabled && AdsManager.Instance.ResolveConsentHandler() is { HasConsentToGive: true };

    /// <summary>Asks anew whether advertisements may follow the player's habits.</summary>
    public void PrivacySettings()
    {
        if (!Vor.cmp_consent.enabled)
        {
            PrivacyPolicy();
            return;
        }
        AdsManager.Instance.ShowPrivacyOptionsForm(null);
        AnalyticsManager.LogPrivacy();
    }

    /// <summary>Opens a page in the player's browser, or says why not. Answers whether it was opened.</summary>
    public bool OpenPage(string address, LocalizationKeyEnum title, LocalizationKeyEnum noPage) =>
        SayUnless(address.Length > 0 && Links.Open(address), title, address.Length > 0 ? LocalizationKeyEnum.LINK_NOT_OPENED : noPage);

    private void CopyWords(string link) =>
        App.Input.Clipboard.Text = $"{LocalizationManager.Instance.GetTextValue(LocalizationKeyEnum.SHARE_LEVEL_CONTENT)}\n\n{link}".TrimEnd();

    private bool SayUnless(bool isOpened, LocalizationKeyEnum title, LocalizationKeyEnum problem)
    {
        if (!isOpened)
            ShowGenericMessagePopup(title, LocalizationKeyEnum.None, problem, null);
        return isOpened;
    }

    /// <summary>The coins come from here, wherever the player was when they invited somebody.</summary>
    private void OnInviteFriend(InviteFriendEvent invitation)
    {
        Vor.UserData.ResetLastInviteDay();
        AddWalletElement(WALLET_TYPE.COINS, Vor.game_setup_v2.coins_per_friend_invite);
        Emit(invitation);
    }

    private string DescribeGame(string feedback)
    {
        var text = new StringBuilder(feedback.Length > 0 ? $"{feedback}\n\n" : "");
        text.Append($"Some information to help us get to your issue:\n\nGame Language: {ConfigData.CurrentLanguage}");
        text.Append($"\nSearch Campaign: {SearchCampaignGameManager.GetProgressString()}");
        text.Append($"\nCompetitive Mode: {SearchCompetitiveGameManager.GetProgressString()}");
        text.Append($"\nBlocks Mode: {EventsManager.Instance.GetProgressString()}");
        text.Append($"\nDrag Mode: {ShuffleQuotesGameManager.GetProgressString()}");
        text.Append($"\nPlatform: {AppInfo.AppPlatform}\nApp Version: {AppInfo.Version} ({BuildNumberHelper.GetBuildNumber()})\nDeviceID: {NativeTools.GetUDIDCode()}");
        if (AuthManager.Instantiated && AuthManager.Instance.IsUserLogged())
            text.Append($"\nUserID: {AuthManager.Instance.GetUserID()}");
        text.Append(AppInfo.SystemInfo);
        text.Append($"\nMission Game Mode: {Quotes.GetActiveModeEnum()} {Quotes.GetLastFloorCompleted()}");
        return text.ToString();
    }
}
