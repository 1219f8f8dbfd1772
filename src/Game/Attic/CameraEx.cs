namespace Tallowmere;

public static class CameraEx
{
    /// <summary>Whether any part of a drawing's rectangle lies within the window.</summary>
    public static bool IsObjectVisible(this Screen camera, Visual renderer) => camera.WindowRect.Overlaps(renderer.Node.WorldRect);
}
