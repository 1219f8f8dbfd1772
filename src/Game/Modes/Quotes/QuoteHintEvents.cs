namespace Tallowmere;

/// <summary>The letter wheel shall show a letter.</summary>
public readonly record struct UseConnectLetterHintEvent : IFluxEvent;

/// <summary>The letter wheel shall be mixed.</summary>
public readonly record struct UseConnectShuffleHintEvent : IFluxEvent;

/// <summary>A word to drag shall show a letter.</summary>
public readonly record struct UseDragLetterHintEvent : IFluxEvent;

/// <summary>A word that belongs nowhere shall go.</summary>
public readonly record struct UseDragDistractorHintEvent : IFluxEvent;
