using System.Globalization;

namespace Kestrelkit.Ads;

/// <summary>What all handlers of <see cref="AdMobMediatorSystem"/> do alike: asking with the current lowest price, and reading payments.</summary>
internal sealed class AdMobDesk(
    IAdMobLibrary library, IAdMobMediatorDataProvider dataProvider, KvpFloorService floors, IReadOnlyList<IAdRequestModifier> modifiers)
{
    private static readonly string[] Precisions = ["Unknown", "Estimated", "PublisherProvided", "Precise"];

    public IAdMobLibrary Library => library;

    public KvpFloorService Floors => floors;

    public AdMobRequest NewRequest(AdFormat format)
    {
        var request = new AdMobRequest();
        if (floors.GetCurrentTargeting(format) is ({ Length: > 0 } key, >= 0 and var value))
            request.CustomTargeting[key] = value.ToString(CultureInfo.InvariantCulture);
        foreach (var modifier in modifiers)
            modifier.ModifyRequest(format, request);
        return request;
    }

    /// <summary>What a loaded advertisement should bring: at least the price that was asked for it.</summary>
    public float Estimate(AdFormat format) =>
        Math.Max(format == AdFormat.APPOPEN ? dataProvider.GetLastSessionAppOpenRevenue() : dataProvider.GetKvpFloorValue(format), 0);

    public static AdRevenueData Read(AdMobPayment payment, IAdMobContent content, string adUnit, string mediatorId, string? adInstanceId) => new(
        payment.Micros, payment.Currency, Precisions[Math.Clamp(payment.Precision, 0, Precisions.Length - 1)], payment.Precision, adUnit, content.Network,
        "", mediatorId, adInstanceId, content.ResponseId);
}
