using System.Numerics;

namespace Tallowmere;

/// <summary>The blocks of a level are there, but not seen yet.</summary>
public readonly record struct BlocksBoardInitialized(BlocksWorldGrid Board) : IFluxEvent;

/// <summary>Half of the blocks have come in.</summary>
public readonly record struct InitializeBlocksBoardHalfWayEvent : IFluxEvent;

/// <summary>A block of a found word bursts.</summary>
/// <param name="Index">The place of its letter in the word. A word that reads downwards begins with its last one.</param>
public readonly record struct WordLetterBurstEvent(string BaseWord, int Index, Vector2 Position) : IFluxEvent;

/// <summary>The blocks above a found word have fallen into place.</summary>
public readonly record struct WordFoundFinishedEvent(string FoundWord) : IFluxEvent;

/// <summary>The last word of a blocks level is gone.</summary>
public readonly record struct PlayBlocksGameFinishAnimationEvent : IFluxEvent;

/// <summary>The blocks shall be mixed anew.</summary>
public readonly record struct HintShuffleEvent : IFluxEvent;

/// <summary>The list of words shall show a letter.</summary>
public readonly record struct BlocksHintLetterEvent(SelectableWord HintWord, int HintIndex) : IFluxEvent;

/// <summary>The block of a letter shall shine.</summary>
public readonly record struct HintTileEvent(SelectableWord HintWord, int HintIndex) : IFluxEvent;

public readonly record struct SetBlocksBoardPositionEvent(Vector2 Position) : IFluxEvent;
