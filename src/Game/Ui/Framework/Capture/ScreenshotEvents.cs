namespace Tallowmere;

/// <summary>What a still picture behind a menu shows, and who shows it.</summary>
public enum ScreenCaptureType
{
    None = 0,

    /// <summary>For windows over a board or the home screen.</summary>
    GameBoard = 1,

    /// <summary>For the all-in-one menu.</summary>
    FullScreen = 2,
}

/// <summary>A menu opens: what is on the screen becomes a still picture behind it.</summary>
public readonly record struct ScreenshotShowEvent(ScreenCaptureType Type) : IFluxEvent;

/// <summary>The menu has closed.</summary>
public readonly record struct ScreenshotHideEvent : IFluxEvent;

/// <summary>A still picture that somebody else shows is ready.</summary>
/// <param name="Texture">Its name among the app's pictures, until the next one of these; empty when there is none any more.</param>
public readonly record struct ScreenshotTextureCreatedEvent(string Texture) : IFluxEvent;
