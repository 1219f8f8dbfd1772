using SkiaSharp;

namespace Tallowmere.Backgrounds;

/// <summary>
/// Draws what grows, standing at a point and so many units high: its outline into a path of shapes and, where the light falls on
/// it, another into a path of lit ones. All run clockwise, so that shapes that overlap stay whole.
/// </summary>
internal static class Outlines
{
    /// <summary>How far apart they stand, in their own heights.</summary>
    public static float Spacing(Growth growth) => growth switch
    {
        Growth.Woods => 0.44f,
        Growth.Pines => 0.36f,
        Growth.Poplars => 0.42f,
        Growth.Birches => 0.5f,
        Growth.Willows => 1.25f,
        Growth.Orchard => 1.2f,
        Growth.Twigs => 0.8f,
        Growth.Bushes => 1.1f,
        Growth.Grass => 0.14f,
        Growth.Reeds => 0.2f,
        Growth.Ferns => 0.6f,
        Growth.Leaves => 0.5f,
        Growth.Mushrooms => 0.9f,
        Growth.Rocks => 1.3f,
        Growth.Crystals => 0.6f,
        Growth.Trunks => 0.15f,
        Growth.Mesas => 0.95f,
        Growth.Puffs => 0.62f,
        _ => 1,
    };

    public static void Add(Growth growth, SKPathBuilder shape, SKPathBuilder lit, float x, float y, float height, Chance chance)
    {
        switch (growth)
        {
            case Growth.Woods: Trees.Crown(shape, lit, x, y + height * 0.14f, height, 0.44f, 0, chance); break;
            case Growth.Pines: Trees.Pine(shape, lit, x, y + height * 0.08f, height, chance); break;
            case Growth.Poplars: Trees.Leafy(shape, lit, x, y, height, 0.13f, 0.06f); break;
            case Growth.Birches: Trees.Leafy(shape, lit, x, y, height, 0.19f, 0.26f); break;
            case Growth.Willows: Trees.Willow(shape, lit, x, y, height, chance); break;
            case Growth.Orchard: Trees.Crown(shape, lit, x, y, height, 0.5f, 0.26f, chance); break;
            case Growth.Twigs: Trees.Twig(shape, x, y, height * 0.36f, height * 0.06f, MathF.PI / 2, 5, chance, 1); break;
            case Growth.Bushes: Plants.Bush(shape, lit, x, y, height, chance); break;
            case Growth.Grass: Plants.Blade(shape, x, y, height, chance); break;
            case Growth.Reeds: Plants.Reed(shape, x, y, height, chance); break;
            case Growth.Ferns: Fern.AddClump(shape, x, y, height, 0, chance); break;
            case Growth.Leaves: Plants.Hosta(shape, lit, x, y, height, chance); break;
            case Growth.Mushrooms: Plants.Mushroom(shape, lit, x, y, height, chance); break;
            case Growth.Rocks: Stones.Rock(shape, lit, x, y, height, chance); break;
            case Growth.Crystals: Stones.Crystal(shape, lit, x, y, height, chance); break;
            case Growth.Trunks: Trees.TallTrunk(shape, lit, x, y, height, chance); break;
            case Growth.Mesas: Stones.Mesa(shape, lit, x, y, height, chance); break;
            case Growth.Puffs: Clouds.Puff(shape, lit, x, y, height, chance); break;
        }
    }
}
