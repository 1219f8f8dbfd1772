namespace Tallowmere.ZozeVezari;

/// <summary>The game has started: its levels are known, and the first screen is about to open.</summary>
public readonly record struct GameSceneOpenEvent : IFluxEvent;
