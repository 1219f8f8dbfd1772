namespace Tallowmere;

/// <summary>Lets the main source of advertisements read its settings, and keep the prices it asks.</summary>
internal sealed class AdMobMediatorDataProvider : IAdMobMediatorDataProvider
{
    public string GetCountryCode() => CountryByIP.Country;

    public string GetDeviceCountryCode() => NativeTools.GetCountryCode();

    public string GetKvpKey() => Vor.AdKvpConfig.Android.IntKey;

    public float GetKvpFloorValue(AdFormat format) => CurrentFloor(format)?.Floor ?? -1;

    public float GetLastSessionAppOpenRevenue() => 0;

    public AdKvpConfig GetKvpConfig() => Vor.AdKvpConfig;

    public AdKvpData GetKvpData() => Vor.AdKvpData;

    public AdTimingConfig GetTimingConfig() => Vor.AdTimingConfig;

    public void Save() => Vor.ScheduleSave();

    /// <summary>The price that is asked for a format. Nobody bids for the worth of rectangles.</summary>
    public static AdKeyValue? CurrentFloor(AdFormat format)
    {
        var floors = format == AdFormat.MREC ? null : KvpFloorService.GetFloorsForFormat(Vor.AdKvpConfig.Android, format);
        return floors is { Length: > 0 } && Vor.AdKvpData.AdKvpDataItemsDict.GetValueOrDefault(format) is { CurFloorIndex: >= 0 } item
            ? floors[Math.Min(item.CurFloorIndex, floors.Length - 1)]
            : null;
    }
}
