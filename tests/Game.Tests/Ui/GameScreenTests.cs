using System.IO;
using System.Linq;
using Fernhollow.Game.Tests.Store;

namespace Fernhollow.Game.Tests.Ui;

/// <summary>What stands around the board of the whole game.</summary>
public sealed class GameScreenTests : LevelTest
{
    private static readonly UIScreen.ID[] Windows =
    [
        ScreenIDs.SETTINGS_SCREEN, ScreenIDs.THEME_SCREEN, ScreenIDs.DICTIONARY_SCREEN, ScreenIDs.BACKGROUND_SELECTION_SCREEN, ScreenIDs.GAME_WORDS_SCREEN,
        ScreenIDs.MESSAGE_SCREEN, ScreenIDs.QUICK_MESSAGE_SCREEN, ScreenIDs.QUICK_BRAIN_MESSAGE_SCREEN,
    ];

    protected override bool ShowsBoard => true;

    /// <summary>Those that the words of a finished level leave behind.</summary>
    private static int Lights => UIManager.Instance.Canvas.Children.Count(static node => node.Active && node.Name.Contains("FinishEffect", StringComparison.Ordinal));

    [Theory]
    [InlineData(false, 0)]
    [InlineData(false, 0.7)]
    [InlineData(true, 0)]
    [InlineData(true, 0.7)]
    public void A_warning_that_comes_while_a_level_opens_stands_in_front_of_it(bool isTimed, double after)
    {
        if (isTimed)
        {
            UIManager.Instance.QueuePopAll();
            Send(new StartSearchCompetitiveGameEvent(1, StartGameMode.Default));
        }
        else
        {
            Host.Tap(Host.Find("PlayButton")!);
        }
        Host.Advance(after);
        Assert.True(Vor.LastSaveSucceeded);
        Directory.CreateDirectory(RecordFile + ".tmp");
        Vor.Save();
        Assert.False(Vor.LastSaveSucceeded);
        Host.Advance(4);
        Assert.True(UIManager.Instance.ExistsInStack(ScreenIDs.GAME_SCREEN));
        Assert.True(UIManager.Instance.IsTopScreen(ScreenIDs.MESSAGE_SCREEN));
        Assert.False(Store.IsTimeRunning());
        Store.CloseCurrentMessage();
        Assert.True(Host.AdvanceUntil(static () => Store.IsGameRunning && Store.IsTimeRunning(), 8));
    }

    [Fact]
    public void The_land_stays_until_leaves_have_closed_over_it_also_at_the_first_press()
    {
        Store.SetCampaignLevel(3);
        Restart();
        Host.Advance(1);
        Host.Tap(Host.Find("PlayButton")!);
        Host.Advance(0.1);
        Assert.InRange(Host.Find("PlayButton")!.Parent!.Opacity, 0.1f, 0.9f);
        Host.Advance(0.2);
        Assert.NotNull(Host.Find("Map"));
        Host.Advance(0.15);
        Assert.Null(Host.Find("Map"));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Nothing_is_left_of_a_finished_level_over_which_the_next_one_begins(bool isOfBlocks)
    {
        if (isOfBlocks)
            Open(new StartBlocksCampaignGameEvent(1, StartGameMode.Default));
        else
            Start(4);
        Send(new DebugFinishLevelEvent());
        Assert.True(Host.AdvanceUntil(() => Lights > 0 && Host.Find("GoldenLight") != null, 12));
        Start(5);
        Host.Advance(1);
        Assert.Equal((0, null, 1), (Lights, Host.Find("GoldenLight"), Host.Find("WordsToFind")!.Opacity));
    }

    [Fact]
    public void Who_leaves_the_last_page_early_finds_no_light_over_the_next_one()
    {
        var sayings = LevelContent.Current.Quotes;
        var longest = Enumerable.Range(1, sayings.GetLastQuotesLevel()).MaxBy(level => sayings.GetQuotesLevel(level)!.AllWords.Count);
        Open(new StartShuffleQuotesGameEvent(longest, StartGameMode.Default));
        Send(new DebugFinishLevelEvent());
        Assert.True(Host.AdvanceUntil(static () => UIManager.Instance.IsTopScreen(ScreenIDs.FINISH_SCREEN), 12));
        Host.Advance(0.3);
        Host.PressKey(new KeyPress(Key.Escape));
        Host.Advance(4);
        Assert.Equal((true, 0), (UIManager.Instance.IsTopScreen(ScreenIDs.HOME_SCREEN), Lights));
    }

    [Fact]
    public void At_home_and_on_the_last_page_the_next_place_is_painted_before_anybody_waits_for_it()
    {
        var last = Store.GetSubChapterForLevel(21)!.EndLevel;
        Store.SetCampaignLevel(last - 1);
        GoHome();
        Host.Advance(3);
        Assert.True(IsPainted(last));
        Host.Resize(240, 135);
        Host.Advance(3);
        Assert.True(IsPainted(last));

        Start(last);
        Send(new DebugFinishLevelEvent());
        Assert.True(Host.AdvanceUntil(static () => UIManager.Instance.IsTopScreen(ScreenIDs.FINISH_SCREEN), 12));
        Host.Advance(3);
        Assert.True(IsPainted(last + 1));

        // Then the answer comes at once.
        static bool IsPainted(int level)
        {
            var isPainted = false;
            ImagesProvider.Instance.GetBackground(Store.GetSubChapterForLevel(level)!.BackgroundFilename, _ => isPainted = true);
            return isPainted;
        }
    }

    [Fact]
    public void Plants_grow_on_windows_but_not_on_letters_that_can_be_read()
    {
        Start(4);
        foreach (var (screen, grow) in new[] { (ScreenIDs.SETTINGS_SCREEN, true), (ScreenIDs.MESSAGE_SCREEN, false), (ScreenIDs.GAME_WORDS_SCREEN, false) })
        {
            Open(screen);
            Host.Advance(1);
            Assert.Equal(grow, ((UIPopup)UIManager.Instance.GetTopScreen()!)._CenterAdornmentsContainer!.Children.Count > 0);
            UIManager.Instance.QueuePop();
            Host.Advance(1);
        }
    }

    [Fact]
    public void Whatever_opens_and_closes_over_the_board_the_level_goes_on()
    {
        Start(4);
        var random = new Random(3);
        for (var round = 0; round < 40; round++)
        {
            for (var open = random.Next(1, 4); open > 0; open--)
            {
                Open(Windows[random.Next(Windows.Length)]);
                Host.Advance(random.NextDouble() * 0.6);
            }
            if (random.Next(2) == 0)
                UIManager.Instance.QueuePopTo(ScreenIDs.GAME_SCREEN, include: false);
            else
                while (random.Next(4) > 0)
                    UIManager.Instance.QueuePop();
            Host.Advance(random.NextDouble() * 0.5);
            if (UIManager.Instance.ExistsInStack(ScreenIDs.GAME_SCREEN))
                continue;
            // A level waits behind a window until that is closed.
            Host.Advance(2);
            UIManager.Instance.QueuePopAll();
            Start(4);
        }
        UIManager.Instance.QueuePopTo(ScreenIDs.GAME_SCREEN, include: false);
        Host.Advance(4);
        Assert.Equal((GameState.Playing, true), (Store.GetActiveGameState(), Store.IsTimeRunning()));
        Assert.Equal((1, 1), (Host.Find("Header")!.Opacity, Host.Find("Commands")!.Opacity));
        Host.Tap(Host.Find("HomeButton")!);
        Assert.True(Host.AdvanceUntil(() => UIManager.Instance.IsTopScreen(ScreenIDs.HOME_SCREEN), 4));
    }

    [Fact]
    public void Whoever_leaves_the_menu_during_a_message_can_open_it_again_at_once()
    {
        GoHome();
        Host.Advance(1);
        var button = Host.Find("ProfileButton")!;
        Host.Tap(button);
        Host.Advance(1);
        Store.ShowQuickMessage(new QuickMessageData(LocalizationKeyEnum.YOUR_TURN));
        Host.Advance(0.5);
        Host.PressKey(new KeyPress(Key.Escape));
        Assert.True(Host.Tap(button));
        Host.Advance(1);
        Assert.True(UIManager.Instance.IsTopScreen(ScreenIDs.COMPOUND_SCREEN));
    }

    [Fact]
    public void The_land_is_seen_behind_the_menu_whatever_becomes_of_the_window()
    {
        GoHome();
        Host.Advance(1);
        Host.Tap(Host.Find("ProfileButton")!);
        Host.Advance(1);
        Host.Resize(1280, 800);
        Host.Advance(2);
        using var picture = Host.Picture();
        using var pixels = picture.PeekPixels();
        // Bare ground has one colour beside the menu, away from the shades above and below.
        Assert.True(Enumerable.Range(300, 200).Select(y => pixels.GetPixelColor(60, y)).Distinct().Count() > 10);
    }

    [Fact]
    public void Hints_are_locked_then_counted_then_priced_and_the_purse_counts_down()
    {
        Start(2);
        Assert.True(Find("HintButton")._PadlockContainer!.Active);
        Assert.Equal(["Lv. 3", "Lv. 6", "Lv. 9"], Array.ConvertAll(["HintButton", "FanButton", "BombButton"], name => Find(name)._PadlockLabel!.Text));
        Assert.Contains("6", Answer("FanButton"), StringComparison.Ordinal);
        Send(new GameCancelEvent());
        Store.SetCampaignLevel(9);
        UIManager.Instance.QueuePopAll();
        Start(10);
        Host.Advance(1);
        var hint = Find("HintButton");
        Assert.Equal((false, "2", true), (hint._PadlockContainer!.Active, hint._StackLabel!.Text, hint._StackContainer!.Active));
        for (var uses = 0; uses < 3; uses++)
        {
            Host.Tap(hint.Node);
            Host.Advance(1.5);
        }
        Assert.Equal((true, $"{Vor.ConfigData.CoinCostPerHint}"), (hint._CostContainer!.Active, hint._CostLabel!.Text));
        Assert.Equal($"{Store.GetWalletAmount(WALLET_TYPE.COINS)}", Host.Find("Coins/Amount")!.Get<Label>()!.Text);
        Assert.Equal(3, Board.highlightedWords.Count);
        Board.highlightedWords.AddRange(Board.words);
        Assert.Equal("Every first letter is already lit", Answer("HintButton"));

        // What a hint says that can't help.
        string Answer(string name)
        {
            Host.Advance(1);
            Host.Tap(Find(name).Node);
            Host.Advance(1);
            return UIManager.Instance.GetScreen(ScreenIDs.QUICK_MESSAGE_SCREEN)?.Node.GetBelow<Label>()?.Characters ?? "";
        }

        CommandButton Find(string name) => Host.Find(name)!.Get<CommandButton>()!;
    }

    [Fact]
    public void The_words_to_find_stay_in_sight_when_a_wide_window_gets_narrow()
    {
        Host.Resize(1280, 800);
        Start(4);
        Host.Resize(600, 800);
        Host.Advance(0.1);
        var list = Host.Find("WordsToFind")!.WorldRect;
        Assert.True(Host.App.Screen.WindowRect.Contains(list.Min) && Host.App.Screen.WindowRect.Contains(list.Max));
    }

    [Fact]
    public void Coins_that_count_double_end_as_what_the_purse_holds()
    {
        Start(4);
        Host.Advance(1);
        Store.AddWalletElement(WALLET_TYPE.DOUBLE_COINS, 10);
        var before = Store.GetWalletAmount(WALLET_TYPE.COINS);
        Send(new ExtraWordFoundEvent("FERN", default));
        Host.Advance(4);
        Assert.Equal(before + 2 * Vor.extra_words.prize_coins, Store.GetWalletAmount(WALLET_TYPE.COINS));
        Assert.Equal($"{Store.GetWalletAmount(WALLET_TYPE.COINS)}", Host.Find("Coins/Amount")!.Get<Label>()!.Text);
        Assert.True(Host.Find("DoubleCoins")!.ActiveInTree);
    }

    [Fact]
    public void Short_bonus_words_bring_coins_until_there_are_enough_and_longer_ones_always()
    {
        Start(4);
        var found = Store.GetCurrentBoard()!.foundExtraWords;
        found.AddRange(["CAR", "NAP", "SAW", "RUB", "ROT", "ZOO", "CHIP"]);
        Assert.Equal([true, true, true, true, true, false, true], found.ConvertAll(Store.BringsCoins));
    }

    [Fact]
    public void Coins_that_are_still_flying_survive_a_power_cut()
    {
        Start(4);
        Host.Advance(1);
        var before = Store.GetWalletAmount(WALLET_TYPE.COINS);
        Send(new ExtraWordFoundEvent("FERN", default));
        Host.Advance(0.2);
        Assert.Equal(before, Store.GetWalletAmount(WALLET_TYPE.COINS));
        Kill();
        Assert.Equal(before + Vor.extra_words.prize_coins, Store.GetWalletAmount(WALLET_TYPE.COINS));
    }

    [Theory]
    [InlineData("ICE", null, "ICE")]
    [InlineData("ICE", new[] { 1 }, "I<picture=art/coin>E")]
    public void Coins_cover_letters_that_the_list_hides(string word, int[]? hidden, string shown)
    {
        var entry = App.Current.Templates.Make<GameWord>(GameWord.Template);
        entry.SetText(word, hidden);
        Assert.Equal(shown, entry._Text.Text);
    }

    [Fact]
    public void A_masked_word_shows_a_gap_for_each_letter_and_comes_to_light_when_it_is_found()
    {
        var entry = App.Current.Templates.Make<GameWord>(GameWord.Template);
        entry.SetText("FERN");
        entry.SetMystery();
        Assert.Equal("_ _ _ _", entry._Text.Text);
        entry.SetParcialMystery("IT'S", "ITXS");
        Assert.Equal("_ _'_", entry._Text.Text);
        entry.SetFoundWord(Store.GetGurrentHighlightProfile(), isFoundNow: false);
        Assert.Equal(("IT'S", true), (entry._Text.Text, entry.IsMystery));
    }

    [Theory]
    [InlineData("en", 30)]
    [InlineData("fr", 33)]
    [InlineData("fr", 322)]
    public void Found_words_of_a_phrase_come_to_light_as_people_write_them_with_all_signs_behind_them(string language, int phrase)
    {
        Send(new LanguageChangedEvent(language));
        Store.SetCampaignLevel(200);
        Vor.DailyPhraseProgressData.DebugAssignToday(language, phrase, "2026-03-14");
        Open(new StartDailyGameEvent(null, StartGameMode.Default));
        Host.Advance(3);
        var written = Store.GetCurrentLevelSentence().ToCapitals().Split(' ');
        var list = UIManager.Instance.Canvas.GetAllBelow<GameWord>();
        // Whatever isn't a gap is right from the start.
        for (var i = 0; i < written.Length; i++)
            Assert.Equal(written[i], string.Concat(list[i]._Text.Text.Replace(" ", "").Select((sign, place) => sign == '_' ? written[i][place] : sign)));
        foreach (var word in Board.wordPlacements)
        {
            Assert.Contains(list, static entry => entry._Text.Text.Contains('_'));
            DragOver(word);
            Host.Advance(0.4);
        }
        Assert.Equal(written, list.ConvertAll(static entry => entry._Text.Text));
    }

    [Fact]
    public void The_list_wears_the_colours_of_the_board_when_a_level_is_opened_again()
    {
        Start(8);
        Find(3);
        Restart();
        Start(8);
        Host.Advance(2);
        var colors = Board.foundWords.ConvertAll(word =>
        {
            var same = App.Current.Templates.Make<GameWord>(GameWord.Template);
            same.SetText(word);
            same.SetFoundWord(Store.GetWordProfile(word), isFoundNow: false);
            var entry = Host.Find("WordsToFind")!.GetAllBelow<GameWord>().Single(it => it.Text == word);
            Assert.Equal(same._Text.Color, entry._Text.Color);
            return entry._Text.Color;
        });
        Assert.Equal(3, colors.Distinct().Count());
    }

    [Fact]
    public void No_list_of_words_tells_the_letters_under_the_coins()
    {
        Store.SetCampaignLevel(14);
        Start(15);
        var covered = Shown("WordsToFind");
        Open(ScreenIDs.GAME_WORDS_SCREEN);
        Host.Advance(1);
        Assert.Contains(covered, static word => word.Contains("coin"));
        Assert.Equal(covered, Shown("UIGameWordList"));

        List<string> Shown(string list) => [.. Host.Find(list)!.GetAllBelow<GameWord>().ConvertAll(static word => word._Text.Text).Order()];
    }

    private static void Open(UIScreen.ID window)
    {
        if (window == ScreenIDs.QUICK_MESSAGE_SCREEN)
            Store.ShowQuickMessage(new QuickMessageData(LocalizationKeyEnum.HINT_FAILED));
        else if (window == ScreenIDs.QUICK_BRAIN_MESSAGE_SCREEN)
            Store.ShowQuickBrainMessage(new QuickMessageData(LocalizationKeyEnum.HINT_FAILED), false, true);
        else if (window == ScreenIDs.MESSAGE_SCREEN)
            Store.ShowNotEnoughCoins();
        else
            UIManager.Instance.QueuePush(window);
    }
}
