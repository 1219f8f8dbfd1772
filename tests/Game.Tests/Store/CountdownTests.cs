namespace Fernhollow.Game.Tests.Store;

public sealed class CountdownTests : LevelTest
{
    private static SearchCompetitiveGameManager Timed => Store.SearchCompetitiveGameManager;

    private static DailyGameManager Daily => Store.DailyGameManager;

    private static bool IsTimeUp => UIManager.Instance.IsTopScreen(ScreenIDs.MESSAGE_SCREEN);

    [Fact]
    public void A_lost_level_can_be_bought_back_begun_again_or_left()
    {
        OpenTimed();
        RunOut(17, () =>
        {
            Host.Advance(3);
            Assert.True(UIManager.Instance.ExistsInStack(ScreenIDs.QUICK_MESSAGE_SCREEN));
        });
        Assert.Equal((0, 1), (Timed.LastCompletedLevelNumber, Vor.StatisticsData.TotalGamesLost));
        Assert.False(Assert.Single(Ends).Success);

        // Somebody who can't pay gets no time.
        Store.SetWalletElement(WALLET_TYPE.COINS, 24);
        Choose("Offer");
        Assert.Equal((24, false), (Store.GetWalletAmount(WALLET_TYPE.COINS), Store.IsGameRunning));
        UIManager.Instance.QueuePop();
        Host.Advance(1);

        Store.AddWalletElement(WALLET_TYPE.COINS, 30);
        var coins = Store.GetWalletAmount(WALLET_TYPE.COINS);
        Choose("Offer");
        Assert.Equal((coins - 25, true), (Store.GetWalletAmount(WALLET_TYPE.COINS), Store.IsGameRunning));
        Assert.InRange(Store.GetTimeLeft(), 28, 30);

        Find(1);
        RunOut(1);
        Choose("First");
        Assert.True(Host.AdvanceUntil(() => Store.IsGameRunning, 5));
        Assert.Empty(Board.foundWords);
        Assert.InRange(Store.GetTimeLeft(), 60, 200);

        Find(1);
        RunOut(1);
        Choose("Second");
        // The cover closes in front of the board that is left.
        Assert.Equal(Constants.UI_SORTING_LAYER, Host.App.Scenes.FindFirst<TransitionController>()!._TransitionCanvas.Sorting!.Value.Layer);
        Assert.True(Host.AdvanceUntil(() => UIManager.Instance.IsTopScreen(ScreenIDs.HOME_SCREEN), 5));
        Restart();
        OpenTimed();
        Assert.Empty(Board.foundWords);
        Assert.InRange(Store.GetTimeLeft(), 58, 200);
    }

    [Fact]
    public void Who_keeps_losing_is_offered_the_quiet_trail_as_long_as_it_has_levels()
    {
        OpenTimed();
        Assert.False(Timed.TryToShowReturnToCampaignPopup());
        Vor.SessionStatsData.CurLossStreak = 3;
        Store.SetCampaignLevel(LevelContent.Current.SearchData.GetLastLevel());
        Assert.False(Timed.TryToShowReturnToCampaignPopup());
        Store.SetCampaignLevel(20);
        Assert.True(Timed.TryToShowReturnToCampaignPopup());
        Host.Advance(1);
        Choose("Second");
        Assert.True(Host.AdvanceUntil(static () => Store.IsGameRunning, 5));
        Assert.Equal((true, 21), (Store.InSearchCampaignMode, Store.GetCurrentLevelIndex()));
    }

    [Theory]
    [InlineData("go home")]
    [InlineData("close")]
    [InlineData("look away until the power fails")]
    public void A_level_left_in_the_middle_keeps_its_countdown(string end)
    {
        Start(1);
        Find(1);
        OpenTimed();
        Find(1);
        var whole = Store.GetTimeLeft();
        Host.Advance(5);
        switch (end)
        {
            case "go home":
                Send(new GameCancelEvent());
                Restart();
                break;
            case "close":
                Restart();
                break;
            default:
                Host.App.NotifyFocus(false);
                Kill();
                break;
        }
        OpenTimed();
        Assert.InRange(Store.GetTimeLeft(), whole - 7, whole - 5);
        Assert.Single(Board.foundWords);

        FindAll();
        Store.FinishGame();
        Host.Advance(1);
        Assert.Equal((1, 0), (Timed.LastCompletedLevelNumber, Progress - 20));
        Assert.Equal((0, "COMPETITIVE_1"), (Timed.GetSavedTimeForLevel(1), Ends[^1].BoardID));
        // The campaign's own level of that number is still in progress.
        Assert.Equal(["1"], Vor.UserData.SavedBoards.Keys);
    }

    [Theory]
    [InlineData(5, true)]
    [InlineData(50, false)]
    public void A_last_word_in_time_wins_and_a_quick_win_brings_more_counting_all_visits(double seconds, bool isQuick)
    {
        Vor.extra_modes.hints_on_win = 2;
        var (coins, fans) = (Store.GetWalletAmount(WALLET_TYPE.COINS), Store.GetWalletAmount(WALLET_TYPE.FAN));
        OpenTimed();
        Host.Advance(seconds);
        Send(new GameCancelEvent());
        OpenTimed();
        FindAll();
        Store.GameTimesUp();
        Assert.True(Store.IsGameRunning);
        Kill();
        var points = Vor.extra_modes.points_on_win.competitive + (isQuick ? Vor.competitive_mode.speed_bonus.radiance_extra_points : 0);
        Assert.Equal((1, points), (Timed.LastCompletedLevelNumber, Points));
        Assert.Equal((coins + Vor.extra_modes.coins_on_win, fans + 2), (Store.GetWalletAmount(WALLET_TYPE.COINS), Store.GetWalletAmount(WALLET_TYPE.FAN)));
    }

    [Fact]
    public void A_lost_level_of_the_day_goes_on_with_bought_time_and_pays_only_once()
    {
        OpenFirst();
        var whole = Store.GetTimeLeft();
        RunOut(1);
        Assert.Equal(0, Daily.GetNextLevelToCollect()!.index);
        Choose("Offer");
        Assert.InRange(Store.GetTimeLeft(), whole / 2 - 2, whole / 2 + 1);
        Find(1);
        Host.Advance(5);
        var left = Store.GetTimeLeft();
        Restart();
        OpenFirst();
        Assert.InRange(Store.GetTimeLeft(), left - 1, left);

        var coins = Store.GetWalletAmount(WALLET_TYPE.COINS) + Store.GetCurrentDailyCoinsReward();
        for (var time = 0; time < 2; time++)
        {
            FindAll();
            Store.FinishGame();
            Host.Advance(2);
            Kill();
            Assert.Equal((1, coins), (Daily.GetNextLevelToCollect()!.index, Store.GetWalletAmount(WALLET_TYPE.COINS)));
            OpenFirst();
        }

        void OpenFirst() => Open(new StartDailyGameEvent(Daily.GetLevel(0), StartGameMode.Default));
    }

    [Fact]
    public void The_last_level_of_the_day_pays_for_all_and_tomorrow_they_begin_anew()
    {
        Daily.DebugComplete(6);
        var last = Daily.GetNextLevelToCollect()!;
        Open(new StartDailyGameEvent(last, StartGameMode.Default));
        Assert.Equal((42 + 73) * 1000, Daily.GetSeed());
        Assert.Equal($"DAILY_4_{Daily.GetSeed()}", Store.GetCurrentBoardID());
        Assert.InRange(Store.GetTimeLeft(), 75, 80);
        var (coins, prize) = (Store.GetWalletAmount(WALLET_TYPE.COINS), Store.GetCurrentDailyCoinsReward());
        FindAll();
        KillWhileWinIsSaved();
        Assert.True(Daily.IsDailyCompleted());
        Assert.Equal(coins + prize + Daily.GetMaxCoinPrize(), Store.GetWalletAmount(WALLET_TYPE.COINS));

        Wall.Advance(TimeSpan.FromHours(-13));
        Restart();
        Assert.True(Daily.IsDailyCompleted());
        Wall.Advance(TimeSpan.FromDays(2));
        Send(new OpenDailyChallengeEvent());
        Assert.Equal(0, Daily.GetNextLevelToCollect()!.index);
    }

    [Fact]
    public void A_week_later_the_day_has_other_themes()
    {
        var themes = new HashSet<string>();
        for (var week = 0; week < 2; week++, Wall.Advance(TimeSpan.FromDays(7)))
        {
            for (var level = 0; level < Daily.LevelCount; level++)
            {
                Send(new StartDailyGameEvent(Daily.GetLevel(level), StartGameMode.Default));
                Assert.True(themes.Add(Daily.CurrentBoard!.Category!.ID));
                Send(new GameCancelEvent());
            }
        }
    }

    [Fact]
    public void A_level_that_is_played_over_midnight_stays_that_of_its_day()
    {
        Open(new StartDailyGameEvent(Daily.GetLevel(0), StartGameMode.Default));
        var (id, words) = (Store.GetCurrentBoardID(), string.Join(' ', Board.words));
        Wall.Advance(TimeSpan.FromHours(13));
        RunOut(1);
        Choose("First");
        Assert.True(Host.AdvanceUntil(() => Store.IsGameRunning, 5));
        Assert.Equal((id, words), (Store.GetCurrentBoardID(), string.Join(' ', Board.words)));
        FindAll();
        Store.FinishGame();
        Host.Advance(2);
        Assert.Equal(0, Daily.GetNextLevelToCollect()!.index);
        Open(new StartDailyGameEvent(Daily.GetLevel(0), StartGameMode.Default));
        Assert.NotEqual(id, Store.GetCurrentBoardID());

        // Who leaves it can go on with it today, and never after that.
        Find(1);
        Send(new GameCancelEvent());
        Assert.Single(Vor.UserData.SavedBoards);
        Wall.Advance(TimeSpan.FromDays(1));
        Daily.CheckTime();
        Assert.Empty(Vor.UserData.SavedBoards);
    }

    [Fact]
    public void The_phrase_of_the_day_has_no_countdown_and_is_paid_once()
    {
        Store.SetCampaignLevel(200);
        Send(new OpenDailyChallengeEvent());
        Assert.True(Host.AdvanceUntil(() => Store.IsGameRunning, 12));
        Assert.True(Store.InSearchHiddenPhraseMode && !Store.GameHasTimer);
        // Some words are there from the start, and the others are to be found.
        Assert.Contains(Store.GetCurrentLevelSentence().Split(' '), Store.IsProposition);
        Assert.DoesNotContain(Board.words, Store.IsProposition);
        var coins = Store.GetWalletAmount(WALLET_TYPE.COINS);
        FindAll();
        Store.FinishGame();
        Host.Advance(1);
        Kill();
        Assert.Equal(coins + Vor.daily_challenge_quotes.coins_on_complete, Store.GetWalletAmount(WALLET_TYPE.COINS));
        Assert.True(Store.IsDailyChallengeCompleted());
        // A journey to the west doesn't bring yesterday's back.
        Wall.Advance(TimeSpan.FromHours(-13));
        Host.Advance(2);
        Assert.True(Store.IsDailyChallengeCompleted());
        Wall.Advance(TimeSpan.FromDays(2));
        Host.Advance(2);
        Assert.False(Store.IsDailyChallengeCompleted());
    }

    private void OpenTimed()
    {
        Store.SetCampaignLevel(20);
        Open(new StartSearchCompetitiveGameEvent(1, StartGameMode.Default));
        Host.Advance(1.2);
    }

    /// <summary>Lets the time of the level in play run out.</summary>
    private void RunOut(float seconds, Action? meanwhile = null)
    {
        Store.CurrentGameManager!.CurrentBoard!.Time = seconds;
        Store.StartTime();
        meanwhile?.Invoke();
        Assert.True(Host.AdvanceUntil(() => IsTimeUp, seconds + 10));
        Host.Advance(1);
    }

    private void Choose(string button)
    {
        Assert.True(Host.Tap(UIManager.Instance.GetTopScreen()!.Node.FindDeep(button)!));
        Host.Advance(1);
    }
}
