namespace Kestrelkit.Analytics;

/// <summary>Events that are worth counting. The numbers are the CRC-32 of the names.</summary>
public enum AnalyticsEvent
{
    QUALITY_AUTO_INCREASED = 115243007,
    QUALITY_AUTO_DECREASED = -1426354946,
    ADS_APP_OPEN_SHOWN = -1909289166,
    ADS_APP_OPEN_NOT_READY = 1453324689,
}
