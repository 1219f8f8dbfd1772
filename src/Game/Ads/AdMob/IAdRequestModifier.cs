namespace Kestrelkit.Ads;

/// <summary>Adds something to a request before it is sent.</summary>
public interface IAdRequestModifier
{
    void ModifyRequest(AdFormat format, AdMobRequest request);
}
