using System.Numerics;

namespace Tallowmere;

// What is in the air: leaves by day, seeds in the morning, and at night the moon, stars and fireflies.
internal static partial class Woodland
{
    public static void BuildAir(Node parent)
    {
        var air = new Node("Air", parent) { CatchesPointer = false };
        air.Add<Backdrop>();
        var leaves = Drifting(air, "Leaves", 0.9f, new ParticleStyle
        {
            Shape = ParticleShape.Leaf, Rate = 0.7f, Life = (6, 9), Size = (22, 34), Speed = (30, 70), Angle = (200, 250), Spin = (-60, 60), Colors = ["#9CCB5A", "#E9B84E", "#7DB864"],
        });
        var seeds = Drifting(air, "Seeds", 0.35f, new ParticleStyle
        {
            Shape = ParticleShape.Glow, Rate = 2.5f, Life = (5, 8), Size = (16, 34), Speed = (30, 80), Angle = (50, 110), Colors = ["#FFFFFF"], Opacity = Swell,
        });
        var night = new Node("Night", air).Stretch();
        var moon = new Node("Moon", night) { IsStill = true }.At(0.16f, 1, 0, -520, new Vector2(0.5f)).Sized(620, 620);
        moon.Add(new Glow { Color = "#CFE4FF73" });
        new Node("Disc", moon).Sized(150, 150).Add(new Picture("art/nature/moon"));
        Drifting(night, "Stars", 0.62f, new ParticleStyle
        {
            Shape = ParticleShape.Star, Rate = 7, Life = (2.5f, 5), Size = (12, 26), Speed = 0, Spin = 0, Colors = ["#FFFFFF", "#FFF3C4", "#CFE4FF"], Opacity = Swell,
        });
        Drifting(night, "Fireflies", 0.1f, new ParticleStyle
        {
            Shape = ParticleShape.Glow, Rate = 4, Life = (3, 5), Size = (26, 54), Speed = (15, 70), Colors = ["#FFF08A", "#E6FF9A"], Opacity = Swell,
        }).AnchorMax = new Vector2(1, 0.45f);
        air.Add<ThemeElement>(element => (element.Nature.ObjectBG, element.Light.ObjectBG, element.Dark.ObjectBG) = (leaves, seeds, night));
    }

    /// <summary>Something that begins anywhere above a height and goes its way.</summary>
    private static Node Drifting(Node parent, string name, float from, ParticleStyle style)
    {
        var node = new Node(name, parent).Stretch();
        node.AnchorMin = new Vector2(0, from);
        node.Add(new Particles(style with { FromWholeNode = true, Most = 60 }));
        return node;
    }

    private static float Swell(float life) => MathF.Sin(life * MathF.PI);
}
