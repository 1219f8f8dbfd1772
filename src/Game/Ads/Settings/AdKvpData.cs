/*
 * Saved ladder positions, one item per format. Setup must run before the dictionary is used, since
 * only the list is saved.
 */
namespace Kestrelkit.Ads;

/// <summary>Where the player stands on each ladder of price floors.</summary>
public sealed class AdKvpData
{
    public long FirstSessionDate;
    public string CountryCode = "";
    public List<AdKvpDataItem> AdKvpDataItems = [];
    public int LastResetVersion;

    /// <summary>
    /// Holds the same objects as the list, so a change made through it is saved as well.
    /// </summary>
    [NonSerialized]
    public Dictionary<AdFormat, AdKvpDataItem> AdKvpDataItemsDict = [];

    /// <summary>Gives every format a place, and indexes them.</summary>
    public void Setup()
    {
        AdKvpDataItemsDict = [];
        foreach (var format in Enum.GetValues<AdFormat>())
        {
            if (!AdKvpDataItems.Exists(item => item.Format == format))
                AdKvpDataItems.Add(new AdKvpDataItem { Format = format });
        }
        // If a format is listed twice, the later item wins.
        foreach (var item in AdKvpDataItems)
            AdKvpDataItemsDict[item.Format] = item;
    }
}

public sealed class AdKvpDataItem
{
    public AdFormat Format;
    public long LastUpdateDate;
    public int CurFloorIndex;
    public int LastJsonVersion;

    /// <summary>
    /// Puts the player back on the first step, the highest price.
    /// </summary>
    public void OnJsonVersionChanged(int newVersion) => (LastUpdateDate, CurFloorIndex, LastJsonVersion) = (0, 0, newVersion);
}
