namespace Tallowmere;

/// <summary>One thing of a gift. Watching a video can make it more.</summary>
public sealed class RewardElement
{
    public RewardType Type { get; set; }
    public int Amount { get; set; }
}
