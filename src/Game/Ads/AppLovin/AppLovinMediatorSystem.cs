namespace Kestrelkit.Ads;

/// <summary>
/// A third source of advertisements. It has a name and a place in the reports, but no formats to offer yet, so the game doesn't ask it.
/// </summary>
public sealed class AppLovinMediatorSystem(AppLovinMediatorConfig config) : BaseMediatorSystem(config)
{
    public override string MediatorID => _Config.MediatorID;

    protected override void InitializeSdk() { }

    protected override BaseFormatHandler? CreateHandler(AdFormat format) => null;
}

public sealed class AppLovinMediatorConfig : AdMediatorConfig
{
    public string _SdkKey = "";

    public override string MediatorID => "applovin_max";
}
