namespace Kestrelkit.Ads;

/// <summary>Knows which advertisement can be shown. When one is shown is decided elsewhere.</summary>
public interface IAdsManager
{
    bool IsInitialized { get; }

    /// <summary>Lets advertisements of a format be requested, or not.</summary>
    void SetFormatEnabled(AdFormat format, bool enabled);

    bool IsAdReady(AdFormat format);

    AdState GetAdState(AdFormat format);
}
