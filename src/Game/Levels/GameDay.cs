namespace Tallowmere;

/// <summary>
/// The day of the daily challenge and its phrase. It changes at midnight, but a level that is being played keeps its day until the player
/// leaves it: board, prize and another try after a lost one stay the same.
/// </summary>
public sealed class GameDay
{
    private DateTime? _kept;

    public static DateTime Today => Here._kept ?? App.Current.Clock.Now.Date;

    private static GameDay Here => App.Current.Own<GameDay>();

    /// <summary>A level of the day begins.</summary>
    /// <param name="day">Its day, if that isn't today.</param>
    public static void Keep(DateTime? day = null) => Here._kept = day ?? Today;

    /// <summary>The level has been left.</summary>
    public static void LetGo() => Here._kept = null;
}
