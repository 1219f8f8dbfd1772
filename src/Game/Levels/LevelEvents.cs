namespace Tallowmere;

/// <summary>The board of a search level is ready to be shown.</summary>
public readonly record struct InitializeGameEvent(Board Board, EntryAnimationType EntryAnimation) : IFluxEvent;

/// <summary>What is behind the board can be got ready. The board itself follows.</summary>
public readonly record struct InitializeBoardBackgroundEvent(Board Board) : IFluxEvent;

/// <summary>The boards shall be empty before a new one is shown.</summary>
public readonly record struct ClearGameBoardEvent : IFluxEvent;

/// <summary>A blocks level is ready to be shown.</summary>
public readonly record struct InitializeBlocksGameEvent(LevelSaveData ActiveLevel) : IFluxEvent;

/// <summary>A letter-wheel level is ready to be shown.</summary>
public readonly record struct InitializeConnectGameEvent : IFluxEvent;

/// <summary>The drag-the-words level is ready to be shown.</summary>
public readonly record struct InitializeShuffleGameEvent : IFluxEvent;
