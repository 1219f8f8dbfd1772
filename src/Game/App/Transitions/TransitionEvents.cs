namespace Tallowmere;

/// <summary>Covers the screen, so that what changes is not seen.</summary>
/// <param name="StartWithBackground">The level's background is what is being covered.</param>
public readonly record struct ShowTransitionEvent(bool StartWithBackground) : IFluxEvent;

/// <summary>Uncovers the screen.</summary>
/// <param name="EndWithBackground">The level's background is to be seen from now on.</param>
public readonly record struct HideTransitionEvent(bool EndWithBackground) : IFluxEvent;

/// <summary>The next cover stands in front of all screens.</summary>
public readonly record struct SendTransitionToForegroundEvent : IFluxEvent;

/// <summary>The next cover stands at this place among the screens.</summary>
public readonly record struct SendTransitionToCustomForegroundEvent(int Order) : IFluxEvent;

/// <summary>The cover stands behind the game, in front of the level's background.</summary>
public readonly record struct SendTransitionToBackgroundEvent : IFluxEvent;

/// <summary>A level was won: golden light falls on its background.</summary>
public readonly record struct ShowFinishTransitionEvent : IFluxEvent;

public readonly record struct HideFinishTransitionEvent : IFluxEvent;

/// <summary>The all-in-one menu opens: what is behind it steps back.</summary>
public readonly record struct ShowMenuTransitionEvent : IFluxEvent;

public readonly record struct HideMenuTransitionEvent : IFluxEvent;

/// <summary>The campaign enters a new category, whose background takes the place of the last one.</summary>
/// <param name="LevelIndex">The level that is about to start.</param>
/// <param name="Callback">Starts it.</param>
/// <param name="ShowMessage">The category before was completed just now: the new one is announced.</param>
public readonly record struct ChangeBackgroundEvent(int LevelIndex, Action? Callback, bool ShowMessage) : IFluxEvent;

/// <summary>The background of the daily challenge is wanted, whatever is played.</summary>
public readonly record struct ForceDailyBackgroundEvent : IFluxEvent;
