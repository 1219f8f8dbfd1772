namespace Tallowmere.ZozeVezari;

/// <summary>The daily challenge: seven timed levels with a prize each.</summary>
public sealed class RC_DailyChallengeV2
{
    public bool is_available;
    public Availability availability_conditions = new();
    /// <summary>The price of more time when the clock has run out.</summary>
    public int coins_to_restart;
    public bool game_over_with_restart;
    /// <summary>How much of the level's time the player gets for it; below 1 means all of it.</summary>
    public int time_percentage_on_restart;
    public List<RC_DailyChallengeV2_Days> days = [];
}

/// <summary>The prize of one level of the challenge. They are taken in the order of the list.</summary>
public sealed class RC_DailyChallengeV2_Days
{
    public int day;
    public int coins;
    public int hint;
    public int fan;
    public int bomb;
}

/// <summary>The phrase of the day, some of whose words are hidden on a board.</summary>
public sealed class RC_DailyChallengeQuotes
{
    public bool is_available;
    public Availability availability_conditions = new();
    public int coins_on_complete = 25;
    public int hidden_words_min_length = 4;
    public int hidden_words_max_length = 6;
    public int max_words_hidden = 6;
}

/// <summary>The first form of <see cref="RC_DailyChallengeV2"/>: one prize for the whole challenge.</summary>
public sealed class RC_DailyChallenge
{
    public bool is_available;
    public Availability availability_conditions = new();
    public int reward;
}
