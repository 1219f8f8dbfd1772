using System.Numerics;

namespace Tallowmere;

/// <summary>The player starts a level from the map of floors.</summary>
/// <param name="Index">The floor, from 1.</param>
public readonly record struct StartMapGameEvent(int Index, StartGameMode GameMode) : IFluxEvent;

/// <summary>The map of floors has come in.</summary>
public readonly record struct FinishedMapEntryEvent : IFluxEvent;

/// <summary>What the map had to show after a level is over, and the next one can start.</summary>
public readonly record struct CanPlayNextMapGameEvent(bool WonMedal) : IFluxEvent;

/// <summary>A medal flies from its floor to its place.</summary>
public readonly record struct WinMedalEvent(Vector2 StartPosition, Vector2 EndPosition) : IFluxEvent;

/// <summary>The medal is in its place.</summary>
public readonly record struct UnlockNextButtonAfterMedal : IFluxEvent;

/// <summary>The map shall take the light of the hour.</summary>
public readonly record struct UpdateDayNightInMapEvent : IFluxEvent;

/// <summary>The scenes shall take the light of the hour.</summary>
public readonly record struct UpdateDayNightCycleEvent : IFluxEvent;

/// <summary>The scenes shall take the light of another hour, for trying it out.</summary>
public readonly record struct DebugDayNightCycleEvent(float Hour, bool Instant) : IFluxEvent;

/// <summary>The list of levels takes touches again.</summary>
public readonly record struct LevelButtonsEnabledEvent : IFluxEvent;

/// <summary>The list of levels moves and takes no touches.</summary>
public readonly record struct LevelButtonsDisabledEvent : IFluxEvent;
