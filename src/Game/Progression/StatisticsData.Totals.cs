/*
 * Rebuilds the totals by replaying the whole list of finished levels, rather than adjusting them
 * one by one. UpdateStats clears the counters, then sends each record through CountMode and either
 * CountWin or CountLoss. The streaks depend on the records being in order, oldest first.
 * StatisticsStore calls UpdateStats at launch and again after each finished level.
 */
namespace Tallowmere;

// How the totals are drawn from the list of finished levels.
public sealed partial class StatisticsData
{
    /// <summary>Counts a launch of the game.</summary>
    public void Initialize()
    {
        // The other methods use the list without a null check, so a missing one becomes empty
        // here.
        Records ??= [];
        TotalSessions++;
    }

    /// <summary>Forgets every level. Launches and advertisements stay counted.</summary>
    public void Reset()
    {
        Records.Clear();
        UpdateStats();
    }

    /// <summary>Draws all totals anew from the finished levels.</summary>
    public void UpdateStats()
    {
        // The counters below only add up, so without this a second call would count every level
        // twice.
        ResetCounters();
        // A long, since the sum of many times in milliseconds can outgrow an int.
        var winTime = 0L;
        foreach (var record in Records)
        {
            TotalGamesPlayed++;
            CountMode(record.gameMode, record.success ? 1 : 0);
            if (record.success)
            {
                CountWin(record);
                winTime += record.time;
            }
            else
            {
                CountLoss(record);
            }
        }
        // Lost levels take part in the average, though not with their time.
        if (Records.Count > 0)
            AvgWinTime = (int)(winTime / Records.Count);
    }

    /// <summary>
    /// Clears only what the records can restore. Launches and advertisements have no record to be
    /// counted from, so they are left alone.
    /// </summary>
    public void ResetCounters()
    {
        // The two leading zeros make the list's count the number of wins plus 2.
        GamesWon = [0, 0];
        GamesLost = [0, 0];
        GamesWonCategory = [];
        GamesLostCategory = [];
        TotalGamesPlayed = TotalGamesWon = TotalGamesLost = 0;
        TotalCampaignGamesPlayed = TotalCompetitiveGamesPlayed = TotalBlocksGamesPlayed = TotalConnectGamesPlayed = 0;
        TotalShuffleGamesPlayed = TotalBlocksQuotesGamesPlayed = TotalSearchQuotesGamesPlayed = 0;
        TotalCampaignGamesWon = TotalCompetitiveGamesWon = TotalBlocksGamesWon = TotalConnectGamesWon = 0;
        TotalShuffleGamesWon = TotalBlocksQuotesGamesWon = TotalSearchQuotesGamesWon = 0;
        ShortestWinTime = LongestWinTime = AvgWinTime = WinsWithoutHelp = 0;
        CurWinStreak = CurLossStreak = LongestWinStreak = 0;
    }

    /// <summary>
    /// A hint type without a case yields 0 for every record, and so the answer is false.
    /// </summary>
    public bool HasEverUsedSearchHint(HintType hintType) => Records.Exists(record => hintType switch
    {
        HintType.Letter => record.hintLetter,
        HintType.Fan => record.hintFan,
        HintType.Bomb => record.hintBomb,
        HintType.Rotate => record.hintRotate,
        _ => 0,
    } > 0);

    private void CountWin(GameRecord record)
    {
        // Must run before TotalGamesWon goes up, since 0 marks the first win. Taking the minimum
        // at once would keep the cleared 0 forever.
        ShortestWinTime = TotalGamesWon == 0 ? record.time : Math.Min(ShortestWinTime, record.time);
        LongestWinTime = Math.Max(LongestWinTime, record.time);
        TotalGamesWon++;
        GamesWon.Add(1);
        CountCategory(GamesWonCategory, record.categoryID);
        if (record is { hintLetter: 0, hintBomb: 0, hintFan: 0, hintRotate: 0 })
            WinsWithoutHelp++;
        CurLossStreak = 0;
        // The streak grows before it is compared. Win, win, loss, win takes CurWinStreak through
        // 1, 2, 0, 1 and leaves the longest at 2.
        LongestWinStreak = Math.Max(LongestWinStreak, ++CurWinStreak);
    }

    private void CountLoss(GameRecord record)
    {
        TotalGamesLost++;
        GamesLost.Add(1);
        CountCategory(GamesLostCategory, record.categoryID);
        CurWinStreak = 0;
        CurLossStreak++;
    }

    private void CountMode(GameMode mode, int won)
    {
        // A mode not listed here still counts in the overall totals.
        switch (mode)
        {
            case GameMode.SearchCampaign:
                TotalCampaignGamesPlayed++;
                TotalCampaignGamesWon += won;
                break;
            case GameMode.SearchCompetitive:
                TotalCompetitiveGamesPlayed++;
                TotalCompetitiveGamesWon += won;
                break;
            case GameMode.BlocksCampaign:
                TotalBlocksGamesPlayed++;
                TotalBlocksGamesWon += won;
                break;
            case GameMode.Connect:
                TotalConnectGamesPlayed++;
                TotalConnectGamesWon += won;
                break;
            case GameMode.Draggable:
                TotalShuffleGamesPlayed++;
                TotalShuffleGamesWon += won;
                break;
            case GameMode.BlocksQuotes:
                TotalBlocksQuotesGamesPlayed++;
                TotalBlocksQuotesGamesWon += won;
                break;
            case GameMode.SearchQuotes:
                TotalSearchQuotesGamesPlayed++;
                TotalSearchQuotesGamesWon += won;
                break;
        }
    }

    private static void CountCategory(Dictionary<string, int> games, string? category)
    {
        // A null key would throw. Levels without a category are skipped, so the categories can add
        // up to less than the total.
        if (!string.IsNullOrEmpty(category))
            games[category] = games.GetValueOrDefault(category) + 1;
    }
}
