namespace Kestrelkit.Ads;

/// <summary>What the watch has found in an advertisement.</summary>
public sealed record AdIncident(
    AdFormat Format, string AdUnit, string Network, string CreativeId, IReadOnlyList<string> BlockReasons, IReadOnlyList<string> ReportReasons, string Result);

/// <summary>The library that looks into advertisements while they are shown. It calls back on the main thread.</summary>
public interface IAdWatch
{
    /// <summary>With what went wrong, or empty.</summary>
    event Action<string>? Initialized;

    event Action<AdIncident>? Incident;

    event Action<AdIncident>? Blocked;

    void Start(string key, bool muteSounds, int secondsAllowed);

    void Watch(AdFormat format, string adUnit);

    void Unwatch(AdFormat format, string adUnit);

    bool IsBlocked(string adUnit);
}

/// <summary>Nothing is shown, so there is nothing to look into.</summary>
internal sealed class NoAdWatch : IAdWatch
{
    public event Action<string>? Initialized { add { } remove { } }
    public event Action<AdIncident>? Incident { add { } remove { } }
    public event Action<AdIncident>? Blocked { add { } remove { } }

    public void Start(string key, bool muteSounds, int secondsAllowed) { }

    public void Watch(AdFormat format, string adUnit) { }

    public void Unwatch(AdFormat format, string adUnit) { }

    public bool IsBlocked(string adUnit) => false;
}
