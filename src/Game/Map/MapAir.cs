namespace Tallowmere;

/// <summary>What is in the air over the map, by the player's own clock: leaves by day, fireflies in the evening, and birds that sleep late.</summary>
internal static class MapAir
{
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

    public static void Build(Node map)
    {
        var air = new Node("Air", map) { CatchesPointer = false }.Stretch();
        var day = new Node("Day", air).Stretch();
        var sky = new Node("Leaves", day).Stretch();
        sky.AnchorMin = new System.Numerics.Vector2(0, 0.8f);
        sky.Add(new Particles(Leaves));
        var night = new Node("Night", air).Stretch();
        night.Add(new Particles(Fireflies));
        air.Add<DayNightCycle>(it => (it._Day, it._Night) = (day, night));
    }
}
