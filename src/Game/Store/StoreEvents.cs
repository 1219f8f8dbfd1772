namespace Tallowmere.ZozeVezari;

/// <summary>The game has started: its levels are known, and the first screen is about to open.</summary>
public readonly record struct GameSceneOpenEvent : IFluxEvent;

/// <summary>A hint was refused: it can't help now, or there are too few coins.</summary>
/// <param name="TypeStr">Its name in the blocks and quote modes; null for the hints of the search board.</param>
/// <param name="Type">Its kind on the search board.</param>
public readonly record struct HintFailedEvent(string? TypeStr, HintType Type) : IFluxEvent;

/// <summary>The challenge of another day has begun: nothing of it is won yet.</summary>
public readonly record struct NewDayEvent : IFluxEvent;

/// <summary>The daily gifts have moved on.</summary>
/// <param name="Reset">Back to the first, since the player stayed away too long.</param>
public readonly record struct DailyRewardChangeEvent(bool Reset) : IFluxEvent;

/// <summary>The button that pays for watching a video may be offered again.</summary>
public readonly record struct RewardedAvailableEvent : IFluxEvent;

/// <summary>The player has invited a friend.</summary>
public readonly record struct InviteFriendEvent : IFluxEvent;

/// <summary>Progress from another machine was taken over.</summary>
public readonly record struct BackupLoadedEvent : IFluxEvent;
