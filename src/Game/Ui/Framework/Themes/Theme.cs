namespace Tallowmere;

/// <summary>The colour themes of the game.</summary>
public enum Theme
{
    Nature = 0,
    Light = 1,
    Dark = 2,
}

/// <summary>Which part of an object follows the theme.</summary>
public enum ThemePropertyToChange
{
    /// <summary>Nothing of its own; whole objects are switched.</summary>
    SceneObject = 0,
    Image = 1,
    Sprite = 2,
    Text = 3,
    Camera = 4,
    Mesh = 5,
}

/// <summary>The player chose a theme.</summary>
public readonly record struct ChangedThemeEvent(Theme NewTheme) : IFluxEvent;

/// <summary>The picture behind the board was switched on or off.</summary>
public readonly record struct BackgroundVisiblityChangedEvent(bool Visible) : IFluxEvent;

/// <summary>The background follows the campaign, or has ceased to. The settings already say which.</summary>
public readonly record struct DynamicBackgroundSwitchedEvent : IFluxEvent;

/// <summary>The player chose a background of their own. The settings already name it.</summary>
public readonly record struct CustomBackgroundSwitchedEvent : IFluxEvent;
