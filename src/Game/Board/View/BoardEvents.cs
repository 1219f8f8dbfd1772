using System.Numerics;

namespace Tallowmere;

/// <summary>A word was found: one of the level, or on the search board a new bonus word.</summary>
/// <param name="StartOfGame">It was found before the level was left, and only shows up again.</param>
public readonly record struct WordFoundEvent(string FoundWord, bool StartOfGame) : IFluxEvent;

/// <summary>A word that a hint has found lies under its bar now, so that it has a colour.</summary>
public readonly record struct WordColoredEvent(string Word) : IFluxEvent;

/// <summary>A bonus word was found for the first time in this level.</summary>
/// <param name="Cell">Where on the screen it ended.</param>
public readonly record struct ExtraWordFoundEvent(string FoundWord, Vector2 Cell) : IFluxEvent;

/// <summary>The first letter of a word shall be shown.</summary>
public readonly record struct HintLetterEvent(Board.WordPlacement Word) : IFluxEvent;

/// <summary>Letters that belong to no word shall be blown away. The list is the sender's.</summary>
public readonly record struct HintFanEvent(IReadOnlyList<Position> Positions) : IFluxEvent;

/// <summary>Some words shall be uncovered, one to three.</summary>
public readonly record struct HintBombEvent(int WordsToReveal) : IFluxEvent;

/// <summary>The board shall turn upside down.</summary>
public readonly record struct HintRotateEvent : IFluxEvent;

/// <summary>The clock shall stand still. The board can still be played.</summary>
public readonly record struct GamePauseTimeEvent(PauseReason Reason) : IFluxEvent
{
    public GamePauseTimeEvent() : this(PauseReason.Screen) { }
}

/// <summary>A reason to stand still has gone. The level goes on when it was the last one.</summary>
public readonly record struct GameResumeEvent(PauseReason Reason) : IFluxEvent
{
    public GameResumeEvent() : this(PauseReason.Screen) { }
}

/// <summary>The level in play and the player's state shall be saved now.</summary>
public readonly record struct SaveGameEvent : IFluxEvent;

/// <summary>The last letter of a new board is coming in.</summary>
public readonly record struct LastBoardCellAnimationEvent : IFluxEvent;

/// <summary>The letters of a search board are there.</summary>
/// <param name="CharacterItems">The board's own list, row by row.</param>
public readonly record struct SearchBoardCellsInitialized(IReadOnlyList<IReadOnlyList<WorldGridItem>> CharacterItems) : IFluxEvent;

/// <summary>The board celebrates: what stands around it gives way.</summary>
public readonly record struct HideGameUIEvent : IFluxEvent;

/// <summary>The first screen may follow the tilt of the device.</summary>
public readonly record struct EnableGyroEvent : IFluxEvent;

public readonly record struct DisableGyroEvent : IFluxEvent;

/// <summary>The board's camera shall go to this depth.</summary>
public readonly record struct SetCameraZEvent(float Value) : IFluxEvent;
