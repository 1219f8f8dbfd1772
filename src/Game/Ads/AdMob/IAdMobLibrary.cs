using System.Numerics;

namespace Kestrelkit.Ads;

/// <summary>The library behind <see cref="AdMobMediatorSystem"/>. It calls back on the main thread.</summary>
public interface IAdMobLibrary
{
    void Initialize();

    /// <summary>Asks for one that fills the screen. The answer is an advertisement, or what went wrong.</summary>
    void Load(AdFormat format, string adUnit, AdMobRequest request, Action<IAdMobAd?, AdMobError?> onAnswer);

    /// <summary>Makes room for a banner. It stays empty and unseen until it has loaded something.</summary>
    IAdMobView CreateBanner(string adUnit, BannerType type, BannerPosition position);

    /// <summary>Makes room for a medium rectangle, out of sight.</summary>
    IAdMobView CreateMrec(string adUnit);

    /// <summary>Passes the player's choice on to the networks behind the library.</summary>
    void SetConsent(string key, bool isGiven);
}

/// <summary>What is asked for, beside the ad unit.</summary>
public sealed class AdMobRequest
{
    /// <summary>Told to whoever may want to buy the place.</summary>
    public Dictionary<string, string> CustomTargeting { get; } = [];

    public Dictionary<string, string> Extras { get; } = [];
}

public sealed record AdMobError(int Code, string? Message);

/// <param name="Micros">Millionths of the currency.</param>
/// <param name="Precision">How exact the sum is, from 0 to 3.</param>
public sealed record AdMobPayment(long Micros, string Currency, int Precision);

/// <summary>What both kinds of advertisements tell of themselves.</summary>
public interface IAdMobContent
{
    event Action<AdMobPayment>? Paid;

    event Action? Clicked;

    /// <summary>Which network has filled it, empty when nobody knows.</summary>
    string Network { get; }

    string ResponseId { get; }

    void Show();

    void Destroy();
}

public interface IAdMobAd : IAdMobContent
{
    event Action? Closed;

    event Action<AdMobError>? Failed;

    event Action? RewardEarned;

    bool CanShow { get; }
}

public interface IAdMobView : IAdMobContent
{
    event Action? Loaded;

    event Action<AdMobError?>? LoadFailed;

    Vector2 SizePixels { get; }

    void Load(AdMobRequest request);

    void Hide();

    void MoveTo(MrecPlacement placement);
}
