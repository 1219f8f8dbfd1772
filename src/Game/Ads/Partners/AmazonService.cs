namespace Kestrelkit.Ads;

/// <summary>Lets one more bidder offer for every request.</summary>
public sealed class AmazonService(AmazonConfig config) : IAdRequestModifier, IDisposable
{
    private readonly AmazonConfig _Config = config ?? throw new ArgumentNullException(nameof(config));
    private bool _IsEnabled;

    public bool IsReady => _IsEnabled && _Config.AppID.Length > 0;

    public void Initialize(bool isEnabled) => _IsEnabled = isEnabled;

    public void ModifyRequest(AdFormat format, AdMobRequest request)
    {
        var slot = _Config.GetSlotID(format).Trim();
        if (!IsReady || slot.Length == 0)
            return;
        request.Extras["amazon_slot"] = slot;
        if (format == AdFormat.BANNER)
            request.Extras["amazon_size"] = "320x50";
    }

    public void Dispose() => _IsEnabled = false;
}
