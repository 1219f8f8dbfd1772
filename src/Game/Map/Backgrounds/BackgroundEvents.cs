namespace Tallowmere;

// The player chooses while a menu is still open; the background itself changes when the menu has closed.

/// <summary>The background shall follow the campaign, or cease to.</summary>
public readonly record struct QueueDynamicBackgroundSwitchedEvent : IFluxEvent;

/// <summary>The player picked a background.</summary>
public readonly record struct QueueCustomBackgroundSwitchedEvent(string SelectedID) : IFluxEvent;
