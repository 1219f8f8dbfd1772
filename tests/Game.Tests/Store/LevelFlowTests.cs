using System.IO;

namespace Fernhollow.Game.Tests.Store;

public sealed class LevelFlowTests : LevelTest
{
    /// <summary>Saves from before there were points for each language.</summary>
    [Fact]
    public void Who_has_come_far_without_points_gets_them_at_the_next_start()
    {
        Store.SetCampaignLevel(12);
        Assert.Equal(0, Points);
        Restart();
        Assert.Equal(7 * 12, Points);
        Vor.UserData.AddGamePoints(1);
        Store.SetCampaignLevel(20);
        Restart();
        Assert.Equal((7 * 12) + 1, Points);
    }

    [Fact]
    public void A_break_hides_neither_time_nor_hints()
    {
        Start(1);
        Host.Advance(40);
        SearchHints.TryToUseHint(HintType.Letter);
        Restart();
        Start(1);
        Find(1);
        Kill();
        Start(1);
        Assert.Single(Board.foundWords);
        Host.Advance(5);
        Send(new GameCancelEvent());
        Start(1);
        FindAll();
        Store.FinishGame();
        Host.Advance(1);
        Assert.InRange(Assert.Single(Ends).Time, 45, 50);
        Assert.Equal((1, 1), (Store.Record.hintsUsed, Store.Record.hintLetter));
        Start(2);
        Assert.InRange(Store.GetPlayedTime(), 0, 2);
        Assert.Equal(0, Store.Record.hintsUsed);
    }

    [Fact]
    public void A_joke_is_listed_as_it_is_told()
    {
        Start(5);
        Assert.Equal(Board.words, Store.GetTopWordsDistribution(3).Words);
        Start(30);
        Assert.NotEqual(Board.words, Store.GetTopWordsDistribution(3).Words);
    }

    [Fact]
    public void A_won_level_moves_the_player_on_and_its_replay_earns_nothing()
    {
        Start(1);
        Store.CurrentGameManager!.OnWordSelected("NOTHING");
        Host.Advance(3);
        Assert.Equal(("FERN", false), Store.CurrentGameManager.OnExtraWordSelected("FERN"));
        FindAll();
        var worth = Worth(Board) + Vor.game_setup_v2.points_per_extra_word_found;
        Store.FinishGame();
        Host.Advance(1);
        Assert.Equal((1, worth, false), (Finish!.Get<int>("Value"), Points, Finish.Get<bool>("GameReplayed")));
        Assert.Equal((1, 2), (Progress, Store.GetNextCampaignLevel()));
        Assert.InRange(Assert.Single(Ends).Time, 3, 4);
        Assert.Empty(Vor.UserData.SavedBoards);
        Assert.InRange(Assert.Single(Vor.StatisticsData.Records).time, 3000, 4000);

        Send(new GameCancelEvent());
        UIManager.Instance.QueuePopAll();
        Start(1, StartGameMode.ConsecutiveGame);
        Assert.Empty(Board.foundWords);
        FindAll();
        Store.FinishGame();
        Host.Advance(1);
        Assert.True(Finish.Get<bool>("GameReplayed"));
        Assert.Equal((1, worth, 2), (Progress, Points, Ends.Count));
    }

    [Theory]
    [InlineData("home")]
    [InlineData("close")]
    [InlineData("kill")]
    [InlineData("kill between two files")]
    [InlineData("next level")]
    [InlineData("home while the board celebrates")]
    public void A_win_counts_from_its_last_word_once_whatever_comes_then(string end)
    {
        Start(1);
        FindAll();
        var worth = Worth(Board);
        switch (end)
        {
            case "home":
                Store.TryFinalizeCompletedGameBeforeExitToHome();
                Send(new GameCancelEvent());
                break;
            case "close":
                Store.CurrentGameManager!.ActiveGameState = GameState.Finishing;
                break;
            case "kill":
                Kill();
                break;
            case "kill between two files":
                KillWhileWinIsSaved();
                Ends.RemoveAt(0);
                break;
            case "next level":
                Start(2);
                break;
            default:
                Store.FinishGame();
                Send(new GameCancelEvent());
                Host.Advance(1);
                break;
        }
        Restart();
        Assert.Equal((1, worth), (Progress, Points));
        Assert.Equal((1, true), (Assert.Single(Ends).Level, Ends[0].Success));
        Assert.Null(Finish);
        Assert.DoesNotContain("1", Vor.UserData.SavedBoards.Keys);
        Restart();
        Assert.Equal((1, worth, 1), (Progress, Points, Ends.Count));
        Assert.Equal(1, Vor.StatisticsData.TotalGamesWon);
    }

    [Fact]
    public void A_level_left_in_the_middle_comes_back_as_it_was()
    {
        Start(3);
        Find(2);
        var (letters, found) = (Letters(), string.Join(' ', Board.foundWords));
        Send(new GameCancelEvent());
        Assert.Equal(GameState.None, Store.GetActiveGameState());
        Assert.Equal(0, Progress);
        Restart();
        Start(3);
        Assert.Equal((letters, found), (Letters(), string.Join(' ', Board.foundWords)));
        Assert.Equal((2, 2), (Store.Record.wordsFound.Count, Vor.UserData.WordsFound));

        Start(3, StartGameMode.FreshGame);
        Assert.Equal((letters, 0), (Letters(), Board.foundWords.Count));

        static string Letters() => string.Concat(Board.boardCharacters.ConvertAll(cell => cell.character));
    }

    [Fact]
    public void The_clock_runs_when_nothing_is_left_that_stops_it()
    {
        Start(1);
        Send(new GamePauseTimeEvent(PauseReason.Hint));
        Send(new GamePauseEvent());
        Store.PauseTime(PauseReason.Focus);
        var stopped = Store.GetPlayedTime();
        Store.ResumeGame(PauseReason.Focus);
        Send(new GameResumeEvent(PauseReason.Hint));
        Host.Advance(1);
        Assert.Equal((stopped, false), (Store.GetPlayedTime(), Store.IsGameRunning));

        Send(new GameResumeEvent());
        Assert.True(Store.IsGameRunning);
        Host.Advance(0.1);
        Assert.Equal(stopped, Store.GetPlayedTime());
        Host.Advance(1);
        Assert.InRange(Store.GetPlayedTime(), stopped + 0.8f, stopped + 1);
    }

    [Fact]
    public void A_level_in_the_morning_counts_for_the_missions_of_its_day()
    {
        Store.SetCampaignLevel(10);
        DailyMissionsStore.Instance.CheckAvailabilityAndRefresh();
        Assert.Equal("2026-03-14", Vor.DailyMissionsData.GenerationDate);
        Wall.Advance(TimeSpan.FromHours(20));
        Start(11);
        Assert.Equal("2026-03-15", Vor.DailyMissionsData.GenerationDate);
    }

    [Fact]
    public void A_start_without_a_board_ends_at_home()
    {
        var level = Store.GetLevel(3000)!;
        level.Words.Clear();
        level.AddWord("LANTERNBEARER");
        level.GridOffset = -9;
        Send(new StartCampaignGameEvent(level.Index, StartGameMode.Default));
        Assert.True(Host.AdvanceUntil(() => UIManager.Instance.IsTopScreen(ScreenIDs.MESSAGE_SCREEN), 20));
        Host.Advance(1);
        UIManager.Instance.QueuePop();
        Host.Advance(1);
        Assert.True(UIManager.Instance.IsTopScreen(ScreenIDs.HOME_SCREEN));
        Assert.Null(Host.Find("Boughs"));
        Start(2);
    }

    [Fact]
    public void Two_starts_in_a_row_open_the_second_level_once()
    {
        Send(new StartCampaignGameEvent(4, StartGameMode.Default));
        Host.Advance(0.1);
        Start(5);
        Host.Advance(2);
        Assert.Equal((5, "5"), (Store.GetCurrentLevelIndex(), Store.GetCurrentBoardID()));
        Assert.True(UIManager.Instance.IsTopScreen(ScreenIDs.GAME_SCREEN));
        Assert.Contains(Board.words[0], Store.GetWordsForLevel(5));
    }
}
