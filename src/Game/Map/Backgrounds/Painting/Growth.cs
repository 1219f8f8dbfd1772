namespace Tallowmere.Backgrounds;

/// <summary>What grows on land or at the edge of a picture.</summary>
internal enum Growth
{
    Nothing,
    Woods,
    Pines,
    Poplars,
    Birches,
    Willows,
    Orchard,
    Twigs,
    Bushes,
    Grass,
    Reeds,
    Ferns,
    Leaves,
    Mushrooms,
    Rocks,
    Crystals,

    /// <summary>Tall trees of which only the trunks are seen.</summary>
    Trunks,

    /// <summary>Flat-topped towers of rock.</summary>
    Mesas,

    /// <summary>The tops of clouds, for land that is none.</summary>
    Puffs,
}
