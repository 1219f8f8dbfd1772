/*
 * Checks what the player does with the world outside: inviting friends, opening pages, rating,
 * signing in and carrying progress between machines. Most tests go through the real screens with
 * Open, Tap and Leave, and read the outcome from the wallet, the settings or the top screen.
 * Accounts plays the sign-in service, and its Player decides who signs in. In the backup tests
 * losing focus uploads the progress and signing in compares it with what is on the machine, so the
 * order of those steps matters.
 */
namespace Fernhollow.Game.Tests.Store;

/// <summary>Friends, stars, help and accounts, from the settings of the whole game.</summary>
public sealed class SharingTests : LevelTest
{
    /// <summary>
    /// In the same order as the ways in the test that uses them: rating, support, privacy.
    /// </summary>
    private static readonly LocalizationKeyEnum[] Answers =
    [
        LocalizationKeyEnum.RATE_NO_PAGE, LocalizationKeyEnum.SUPPORT_NO_ADDRESS, LocalizationKeyEnum.PRIVACY_NO_PAGE,
    ];

    private static int Coins => Store.GetWalletAmount(WALLET_TYPE.COINS);

    private string Message => Host.Find("Message")!.Get<Label>()!.Text;

    [Fact]
    public void The_first_invitation_of_a_day_brings_coins_wherever_the_player_is()
    {
        Host.App.Settings.Set("InvitationPage", "https://example.org/play");
        Start(4);
        var before = Coins;
        // Both invitations of the day put the text on the clipboard, but only the first is paid.
        for (var time = 0; time < 2; time++)
        {
            Open(ScreenIDs.SETTINGS_SCREEN);
            Tap("InviteFriendsButton");
            Assert.EndsWith("\n\nhttps://example.org/play", Host.App.Input.Clipboard.Text, StringComparison.Ordinal);
            Leave();
        }
        Assert.Equal(before + Vor.game_setup_v2.coins_per_friend_invite, Coins);
        // The day of the last invitation has to be saved, or a restart would let the player earn
        // the coins again.
        Restart();
        Assert.Equal((before + Vor.game_setup_v2.coins_per_friend_invite, true), (Coins, Store.HasInviteAFriendToday()));
        Wall.Advance(TimeSpan.FromDays(1));
        // Who recommends the game to anybody has invited nobody.
        Store.ShareApp();
        Store.InviteFriend();
        // Had sharing the app used up the new day's reward, the total would still be one
        // invitation's worth.
        Assert.Equal(before + 2 * Vor.game_setup_v2.coins_per_friend_invite, Coins);
    }

    [Fact]
    public void What_has_no_address_says_so_and_what_has_one_is_opened()
    {
        var opened = new List<string>();
        // Catches the links instead of opening them, and answers true as if each had been opened.
        Host.App.Device.OpenLink = link =>
        {
            opened.Add(link.OriginalString);
            return true;
        };
        Action[] ways = [() => AppRaterHelper.OnStoreOpen(default), () => Store.ContactUs("Hello"), Store.PrivacyPolicy];
        for (var i = 0; i < ways.Length; i++)
        {
            ways[i]();
            Host.Advance(1);
            Assert.Equal(LocalizationManager.Instance.GetTextValue(Answers[i]), Message);
            Leave();
        }
        // A rating page that couldn't be opened must not count as a rating, so the game may ask
        // again.
        Assert.Equal((0, false), (opened.Count, Vor.ConfigData.AppRater_DontShowAgain));

        Host.App.Settings.Set("StorePage", "https://example.org/rate");
        Host.App.Settings.Set("SupportAddress", "help@example.org");
        Host.App.Settings.Set("PrivacyPage", "https://example.org/privacy");
        Array.ForEach(ways, way => way());
        Host.Advance(1);
        Assert.Equal(3, opened.Count);
        // The subject and body are escaped for a link: brackets, spaces and line breaks would
        // otherwise spoil it. Decoded, the subject begins with [Fernhollow] Feedback Platform, and
        // two line breaks follow the player's own text.
        Assert.StartsWith("mailto:help@example.org?subject=%5BFernhollow%5D%20Feedback%20Platform", opened[1], StringComparison.Ordinal);
        Assert.Contains("&body=Hello%0A%0ASome%20information", opened[1], StringComparison.Ordinal);
        Assert.True(Vor.ConfigData.AppRater_DontShowAgain && UIManager.Instance.IsTopScreen(ScreenIDs.HOME_SCREEN));
    }

    /// <summary>
    /// Progress and sessions alone aren't enough; the last game must have been won as well. After
    /// the one showing, the same conditions give false for the rest of the run.
    /// </summary>
    [Fact]
    public void The_game_asks_for_a_rating_once_in_a_run_and_only_those_who_have_come_far()
    {
        Assert.False(AppRaterHelper.TryShowAppRater(won: true, testing: false));
        Store.SetCampaignLevel(Vor.app_rater.availability_conditions.levels);
        Vor.StatisticsData.TotalSessions = Vor.app_rater.availability_conditions.session;
        Assert.False(AppRaterHelper.TryShowAppRater(won: false, testing: false));
        Host.App.Settings.Set("SupportAddress", "help@example.org");
        Assert.True(AppRaterHelper.TryShowAppRater(won: true, testing: false));
        Host.Advance(1);
        // Neither form can be sent empty: the rating needs a heart first, the feedback needs some
        // text.
        Assert.False(Host.Find("SendRateButton")!.Get<Button>()!.Interactable);
        Tap("Heart4");
        Tap("SendRateButton");
        var send = Host.Find("SendFeedbackButton")!.Get<Button>()!;
        Assert.False(send.Interactable);
        Host.Find("Feedback/Text")!.Get<TextField>()!.Text = "More owls";
        Assert.True(send.Interactable);
        Leave();
        Assert.False(AppRaterHelper.TryShowAppRater(won: true, testing: false));
    }

    /// <summary>
    /// Asking needs 10 games and 3 sessions, and 5 more games since the last time. Asked at 10, the
    /// player is left alone at 14 and asked again at 15. Whoever has rated is never asked, even
    /// when the numbers are reached.
    /// </summary>
    [Theory]
    [InlineData(9, 3, 0, false, false)]
    [InlineData(10, 2, 0, false, false)]
    [InlineData(10, 3, 0, false, true)]
    [InlineData(10, 3, 0, true, false)]
    [InlineData(14, 3, 10, false, false)]
    [InlineData(15, 3, 10, false, true)]
    public void Who_was_asked_for_a_rating_can_play_for_a_while_first(int played, int sessions, int lastAsked, bool hasRated, bool expected)
    {
        (Vor.app_rater.availability_conditions.levels, Vor.app_rater.availability_conditions.session, Vor.app_rater.next_show) = (10, 3, 5);
        (Vor.StatisticsData.TotalGamesPlayed, Vor.StatisticsData.TotalSessions) = (played, sessions);
        (Vor.ConfigData.AppRater_GamesWhenShown, Vor.ConfigData.AppRater_DontShowAgain) = (lastAsked, hasRated);
        Assert.Equal(expected, Store.ShouldShowAppRater());
    }

    [Fact]
    public void Signing_in_is_rewarded_once_in_a_life()
    {
        Vor.login.platforms[0].is_available = true;
        var before = Coins;
        var accounts = new Accounts();
        AuthManager.Instance.Service = accounts;
        Open(ScreenIDs.LOGIN_SCREEN);
        // Who has changed their mind needs no advice.
        Tap("LoginButton");
        Assert.True(UIManager.Instance.IsTopScreen(ScreenIDs.LOGIN_SCREEN));
        Leave();
        // An address that can't be reached makes the game notice that it is offline, which turns
        // the same empty answer into a failure worth explaining.
        Host.App.Settings.Set(InternetChecker.AddressSetting, "http://localhost:1");
        Assert.True(Host.AdvanceUntil(static () => InternetChecker.Instance.IsOffline, 30));
        // The second round signs in again after a logout, to show that the reward isn't paid for
        // each sign-in.
        for (var time = 0; time < 2; time++)
        {
            accounts.Player = "";
            Open(ScreenIDs.LOGIN_SCREEN);
            Tap("LoginButton");
            // It didn't work, and the game says why.
            Tap("First");
            Assert.True(UIManager.Instance.IsTopScreen(ScreenIDs.LOGIN_SCREEN));
            accounts.Player = "Ada";
            Tap("LoginButton");
            Assert.True(UIManager.Instance.IsTopScreen(ScreenIDs.HOME_SCREEN));
            Open(ScreenIDs.SETTINGS_SCREEN);
            Tap("LogoutButton");
            Tap("First");
            Assert.Equal((false, true), (AuthManager.Instance.IsUserLogged(), Host.Find("LoginButton") != null));
            Leave();
        }
        Assert.Equal(before + Vor.login.platforms[0].coins, Coins);
        Restart();
        // The reward's mark must outlive the run, or every start would offer it again.
        Assert.True(AuthManager.Instance.WasRewardCollectForPlatform(AuthManager.PLATFORMS.FACEBOOK));
    }

    /// <summary>
    /// Both requests are made before either is answered. Each caller hears that it worked, but the
    /// status changes once.
    /// </summary>
    [Fact]
    public void Who_presses_twice_signs_in_once()
    {
        var accounts = new Accounts { Player = "Ada", Late = [] };
        AuthManager.Instance.Service = accounts;
        var changes = 0;
        AuthManager.Instance.OnStatusChanged += () => changes++;
        var heard = new List<bool>();
        for (var i = 0; i < 2; i++)
            AuthManager.Instance.Login(AuthManager.PLATFORMS.FACEBOOK, AuthManager.ORIGIN.SETTINGS, heard.Add);
        accounts.Late.ForEach(static answer => answer());
        Assert.Equal(1, changes);
        Assert.Equal([true, true], heard);
    }

    [Fact]
    public void Some_levels_ask_once_whether_to_sign_in_as_long_as_that_is_rewarded()
    {
        (Vor.login.platforms[0].is_available, Vor.login.popup.is_available) = (true, true);
        (Vor.login.popup.first_level, Vor.login.popup.repeat_delta) = (30, 20);
        var accounts = AuthManager.Instance;
        accounts.Service = new Accounts();
        // The question is due at 30 and then each 20 levels: 50, 70, 90. The calls run in this
        // order and the store remembers the last level asked, so the second 30 is refused, and 60
        // falls between two steps.
        Assert.Equal([30, 50, 90], new List<int> { 10, 29, 30, 30, 31, 50, 60, 90 }.FindAll(accounts.ShouldShowPopup));
        accounts.SetRewardCollected(AuthManager.PLATFORMS.FACEBOOK);
        // 110 would be due by the count, so only the collected reward can explain the refusal.
        Assert.False(accounts.ShouldShowPopup(110));
    }

    /// <summary>
    /// Taking the backup keeps the better of both sides: level 30 and 800 coins come from it, while
    /// the 6 fans of this machine beat its 1. The name comes from the backup too.
    /// </summary>
    [Fact]
    public void Progress_follows_the_player_to_another_machine_and_nothing_gets_less()
    {
        var accounts = new Accounts { Player = "Ada" };
        AuthManager.Instance.Service = accounts;
        accounts.SignIn("", static () => { });
        // Marked as collected, so that coins for signing in don't disturb the sums.
        AuthManager.Instance.SetRewardCollected(AuthManager.PLATFORMS.FACEBOOK);
        Own(30, coins: 800, fans: 1, "Ada the Owl");
        // Losing focus is what uploads the backup.
        Host.App.NotifyFocus(false);
        Host.App.NotifyFocus(true);

        // The other machine, which is further in one thing and knows nothing of the backup.
        accounts.SignOut();
        // Cuts the tie to the backup, so that this progress counts as that of a stranger and not
        // as a later state of the same one.
        Vor.UserData.JoinBackup("nobody");
        Own(10, coins: 500, fans: 6, "Somebody");
        var applied = 0;
        FirestoreManager.Instance.OnBackupApplied += () => applied++;
        // The refusal comes first. Its round must leave level 10 and 500 coins untouched, which
        // the check at the top of the second round proves.
        foreach (var answer in new[] { "CancelButton", "RecoverButton" })
        {
            Assert.Equal((10, 500), (Progress, Coins));
            Open(ScreenIDs.LOGIN_SCREEN);
            Tap("LoginButton");
            // Neither while the question is open nor after a no may the poorer game take the backup's place.
            LookAway();
            // The question shows the backup's next level, 31 after 30 completed ones, so it also
            // shows that the backup wasn't overwritten.
            Assert.Equal("Level 31", Host.Find("Header/Subtitle")!.Get<Label>()!.Text);
            Tap(answer);
            LookAway();
            Assert.True(UIManager.Instance.IsTopScreen(ScreenIDs.HOME_SCREEN));
            if (answer == "CancelButton")
                accounts.SignOut();
        }
        // The backup was applied once, and still holds its 800 coins after all the changes of
        // focus.
        Assert.Equal((1, 800), (applied, FirestoreManager.Instance.GetUserData()!.coins));
        Assert.Equal((30, 800, 6, "Ada the Owl"), (Progress, Coins, Store.GetWalletAmount(WALLET_TYPE.FAN), Vor.UserData.Username));
        Assert.Equal("Level 31", Host.Find("PlayButton/Label")!.Get<Label>()!.Text);

        void LookAway()
        {
            Host.App.NotifyFocus(false);
            Host.App.NotifyFocus(true);
        }

        static void Own(int level, int coins, int fans, string name)
        {
            Store.SetCampaignLevel(level);
            Store.SetWalletElement(WALLET_TYPE.COINS, coins);
            Store.SetWalletElement(WALLET_TYPE.FAN, fans);
            Store.ChangeUsername(name);
        }
    }

    /// <summary>
    /// Coins can't just be taken as the larger amount, or spending would be undone: 800 in the
    /// backup and 300 spent since then must give 500. Spending is also kept when the other side has
    /// newer coins, so 900 less 300 gives 600.
    /// </summary>
    [Fact]
    public void Whoever_has_spent_coins_since_the_last_backup_doesnt_get_them_back_from_it()
    {
        var accounts = new Accounts { Player = "Ada" };
        SignIn();
        Store.SetWalletElement(WALLET_TYPE.COINS, 800);
        Host.App.NotifyFocus(false);
        Host.App.NotifyFocus(true);
        Store.UseWalletElement(WALLET_TYPE.COINS, 300);
        Store.ChangeUsername("Ada the Owl");
        // Ends the run without another change of focus, so the backup still knows nothing of the
        // 300 spent coins.
        Kill();
        SignIn();
        Assert.Equal((500, "Ada the Owl"), (Coins, Vor.UserData.Username));

        // Another machine has played since then. This one isn't behind it on the map, so that needs no question.
        Wall.Advance(TimeSpan.FromMinutes(1));
        FirestoreManager.Instance.UploadBackupData("Ada", _ => new FirestoreManager.UserData { coins = 900, username = "<b>Ada" }, static _ => { });
        accounts.SignOut();
        SignIn();
        // The newer coins are taken without a question, but the name of this machine stays.
        Assert.Equal((900, "Ada the Owl", false), (Coins, Vor.UserData.Username, Store.TriggerBackupPopup));
        Store.UseWalletElement(WALLET_TYPE.COINS, 300);
        Kill();
        accounts.SignOut();
        SignIn();
        Assert.Equal(600, Coins);

        void SignIn()
        {
            // A new run has a new manager, so the service has to be handed over again after each
            // Kill.
            AuthManager.Instance.Service = accounts;
            AuthManager.Instance.SetRewardCollected(AuthManager.PLATFORMS.FACEBOOK);
            Store.LogIn(AuthManager.PLATFORMS.FACEBOOK, AuthManager.ORIGIN.SETTINGS, static _ => { });
        }
    }

    [Fact]
    public void A_language_that_was_only_looked_at_is_not_that_of_the_next_start()
    {
        // Enough points for the next rank are earned in English only. That tells the languages
        // apart: English has the thinker's rank, German begins as a novice.
        Vor.UserData.AddGamePoints(Vor.brain_points.progress_interval);
        BrainLogicStore.Instance.FollowLanguage();
        foreach (var isConfirmed in (bool[])[false, true])
        {
            Open(ScreenIDs.LANGUAGE_SCREEN);
            Host.Advance(1);
            // Changes the language as a choice on the screen does; until it is confirmed, a start
            // goes back to the saved one.
            Send(new LanguageChangedEvent("de"));
            if (isConfirmed)
                Tap("ConfirmButton");
            Kill();
            Assert.Equal(isConfirmed ? "de" : "en", Vor.ConfigData.CurrentLanguage);
            // Each language has a rank of its own, which is nothing new.
            Assert.Equal(isConfirmed ? LocalizationKeyEnum.NICKNAME_NOVICE : LocalizationKeyEnum.NICKNAME_THINKER, Vor.BrainData.ProgressNickname);
            Assert.False(Vor.BrainData.HasPendingNicknameChange);
        }
    }

    private static void Open(UIScreen.ID screen) => UIManager.Instance.QueuePush(screen);

    /// <summary>
    /// Waits before the tap so that the screen has arrived, and afterwards so that its effect has.
    /// A tap that meets nothing fails the test at once.
    /// </summary>
    private void Tap(string name)
    {
        Host.Advance(1);
        Assert.True(Host.Tap(Host.Find(name)!));
        Host.Advance(1);
    }

    /// <summary>
    /// Closes popups one at a time and stops at the first screen that isn't one, so home stays in
    /// place.
    /// </summary>
    private void Leave()
    {
        while (UIManager.Instance.GetTopScreen() is UIPopup)
        {
            UIManager.Instance.QueuePop();
            Host.Advance(1);
        }
    }

    private sealed class Accounts : IAccountService
    {
        /// <summary>Who signs in when asked; empty for nobody.</summary>
        public string Player { get; set; } = "";

        /// <summary>Collects the answers instead of giving them at once.</summary>
        public List<Action>? Late { get; init; }

        public string CurrentUser { get; private set; } = "";

        public void SignIn(string accessToken, Action callback)
        {
            if (Late != null)
                Late.Add(Answer);
            else
                Answer();

            // Reads Player when the answer is given, not when it was asked for, and sets the user
            // before the callback, which may already look at it.
            void Answer()
            {
                CurrentUser = Player;
                callback();
            }
        }

        public void SignOut() => CurrentUser = "";
    }
}
