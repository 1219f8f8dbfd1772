using System.Numerics;
using Fernhollow.Game.Tests.Store;

namespace Fernhollow.Game.Tests.Ui.Finish;

public sealed class FinishTests : LevelTest
{
    private const int CategoryEnd = 10;

    protected override bool ShowsBoard => true;

    private static int Coins => Store.GetWalletAmount(WALLET_TYPE.COINS);

    /// <summary>The finished board is there to be looked at, and yet nobody waits longer for the next one.</summary>
    [Theory]
    [InlineData(15, 3.8)]
    [InlineData(3000, 5)]
    public void The_next_level_is_near(int level, double seconds)
    {
        Store.SetCampaignLevel(level - 1);
        Start(level);
        Host.Advance(1.5);
        DragOverLastWord();
        var start = Host.App.Clock.Time;
        Host.Advance(0.9);
        Assert.Equal((1, GameState.Finishing), (Host.Find("WordsToFind")!.Opacity, Store.CurrentGameManager!.ActiveGameState));
        WaitFor("NextGameButton");
        Assert.InRange(Host.App.Clock.Time - start, 2, seconds);
        Assert.True(CanTap("HomeButton"));
        Host.Tap(Host.Find("NextGameButton")!);
        Assert.True(Host.AdvanceUntil(() => Store.IsGameRunning, 10));
        Assert.Equal(level + 1, Store.GetCurrentLevelIndex());
    }

    /// <summary>The gift pays once, and nothing of the celebration reaches into what comes after it.</summary>
    [Theory]
    [InlineData(0.05, false)]
    [InlineData(0.7, true)]
    [InlineData(2.9, false)]
    [InlineData(3.6, true)]
    public void Whoever_leaves_early_gets_everything_at_once(double moment, bool again)
    {
        Win(CategoryEnd);
        var worth = Vor.game_setup_v2.start_coins + 10 + Vor.game_setup_v2.coins_per_category_win;
        Host.Advance(moment);
        Host.PressKey(new KeyPress(Key.Escape));
        if (again)
            Host.PressKey(new KeyPress(Key.Escape));
        Assert.True(Host.AdvanceUntil(() => UIManager.Instance.IsTopScreen(ScreenIDs.HOME_SCREEN) && UIManager.Instance.IsManagerReady, 5));
        Assert.Equal((worth, false), (Coins, UIManager.Instance.ExistsInStack(ScreenIDs.FINISH_SCREEN)));
        Host.Advance(6);
        Assert.Equal((worth, true), (Coins, UIManager.Instance.IsTopScreen(ScreenIDs.HOME_SCREEN)));
    }

    /// <summary>The power fails, or the player has gone, while the finished board still shines, and somebody plays with the window.</summary>
    [Theory]
    [InlineData(0.1, true)]
    [InlineData(0.6, true)]
    [InlineData(1.3, true)]
    [InlineData(0.5, false)]
    [InlineData(1.1, false)]
    public void A_finished_board_has_won_once_whatever_becomes_of_it(double moment, bool fails)
    {
        var worth = Vor.game_setup_v2.start_coins + 10 + Vor.game_setup_v2.coins_per_category_win;
        Store.SetCampaignLevel(CategoryEnd - 1);
        Start(CategoryEnd);
        Host.Advance(1.5);
        DragOverLastWord();
        Host.Advance(moment / 2);
        Host.Resize(400, 200);
        Host.Advance(moment / 2);
        if (fails)
            Kill();
        Store.TryFinalizeCompletedGameBeforeExitToHome();
        GoHome();
        Host.Advance(6);
        Assert.Equal((CategoryEnd, worth, 1), (Progress, Coins, Vor.StatisticsData.Records.Count));
    }

    /// <summary>Until it was seen, the mascot keeps its old mood.</summary>
    [Fact]
    public void A_better_mood_is_shown_once()
    {
        var brain = Vor.BrainData;
        brain.DailyGamePoints = Vor.brain_points.points_needed_to_increase_delta - 1;
        var score = brain.BrainScore;
        Win(16);
        var mascot = Host.Find("Brain")!.Get<Animator>()!;
        Assert.Equal((score, score + 1, (score - 1) * 0.25f), (brain.OldBrainScore, brain.BrainScore, mascot.GetFloat("Progress")));
        WaitFor("NextGameButton");
        Host.Advance(1);
        Assert.Equal((score + 1, false, score * 0.25f), (brain.OldBrainScore, brain.HasPendingNicknameChange, mascot.GetFloat("Progress")));

        // From then on it looks about, until it gets another pose.
        Host.Advance(2);
        Assert.NotEqual(0, mascot.GetFloat("Eyes_H"));
        BrainPoses.Rest.Apply(mascot);
        Host.Advance(2);
        Assert.Equal(0, mascot.GetFloat("Eyes_H"));
    }

    [Fact]
    public void A_bar_that_was_just_filled_begins_anew_though_frames_come_late()
    {
        Vor.brain_points.points_needed_to_increase_delta = 1;
        Win(16);
        for (var frame = 0; frame < 100; frame++)
        {
            Host.App.Advance(0.05 + frame % 7 * 0.02);
            Host.App.EndFrame();
        }
        Assert.True(CanTap("NextGameButton"));
        Assert.All(["Mind/Bar", "Mind/FullBar"], bar => Assert.Equal(0, Host.Find(bar)!.Get<ProgressBar>()!.Value));
    }

    [Fact]
    public void A_new_rank_is_celebrated_though_the_mood_has_fallen()
    {
        var brain = Vor.BrainData;
        brain.KeepRank(ConfigData.LanguageOfPlay, 1);
        brain.BrainScore--;
        Win(16);
        Assert.Equal((LocalizationKeyEnum.NICKNAME_NOVICE, LocalizationKeyEnum.NICKNAME_THINKER), (brain.OldProgressNickname, brain.ProgressNickname));
        WaitFor("NextGameButton");
        Host.Advance(1);
        Assert.False(brain.HasPendingNicknameChange);
    }

    [Fact]
    public void The_title_waits_until_the_praise_is_read_and_the_mascot_comes_once()
    {
        for (var level = 14; level <= 15; level++)
        {
            Store.SetCampaignLevel(level - 1);
            Start(level);
            Host.Advance(1);
            var praise = new UIScreen.Data(
                (Constants.DataEndGameMessage, new EndGameMessageData { Short = LocalizationKeyEnum.GREAT, Main = LocalizationKeyEnum.MOTIVATION_FACTS_06 }));
            UIManager.Instance.QueuePush(ScreenIDs.END_GAME_MESSAGE_SCREEN, praise);
            Send(new DebugFinishLevelEvent());
            Assert.True(Host.AdvanceUntil(() => UIManager.Instance.ExistsInStack(ScreenIDs.FINISH_SCREEN), 10));
            var screen = UIManager.Instance.GetScreen(ScreenIDs.FINISH_SCREEN)!.Node;
            var (title, subtitle, mascot) = (screen.Find("Title")!, screen.Find("Subtitle")!, screen.FindDeep("Brain")!.FindDeep("Place")!);
            var (wasThere, arrivals, seconds) = (false, 0, 0.0);
            for (var frame = 0; frame < 300; frame++)
            {
                if (UIManager.Instance.GetScreen(ScreenIDs.END_GAME_MESSAGE_SCREEN) is { } message)
                {
                    seconds += HeadlessHost.FrameSeconds;
                    Assert.False(title.Opacity > 0 && message.Node.FindDeep("Short")!.Opacity == 1);
                    Assert.Equal(0, subtitle.Opacity);
                }
                arrivals += mascot.Opacity > 0 && !wasThere ? 1 : 0;
                wasThere = mascot.Opacity > 0;
                Host.Advance(HeadlessHost.FrameSeconds);
            }
            Assert.Equal((1, 1, 1), (title.Opacity, subtitle.Opacity, arrivals));
            // A sentence of 68 letters isn't read in a second.
            Assert.InRange(seconds, 1.5, 5.0);
            Host.Tap(Host.Find("NextGameButton")!);
            Host.Advance(3);
        }
    }

    [Fact]
    public void Without_lights_from_the_board_the_celebration_begins_by_itself()
    {
        Store.SetCampaignLevel(4);
        Start(5);
        Store.CurrentGameManager!.OnGameFinished(true, "5", 1);
        Send(new GameCancelEvent());
        UIManager.Instance.QueuePopAll();
        Host.Advance(1);
        UIManager.Instance.QueuePush(ScreenIDs.FINISH_SCREEN);
        Host.Advance(3);
        Assert.False(CanTap("NextGameButton"));
        Assert.InRange(WaitFor("NextGameButton"), 1, 5);
    }

    [Fact]
    public void Coins_for_a_video_are_paid_once_and_spare_the_player_the_page_between_levels()
    {
        Videos.Bring();
        Vor.rewarded_ads.level_completed.is_available = true;
        Vor.rewarded_ads.level_completed.availability_conditions = new();
        Win(15);
        WaitFor("SecondaryButton");
        var expected = Coins + Store.ConfigData.RewardLevelCompleteAd_Coins.GetValue();
        var projector = new Projector();
        Host.Tap(Host.Find("SecondaryButton")!);
        Host.Advance(4);
        Assert.Equal((expected, false), (Coins, CanTap("SecondaryButton")));
        Host.Tap(Host.Find("NextGameButton")!);
        Host.Advance(1);
        Assert.Equal(0, projector.Pages);
        Win(17);
        WaitFor("NextGameButton");
        Host.Tap(Host.Find("NextGameButton")!);
        Assert.True(Host.AdvanceUntil(() => Store.IsGameRunning && Store.GetCurrentLevelIndex() == 18, 20));
        Assert.Equal(1, projector.Pages);
    }

    /// <summary>Chapter 13 is the first that may not be on the machine. Its picture is fetched one place before.</summary>
    [Fact]
    public void The_place_after_the_next_one_is_fetched_when_a_category_ends()
    {
        var counter = new EventCounter();
        new AnalyticsManager(counter).Initialize();
        Win(666);
        Host.Advance(0.5);
        Assert.Equal(["BACKGROUND_PRE_LOAD BACKGROUNDS_REMOTE_GROUP_13"], counter.Sorted().FindAll(told => told.StartsWith("BACKGROUND_PRE", StringComparison.Ordinal)));
    }

    [Theory]
    [InlineData(3900)]
    [InlineData(7)]
    public void Once_the_trail_is_walked_every_way_on_leads_home(int level)
    {
        Store.SetCampaignLevel(level == 3900 ? 3899 : 3900);
        Start(level);
        Host.Advance(1);
        Send(new DebugFinishLevelEvent());
        Assert.True(Host.AdvanceUntil(() => UIManager.Instance.IsTopScreen(ScreenIDs.FINISH_SCREEN), 60));
        if (level < 3900)
        {
            WaitFor("NextGameButton");
            Host.Tap(Host.Find("NextGameButton")!);
        }
        Assert.True(Host.AdvanceUntil(() => UIManager.Instance.IsTopScreen(ScreenIDs.HOME_SCREEN), 15));
        Host.Advance(3);
        Assert.Equal((3900, false), (Progress, Store.IsGameRunning));
    }

    /// <summary>The map introduces it, to whoever comes there straight from the level.</summary>
    [Fact]
    public void A_new_mode_leads_home_by_itself()
    {
        foreach (var gate in (Availability[])[
            Vor.competitive_mode.availability_conditions, Vor.blocks_mode.availability_conditions, Vor.new_modes.availability_conditions])
        {
            Win(gate.levels);
            Assert.True(Host.AdvanceUntil(() => UIManager.Instance.IsTopScreen(ScreenIDs.HOME_SCREEN), 15), $"level {gate.levels} leads on");
            Host.Advance(3);
        }
    }

    /// <summary>Nobody reads of a new scene while looking at the old one.</summary>
    [Theory]
    [InlineData(true, "New scene")]
    [InlineData(false, "")]
    public void The_next_scene_is_announced(bool changesPicture, string before)
    {
        Vor.ConfigData.BackgroundOn = changesPicture;
        Win(CategoryEnd);
        WaitFor("NextGameButton");
        Host.Tap(Host.Find("NextGameButton")!);
        Assert.True(Host.AdvanceUntil(() => UIManager.Instance.IsTopScreen(ScreenIDs.GAME_TITLE_SCREEN), 10));
        var lines = UIManager.Instance.GetTopScreen()!.Node.GetAllBelow<Label>().ConvertAll(static label => label.Node.ActiveInTree ? label.Characters : "");
        Assert.Equal(before + Store.GetCurrentSearchCampaignCategoryTitle(), string.Concat(lines));
    }

    [Fact]
    public void The_end_of_a_level_names_what_was_played()
    {
        Win(15);
        Assert.Equal((Store.GetCurrentLevelName(), true), (Line("Title"), Line("Subtitle").EndsWith(">Level 15</color>", StringComparison.Ordinal)));
        UIManager.Instance.QueuePopAll();
        Open(new StartDailyGameEvent(Store.DailyGameManager.GetLevel(0), StartGameMode.Default));
        Win();
        Assert.Equal("Step 2", Host.Find("SecondaryButton")!.Get<TextButton>()!.Text);
        UIManager.Instance.QueuePopAll();
        Open(new StartShuffleQuotesGameEvent(2, StartGameMode.Default));
        UIManager.Instance.QueuePush(ScreenIDs.FINISH_SCREEN);
        Host.Advance(1);
        Assert.Equal((Store.GetCurrentLevelSentence(), Store.InIdiomsMode ? "Proverb complete!" : "Quote complete!"), (Line("Title"), Line("Subtitle")));

        static string Line(string name) => UIManager.Instance.GetScreen(ScreenIDs.FINISH_SCREEN)!.Node.Find(name)!.Get<Label>()!.Text;
    }

    /// <summary>In flat windows it hangs beside the page.</summary>
    [Theory]
    [InlineData(270, 480)]
    [InlineData(320, 180)]
    public void The_banner_of_a_finished_quest_leaves_the_smile_and_the_words_free(int width, int height)
    {
        Host.Resize(width, height);
        Win(15);
        WaitFor("NextGameButton");
        var quest = new ActiveDailyMission { ID = 1, Type = DailyMissionType.FindWords, TargetValue = 1, CurrentProgress = 1, IsCompleted = true };
        Send(new ShowOverlayNotificationEvent(quest));
        Host.Advance(1.2);
        var page = UIManager.Instance.GetScreen(ScreenIDs.FINISH_SCREEN)!.Node;
        var (banner, mascot) = (Host.Find("Banners")!.FindDeep("Mission")!.WorldRect, page.FindDeep("Brain")!.WorldRect);
        Assert.True(Host.App.Screen.WindowRect.Contains(banner.Center));
        Assert.False(banner.Overlaps(page.FindDeep("Points")!.WorldRect) || banner.Overlaps(page.Find("Title")!.WorldRect));
        Assert.False(banner.Overlaps(new Rect(mascot.Center - new Vector2(mascot.Width / 2, mascot.Height * 0.2f), new Vector2(mascot.Width, mascot.Height * 0.7f))));
    }

    [Fact]
    public void Where_the_mascot_has_no_room_it_stays_away()
    {
        Host.Resize(320, 180);
        Win(15);
        WaitFor("NextGameButton");
        var page = UIManager.Instance.GetScreen(ScreenIDs.FINISH_SCREEN)!.Node;
        var (mascot, title) = (page.FindDeep("Brain")!, page.Find("Title")!);
        Assert.Equal(1, mascot.Opacity);
        Assert.InRange(mascot.WorldRect.Max.Y, mascot.WorldRect.Min.Y + 200, title.WorldRect.Min.Y);
        AdsStore.OnBannerSizeChanged(new Vector2(1080, 320));
        Host.Advance(1);
        Assert.Equal(0, mascot.Opacity);
        AdsStore.OnBannerSizeChanged(Vector2.Zero);
        Host.Resize(270, 480);
        Host.Advance(1);
        Assert.Equal(1, mascot.Opacity);
    }

    private void Win(int level)
    {
        Store.SetCampaignLevel(level - 1);
        Start(level);
        Win();
    }

    private void Win()
    {
        Host.Advance(1);
        Send(new DebugFinishLevelEvent());
        Assert.True(Host.AdvanceUntil(() => UIManager.Instance.IsTopScreen(ScreenIDs.FINISH_SCREEN), 60));
    }

    private void DragOverLastWord()
    {
        Find(Board.words.Count - Board.foundWords.Count - 1);
        var last = Board.words.Find(static word => !Board.foundWords.Contains(word));
        DragOver(Board.wordPlacements.Find(placement => placement.word == last)!);
    }

    /// <summary>Answers how long it took.</summary>
    private double WaitFor(string button)
    {
        var start = Host.App.Clock.Time;
        Assert.True(Host.AdvanceUntil(() => CanTap(button), 20));
        return Host.App.Clock.Time - start;
    }

    /// <summary>Shows videos, and says too much about them.</summary>
    private sealed class Projector : PlainStore<Projector>
    {
        public Projector()
        {
            RegisterEvent<RequestRewardedEvent>(static request =>
            {
                request.OnCancelled!();
                request.OnShowed!();
            });
            RegisterEvent<RequestInterstitialEvent>(_ => Pages++);
        }

        public int Pages { get; private set; }
    }

    private bool CanTap(string name) =>
        Host.Find(name) is { Opacity: > 0.5f } node && Host.App.Input.NearestUnder(node.WorldRect.Center) is { } met && (met == node || met.IsBelow(node));
}
