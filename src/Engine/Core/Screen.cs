using System.Numerics;

namespace Fernhollow.Engine;

/// <summary>
/// The play area: 1080 units wide and as high as the window's shape asks, but never flatter than 4:3. A wider window
/// shows it in its middle, with the scenery going on at both sides. The origin of the world is the middle of the play area.
/// </summary>
public sealed class Screen(App app)
{
    public const float Width = 1080;
    public const float LeastHeight = Width * 4 / 3;

    /// <summary>Size of the play area in logical units.</summary>
    public Vector2 Size { get; private set; } = new(Width, 1920);

    /// <summary>Size of the whole window in logical units: what a backdrop has to cover.</summary>
    public Vector2 WindowSize { get; private set; } = new(Width, 1920);

    /// <summary>The whole window in the world.</summary>
    public Rect WindowRect => new(-WindowSize / 2, WindowSize);

    /// <summary>The window's pixels.</summary>
    public (int Width, int Height) Pixels { get; private set; } = (1080, 1920);

    /// <summary>Pixels for one logical unit.</summary>
    public float PixelsPerUnit { get; private set; } = 1;

    /// <summary>Margins of the play area (left, top, right, bottom) that a device's edge or camera may cover.</summary>
    public (float Left, float Top, float Right, float Bottom) UnsafeMargins
    {
        get;
        set
        {
            field = value;
            app.Raise(Changed);
        }
    }

    public event Action? Changed;

    /// <summary>The host tells the window's size in pixels.</summary>
    public void Resize(int width, int height)
    {
        if (width < 1 || height < 1 || Pixels == (width, height))
            return;
        Pixels = (width, height);
        var shape = Math.Max(height / (float)width, LeastHeight / Width);
        Size = new Vector2(Width, MathF.Round(Width * shape));
        PixelsPerUnit = Math.Min(width / Size.X, height / Size.Y);
        WindowSize = new Vector2(width, height) / PixelsPerUnit;
        app.Scenes.ResizeRoots(Size);
        app.Redraw();
        app.Raise(Changed);
    }

    /// <summary>From window pixels (y down) to the world.</summary>
    public Vector2 FromPixels(float x, float y) =>
        new((x - Pixels.Width / 2f) / PixelsPerUnit, (Pixels.Height / 2f - y) / PixelsPerUnit);

    /// <summary>From the world to window pixels (y down).</summary>
    public Vector2 ToPixels(Vector2 world) =>
        new(world.X * PixelsPerUnit + Pixels.Width / 2f, Pixels.Height / 2f - world.Y * PixelsPerUnit);
}
