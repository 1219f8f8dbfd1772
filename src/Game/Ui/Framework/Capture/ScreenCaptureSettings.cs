namespace Tallowmere;

/// <summary>How one kind of still picture is taken and shown.</summary>
/// <param name="Camera">Sees all that is drawn behind its place.</param>
/// <param name="ShowDelay">Seconds from the request to the picture.</param>
/// <param name="UseRawTexture">The capture shows the picture itself instead of announcing it.</param>
public readonly record struct ScreenCaptureSettings(ScreenCamera Camera, float ShowDelay, bool UseRawTexture);
