namespace Tallowmere.ZozeVezari;

/// <summary>What a new player starts with, what a word and a category are worth, and how lively the board is.</summary>
public sealed class RC_GameSetupV2
{
    public int start_coins;
    /// <summary>From when on the player is asked whether notifications are welcome.</summary>
    public Availability push_notification_availability = new();
    public int points_per_word_found = 1;
    public int points_per_extra_word_found = 1;
    public int coins_per_friend_invite;
    public int coins_per_game_installed;
    public bool show_friend_invite;
    public bool show_cell_animations_on_fan;
    public bool show_cell_animations_on_bomb;
    public bool show_cell_animations_on_correct_word;
    public int coins_per_category_win;
    public RC_GameSetupV2_EndScreen end_screen = new();
    public RC_GameSetupV2_IdleMessage idle_message = new();
}

public sealed class RC_GameSetupV2_EndScreen
{
    public RC_GameSetupV2_EndScreen_FocusPlayButton focus_play_button = new();
}

/// <summary>On the first day, these levels end with the play button alone.</summary>
public sealed class RC_GameSetupV2_EndScreen_FocusPlayButton
{
    public bool is_available;
    public int start_level;
    public int end_level;
}

/// <summary>A friendly word when the player has not touched the board for a while.</summary>
public sealed class RC_GameSetupV2_IdleMessage
{
    public bool is_available;
    public int idle_seconds;
}
