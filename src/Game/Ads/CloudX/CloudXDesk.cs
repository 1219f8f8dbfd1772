using System.Collections.Concurrent;

namespace Kestrelkit.Ads;

/// <summary>What the handlers of <see cref="CloudXMediatorSystem"/> see of it.</summary>
/// <param name="failure">Why the library couldn't be started, null when it could or still may.</param>
internal sealed class CloudXDesk(ICloudXLibrary library, Func<string?> failure)
{
    public ICloudXLibrary Library => library;

    public string? Failure => failure();

    public bool IsOpen => library.IsInitialized && Failure == null;

    /// <summary>What is paid for a thousand showings.</summary>
    public static float Estimate(CloudXAd ad) => (float)Math.Max(ad.Revenue * 1000, 0);
}

/// <summary>Payments come on any thread. They wait here for the next frame, and then come a few at a time.</summary>
internal sealed class CloudXRevenueDispatcher
{
    private const int DefaultMaxPerTick = 8;
    private const double MostDollars = 1_000_000_000;

    private readonly ConcurrentQueue<AdRevenueData> _Queue = new();

    public void EnqueueFromAnyThread(CloudXAd ad, string adUnit, string mediatorId, string? adInstanceId) => _Queue.Enqueue(new AdRevenueData(
        (long)Math.Round(Math.Clamp(ad.Revenue, 0, MostDollars) * 1_000_000, MidpointRounding.AwayFromZero), "USD", "publisher_provided", 3,
        ad.AdUnit.Length > 0 ? ad.AdUnit : adUnit, ad.Network, ad.Placement ?? ad.NetworkPlacement, mediatorId, adInstanceId, ""));

    public void DrainOnMainThread(Action<AdRevenueData> raise)
    {
        for (var i = 0; i < DefaultMaxPerTick && _Queue.TryDequeue(out var paid); i++)
            raise(paid);
    }
}
