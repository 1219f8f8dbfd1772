using System.Numerics;

namespace Kestrelkit.Ads;

/// <summary>An advertisement that stands on the screen while the game goes on: a banner at an edge, or a rectangle anywhere.</summary>
internal sealed class TestAdPlate : Component
{
    /// <summary>The game keeps as much room free below its pages.</summary>
    private const float BannerHeight = 150;

    /// <summary>Libraries measure rectangles in points, of which a phone is some 400 wide.</summary>
    private const float UnitsPerPoint = 2.6f;

    private static readonly Vector2 Rectangle = new Vector2(300, 250) * UnitsPerPoint;

    private AdFormat _format;

    public bool IsShown
    {
        get => Node.Active;
        set => Node.Active = value;
    }

    public Vector2 SizePixels => (_format == AdFormat.BANNER ? new Vector2(Screen.Width, BannerHeight) : Rectangle) * App.Screen.PixelsPerUnit;

    /// <summary>It stays out of sight until it is shown.</summary>
    public static TestAdPlate Build(AdFormat format, string description, BannerPosition position, Action onClick)
    {
        var root = DevParts.Overlay(nameof(TestAdPlate), 800);
        root.Active = false;
        root.Add<SafeArea>();
        var (plate, face) = Kit.Body(root, format == AdFormat.BANNER ? "TestBanner" : "TestRectangle", ButtonColor.White, 30);
        var edge = position == BannerPosition.Top ? 1 : 0;
        if (format == AdFormat.BANNER)
            plate.At(0.5f, edge, 0, edge == 0 ? 16 : -16, new Vector2(0.5f, edge)).Sized(Math.Min(Screen.Width - 40, 1040), BannerHeight - 32);
        else
            plate.At(0, 1, 0, 0, new Vector2(0, 1)).Sized(Rectangle.X, Rectangle.Y);
        face.Add<Column>(column => (column.Spacing, column.Padding) = (4, new Padding(20, 10)));
        Kit.Words(face, "Headline", "Test advertisement", 36, ButtonColor.White);
        Kit.Words(face, "Source", description, 28, ButtonColor.White).Wraps = true;
        plate.Get<Button>().AddOnClickListener(onClick);
        return root.Add<TestAdPlate>(it => it._format = format);
    }

    /// <summary>Points from the upper left corner. What would leave the window stays at its edge.</summary>
    public void MoveTo(MrecPlacement placement)
    {
        var room = App.Screen.WindowSize - Rectangle;
        var corner = Vector2.Clamp(new Vector2(placement.X, placement.Y) * UnitsPerPoint, Vector2.Zero, Vector2.Max(room, Vector2.Zero));
        Node.Find("TestRectangle")!.Position = new Vector2(corner.X, -corner.Y);
    }

    public void Remove()
    {
        if (Node.IsAlive)
            Node.Destroy();
    }
}
