using System.Numerics;

namespace Fernhollow.Gallery;

/// <summary>What moves by itself: particles of each shape, a path that is being walked, a light, a star that fills.</summary>
internal static class EffectsPage
{
    private static readonly Color[] Colors = ["#FFD86B", "#8FE39A", "#8FD7FF", "#FF9AC1", "#FFFFFF"];

    public static void Build(Node parent)
    {
        var shapes = Enum.GetValues<ParticleShape>();
        for (var i = 0; i < shapes.Length; i++)
        {
            var tile = Tile(parent, $"{shapes[i]}", i % 3, i / 3);
            new Node("Source", tile).At(0.5f, 0.5f).Add(new Particles(new ParticleStyle
            {
                Shape = shapes[i],
                Rate = 14,
                Speed = (60, 190),
                Size = (20, 42),
                Life = (0.6f, 1.1f),
                Gravity = new Vector2(0, -160),
                Colors = Colors,
            }));
        }
        var light = Tile(parent, "Light", 0, 2);
        Kit.Rays(light, 460);
        new Node("Coin", light).At(0.5f, 0.5f).Sized(130, 130).Add(new Picture("art/coin"));

        var filling = new Node("Star", Tile(parent, "Filling", 1, 2)).At(0.5f, 0.5f).Sized(170, 170).Add(new Picture("art/star") { FillFrom = FillFrom.Clock });
        parent.App.Tweens.Value(0, 1, 2.5f, share => filling.Amount = share).Loop().With(filling);

        var path = new Node("Path", parent).At(0.5f, 1, 0, -1180);
        Vector2[] stops = [new(-420, -150), new(-180, 60), new(80, -110), new(250, 90), new(430, -30)];
        foreach (var (width, color) in (ReadOnlySpan<(float, Color)>)[(92, "#123F3A38"), (78, "#E9D7A3"), (54, "#F8EDC9"), (26, "#3FAE63")])
        {
            var line = path.Add<Line>(it => (it.Width, it.Color, it.IsSmooth) = (width, color, true));
            line.SetPoints(stops);
            if (width < 30)
                parent.App.Tweens.Value(0, 1, 4, share => line.To = share).Ease(Eases.InOutSine).Loop(yoyo: true).With(line);
        }
    }

    private static Node Tile(Node parent, string name, int column, int row)
    {
        var tile = Kit.Inset(parent, name).At(0, 1, column * 340, -row * 340).Sized(320, 320);
        tile.ClipRadius = 36;
        Kit.Text(tile, "Name", name, 30).Node.At(0.5f, 0, 0, 8).Sized(300, 44);
        return tile;
    }
}
