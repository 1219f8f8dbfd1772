namespace Tallowmere;

/// <summary>One letter on the search board.</summary>
public sealed class WorldGridItem : Component;
