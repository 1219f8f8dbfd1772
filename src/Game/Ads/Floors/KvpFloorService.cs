namespace Kestrelkit.Ads;

/// <summary>
/// Knows the lowest price that is asked for each format. The prices stand on a ladder, the highest first; it is climbed down while
/// nobody buys, and up again to what was paid.
/// </summary>
public sealed partial class KvpFloorService(IAdMobMediatorDataProvider dataProvider, Func<bool> isUnrestricted) : IDisposable
{
    private readonly IAdMobMediatorDataProvider _DataProvider = dataProvider ?? throw new ArgumentNullException(nameof(dataProvider));

    /// <summary>Where each format stood when it began to ask.</summary>
    private readonly Dictionary<AdFormat, int> _StartingFloors = [];

    /// <summary>In lower-case letters; empty when nobody knows.</summary>
    public string CountryCode { get; private set; } = "";

    public static string? GetKeyForFormat(PlatformKvpConfig platform, AdFormat format) => format switch
    {
        AdFormat.BANNER => platform.BannerKey,
        AdFormat.INTERSTITIAL => platform.IntKey,
        AdFormat.REWARDED => platform.RewardedKey,
        AdFormat.MREC => platform.MrecKey,
        _ => null,
    };

    public static AdKeyValue[]? GetFloorsForFormat(PlatformKvpConfig platform, AdFormat format) => format switch
    {
        AdFormat.BANNER => platform.BannerFloors,
        AdFormat.INTERSTITIAL => platform.InterstitialFloors,
        AdFormat.REWARDED => platform.RewardedFloors,
        AdFormat.MREC => platform.MrecFloors,
        _ => null,
    };

    /// <summary>What a request tells of the price: the format's key, and the number that stands for the step.</summary>
    public (string? Key, int Value) GetCurrentTargeting(AdFormat format) =>
        _DataProvider.GetKvpConfig()?.Android is { } platform && GetKeyForFormat(platform, format) is { Length: > 0 } key
            ? (key, GetCurrentFloor(format)?.Value ?? -1)
            : (null, -1);

    public int GetCurrentFloorIndex(AdFormat format) => ItemOf(format)?.CurFloorIndex ?? -1;

    public AdKeyValue? GetCurrentFloor(AdFormat format) => LadderOf(format) is { } ladder ? ladder.Current : null;

    public void RecordStartingFloor(AdFormat format)
    {
        if (ItemOf(format) is { } item)
            _StartingFloors[format] = item.CurFloorIndex;
    }

    /// <summary>Asks more next time, when somebody has bought at the first price that was asked.</summary>
    public bool TryBumpFloorDown(AdFormat format)
    {
        if (ItemOf(format) is not { CurFloorIndex: > 0 } item || _StartingFloors.GetValueOrDefault(format, -1) != item.CurFloorIndex)
            return false;
        MoveTo(item, item.CurFloorIndex - 1);
        return true;
    }

    public bool CanAdvanceFloor(AdFormat format) => LadderOf(format) is { } ladder && NextOpen(ladder.Floors, ladder.Item.CurFloorIndex + 1) != null;

    /// <summary>Asks less, when there is a lower price for this country.</summary>
    public bool AdvanceFloorOnFail(AdFormat format)
    {
        if (LadderOf(format) is not { } ladder || NextOpen(ladder.Floors, ladder.Item.CurFloorIndex + 1) is not { } next)
            return false;
        MoveTo(ladder.Item, next);
        return true;
    }

    /// <summary>From now on asks what was paid.</summary>
    public void OnAdRevenuePaid(AdFormat format, long micros)
    {
        if (LadderOf(format) is not { } ladder)
            return;
        var paid = Array.FindIndex(ladder.Floors, floor => floor.Floor <= micros / 1000f);
        var target = paid < 0 ? ladder.Floors.Length - 1 : paid;
        MoveTo(ladder.Item, IsBlocked(ladder.Floors[target]) ? ladder.Index : target);
    }

    public void Dispose() => _Evaluation.Stop();

    private bool IsBlocked(AdKeyValue floor) => CountryCode.Length > 0 && Array.IndexOf(floor.CountryIgnore, CountryCode) >= 0;

    private int? NextOpen(AdKeyValue[] floors, int from)
    {
        for (var i = Math.Max(from, 0); i < floors.Length; i++)
        {
            if (!IsBlocked(floors[i]))
                return i;
        }
        return null;
    }

    private void MoveTo(AdKvpDataItem item, int index)
    {
        item.CurFloorIndex = index;
        _DataProvider.Save();
    }

    private AdKvpDataItem? ItemOf(AdFormat format) => _DataProvider.GetKvpData()?.AdKvpDataItemsDict.GetValueOrDefault(format);

    /// <summary>Null when no price is asked for the format.</summary>
    private Ladder? LadderOf(AdFormat format) =>
        _DataProvider.GetKvpConfig()?.Android is { } platform && GetFloorsForFormat(platform, format) is { Length: > 0 } floors && ItemOf(format) is { } item
            ? new Ladder(floors, item)
            : null;

    private sealed record Ladder(AdKeyValue[] Floors, AdKvpDataItem Item)
    {
        /// <summary>A ladder may have become shorter since the last time.</summary>
        public int Index => Math.Clamp(Item.CurFloorIndex, 0, Floors.Length - 1);

        public AdKeyValue Current => Floors[Index];
    }
}
