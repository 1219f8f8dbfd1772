/*
 * Adds the localized game name and a row with one of two buttons, invite or more games, to the
 * shared home menu. Each override calls its base and passes the same moment on to the name's
 * controller: push, pop, focus and language. SetupButtons decides on every refresh which of the
 * two buttons has the row, and a sent invitation triggers such a refresh.
 */
namespace Tallowmere;

/// <summary>The quiet home with the game's logo, a way to invite a friend, and the maker's other games.</summary>
public sealed class UIHomeScreen : UIHomeMenuScreen
{
    private GameNameLocalizedController _GameName = null!;
    private TextButton _InviteButton = null!;
    private TextButton _MoreGamesButton = null!;

    protected override float BannerDelay => 1.5f;

    public override void OnPush(Data? data)
    {
        // The name is made ready before the base push, because that one ends with PushFinished,
        // and OnPushFinished then animates the text.
        _GameName.Initialize(changeLanguage: false);
        _GameName.OnLanguageChanged();
        _GameName.OnEntry();
        base.OnPush(data);
    }

    public override void OnPop()
    {
        // Comes before the base pop, which ends with PopFinished.
        _GameName.OnExit();
        base.OnPop();
    }

    public override void OnFocus(ID? oldScreen)
    {
        base.OnFocus(oldScreen);
        _GameName.OnFocus();
    }

    public override void OnFocusLost(ID? oldScreen)
    {
        base.OnFocusLost(oldScreen);
        _GameName.OnFocusLost();
    }

    protected override void OnSetup()
    {
        base.OnSetup();
        _MoreGamesButton.AddOnClickListener(static () => Open(ScreenIDs.MORE_GAMES_SCREEN, AnalyticsManager.HOME_BUTTONS.MORE_GAMES));
        _InviteButton.AddOnClickListener(() =>
        {
            _Store!.InviteFriend();
            AnalyticsManager.LogHomeButtonClicked(AnalyticsManager.HOME_BUTTONS.INVITE_FRIEND);
        });
    }

    protected override void RegisterScreenEvents()
    {
        base.RegisterScreenEvents();
        RegisterEvent<GameStore, InviteFriendEvent>(_ =>
        {
            // The coins start from the invite button, so this runs first: SetupButtons may switch
            // that button off once today's invitation is counted.
            Purse.Fill(_InviteButton.Node);
            SetupButtons();
        });
    }

    protected override void OnLanguageChanged()
    {
        base.OnLanguageChanged();
        _GameName.OnLanguageChanged();
        _GameName.AnimateText();
    }

    protected override void OnPushFinished()
    {
        base.OnPushFinished();
        _GameName.AnimateText();
    }

    protected override void BuildTitle(Node place) => _GameName = GameNameLocalizedController.Build(place);

    protected override void BuildMore(Node menu)
    {
        var row = Row(menu, "Friends");
        _InviteButton = Kit.TextButton(row, "InviteButton", LocalizationKeyEnum.INVITE_FRIENDS, ButtonColor.Violet, 42);
        _MoreGamesButton = Kit.TextButton(row, "MoreGamesButton", LocalizationKeyEnum.MORE_GAMES, ButtonColor.Blue, 42);
        // Both buttons get the same wide size, since no more than one of them is active at a time.
        _InviteButton.Node.Sized(616, 110);
        _MoreGamesButton.Node.Sized(616, 110);
    }

    /// <summary>One of the two has the place: a day's invitation comes first where invitations are wanted.</summary>
    protected override void SetupButtons()
    {
        base.SetupButtons();
        var setup = Vor.game_setup_v2;
        // With invitations wanted and none sent today, the invite button shows and more games
        // stays hidden. After the invitation, more games takes its place if there are any; with
        // neither, the whole row is switched off below.
        _InviteButton.Node.Active = setup.show_friend_invite && !_Store!.HasInviteAFriendToday();
        _MoreGamesButton.Node.Active = !_InviteButton.Node.Active && OurGamesManager.GetGames().Count > 0;
        _InviteButton.Node.Parent!.Active = _InviteButton.Node.Active || _MoreGamesButton.Node.Active;
        _InviteButton.SetLiteral(TextButton.Coins($"+ {setup.coins_per_friend_invite}"));
        // Without a game to promote the prize is 0, and the button then carries no coin text.
        var prize = CrossSellingManager.GetGameToPromote() is { } game ? CrossSellingManager.GetReward(game) : 0;
        _MoreGamesButton.SetLiteral(prize > 0 ? TextButton.Coins($"+ {prize}") : "");
    }
}
