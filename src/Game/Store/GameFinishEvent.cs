namespace Tallowmere.ZozeVezari;

/// <summary>A level has ended: with its last word, or because the time was up.</summary>
/// <param name="Level">Its number in its mode.</param>
/// <param name="Time">Seconds played; the whole countdown when the time was up.</param>
/// <param name="DifficultyModifier">How much harder than usual the board was; 0 outside the campaign.</param>
public readonly record struct GameFinishEvent(
    GameMode GameMode, int Level, float Time, string BoardID, bool Success, int DifficultyModifier) : IFluxEvent;
