namespace Tallowmere.ZozeVezari;

/// <summary>A level of the campaign shall start.</summary>
/// <param name="Index">Its number, from 1.</param>
public readonly record struct StartCampaignGameEvent(int Index, StartGameMode GameMode) : IFluxEvent;

/// <summary>A level against the clock shall start.</summary>
/// <param name="Index">Its number among the timed levels, from 1.</param>
public readonly record struct StartSearchCompetitiveGameEvent(int Index, StartGameMode GameMode) : IFluxEvent;

/// <summary>A level of the daily challenge shall start.</summary>
public readonly record struct StartDailyGameEvent(DailyLevel? Level, StartGameMode GameMode) : IFluxEvent;

/// <summary>A blocks level shall start.</summary>
/// <param name="Index">The number of its floor.</param>
public readonly record struct StartBlocksCampaignGameEvent(int Index, StartGameMode GameMode) : IFluxEvent;

/// <summary>A saying shall be put together by dragging its words.</summary>
public readonly record struct StartShuffleQuotesGameEvent(int Index, StartGameMode GameMode) : IFluxEvent;

/// <summary>The words of a saying shall be searched for.</summary>
public readonly record struct StartSearchQuotesGameEvent(int Index, StartGameMode GameMode) : IFluxEvent;

/// <summary>A saying shall be played as blocks.</summary>
public readonly record struct StartBlocksQuotesGameEvent(int Index, StartGameMode GameMode) : IFluxEvent;

/// <summary>A saying shall be played on the letter wheel.</summary>
public readonly record struct StartConnectQuotesGameEvent(int Index, StartGameMode GameMode) : IFluxEvent;

/// <summary>The player wants to see the daily challenge.</summary>
public readonly record struct OpenDailyChallengeEvent : IFluxEvent;
