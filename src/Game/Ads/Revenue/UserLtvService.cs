/*
 * Adds each payment to the saved total, logs the thresholds it newly reaches, saves, and then
 * tells the listeners.
 */
namespace Kestrelkit.Ads;

/// <summary>Adds up what advertisements earn, and reports each sum that it passes.</summary>
public sealed class UserLtvService : IDisposable
{
    private readonly IAdManagerDataProvider _Provider;
    private readonly UserLTV _UserLtv;

    public UserLtvService(IAdManagerDataProvider provider)
    {
        _Provider = provider ?? throw new ArgumentNullException(nameof(provider));
        _UserLtv = UserLTV.Load(UserLTV.FileName, out _);
    }

    public event Action<UserLTVChangedData>? OnUserLTVChanged;

    public long GetUserLTV() => _UserLtv.LTV;

    public void HandleRevenuePaid(AdFormat format, AdRevenueData data)
    {
        _UserLtv.UpdateLTV(data.AmountMicros);
        // 150 cents become "ad_revenue_1_50_usd".
        foreach (var cents in _UserLtv.GetUnlockedThresholds(_Provider.GetLTVConfig()))
            AnalyticsManager.LogEvent($"ad_revenue_{cents / 100}_{cents % 100}_usd");
        // Comes after the thresholds, so that the last one reported is saved too and isn't logged
        // again.
        _UserLtv.Save(false);
        OnUserLTVChanged?.Invoke(new UserLTVChangedData(format, data, _UserLtv.LTV));
    }

    public void Dispose() => OnUserLTVChanged = null;
}
