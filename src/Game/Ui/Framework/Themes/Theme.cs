namespace Tallowmere;

/// <summary>The colour themes of the game.</summary>
public enum Theme
{
    Nature = 0,
    Light = 1,
    Dark = 2,
}

/// <summary>The player chose a theme.</summary>
public readonly record struct ChangedThemeEvent(Theme NewTheme) : IFluxEvent;

/// <summary>The picture behind the board was switched on or off.</summary>
public readonly record struct BackgroundVisiblityChangedEvent(bool Visible) : IFluxEvent;

/// <summary>The background follows the campaign, or has ceased to. The settings already say which.</summary>
public readonly record struct DynamicBackgroundSwitchedEvent : IFluxEvent;

/// <summary>The player chose a background of their own. The settings already name it.</summary>
public readonly record struct CustomBackgroundSwitchedEvent : IFluxEvent;
