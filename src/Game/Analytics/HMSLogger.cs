namespace Kestrelkit.Analytics;

/// <summary>A place for another counting service. Nothing is sent there.</summary>
public sealed class HMSLogger : AnalyticsLogger;
