namespace Tallowmere;

/// <summary>What is known of the way to the internet.</summary>
public enum ConnectionStatus
{
    /// <summary>Nobody answers.</summary>
    Offline,
    /// <summary>Nobody has been asked yet, or there is nobody to ask.</summary>
    PendingVerification,
    /// <summary>The question itself can't be asked.</summary>
    Error,
    /// <summary>Someone else answers, such as a hotel's welcome page.</summary>
    Mismatch,
    NetVerified,
}
