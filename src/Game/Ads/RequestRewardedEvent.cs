namespace Tallowmere;

/// <summary>The player wants to watch a video for a reward. One of the callbacks answers.</summary>
/// <param name="Origin">Where the reward was offered.</param>
/// <param name="OnShowed">It was watched.</param>
/// <param name="OnCancelled">It ended early, or failed.</param>
/// <param name="OnNoRewarded">There is none.</param>
public readonly record struct RequestRewardedEvent(string Origin, Action? OnShowed, Action? OnCancelled, Action? OnNoRewarded, Action? OnNoInternet) : IFluxEvent;
