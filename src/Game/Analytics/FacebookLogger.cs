namespace Kestrelkit.Analytics;

/// <summary>A place for the social network's own events. Nothing is sent there.</summary>
public sealed class FacebookLogger : AnalyticsLogger;
