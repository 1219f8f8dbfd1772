namespace Tallowmere.Essentials;

/// <summary>The least number of sessions and the least level from which something is offered.</summary>
[Serializable]
public sealed class AvailabilityConditions
{
    public int session;
    public int levels;
}
