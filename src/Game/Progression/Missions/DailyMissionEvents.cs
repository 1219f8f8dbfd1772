namespace Tallowmere;

/// <summary>A mission has just reached its target.</summary>
public readonly record struct DailyMissionCompletedEvent(int MissionID, DailyMissionType Type) : IFluxEvent;

/// <summary>Every mission of the day is done.</summary>
public readonly record struct AllDailyMissionsCompletedEvent : IFluxEvent;
