namespace Tallowmere.ZozeVezari;

/// <summary>The player leaves the level.</summary>
public readonly record struct GameCancelEvent : IFluxEvent;
