namespace Tallowmere.ZozeVezari;

/// <summary>The player starts an extra level from the map.</summary>
/// <param name="Index">The campaign level beside which it stands.</param>
public readonly record struct StartExtraModeGameEvent(int Index) : IFluxEvent;

/// <summary>The player goes on with an extra mode straight after a level.</summary>
public readonly record struct StartNextExtraModeGameEvent(UserData.ExtraGameModes Mode) : IFluxEvent;
