/*
 * Defines the enums that describe a message: its kind, trigger, place, figures and how often it is
 * said. MessagesDatabase looks up most of them by member name, so renaming a member also changes
 * which table cells are understood.
 */
namespace Tallowmere;

/// <summary>The words in which the table of messages speaks.</summary>
public static class MessageProvider
{
    public enum Type
    {
        None = -1,
        OnBoarding = 0,
        DailyChallenge = 1,
        Event = 2,
        Motivation = 3,
        Category = 4,
        Milestone = 5,
    }

    public enum Trigger
    {
        None = -1,
        Available = 0,
        Completed = 1,
        Motivation = 2,
    }

    public enum Position
    {
        LevelEnd = 0,
        MidGame = 1,
    }

    public enum Parameter
    {
        None = -1,
        Level = 0,
        LevelsLeft = 1,
        TotalHints = 2,
        CorrectWords = 3,
        ExtraWords = 4,
        TotalWords = 5,
        Category = 6,
        WordPoints = 7,
    }

    /// <summary>How often a message is said.</summary>
    public enum Unique
    {
        /// <summary>
        /// MessagesDatabase chooses this for any cell other than "No" or "Session", even an empty
        /// one.
        /// </summary>
        Always = 0,
        Once = 1,
        OncePerSession = 2,
    }
}
