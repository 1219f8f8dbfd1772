namespace Kestrelkit.Ads;

/// <summary>The outside libraries that deliver advertisements. A game without any has stand-ins that never have one.</summary>
public sealed class AdLibraries
{
    public static AdLibraries Here => App.Current.Own<AdLibraries>();

    public IAdMobLibrary AdMob { get; set; } = new NoAdMob();

    public ICloudXLibrary CloudX { get; set; } = new NoCloudX();

    public IAdWatch Watch { get; set; } = new NoAdWatch();

    public IConsentLibrary Consent { get; set; } = new NoConsentNeeded();
}
