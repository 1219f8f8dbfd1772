/*
 * Keeps one list per format, which Register fills and GetBestCandidate searches anew on each call.
 * Entries leave by id, by mediator or by format; choosing one doesn't remove it, so the caller has
 * to.
 */
namespace Kestrelkit.Ads;

/// <summary>Holds at most one offer of each mediator for a format. A newer one takes the place of the older.</summary>
public sealed class AdAuctionSystem : IAdAuctionSystem
{
    private readonly Dictionary<AdFormat, List<AdOpportunity>> _Candidates = [];

    public AdAuctionSystem()
    {
        // The lists are made up front, so the other methods look them up without a check. A format
        // outside AdFormats.All would throw there.
        foreach (var format in AdFormats.All)
            _Candidates[format] = new List<AdOpportunity>(4);
    }

    public void Register(AdOpportunity? opportunity)
    {
        if (opportunity == null)
            return;
        var candidates = _Candidates[opportunity.Format];
        // The same id again changes nothing. A new id from a known mediator takes over the old
        // place in the list, which matters when values are equal.
        var place = candidates.FindIndex(it => it.AdInstanceId == opportunity.AdInstanceId || it.MediatorId == opportunity.MediatorId);
        if (place < 0)
            candidates.Add(opportunity);
        else if (candidates[place].AdInstanceId != opportunity.AdInstanceId)
            candidates[place] = opportunity;
    }

    public void Remove(string adInstanceId)
    {
        foreach (var format in AdFormats.All)
        {
            if (_Candidates[format].RemoveAll(it => it.AdInstanceId == adInstanceId) > 0)
                return;
        }
    }

    public void RemoveAllForMediator(string mediatorId)
    {
        foreach (var candidates in _Candidates.Values)
            candidates.RemoveAll(it => it.MediatorId == mediatorId);
    }

    /// <summary>Among those of the first rank, the one that brings most; the earlier one of equals.</summary>
    public AdOpportunity? GetBestCandidate(AdFormat format)
    {
        var candidates = _Candidates[format];
        // Finds the lowest priority above 0. With priorities 0, 2 and 1 the rank is 1, and only
        // that one competes, whatever the others would bring. If none is above 0, the rank stays 0
        // and all compete by value.
        var rank = 0;
        foreach (var candidate in candidates)
        {
            if (candidate.Priority > 0 && (rank == 0 || candidate.Priority < rank))
                rank = candidate.Priority;
        }
        AdOpportunity? best = null;
        foreach (var candidate in candidates)
        {
            if ((rank == 0 || candidate.Priority == rank) && (best == null || candidate.EstimatedValue > best.EstimatedValue))
                best = candidate;
        }
        return best;
    }

    public bool HasCandidate(AdFormat format) => _Candidates[format].Count > 0;

    /// <summary>
    /// This is the live list, not a copy, so a later Register or Remove shows in it and would break
    /// a running foreach.
    /// </summary>
    public IReadOnlyList<AdOpportunity> GetCandidates(AdFormat format) => _Candidates[format];

    public void ClearFormat(AdFormat format) => _Candidates[format].Clear();

    public void Clear()
    {
        foreach (var candidates in _Candidates.Values)
            candidates.Clear();
    }
}
