namespace Tallowmere;

/// <summary>The pictures that a player can win and wear.</summary>
public sealed class AvatarStore : BaseScriptableStore<AvatarStore>;
