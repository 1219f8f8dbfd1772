namespace Tallowmere;

/// <summary>The shared pools by what they hold.</summary>
public sealed class MiscellaneousPoolDictionary : UDictionary<MiscellaneousPoolEnum, PoolingEntry>;
