namespace Tallowmere;

/// <summary>Something that the player has won and not been given yet. It is saved with the win, and struck off by the save that pays it.</summary>
[Serializable]
public sealed class OwedReward
{
    public OwedFor source;

    /// <summary>The level that brought it; 0 where there was none.</summary>
    public int level;

    public RewardType type;

    /// <summary>What will be paid: coins that were won while they counted twice are counted twice here.</summary>
    public int amount;
}

/// <summary>What the player is owed something for. It decides who pays it. Saved games hold the numbers.</summary>
public enum OwedFor
{
    /// <summary>A chapter's end, which the home screen celebrates.</summary>
    Chapter = 0,

    /// <summary>A message that brought a gift.</summary>
    Notice = 1,

    /// <summary>A won level, whose last screen celebrates it.</summary>
    Level = 2,

    /// <summary>The gift of a day, while it is being opened.</summary>
    Gift = 3,

    /// <summary>Coins that fly to the counter while a level is played, for a word or a video.</summary>
    Flight = 4,

    /// <summary>A hint that was paid and has not worked yet.</summary>
    Hint = 5,

    /// <summary>Minutes of double coins from quests. They begin when their gift has been seen.</summary>
    Quests = 6,
}
