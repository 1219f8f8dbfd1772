namespace Kestrelkit.Ads;

/// <summary>
/// The outside libraries that deliver advertisements, and those of partners. A game without any has stand-ins that never deliver one, unless
/// the player's settings ask for test advertisements.
/// </summary>
public sealed class AdLibraries
{
    public AdLibraries()
    {
        if (TestAdvertisements.Read(App.Current) is not { } wish)
            return;
        var stage = new TestStage(wish);
        (AdMob, CloudX, Consent) = (new TestAdMob(stage), new TestCloudX(stage), new TestConsent());
    }

    public static AdLibraries Here => App.Current.Own<AdLibraries>();

    public IAdMobLibrary AdMob { get; set; } = new NoAdMob();

    public ICloudXLibrary CloudX { get; set; } = new NoCloudX();

    public IAdWatch Watch { get; set; } = new NoAdWatch();

    public IFacebookLibrary Facebook { get; set; } = new LocalFacebook();

    public IConsentLibrary Consent { get; set; } = new NoConsentNeeded();
}
