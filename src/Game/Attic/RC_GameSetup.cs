namespace Tallowmere.ZozeVezari;

/// <summary>The first form of <see cref="RC_GameSetupV2"/>, with less to tune.</summary>
public sealed class RC_GameSetup
{
    public int start_coins;
    public bool use_season_background;
    public RC_GameSetup_PushNotificationAvailability push_notification_availability = new();
    public int coins_per_friend_invite;
    public int coins_per_game_installed;
    public RC_GameSetup_EndScreen end_screen = new();
}

public sealed class RC_GameSetup_PushNotificationAvailability
{
    public int levels;
    public int session;
}

public sealed class RC_GameSetup_EndScreen
{
    public RC_GameSetup_EndScreen_PromoteDailyChallenge promote_daily_challenge = new();
    public RC_GameSetup_EndScreen_FocusPlayButton focus_play_button = new();
}

/// <summary>After some games in one go, the level's end points to the daily challenge.</summary>
public sealed class RC_GameSetup_EndScreen_PromoteDailyChallenge
{
    public bool is_available;
    public Availability availability_conditions = new();
    public int games_in_session;
}

public sealed class RC_GameSetup_EndScreen_FocusPlayButton
{
    public bool is_available;
    public int start_level;
    public int end_level;
}
