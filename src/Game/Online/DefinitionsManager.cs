namespace Tallowmere.ZozeVezari;

/// <summary>Explains words. It has no dictionary yet.</summary>
public sealed class DefinitionsManager : ManagerObserver<DefinitionsManager>;
