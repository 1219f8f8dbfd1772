namespace Tallowmere;

/// <summary>What a screen with gifts hands back when it has gone: whoever opened it gives them to the player.</summary>
public sealed class ScreenPopData(List<RewardElement>? rewards = null, bool sawRewarded = false, bool runButtonAnimations = false)
{
    public List<RewardElement> Rewards { get; } = rewards ?? [];

    /// <summary>The player watched a video there.</summary>
    public bool SawRewarded { get; } = sawRewarded;

    /// <summary>It is the moment for the buttons to move.</summary>
    public bool RunButtonAnimations { get; } = runButtonAnimations;
}
