namespace Tallowmere;

/// <summary>Tells the social network that somebody plays, and what advertisements have paid.</summary>
public sealed class FacebookManager : SelfCreatingSingleton<FacebookManager>
{
    private const string Partner = "facebook";

    private IAdsManager? _AdsManager;

    public void Initialize(IAdsManager adsManager)
    {
        _AdsManager = adsManager;
        adsManager.OnUserLTVChanged += OnPaid;
        Activate();
    }

    protected override void OnPause(bool paused)
    {
        if (!paused && _AdsManager != null)
            Activate();
    }

    protected override void OnDestroy() => _AdsManager?.OnUserLTVChanged -= OnPaid;

    private static void Activate() => PartnerReports.Event(Partner, "fb_mobile_activate_app", []);

    private static void OnPaid(UserLTVChangedData change) => PartnerReports.Event(
        Partner, "AdImpression", [new("value", change.Revenue.AmountMicros / 1_000_000d), new("fb_currency", change.Revenue.Currency)]);
}
