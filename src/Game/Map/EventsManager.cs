namespace Tallowmere;

/// <summary>How far the player has come on the map of the falling blocks.</summary>
public sealed class EventsManager : Manager<EventsManager>;
