namespace Kestrelkit.Essentials;

/// <summary>Times as seconds since the beginning of 1970.</summary>
public static class EpochConverter
{
    public static DateTime FromUnixTime(long unixTime) => DateTime.UnixEpoch.AddSeconds(unixTime);

    public static DateTime FromUnixTimeMS(long unixTime) => DateTime.UnixEpoch.AddMilliseconds(unixTime);

    /// <summary>Takes the time as it is written, whatever its zone.</summary>
    public static long FromDateTime(DateTime dTime) => (dTime.Ticks - DateTime.UnixEpoch.Ticks) / TimeSpan.TicksPerSecond;
}
