namespace Kestrelkit.Ads;

/// <summary>The ladders of price floors, one for each format and platform.</summary>
public sealed class AdKvpConfig : BaseRemoteConfig
{
    public PlatformKvpConfig Android = new();
    public PlatformKvpConfig iOS = new();
    public int CountryTimeoutSec = 5;
    public List<AdTimeout> AdTimeouts = [];

    /// <summary>Another number than the last one starts every ladder anew.</summary>
    public int ResetVersion;
}

public sealed class PlatformKvpConfig
{
    public int JsonVersion;
    public string BannerKey = "";
    public string IntKey = "";
    public string RewardedKey = "";
    public string MrecKey = "";
    public KvpModifiers[] Modifiers = [];
    public AdKeyValue[] BannerFloors = [];
    public AdKeyValue[] InterstitialFloors = [];
    public AdKeyValue[] RewardedFloors = [];
    public AdKeyValue[] MrecFloors = [];
}

/// <summary>One step of a ladder; the highest price comes first.</summary>
public sealed class AdKeyValue
{
    public int Value;
    public int Default;
    public int MaxRetries;
    public float Floor;
    public string[] Countries = [];
    public string[] CountryIgnore = [];
}

/// <summary>Moves the first step for some devices.</summary>
public sealed class KvpModifiers
{
    public string Type = "";
    public short Value;
    public string CompareValue = "";
}

/// <summary>Moves the step after some hours.</summary>
public sealed class AdTimeout
{
    public int TimeoutHours;
    public short FloorStep;
}
