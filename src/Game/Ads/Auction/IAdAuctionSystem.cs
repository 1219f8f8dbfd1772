namespace Kestrelkit.Ads;

/// <summary>Keeps what has been loaded, and knows which to show first.</summary>
public interface IAdAuctionSystem
{
    void Register(AdOpportunity? opportunity);

    void Remove(string adInstanceId);

    void RemoveAllForMediator(string mediatorId);

    AdOpportunity? GetBestCandidate(AdFormat format);

    bool HasCandidate(AdFormat format);

    /// <summary>All of a format, in the order in which they came.</summary>
    IReadOnlyList<AdOpportunity> GetCandidates(AdFormat format);

    void ClearFormat(AdFormat format);

    void Clear();
}
