namespace Kestrelkit.Ads;

/// <summary>What every source of advertisements is told: whether it takes part, its rank, and its ad units.</summary>
public abstract class AdMediatorConfig : BaseRemoteConfig
{
    public bool _IsDisabled;
    public int _Priority = 1;
    public BannerConfig _BannerConfig = BannerConfig.Default;
    public AdInfo _BannerData = new();
    public AdInfo _InterstitialData = new();
    public AdInfo _RewardedData = new();
    public AdInfo _AppOpenData = new();
    public AdInfo _MrecData = new();

    public abstract string MediatorID { get; }

    public bool IsEnabled => !_IsDisabled;

    public int Priority => _Priority;

    public BannerConfig BannerConfig => _BannerConfig;

    public AdInfo? GetAdInfo(AdFormat format) => format switch
    {
        AdFormat.BANNER => _BannerData,
        AdFormat.INTERSTITIAL => _InterstitialData,
        AdFormat.REWARDED => _RewardedData,
        AdFormat.APPOPEN => _AppOpenData,
        AdFormat.MREC => _MrecData,
        _ => null,
    };

    /// <summary>The ad unit of a format; without one the format is not offered.</summary>
    public string GetCode(AdFormat format) => GetAdInfo(format)?.Code ?? "";

    public int GetFormatPriority(AdFormat format) => GetAdInfo(format)?.Priority ?? 0;
}

/// <summary>The ad unit of one format.</summary>
public sealed class AdInfo
{
    public string AndroidCode = "";
    public string iOSCode = "";
    public int Priority;

    public string Code => AndroidCode.Trim();
}

public enum BannerType
{
    FullWidth = 0,
    Regular = 1,
}

public enum BannerPosition
{
    Top = 0,
    Bottom = 1,
}

/// <summary>How banners look and how often they change.</summary>
public sealed class BannerConfig
{
    public BannerType Type;
    public BannerPosition Position;
    public float AutoRefreshIntervalSec = 15;
    public float FloorReloadDelaySec = 10;

    public static BannerConfig Default => new() { Position = BannerPosition.Bottom };
}

public sealed class AdMobMediatorConfig : AdMediatorConfig
{
    private const string SampleUnits = "ca-app-pub-3940256099942544/";

    public int _ReConsentIntervalMinutes = 10000;

    public override string MediatorID => "admob";

    /// <summary>Minutes until a given consent is looked at again.</summary>
    public int ReConsentIntervalMinutes => _ReConsentIntervalMinutes;

    /// <summary>The same settings with the library's sample ad units, which always have something to show and never pay.</summary>
    public static AdMobMediatorConfig CreateWithTestAdUnits(AdMobMediatorConfig config)
    {
        ArgumentNullException.ThrowIfNull(config);
        return new AdMobMediatorConfig
        {
            _Version = config._Version,
            _IsDisabled = config._IsDisabled,
            _Priority = config._Priority,
            _BannerConfig = config._BannerConfig,
            _ReConsentIntervalMinutes = config._ReConsentIntervalMinutes,
            _BannerData = Sample("6300978111", "2934735716"),
            _InterstitialData = Sample("1033173712", "4411468910"),
            _RewardedData = Sample("5224354917", "1712485313"),
            _AppOpenData = Sample("9257395921", "5662855259"),
            _MrecData = Sample("6300978111", "2934735716"),
        };

        static AdInfo Sample(string android, string ios) => new() { AndroidCode = SampleUnits + android, iOSCode = SampleUnits + ios };
    }
}

public sealed class CloudXMediatorConfig : AdMediatorConfig
{
    public string _AndroidAppKey = "";
    public string _IosAppKey = "";

    public override string MediatorID => "cloudx";

    public string AppKey => _AndroidAppKey;
}
