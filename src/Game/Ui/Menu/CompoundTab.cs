namespace Tallowmere;

/// <summary>The tabs of the all-in-one menu.</summary>
public enum CompoundTab
{
    Profile = 0,
    Quests = 1,
    DailyReward = 2,
}
