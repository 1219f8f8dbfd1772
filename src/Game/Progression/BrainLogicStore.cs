namespace Tallowmere;

/// <summary>How awake the mascot is.</summary>
public sealed class BrainLogicStore : BaseScriptableStore<BrainLogicStore>;
