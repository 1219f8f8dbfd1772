namespace Tallowmere.ZozeVezari;

/// <summary>The records and the game store are there, so the coin booster can look at them.</summary>
public readonly record struct InitializeCoinBoosterEvent : IFluxEvent;

/// <summary>Coins shall count twice for so many seconds, or for so many more.</summary>
public readonly record struct ActivateCoinBoosterEvent(float DurationSeconds, AnalyticsManager.COIN_BOOSTER_SOURCE Source) : IFluxEvent;

/// <summary>Coins count twice until a moment, in ticks of local time.</summary>
public readonly record struct CoinBoosterActivatedEvent(long DeadlineTicks) : IFluxEvent;

/// <summary>Coins no longer count twice.</summary>
public readonly record struct CoinBoosterExpiredEvent : IFluxEvent;
