namespace Tallowmere;

/// <summary>The level shall stand still while something covers it. <see cref="GameResumeEvent"/> ends that.</summary>
public readonly record struct GamePauseEvent(PauseReason Reason) : IFluxEvent
{
    public GamePauseEvent() : this(PauseReason.Screen) { }
}

/// <summary>The menu lies over the game: the board shall not be seen through it.</summary>
public readonly record struct HideActiveBoardEvent : IFluxEvent;

public readonly record struct ShowActiveBoardEvent : IFluxEvent;

/// <summary>The screen of a search level is leaving.</summary>
public readonly record struct UIGameScreenPoppedEvent : IFluxEvent;

/// <summary>The words of a blocks level come in.</summary>
public readonly record struct AnimateBoardEntryEvent : IFluxEvent;

/// <summary>The player asks for a hint of the blocks or quote modes.</summary>
/// <param name="Type">Its kind, such as "Letter" or "DRAG_LETTER".</param>
public readonly record struct HintEvent(string Type) : IFluxEvent;
