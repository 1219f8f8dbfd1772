namespace Tallowmere;

/// <summary>
/// The day of the daily challenge and its phrase. It changes at midnight, but a level that is being played keeps its day until the player
/// leaves it: board, prize and another try after a lost one stay the same.
/// </summary>
public sealed class GameDay
{
    private DateTime? _kept;
    private DateTime _begun;

    public static DateTime Today => Here._kept ?? Here.DateHere;

    private static GameDay Here => App.Current.Own<GameDay>();

    /// <summary>On a journey to the west it can be yesterday again. Its prizes have been won, and don't come back.</summary>
    private DateTime DateHere => App.Current.Clock.Now.Date is var date && date.AddDays(1) == _begun ? _begun : date;

    /// <summary>Tells which day the player has come to.</summary>
    public static void Begin(DateTime day) => Here._begun = day.Date;

    /// <summary>A level of the day begins.</summary>
    /// <param name="day">Its day, if that isn't today.</param>
    public static void Keep(DateTime? day = null) => Here._kept = day ?? Today;

    /// <summary>The level has been left.</summary>
    public static void LetGo() => Here._kept = null;
}
