using System.Numerics;

namespace Tallowmere;

/// <summary>What is in the air over the map, by the player's own clock: leaves by day, fireflies at night, and birds from nightfall to morning.</summary>
internal static class MapAir
{
    private static readonly ThemeColors Dusk = new("#0A346E1F", "#2A68B040", "#0A1C3326");

    private static readonly ParticleStyle Leaves = new()
    {
        Shape = ParticleShape.Leaf, Rate = 0.5f, Life = (7, 10), Size = (20, 32), Speed = (40, 90), Angle = (200, 250), Spin = (-60, 60),
        Colors = ["#9CCB5A", "#E9B84E", "#7DB864"], FromWholeNode = true, Most = 12,
    };

    private static readonly ParticleStyle Fireflies = new()
    {
        Shape = ParticleShape.Glow, Rate = 3, Life = (3, 5), Size = (24, 52), Speed = (15, 70), Colors = ["#FFF08A", "#E6FF9A"],
        FromWholeNode = true, Most = 20, Opacity = static life => MathF.Sin(life * MathF.PI),
    };

    private static readonly ParticleStyle Birds = new()
    {
        Picture = "art/nature/bird-flying", Rate = 0.07f, Life = 16, Size = (62, 88), Speed = (90, 140), Angle = (160, 176), Spin = 0,
        FromWholeNode = true, Most = 3,
    };

    public static void Build(Node map, Node dusk)
    {
        var air = new Node("Air", map) { CatchesPointer = false }.Stretch();
        var day = new Node("Day", air).Stretch();
        var sky = new Node("Leaves", day).Stretch();
        sky.AnchorMin = new Vector2(0, 0.8f);
        sky.Add(new Particles(Leaves));
        var night = new Node("Night", air).Stretch();
        // The land keeps its own light. A little blue dusk on it lets the fireflies shine; a grey one would make it look switched off.
        dusk.Add(new Shape(new ShapeStyle(Color.White), 0));
        dusk.Themed(Dusk);
        new Node("Fireflies", night).Stretch().Add(new Particles(Fireflies));
        // They come from the right.
        var birds = new Node("Birds", air).Stretch();
        (birds.AnchorMin, birds.AnchorMax) = (new Vector2(1.04f, 0.1f), new Vector2(1.1f, 0.7f));
        birds.Add(new Particles(Birds));
        WelcomingBirds.Build(air);
        air.Add<DayNightCycle>(it => (it._Day, it._Night, it._BirdsContainer, it._Dusk) = (day, night, birds, dusk));
    }
}
