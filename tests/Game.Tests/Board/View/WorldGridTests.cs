using System.Linq;
using System.Numerics;
using Fernhollow.Game.Tests.Store;

namespace Fernhollow.Game.Tests.Boards;

/// <summary>A finger on the board of the whole game.</summary>
public sealed class WorldGridTests : LevelTest
{
    protected override bool ShowsBoard => true;

    private WorldGrid Grid => Host.App.Scenes.FindFirst<WorldGrid>()!;

    private List<WorldHighlightV2> Bars => Host.Find("Bars")!.GetAllBelow<WorldHighlightV2>();

    [Fact]
    public void Words_are_found_by_drawing_over_them_one_right_after_the_other_and_the_last_one_ends_the_level()
    {
        Start(4);
        var words = Board.words.Count;
        foreach (var placement in Board.wordPlacements.ToArray())
        {
            // Half of them backwards, and without a pause.
            var ends = (At(placement.startingPosition), At(placement.LastCell));
            if (Bars.Count % 2 == 1)
                ends = (ends.Item2, ends.Item1);
            Host.Drag(ends.Item1, ends.Item2);
        }
        Assert.Equal((words, words), (Board.foundWords.Count, Bars.Count));
        Assert.Equal(words, Bars.ConvertAll(bar => bar.GetActiveColor()).Distinct().Count());
        Host.Advance(0.5);
        Assert.Equal(GameState.Finishing, Store.GetActiveGameState());

        Assert.True(Host.AdvanceUntil(() => UIManager.Instance.IsTopScreen(ScreenIDs.FINISH_SCREEN) && UIManager.Instance.IsManagerReady, 6));
        Host.Advance(2);
        Assert.Equal((1, 4, 0), (Ends.Count, Progress, Grid.CharacterItems.Count));
        Host.Tap(Host.Find("NextGameButton")!);
        Assert.True(Host.AdvanceUntil(() => Store.IsGameRunning, 5));
        Assert.Equal((5, Board.rows), (Store.GetCurrentLevelIndex(), Grid.CharacterItems.Count));
    }

    [Fact]
    public void Only_who_looks_at_the_board_and_does_nothing_gets_a_friendly_word()
    {
        var patience = Vor.game_setup_v2.idle_message.idle_seconds;
        Start(4);
        UIManager.Instance.QueuePush(ScreenIDs.SETTINGS_SCREEN);
        Host.Advance(patience + 5);
        Assert.False(UIManager.Instance.ExistsInStack(ScreenIDs.QUICK_BRAIN_MESSAGE_SCREEN));
        UIManager.Instance.QueuePop();
        Assert.True(Host.AdvanceUntil(() => UIManager.Instance.ExistsInStack(ScreenIDs.QUICK_BRAIN_MESSAGE_SCREEN), patience + 5));
    }

    [Fact]
    public void Nobody_is_told_of_hints_before_there_are_any()
    {
        Start(2);
        for (var time = 0; time < 9; time++)
        {
            Store.ShowRandomIdleMessage();
            Host.Advance(1.5);
            Assert.DoesNotContain(UIManager.Instance.GetTopScreen()!.Node.GetAllBelow<Label>(), static label => label.Text.Contains("hint"));
            UIManager.Instance.QueuePop();
            Host.Advance(1);
        }
    }

    [Fact]
    public void Who_leaves_in_the_middle_finds_the_bars_again_and_has_found_the_last_word_too()
    {
        Start(4);
        var words = new List<string>();
        Dispatcher.RegisterObserver<GameStore, WordFoundEvent>(this, found => words.Add(found.FoundWord));
        var (placement, last) = (Board.wordPlacements[0], Board.wordPlacements[1]);
        DragOver(placement);
        Host.Advance(1);
        // Its letters are still hopping.
        DragOver(last);
        Host.Tap(Host.Find("HomeButton")!);
        Assert.Equal([placement.word, last.word], words);
        Assert.True(Host.AdvanceUntil(() => UIManager.Instance.IsTopScreen(ScreenIDs.HOME_SCREEN) && UIManager.Instance.IsManagerReady, 4));
        Assert.Empty(Grid.CharacterItems);
        Start(4);
        Assert.Equal([placement.word, last.word], Bars.ConvertAll(static bar => bar.Word));
        Assert.True(Host.App.Scenes.FindAll<GameWord>().Single(word => word.Text == placement.word).IsHighlighted);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_word_whose_letters_still_hop_when_the_power_fails_counts_for_an_avatar_once(bool isLast)
    {
        Store.SetCampaignLevel(9);
        Start(10);
        var word = AvatarStore.GetXPWordsForLevel(10, Store.CurrentGameManager!.CurrentBoard!)[0];
        if (isLast)
            Board.words.FindAll(other => other != word).ForEach(static other => Store.CurrentGameManager!.OnWordSelected(other));
        DragOver(Board.wordPlacements.Find(placement => placement.word == word)!);
        Host.Advance(0.05);
        Assert.Equal(0, Count());
        for (var time = 0; time < 2; time++)
        {
            Kill();
            Start(10);
            Assert.Equal((1, isLast ? 0 : 1), (Count(), Board.foundWords.Count));
            Host.Advance(0.1);
        }

        static int Count() => Vor.AvatarData.WordsFoundForCurrentReward + Vor.AvatarData.UnlockedAvatars.Count;
    }

    [Fact]
    public void An_avatar_that_is_won_by_one_of_two_quick_last_words_is_shown_to_the_end()
    {
        Store.SetCampaignLevel(9);
        Start(10);
        var word = AvatarStore.GetXPWordsForLevel(10, Store.CurrentGameManager!.CurrentBoard!)[0];
        var other = Board.words.Find(other => other != word);
        Board.words.FindAll(it => it != word && it != other).ForEach(static it => Store.CurrentGameManager!.OnWordSelected(it));
        Vor.AvatarData.WordsFoundForCurrentReward = AvatarStore.Instance.GetCurrentRequiredWords() - 1;
        DragOver(Board.wordPlacements.Find(placement => placement.word == other)!);
        DragOver(Board.wordPlacements.Find(placement => placement.word == word)!);
        Assert.True(Host.AdvanceUntil(() => Store.GetActiveGameState() == GameState.Finishing, 2));
        Assert.False(IsShown());
        Assert.True(Host.AdvanceUntil(IsShown, 2));
        Host.Advance(1.8);
        Assert.True(IsShown());
        Assert.True(Host.AdvanceUntil(() => UIManager.Instance.IsTopScreen(ScreenIDs.FINISH_SCREEN), 8));

        static bool IsShown() => UIManager.Instance.ExistsInStack(ScreenIDs.AVATAR_UNLOCK_SCREEN);
    }

    [Fact]
    public void An_avatar_waits_for_the_word_that_is_being_traced()
    {
        Store.SetCampaignLevel(9);
        Start(10);
        var word = AvatarStore.GetXPWordsForLevel(10, Store.CurrentGameManager!.CurrentBoard!)[0];
        var next = Board.wordPlacements.Find(placement => placement.word != word)!;
        Vor.AvatarData.WordsFoundForCurrentReward = AvatarStore.Instance.GetCurrentRequiredWords() - 1;
        DragOver(Board.wordPlacements.Find(placement => placement.word == word)!);
        Host.DragAndHold(At(next.startingPosition), At(next.LastCell));
        Host.Advance(2);
        Host.Release();
        Assert.True(Host.AdvanceUntil(() => UIManager.Instance.ExistsInStack(ScreenIDs.AVATAR_UNLOCK_SCREEN), 1));
        Assert.Equal([word, next.word], Board.foundWords);
    }

    [Fact]
    public void Letters_that_are_taken_away_while_they_come_stay_away()
    {
        var complaints = new List<string>();
        Host.App.Log.Written += entry => complaints.Add(entry.Text);
        Send(new StartCampaignGameEvent(4, StartGameMode.Default));
        Assert.True(Host.AdvanceUntil(() => Grid.CharacterItems.Count > 0, 12));
        Send(new ClearGameBoardEvent());
        Host.Advance(5);
        Assert.Empty(Grid.CharacterItems);
        Assert.Empty(complaints);
    }

    [Theory]
    [InlineData("a window opens")]
    [InlineData("the level ends")]
    [InlineData("the time stands still")]
    [InlineData("a letter is blown away")]
    public void A_line_that_is_interrupted_finds_nothing(string interruption)
    {
        Start(4);
        var placement = Board.wordPlacements[0];
        Host.DragAndHold(At(placement.startingPosition), At(placement.LastCell));
        switch (interruption)
        {
            case "a window opens":
                UIManager.Instance.QueuePush(ScreenIDs.SETTINGS_SCREEN);
                Host.Advance(1);
                break;
            case "the level ends":
                Send(new GameCancelEvent());
                break;
            case "the time stands still":
                Send(new GamePauseTimeEvent());
                break;
            default:
                var gone = placement.CellOf(1);
                Grid.CharacterItems[gone.row][gone.col].SetDisabled();
                break;
        }
        Host.Release();
        Host.Advance(0.5);
        Assert.Empty(Board.foundWords);
        Assert.Empty(Bars);
    }

    [Fact]
    public void One_finger_draws_at_a_time_and_a_known_word_changes_nothing()
    {
        Start(4);
        var (first, second) = (Board.wordPlacements[0], Board.wordPlacements[1]);
        Host.DragAndHold(At(first.startingPosition), At(first.LastCell));
        Host.App.Input.Press(3, At(second.startingPosition));
        Host.App.Input.Move(3, At(second.LastCell));
        Host.App.Input.Release(3, At(second.LastCell));
        Host.Advance(0.1);
        Host.Release();
        DragOver(first);
        Host.Advance(0.5);
        Assert.Equal(first.word, Assert.Single(Board.foundWords));
        Assert.Single(Bars);
    }

    [Fact]
    public void A_word_that_chance_has_written_twice_lies_where_it_was_found()
    {
        Start(4);
        var placement = Board.wordPlacements.First(word => word.word.Length <= Board.cols);
        // Once more in the first row, where the bar shall stay.
        for (var i = 0; i < placement.word.Length; i++)
            Grid.CharacterItems[0][i].SetText(placement.word[i..(i + 1)].ToUpperInvariant());
        Host.Drag(At(new Position(0, placement.word.Length - 1)), At(new Position(0, 0)));
        Assert.Equal((new Position(0, 0), 0, 1), (placement.startingPosition, placement.verticalDirection, placement.horizontalDirection));
    }

    [Theory]
    [InlineData(540, 960)]
    [InlineData(480, 1040)]
    [InlineData(600, 800)]
    [InlineData(960, 1010)]
    [InlineData(900, 700)]
    [InlineData(1280, 800)]
    public void The_board_fits_into_windows_of_all_shapes(int width, int height)
    {
        Start(4);
        Host.Resize(width, height);
        Host.Advance(0.1);
        var page = Host.Find("Page")!.WorldRect;
        Assert.All(Grid.CharacterItems.SelectMany(row => row), item => Assert.True(page.Contains(item.Node.WorldRect.Min) && page.Contains(item.Node.WorldRect.Max)));
        Assert.All(new[] { "WordsToFind", "Commands", "Header" }, part => Assert.False(page.Overlaps(Host.Find(part)!.WorldRect)));
        Assert.True(page.Min.Y > -Host.App.Screen.Size.Y / 2);
    }

    [Theory]
    [InlineData(540, 960)]
    [InlineData(960, 1010)]
    [InlineData(1100, 960)]
    [InlineData(1024, 768)]
    [InlineData(1280, 800)]
    public void In_a_window_of_another_shape_a_traced_word_is_still_spelled_over_the_board_and_a_finished_quest_hides_nothing_written(int width, int height)
    {
        Start(122);
        Host.DragAndHold(At(new Position(0, 0)), At(new Position(0, 3)));
        Host.Resize(width, height);
        Host.Advance(0.2);
        var (page, pill) = (Host.Find("Page")!.WorldRect, Host.Find("SelectedWord")!.WorldRect);
        Assert.Equal(page.Center.X, pill.Center.X, 1f);
        Assert.InRange(page.Max.Y, pill.Min.Y, pill.Max.Y);
        Host.Release();
        Send(new ShowOverlayNotificationEvent(new ActiveDailyMission { ID = 1, Type = DailyMissionType.FindWords, TargetValue = 1, IsCompleted = true }));
        Host.Advance(1.2);
        var banner = Host.Find("Banners")!.FindDeep("Mission")!.WorldRect;
        Assert.True(Host.App.Screen.WindowRect.Contains(banner.Center));
        Assert.True(banner.Height > 150, "Its letters are too small.");
        Assert.All(new[] { "Page", "WordsToFind", "Header/Coins" }, part => Assert.False(banner.Overlaps(Host.Find(part)!.WorldRect), part));
    }

    [Fact]
    public void The_hints_do_not_change_sides_from_level_to_level()
    {
        foreach (var (width, areBeside) in new[] { (620, false), (640, true) })
        {
            Host.Resize(width, 900);
            foreach (var level in (int[])[24, 26, 42])
            {
                Start(level);
                Assert.Equal(areBeside, Host.Find("Commands")!.WorldRect.Max.Y > Host.Find("Page")!.WorldRect.Min.Y);
            }
        }
    }

    [Fact]
    public void A_wider_window_has_no_smaller_letters()
    {
        Start(122);
        var letter = 0f;
        foreach (var width in (int[])[540, 720, 960, 1100, 1280])
        {
            Host.Resize(width, 960);
            Host.Advance(0.1);
            var now = Host.Find("0,0")!.WorldRect.Width * Host.App.Screen.PixelsPerUnit;
            // Just before the hints change sides, a little is lost.
            Assert.True(now >= letter * 0.9f, $"{width}: {now} after {letter}");
            letter = now;
        }
    }

    [Fact]
    public void A_frame_of_the_players_theme_waits_out_of_sight_and_lies_around_the_letters_when_asked_for()
    {
        Start(4);
        var frame = Host.App.Scenes.FindFirst<BoardBackgroundController>()!;
        var own = frame._Containers[Vor.ConfigData.CurrentTheme];
        Assert.Equal(own, Assert.Single(frame._Containers, container => container.Value.Node.Active).Value);
        Assert.Equal(0, own._Container.Opacity);

        var last = new Position(Board.rows - 1, Board.cols - 1);
        frame.Position(Board, At(new Position(0, 0)), At(last));
        frame.PlayEnterAnimation();
        Host.Advance(0.5);
        Assert.Equal(1, own._Container.Opacity);
        Assert.All(Grid.CharacterItems.SelectMany(row => row), item => Assert.True(own._Outline.Node.WorldRect.Contains(item.Node.WorldRect.Center)));
        Assert.True(Vector2.Distance(At(last), own._CornerBRSprite.Node.WorldPosition) < 0.1f);
    }

    private Vector2 At(Position cell) => Grid.CharacterItems[cell.row][cell.col].Node.WorldRect.Center;
}
