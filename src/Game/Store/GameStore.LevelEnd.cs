namespace Tallowmere.ZozeVezari;

// How a level ends. A win counts from its last word, once, whatever ends the game then: the celebration, the way home, the next level, or
// the closed window. After a kill the next start finds it in the player's record.
public sealed partial class GameStore
{
    private readonly RoutineSlot _FinishGameTask = new();
    private int _DifficultyDeltaForScore;

    /// <summary>The level that was won last in this run.</summary>
    public WonLevel? LastWin { get; private set; }

    /// <summary>The points that its speed brought besides.</summary>
    public int LastSpeedBonus { get; private set; }

    /// <summary>How much harder than usual the last finished level was.</summary>
    public int GetDifficultyDeltaForLastScore() => _DifficultyDeltaForScore;

    /// <summary>The board has celebrated: the level ends.</summary>
    public void FinishGame() => Run(_FinishGameTask, FinishNextFrame());

    /// <summary>Registers a level whose words are all found before it is left. False when there is none.</summary>
    public bool TryFinalizeCompletedGameBeforeExitToHome()
    {
        if (!InGameMode || !CurrentGameManager!.IsLevelCompleted || Vor.UserData.WonLevel is not { } won)
            return false;
        PauseTime(PauseReason.Ended);
        CurrentGameManager.ActiveGameState = GameState.Finishing;
        RegisterWin(won);
        PayOwed(OwedFor.Level);
        return true;
    }

    /// <summary>The number that the end of a level shows.</summary>
    public int GetCurrentLevelIndexOnFinish() => InDailyMode ? GetCurrentLevelIndex() + 1 : GetCurrentLevelIndex();

    private IEnumerator<Wait> FinishNextFrame()
    {
        IsCorrectWordAnimationPlaying = false;
        yield return Wait.Frame;
        // The player may have left while the board celebrated: then the win is registered already.
        if (!InGameMode)
            yield break;
        var won = Vor.UserData.WonLevel ?? DescribeWin();
        var level = GetCurrentLevelIndexOnFinish();
        RegisterWin(won);
        UIManager.Instance.QueuePopTo(GetCurrentExpectedGameScreen(), include: true, instant: true);
        yield return Wait.Seconds(Constants.DefaultDelay);
        UIManager.Instance.QueuePush(ScreenIDs.FINISH_SCREEN, new UIScreen.Data((Constants.DataValue, level), (Constants.DataGameReplayed, won.isReplay)));
    }

    private WonLevel DescribeWin() => new()
    {
        mode = GetCurrentGameMode(),
        level = GetCurrentLevelIndex(),
        boardID = CurrentGameManager?.CurrentBoard?.ID ?? GetCurrentBoardID(),
        language = ConfigData.LanguageOfPlay,
        time = GetPlayedTime(),
        timeBefore = SearchCompetitiveGameManager.PlayedTime,
        day = GameDay.Today.Ticks,
        gamesPlayed = Vor.StatisticsData.Records.Count,
        isReplay = InSearchCampaignMode
            ? SearchCampaignGameManager.LastCompletedLevelNumber >= GetCurrentLevelIndex()
            : InDailyMode && !InSearchHiddenPhraseMode && DailyGameManager.IsCurrentLevelSolved(),
    };

    /// <summary>
    /// Tells everyone that the level is won, and then lets it count. All of that is one frame's work, so the disk holds all of it or nothing.
    /// </summary>
    private void RegisterWin(WonLevel won) => PlayingIn(won.language, () => CountWin(won));

    private void CountWin(WonLevel won)
    {
        _DifficultyDeltaForScore = GetDifficultyDelta();
        _HasShownTimeLeftWarning = false;
        // Whoever fails at hearing of a win must not cost the player the win.
        App.Guard(() => Dispatcher.Dispatch(new GameFinishEvent(
            won.mode, won.level, won.time, won.boardID, Success: true, _DifficultyDeltaForScore)), this);

        Record.UpdateRecordPoints();
        Record.points = GetPoints();
        OweRewards(won);
        var isKeptForMap = !won.isReplay && IsMedalWaitingOnMap(won);
        if (isKeptForMap)
            SetPendingMapExtraRadiancePoints(GetMapExtraRadiancePoints() + Record.points);
        var countsNow = !won.isReplay && !isKeptForMap;
        // The other modes keep their levels elsewhere, under numbers that the boards have too.
        Vor.UserData.RegisterGameSuccess(InSearchMode ? won.boardID : "", Record.points, countsNow);
        Vor.UserData.WonLevel = null;
        if (countsNow)
            BrainLogicStore.Instance.OnGamePointsAdded(Record.points);
        CurrentGameManager!.OnGameFinished(true, won.boardID, won.time);
        LastWin = won;
        LastSpeedBonus = InSearchCompetitiveMode && SearchCompetitiveGameManager.CanAwardSpeedBonus() ? SearchCompetitiveGameManager.GetSpeedBonusPoints() : 0;
        AddPoints(LastSpeedBonus);
        App.Guard(() => LogGameWonEvents(won), this);
    }

    /// <summary>What the level in play is worth: most modes have a price in the settings, the others count words.</summary>
    internal int GetPoints() => GetCurrentGameMode() switch
    {
        GameMode.SearchCampaign => Record.wordsFound.Count * Vor.game_setup_v2.points_per_word_found
            + Record.extraWordsFound.Count * Vor.game_setup_v2.points_per_extra_word_found,
        GameMode.SearchCompetitive => Vor.extra_modes.points_on_win.competitive,
        GameMode.BlocksCampaign or GameMode.BlocksQuotes => Vor.extra_modes.points_on_win.blocks,
        GameMode.Draggable => Vor.extra_modes.points_on_win.drag,
        _ => Record.points,
    };

    /// <summary>The level ends a chapter, and the player is led to the map for what that brings.</summary>
    private bool IsMedalWaitingOnMap(WonLevel won) =>
        InSearchCampaignMode && CanAwardExtraRadianceOnMapCheckpoint() && GetChapterForLevel(won.level)?.EndLevel == won.level;

    private bool EndsCategory(WonLevel won) => GetSubChapterForLevel(won.level)?.EndLevel == won.level;

    /// <summary>The last run ended while letters were still hopping: quests and avatars hear of their words now, and hidden letters pay.</summary>
    private void TellLastWords()
    {
        if (!InSearchMode || CurrentGameManager is not { CurrentBoard: { } level, Board.untoldWords: { Count: > 0 } words })
            return;
        // Avatars know the words that count for them from here.
        if (InSearchXPWordsMode)
            AvatarStore.GetXPWordsForLevel(GetCurrentLevelIndex(), level);
        var hidden = GetHiddenCharacters();
        foreach (var word in words)
        {
            Owe(OwedFor.Flight, 0, RewardType.Coins, hidden.GetValueOrDefault(word)?.Length ?? 0);
            Dispatcher.Dispatch(new WordFoundEvent(word, StartOfGame: false));
        }
        words.Clear();
    }

    /// <summary>The last run ended between the last word of a level and its win: the win counts now.</summary>
    private void RegisterInterruptedWin()
    {
        if (Vor.UserData.WonLevel is not { } won)
            return;
        GameDay.Keep(new DateTime(won.day));
        PlayingIn(won.language, () => TakeUpAndFinish(won));
        GameDay.LetGo();
        Vor.UserData.WonLevel = null;
    }

    private void TakeUpAndFinish(WonLevel won)
    {
        if (FindManager(won.mode) is not { } manager || !manager.TryTakeUp(won))
            return;
        CurrentGameManager = manager;
        InitializeRecord();
        TellLastWords();
        // The statistics have a file of their own, which may have been written already.
        if (Vor.StatisticsData.Records.Count > won.gamesPlayed)
            Vor.StatisticsData.Records.RemoveAt(won.gamesPlayed);
        TryFinalizeCompletedGameBeforeExitToHome();
        manager.OnGameCanceled();
        CurrentGameManager = null;
    }
}
