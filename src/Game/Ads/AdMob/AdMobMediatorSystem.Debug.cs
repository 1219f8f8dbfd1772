using System.Globalization;

namespace Kestrelkit.Ads;

// What developers see of the source beside the state of its handlers.
public sealed partial class AdMobMediatorSystem
{
    public override MediatorDebugExtras GetDebugExtras()
    {
        var country = FloorService.CountryCode;
        return new MediatorDebugExtras([new DebugEntry("Country", country.Length > 0 ? country : "N/A")], AdFormats.ToMap(Describe));
    }

    private List<DebugEntry> Describe(AdFormat format)
    {
        var (key, value) = FloorService.GetCurrentTargeting(format);
        var index = Text($"{FloorService.GetCurrentFloorIndex(format)}");
        List<DebugEntry> entries =
        [
            new("Floor Index", index),
            new("Floor eCPM", FloorService.GetCurrentFloor(format) is { } floor ? Text($"{floor.Floor:F4}") : "N/A"),
            new("KVP Key", key ?? "N/A"),
            new("KVP Value", Text($"{value}")),
        ];
        switch (GetHandler(format))
        {
            case AdMobBannerHandler banner:
                entries.Add(new DebugEntry(AdsDebugLabels.BannerAutoRefresh, DescribeRefresh(banner.AutoRefreshIntervalSec, banner.AutoRefreshCountdownSec)));
                if (banner.PendingFloorReloadCountdownSec > 0)
                    entries.Add(new DebugEntry(AdsDebugLabels.BannerFloorReload, Text($"{banner.PendingFloorReloadCountdownSec:F1}s")));
                if (banner.ReloadRetryCountdownSec > 0)
                    entries.Add(new DebugEntry(AdsDebugLabels.BannerReloadRetry, Text($"{banner.ReloadRetryCountdownSec:F1}s")));
                if (banner.RetryCount > 0)
                    entries.Add(new DebugEntry(AdsDebugLabels.BannerRetryCount, Text($"{banner.RetryCount} (floor={index})")));
                break;
            case AdMobMrecHandler mrec:
                if (mrec.RetryCount > 0)
                    entries.Add(new DebugEntry(AdsDebugLabels.MrecRetryCount, Text($"{mrec.RetryCount} (floor={index})")));
                entries.Add(new DebugEntry("Placement", mrec.Placement.ToString()));
                break;
        }
        return entries;
    }

    internal static string DescribeRefresh(float interval, float countdown) =>
        interval <= 0 ? "disabled" : countdown > 0 ? Text($"{countdown:F1}s / {interval:F0}s") : Text($"idle ({interval:F0}s)");

    private static string Text(FormattableString text) => text.ToString(CultureInfo.InvariantCulture);
}
