namespace Kestrelkit.Ads;

/// <summary>An advertisement that has been loaded and could be shown.</summary>
/// <param name="EstimatedValue">What showing it should bring, on a scale that all mediators share.</param>
/// <param name="LoadTimestampMs">When it was loaded, in Unix milliseconds.</param>
/// <param name="AdInstanceId">Belongs to this one alone.</param>
/// <param name="Priority">The lowest comes first. 0 and less is none, and comes last.</param>
public sealed record AdOpportunity(
    string MediatorId, AdFormat Format, string PlacementId, float EstimatedValue, long LoadTimestampMs, string AdInstanceId, int Priority)
{
    public AdOpportunity WithPriority(int priority) => this with { Priority = priority };
}
