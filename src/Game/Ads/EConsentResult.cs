namespace Kestrelkit.Ads;

/// <summary>What came of asking whether advertisements may follow the player's habits.</summary>
public enum EConsentResult
{
    Accepted = 0,
    Rejected = 1,
    /// <summary>No law asks for it where the player lives.</summary>
    NotRequired = 2,
    Error = 3,
}
