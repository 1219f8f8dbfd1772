namespace ZuzoroRividaDuv;

/// <summary>Base of payloads that carry a version: only values of the default's version are taken.</summary>
public abstract class VersionedData
{
    public int _Version;

    public int Version => _Version;
}

/// <summary>Base of versioned settings from outside.</summary>
public abstract class BaseRemoteConfig : VersionedData;

/// <summary>Base of versioned data of the player.</summary>
public abstract class BaseLocalData : VersionedData;
