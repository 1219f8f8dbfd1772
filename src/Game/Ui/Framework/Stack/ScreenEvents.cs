namespace Tallowmere;

/// <summary>A screen was shown; its entry has begun.</summary>
public readonly record struct ScreenPushedEvent(UIScreen.ID Screen) : IFluxEvent;

/// <summary>A screen's entry is over.</summary>
public readonly record struct ScreenPushedFinishedEvent(UIScreen.ID Screen) : IFluxEvent;

/// <summary>A screen was taken away; its exit has begun.</summary>
public readonly record struct ScreenPoppedEvent(UIScreen.ID Screen) : IFluxEvent;

/// <summary>A screen was covered by another one, or leaves.</summary>
public readonly record struct ScreenFocusLostEvent(UIScreen.ID Screen) : IFluxEvent;

/// <summary>A screen stands in front and nothing else is on its way there.</summary>
public readonly record struct ScreenFocusGainedEvent(UIScreen.ID Screen) : IFluxEvent;
