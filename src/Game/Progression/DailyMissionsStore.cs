namespace Tallowmere;

/// <summary>The tasks of the day.</summary>
public sealed class DailyMissionsStore : FluxStore<DailyMissionsStore>;
