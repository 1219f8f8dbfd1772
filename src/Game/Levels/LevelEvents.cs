namespace Tallowmere;

/// <summary>The board of a search level is ready to be shown.</summary>
public readonly record struct InitializeGameEvent(Board Board, EntryAnimationType EntryAnimation) : IFluxEvent;

/// <summary>What is behind the board can be got ready. The board itself follows.</summary>
public readonly record struct InitializeBoardBackgroundEvent(Board Board) : IFluxEvent;

/// <summary>The drag-the-words level is ready to be shown.</summary>
public readonly record struct InitializeShuffleGameEvent : IFluxEvent;
