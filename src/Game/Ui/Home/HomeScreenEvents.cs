namespace Tallowmere;

/// <summary>The player came home from elsewhere, not just from a window over the home screen.</summary>
public readonly record struct HomeScreenGainedFocusEvent : IFluxEvent;

/// <summary>The player leaves home.</summary>
public readonly record struct HomeScreenLostFocusEvent : IFluxEvent;
