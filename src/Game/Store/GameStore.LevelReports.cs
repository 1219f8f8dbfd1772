using System.Globalization;

namespace Tallowmere.ZozeVezari;

// What the diary hears of the levels: that they begin, that they are won, and how often.
public sealed partial class GameStore
{
    /// <summary>Numbers of won levels that are worth a word, the rarest first.</summary>
    private static readonly int[] Milestones = [50, 20, 10, 5, 3];

    /// <summary>Reports that the level in play has begun.</summary>
    public void LogGameStartEvents()
    {
        var mode = GetCurrentGameMode();
        AnalyticsManager.LogGameStarted(
            mode, GetAnalyticsLevelId(InSearchHiddenPhraseMode), GetDifficultyDelta(), CoinBoosterStore.Instance.IsActive, InSearchHiddenPhraseMode);
        AnalyticsManager.SetCustomKey("mode", mode.ToString());
    }

    /// <summary>Names the level in play in reports.</summary>
    public string GetAnalyticsLevelId(bool isDailyQuote) =>
        (isDailyQuote ? DailyGameManager.GetPhraseId() : GetCurrentLevelIndex()).ToString(CultureInfo.InvariantCulture);

    private void LogGameWonEvents(WonLevel won)
    {
        LogMilestone();
        if (!InDailyMode)
            GameScoreService.LogGameScore(Record, _DifficultyDeltaForScore);
        var id = GetAnalyticsLevelId(InSearchHiddenPhraseMode);
        AnalyticsManager.LogGameWon(
            won.mode, id, won.time, $"{id}: {Record.GetInvalidWordsString()}",
            InTimedSearchMode && InDailyMode && DailyGameManager.UsedExtraTime, _DifficultyDeltaForScore, CoinBoosterStore.Instance.IsActive,
            InSearchCampaignMode ? Vor.DynamicDifficultyData.GetState(ConfigData.LanguageOfPlay)?.TotalLevelsAtCurrentDelta ?? 0 : 0,
            InSearchHiddenPhraseMode);
        if (!InSearchCampaignMode || won.isReplay)
            return;
        AnalyticsManager.LogReachedLevel(won.level + 1);
        if (EndsCategory(won))
            AnalyticsManager.LogCategoryCompleted(GetSubChapterForLevel(won.level)!.ID);
    }

    private void LogMilestone()
    {
        var wins = Vor.StatisticsData;
        var (name, count) = GetCurrentGameMode() switch
        {
            GameMode.BlocksCampaign => ("BLOCKS", wins.TotalBlocksGamesWon),
            GameMode.Connect => ("NEW_MODE_CONNECT", wins.TotalConnectGamesWon),
            GameMode.Draggable => ("NEW_MODE_DRAG", wins.TotalShuffleGamesWon),
            GameMode.BlocksQuotes => ("NEW_MODE_BLOCKS", wins.TotalBlocksQuotesGamesWon),
            GameMode.SearchQuotes => ("NEW_MODE_SEARCH", wins.TotalSearchQuotesGamesWon),
            _ => ("", 0),
        };
        var reached = count > 0 ? Array.Find(Milestones, milestone => count % milestone == 0) : 0;
        if (reached > 0)
            AnalyticsManager.LogEvent(Enum.Parse<AnalyticsEvent>(string.Create(CultureInfo.InvariantCulture, $"{name}_{reached}_GAMES_WON")));
    }
}
