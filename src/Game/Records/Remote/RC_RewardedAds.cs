namespace Tallowmere.ZozeVezari;

/// <summary>
/// Coins for watching an advertisement, by the place where it is offered. <c>coins_v2</c> is a staircase: the first
/// amount for the first one of a launch, the next for the second, and the last from then on.
/// </summary>
public sealed class RC_RewardedAds
{
    public RC_RewardedAds_Game game = new();
    public RC_RewardedAds_Store store = new();
    public RC_RewardedAds_LevelCompleted level_completed = new();
    public RC_RewardedAds_NotEnouchCoins not_enouch_coins = new();
}

/// <summary>The button inside a level.</summary>
public sealed class RC_RewardedAds_Game
{
    public bool is_available;
    public Availability availability_conditions = new();
    public List<int> coins_v2 = [];
    public int coins;
    /// <summary>Seconds without a found word before the button comes up.</summary>
    public int seconds_show_button;
}

public sealed class RC_RewardedAds_Store
{
    public bool is_available;
    public List<int> coins_v2 = [];
    public int coins;
    public int seconds_next_reward;
}

/// <summary>The button after a won level.</summary>
public sealed class RC_RewardedAds_LevelCompleted
{
    public bool is_available;
    public Availability availability_conditions = new();
    public List<int> coins_v2 = [];
    public RC_RewardedAds_LevelCompleted_PromoStamp promo_stamp = new();
    public int coins;
}

/// <summary>Now and then the button wears a stamp and pays a percentage more.</summary>
public sealed class RC_RewardedAds_LevelCompleted_PromoStamp
{
    public bool is_available;
    public int percentage;
    public int show_after_X_games;
    public int show_every_X_games;
}

public sealed class RC_RewardedAds_NotEnouchCoins
{
    public List<int> coins_v2 = [];
    public int coins;
}

/// <summary>An advertisement that doubles a gift or adds fixed coins to it.</summary>
public sealed class RC_RewardRewardedAds
{
    public bool is_available;
    public Availability availability_conditions = new();
    public int interval;
    public int fixed_prize_coins;
}
