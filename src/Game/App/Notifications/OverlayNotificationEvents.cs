namespace Tallowmere;

/// <summary>A mission was completed: a banner tells it, whatever is on the screen.</summary>
public readonly record struct ShowOverlayNotificationEvent(ActiveDailyMission? Mission) : IFluxEvent;

/// <summary>The player has seen enough of the banner.</summary>
public readonly record struct CloseOverlayNotificationEvent : IFluxEvent;
