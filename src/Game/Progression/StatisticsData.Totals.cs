namespace Tallowmere;

// How the totals are drawn from the list of finished levels.
public sealed partial class StatisticsData
{
    /// <summary>Counts a launch of the game.</summary>
    public void Initialize()
    {
        _Records ??= [];
        _TotalSessions++;
    }

    /// <summary>Forgets every level. Launches and advertisements stay counted.</summary>
    public void Reset()
    {
        _Records.Clear();
        UpdateStats();
    }

    /// <summary>Draws all totals anew from the finished levels.</summary>
    public void UpdateStats()
    {
        ResetCounters();
        var winTime = 0L;
        foreach (var record in _Records)
        {
            _TotalGamesPlayed++;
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
        if (_Records.Count > 0)
            _AvgWinTime = (int)(winTime / _Records.Count);
    }

    public void ResetCounters()
    {
        _GamesWon = [0, 0];
        _GamesLost = [0, 0];
        _GamesWonCategory = [];
        _GamesLostCategory = [];
        _TotalGamesPlayed = _TotalGamesWon = _TotalGamesLost = 0;
        _TotalCampaignGamesPlayed = _TotalCompetitiveGamesPlayed = _TotalBlocksGamesPlayed = _TotalConnectGamesPlayed = 0;
        _TotalShuffleGamesPlayed = _TotalBlocksQuotesGamesPlayed = _TotalSearchQuotesGamesPlayed = 0;
        _TotalCampaignGamesWon = _TotalCompetitiveGamesWon = _TotalBlocksGamesWon = _TotalConnectGamesWon = 0;
        _TotalShuffleGamesWon = _TotalBlocksQuotesGamesWon = _TotalSearchQuotesGamesWon = 0;
        _ShortestWinTime = _LongestWinTime = _AvgWinTime = _WinsWithoutHelp = 0;
        _CurWinStreak = _CurLossStreak = _LongestWinStreak = 0;
    }

    public bool HasEverUsedSearchHint(HintType hintType) => _Records.Exists(record => hintType switch
    {
        HintType.Letter => record.hintLetter,
        HintType.Fan => record.hintFan,
        HintType.Bomb => record.hintBomb,
        HintType.Rotate => record.hintRotate,
        _ => 0,
    } > 0);

    private void CountWin(GameRecord record)
    {
        _ShortestWinTime = _TotalGamesWon == 0 ? record.time : Math.Min(_ShortestWinTime, record.time);
        _LongestWinTime = Math.Max(_LongestWinTime, record.time);
        _TotalGamesWon++;
        _GamesWon.Add(1);
        CountCategory(_GamesWonCategory, record.categoryID);
        if (record is { hintLetter: 0, hintBomb: 0, hintFan: 0, hintRotate: 0 })
            _WinsWithoutHelp++;
        _CurLossStreak = 0;
        _LongestWinStreak = Math.Max(_LongestWinStreak, ++_CurWinStreak);
    }

    private void CountLoss(GameRecord record)
    {
        _TotalGamesLost++;
        _GamesLost.Add(1);
        CountCategory(_GamesLostCategory, record.categoryID);
        _CurWinStreak = 0;
        _CurLossStreak++;
    }

    private void CountMode(GameMode mode, int won)
    {
        switch (mode)
        {
            case GameMode.SearchCampaign:
                _TotalCampaignGamesPlayed++;
                _TotalCampaignGamesWon += won;
                break;
            case GameMode.SearchCompetitive:
                _TotalCompetitiveGamesPlayed++;
                _TotalCompetitiveGamesWon += won;
                break;
            case GameMode.BlocksCampaign:
                _TotalBlocksGamesPlayed++;
                _TotalBlocksGamesWon += won;
                break;
            case GameMode.Connect:
                _TotalConnectGamesPlayed++;
                _TotalConnectGamesWon += won;
                break;
            case GameMode.Draggable:
                _TotalShuffleGamesPlayed++;
                _TotalShuffleGamesWon += won;
                break;
            case GameMode.BlocksQuotes:
                _TotalBlocksQuotesGamesPlayed++;
                _TotalBlocksQuotesGamesWon += won;
                break;
            case GameMode.SearchQuotes:
                _TotalSearchQuotesGamesPlayed++;
                _TotalSearchQuotesGamesWon += won;
                break;
        }
    }

    private static void CountCategory(Dictionary<string, int> games, string? category)
    {
        if (!string.IsNullOrEmpty(category))
            games[category] = games.GetValueOrDefault(category) + 1;
    }
}
