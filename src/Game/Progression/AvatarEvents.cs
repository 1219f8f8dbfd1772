namespace Tallowmere;

/// <summary>The last word for an avatar was found.</summary>
/// <param name="NewUnlockAvatar">The one that comes next; none after the last.</param>
/// <param name="PreviousUnlockedCount">How many had been won before.</param>
public readonly record struct AvatarRewardUnlockedEvent(
    AvatarEnum UnlockedAvatar, AvatarEnum NewUnlockAvatar, int PreviousUnlockedCount) : IFluxEvent;

/// <summary>The won avatar has been shown, and the next one takes its place.</summary>
public readonly record struct UpdateMainAvatarEvent : IFluxEvent;
