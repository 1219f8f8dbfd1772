namespace Kestrelkit.Ads;

/// <summary>The main source of advertisements. It asks for lowest prices, and brings the form that asks about privacy.</summary>
public sealed partial class AdMobMediatorSystem : BaseMediatorSystem, IWaterfallFloorProvider
{
    private readonly IAdMobMediatorDataProvider _DataProvider;
    private readonly AdMobDesk _Desk;
    private IConsentFormHandler? _ConsentHandler;

    /// <summary>The first prices are known. Only what has none works before that.</summary>
    private bool _IsKvpInitialized;

    public AdMobMediatorSystem(
        AdMobMediatorConfig config, IAdMobMediatorDataProvider dataProvider, IReadOnlyList<IAdRequestModifier> requestModifiers, bool useTestAdUnits)
        : base(useTestAdUnits ? AdMobMediatorConfig.CreateWithTestAdUnits(config) : config)
    {
        _DataProvider = dataProvider ?? throw new ArgumentNullException(nameof(dataProvider));
        FloorService = new KvpFloorService(dataProvider, () => _ConsentHandler is { IsConsentObtained: true });
        _Desk = new AdMobDesk(AdLibraries.Here.AdMob, dataProvider, FloorService, requestModifiers);
    }

    public override string MediatorID => "admob";

    public KvpFloorService FloorService { get; }

    private AdMobMediatorConfig AdMobConfig => (AdMobMediatorConfig)_Config;

    public override (string? Key, int Value) GetTargeting(AdFormat format) => FloorService.GetCurrentTargeting(format);

    public (int Index, int Value)? GetWaterfallFloor(AdFormat format) =>
        GetTargeting(format) is ({ Length: > 0 }, >= 0 and var value) ? (FloorService.GetCurrentFloorIndex(format), value) : null;

    public override IConsentFormHandler? GetConsentHandler() => _ConsentHandler;

    public override void NotifyConsentResult(EConsentResult result, bool personalizedAds)
    {
        _Desk.Library.SetConsent("gdpr.consent", personalizedAds);
        _Desk.Library.SetConsent("privacy.consent", personalizedAds);
    }

    public override void Dispose()
    {
        _IsKvpInitialized = false;
        FloorService.Dispose();
        _ConsentHandler = null;
        base.Dispose();
    }

    protected override void InitializeSdk()
    {
        _Desk.Library.Initialize();
        _ConsentHandler = new AdMobConsentFormHandler(AdLibraries.Here.Consent, AdMobConfig.ReConsentIntervalMinutes);
        FloorService.Start(() => _IsKvpInitialized = true);
    }

    protected override bool CanUseHandler(AdFormat format) => format == AdFormat.APPOPEN || _IsKvpInitialized;

    protected override BaseFormatHandler? CreateHandler(AdFormat format)
    {
        var (adUnit, timing) = (GetAdUnit(format), BuildTiming(format));
        return format switch
        {
            AdFormat.BANNER => new AdMobBannerHandler(_Desk, adUnit, MediatorID, timing, _Config.BannerConfig),
            AdFormat.INTERSTITIAL or AdFormat.REWARDED => new AdMobInterstitialHandler(format, _Desk, adUnit, MediatorID, timing),
            AdFormat.APPOPEN => new AdMobAppOpenHandler(_Desk, adUnit, MediatorID, timing),
            AdFormat.MREC => new AdMobMrecHandler(_Desk, adUnit, MediatorID, timing),
            _ => null,
        };
    }

    /// <summary>The settings' patience, but never less than the library can bear.</summary>
    private AdFormatTiming BuildTiming(AdFormat format)
    {
        const float longestLife = 2700;
        if (_DataProvider.GetTimingConfig() is not { } config)
            return AdFormatTiming.Default;
        var banner = new AdFormatTiming(
            Math.Max(config.BannerRequestDelaySec, 15), Math.Max(config.BannerNoFillTimeoutStepSec, 15), Math.Max(config.BannerNoFillMaxTimeoutSec, 30), 0);
        return format switch
        {
            AdFormat.BANNER => banner,
            AdFormat.MREC => banner with { MaxLifetimeSec = longestLife },
            AdFormat.INTERSTITIAL => new AdFormatTiming(
                Math.Max(config.IntRequestDelaySec, 30), Math.Max(config.IntNoFillTimeoutStepSec, 30), Math.Max(config.IntNoFillMaxTimeoutSec, 30), longestLife),
            AdFormat.REWARDED => new AdFormatTiming(Math.Max(config.RewardedRequestDelaySec, 30), 30, 30, longestLife),
            AdFormat.APPOPEN => new AdFormatTiming(Math.Max(config.AppOpenRequestDelaySec, 60), 60, 600, 0),
            _ => AdFormatTiming.Default,
        };
    }
}
