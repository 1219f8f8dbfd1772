namespace Tallowmere;

/// <summary>A developer has changed something behind the game's back.</summary>
public readonly record struct CheatsSettingsChanged : IFluxEvent;

/// <summary>The level in play shall be won now.</summary>
public readonly record struct DebugFinishLevelEvent : IFluxEvent;
