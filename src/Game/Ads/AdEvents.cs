namespace Tallowmere;

/// <summary>A full page may be shown between two levels.</summary>
/// <param name="Mode">What was played.</param>
/// <param name="Callback">Is called once in any case, at once when nothing is shown. Only who accepts one of the game's own invitations goes there instead.</param>
/// <param name="ForceShow">Whatever the rules say.</param>
public readonly record struct RequestInterstitialEvent(GameMode Mode, Action<AdShowResult>? Callback, bool ForceShow) : IFluxEvent;

/// <summary>The player wants to watch a video for a reward. One of the callbacks answers.</summary>
/// <param name="Origin">Where the reward was offered.</param>
/// <param name="OnShowed">It was watched.</param>
/// <param name="OnCancelled">It ended early, or failed.</param>
/// <param name="OnNoRewarded">There is none.</param>
public readonly record struct RequestRewardedEvent(string Origin, Action? OnShowed, Action? OnCancelled, Action? OnNoRewarded, Action? OnNoInternet) : IFluxEvent;

/// <summary>An advertisement is wanted while the game opens, or comes back.</summary>
public readonly record struct RequestAppOpenEvent(bool FromAppStart) : IFluxEvent;

/// <summary>There is room for a banner at the bottom of the window.</summary>
public readonly record struct RequestBannerEvent : IFluxEvent;

public readonly record struct RequestHideBannerEvent : IFluxEvent;

/// <summary>The player shall see no more advertisements, except those that they ask for.</summary>
public readonly record struct RequestRemoveAdsEvent : IFluxEvent;

/// <summary>The way to the next level is free again, with or without an advertisement.</summary>
public readonly record struct AdInterstitialWatchedEvent : IFluxEvent;

public readonly record struct AdInterstitialFailedEvent : IFluxEvent;

public readonly record struct AdRewardedWatchedEvent : IFluxEvent;

/// <summary>One is being shown while the game opens, or comes back.</summary>
public readonly record struct AdAppOpenWatchedEvent : IFluxEvent;
