namespace Tallowmere.ZozeVezari;

/// <summary>
/// The notifications that call the player back, by kind. Those of an unfinished level and of a long absence come so many
/// seconds after leaving, those of the day's gift, challenge and missions so many seconds before midnight.
/// </summary>
public sealed class RC_LocalPush
{
    public RC_LocalPush_CompleteLevel complete_level = new();
    public RC_LocalPush_DailyReward daily_reward = new();
    public RC_LocalPush_DailyChallenge daily_challenge = new();
    public RC_LocalPush_CompleteLevelClue complete_level_clue = new();
    public RC_LocalPush_ReturnBrainPoints return_brain_points = new();
    public RC_LocalPush_DailyQuests daily_quests = new();
    public RC_LocalPush_ReturnApp return_app = new();
}

/// <summary>A level was left unfinished.</summary>
public sealed class RC_LocalPush_CompleteLevel
{
    public bool is_available;
    public int time_before_ending;
    /// <summary>A letter hint waits for whoever comes back through it.</summary>
    public bool give_hints;
    /// <summary>After the first one, only in every so many levels.</summary>
    public int level_interval;
    public string title_key = "";
    public string text_key = "";
}

public sealed class RC_LocalPush_DailyReward
{
    public bool is_available;
    public int time_before_ending;
    public string title_key = "";
    public string text_key = "";
}

public sealed class RC_LocalPush_DailyChallenge
{
    public bool is_available;
    public int time_before_ending;
    public string title_key = "";
    public string text_key = "";
}

/// <summary>A level was left unfinished, and the notification gives a word away.</summary>
public sealed class RC_LocalPush_CompleteLevelClue
{
    public bool is_available;
    public int time_before_ending;
    public int level_interval;
    public int minimum_level;
    public string title_key = "";
    public string text_key = "";
}

/// <summary>The mascot is losing spirits.</summary>
public sealed class RC_LocalPush_ReturnBrainPoints
{
    public bool is_available;
    public int time_before_ending_in_days;
    public string title_key = "";
    public string text_key = "";
}

public sealed class RC_LocalPush_DailyQuests
{
    public bool is_available;
    public int time_before_ending;
}

public sealed class RC_LocalPush_ReturnApp
{
    public bool is_available;
    public int time_before_ending;
}
