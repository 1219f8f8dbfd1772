namespace Tallowmere;

/// <summary>The letters that a finger has drawn a line over, and what became of them.</summary>
/// <param name="IsCorrect">They are a word that was found just now.</param>
/// <param name="IsWrong">They are a word that had been found before.</param>
public readonly record struct SetSelectedWordEvent(string Word, bool IsCorrect, bool IsWrong) : IFluxEvent;

/// <summary>No letters are selected any more.</summary>
public readonly record struct ClearSelectedWordEvent : IFluxEvent;
