namespace Tallowmere;

/// <summary>The player wants to watch a video for a reward. One of the callbacks answers.</summary>
/// <param name="Origin">Where the reward was offered.</param>
/// <param name="OnShowed">It was watched.</param>
/// <param name="OnCancelled">It ended early, or failed.</param>
/// <param name="OnNoRewarded">There is none.</param>
public readonly record struct RequestRewardedEvent(string Origin, Action? OnShowed, Action? OnCancelled, Action? OnNoRewarded, Action? OnNoInternet) : IFluxEvent;

/// <summary>A full page may be shown between two levels.</summary>
/// <param name="Mode">What was played.</param>
/// <param name="Callback">Is called in any case, at once when nothing is shown.</param>
public readonly record struct RequestInterstitialEvent(GameMode Mode, Action<AdShowResult>? Callback, bool ForceShow) : IFluxEvent;

/// <summary>There is room for a banner at the bottom of the window.</summary>
public readonly record struct RequestBannerEvent : IFluxEvent;
