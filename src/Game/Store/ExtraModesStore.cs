namespace Tallowmere.ZozeVezari;

/// <summary>Unlocks the other ways to play.</summary>
public sealed class ExtraModesStore : FluxStore<ExtraModesStore>;
