using Fernhollow.Engine;

namespace Fernhollow.Gallery;

/// <summary>Pages that show every widget, text style, icon, drawing and effect.</summary>
public static class GalleryScene
{
    public static void Open(App app)
    {
    }
}
