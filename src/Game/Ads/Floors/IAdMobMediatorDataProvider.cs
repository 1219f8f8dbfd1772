namespace Kestrelkit.Ads;

/// <summary>What a source that asks for lowest prices needs to know of the game, and leaves with it.</summary>
public interface IAdMobMediatorDataProvider
{
    /// <summary>Where the player is, empty while that is unknown.</summary>
    string GetCountryCode();

    /// <summary>Where the device says that it is.</summary>
    string GetDeviceCountryCode();

    string GetKvpKey();

    /// <summary>The current lowest price for a thousand showings; -1 when none is asked.</summary>
    float GetKvpFloorValue(AdFormat format);

    float GetLastSessionAppOpenRevenue();

    AdKvpConfig? GetKvpConfig();

    AdKvpData? GetKvpData();

    AdTimingConfig? GetTimingConfig();

    void Save();
}
