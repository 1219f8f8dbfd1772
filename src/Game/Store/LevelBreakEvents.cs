namespace Tallowmere.ZozeVezari;

/// <summary>The player leaves the level.</summary>
public readonly record struct GameCancelEvent : IFluxEvent;

/// <summary>The player has bought more time after it was up.</summary>
public readonly record struct GameContinueEvent : IFluxEvent;

/// <summary>The level shall forget what was found in it.</summary>
public readonly record struct ResetFoundWordsEvent(bool ShakeBoard) : IFluxEvent;
