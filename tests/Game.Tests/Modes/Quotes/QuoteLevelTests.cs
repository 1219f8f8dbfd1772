using Fernhollow.Game.Tests.Store;

namespace Fernhollow.Game.Tests.Modes.Quotes;

/// <summary>Sayings with words to drag, and on the letter wheel, in the whole game without anything to look at.</summary>
public sealed class QuoteLevelTests : LevelTest
{
    private static ShuffleQuotesGameManager Drag => Store.ShuffleQuotesGameManager;

    private static DragBoard Words => Drag.DragBoard!;

    private static ConnectQuotesGameManager Connect => Store.ConnectQuotesGameManager;

    private static LetterWheel Wheel => Connect.Wheel!;

    [Fact]
    public void A_saying_comes_back_as_it_was_left_however_the_game_ended()
    {
        StartSaying(3);
        Drag.RemoveDistractors();
        var shown = "";
        foreach (var end in (Action[])[static () => Send(new GameCancelEvent()), Restart, Kill])
        {
            Drop();
            Drag.RevealLetter();
            Assert.NotEqual(shown, Describe());
            shown = Describe();
            end();
            StartSaying(3);
            Assert.Equal(shown, Describe());
            Assert.Equal(Drag.CurrentLevel!.FoundWords, Store.GetFoundWords(false));
        }
    }

    [Theory]
    [InlineData(GameMode.Draggable, "played on")]
    [InlineData(GameMode.Draggable, "left")]
    [InlineData(GameMode.Draggable, "closed")]
    [InlineData(GameMode.Draggable, "killed")]
    [InlineData(GameMode.Draggable, "the next level")]
    [InlineData(GameMode.Connect, "played on")]
    [InlineData(GameMode.Connect, "killed")]
    public void A_saying_is_won_once_with_its_last_word_whatever_happens_then(GameMode mode, string end)
    {
        // The board of the campaign's first level has the same number.
        Start(1);
        Find(1);
        Send(new GameCancelEvent());
        var before = Store.GetWalletAmount(WALLET_TYPE.COINS);
        StartSaying(1, mode);
        if (mode == GameMode.Connect)
            Assert.Equal(WheelFind.Answer, Connect.OnWordFormed(Wheel.Answer.ToUpperInvariant()));
        while (!Store.HasFoundAllWords())
            Drop();
        switch (end)
        {
            case "played on":
                Store.FinishGame();
                Host.Advance(1);
                break;
            case "left":
                Send(new GameCancelEvent());
                break;
            case "closed":
                Restart();
                break;
            case "killed":
                Kill();
                break;
            default:
                StartSaying(2);
                break;
        }
        Assert.Equal((mode, 1, true), (Assert.Single(Ends).GameMode, Ends[0].Level, Ends[0].Success));
        Store.PayOwed(OwedFor.Level);
        var (manager, wins, points, coins) = mode == GameMode.Connect
            ? ((QuoteGameManager)Connect, Vor.StatisticsData.TotalConnectGamesWon, 1, 0)
            : (Drag, Vor.StatisticsData.TotalShuffleGamesWon, Vor.extra_modes.points_on_win.drag, Vor.extra_modes.coins_on_win);
        Assert.Equal((1, 1, points, before + coins), (manager.LastCompletedLevelNumber, wins, Points, Store.GetWalletAmount(WALLET_TYPE.COINS)));
        StartSaying(1, mode);
        Assert.Empty(manager.CurrentLevel!.FoundWords);
        Start(1);
        Assert.Single(Board.foundWords);
    }

    [Fact]
    public void The_wheel_keeps_its_hints_and_pays_for_the_first_bonus_words()
    {
        StartSaying(1, GameMode.Connect);
        Connect.RevealLetter();
        var backwards = WordChecks.GetReversedWord(Wheel.Answer);
        Assert.Equal((WheelFind.Nothing, WheelFind.Nothing), (Connect.OnWordFormed(backwards), Connect.OnWordFormed("")));
        string[] words = ["acorn", "badger", "candle", "dune", "ember", "fable"];
        Assert.Equal(
            [.. Array.ConvertAll(words[..5], static _ => WheelFind.PaidBonusWord), WheelFind.BonusWord],
            Array.ConvertAll(words, Connect.OnWordFormed));
        Assert.Equal(WheelFind.Nothing, Connect.OnWordFormed("ACORN"));
        // On other boards chance writes too many words that are so short and not known to everybody.
        Assert.Equal(WheelFind.BonusWord, Connect.OnWordFormed("aft"));
        Assert.False(LevelContent.Current.SearchData.IsExtraWord("aft"));
        Kill();
        StartSaying(1, GameMode.Connect);
        Assert.Equal((Wheel.Answer[0] + new string('_', Wheel.Answer.Length - 1), 7), (Wheel.Shown, Store.GetExtraWordsFound().Count));
        for (var letter = 1; letter < Wheel.Answer.Length; letter++)
        {
            Assert.False(Connect.IsLevelCompleted);
            Connect.RevealLetter();
        }
        Assert.True(Connect.IsLevelCompleted);
    }

    [Fact]
    public void Another_word_of_the_saying_is_a_bonus_word_on_the_wheel_and_counts_once()
    {
        StartSaying(1, GameMode.Connect);
        var other = Connect.CurrentLevel!.Words.Find(word => !word.IsSameWord(Wheel.Answer) && LevelContent.Current.SearchData.IsExtraWord(word))!;
        Assert.Equal(WheelFind.PaidBonusWord, Connect.OnWordFormed(other.ToCapitals()));
        Assert.Equal((0, 1), (Store.Record.wordsFound.Count, Store.Record.extraWordsFound.Count));
    }

    [Theory]
    [InlineData(GameMode.Draggable, "DRAG_LETTER", WALLET_TYPE.SHUFFLE_LETTER)]
    [InlineData(GameMode.Draggable, "DRAG_DISTRACTOR", WALLET_TYPE.SHUFFLE_DISTRACTOR)]
    [InlineData(GameMode.Connect, "CONNECT_LETTER", WALLET_TYPE.CONNECT_LETTER)]
    [InlineData(GameMode.Connect, "CONNECT_SHUFFLE", WALLET_TYPE.CONNECT_SHUFFLE)]
    public void Hints_are_paid_once_and_only_when_they_help(GameMode mode, string hint, WALLET_TYPE item)
    {
        const int many = 60;
        StartSaying(3, mode);
        Store.SetWalletElement(WALLET_TYPE.COINS, 2000);
        Store.SetWalletElement(item, 1);
        Send(new HintEvent(mode == GameMode.Connect ? "DRAG_LETTER" : "CONNECT_LETTER"));
        var (useful, seen) = (0, Look());
        for (var asked = 0; asked < many; asked++)
        {
            Send(new HintEvent(hint));
            useful += Look() == seen ? 0 : 1;
            seen = Look();
        }
        var quotes = ExperimentalGamesManager.Instance;
        var price = hint switch
        {
            "DRAG_LETTER" => quotes.GetDraggableLetterCost(),
            "DRAG_DISTRACTOR" => quotes.GetDraggableDistractorCost(),
            "CONNECT_LETTER" => quotes.GetConnectLetterCost(),
            _ => quotes.GetConnectShuffleCost(),
        };
        Assert.Equal((0, 2000 - (useful - 1) * price), (Store.GetWalletAmount(item), Store.GetWalletAmount(WALLET_TYPE.COINS)));
        Assert.Equal((useful, hint == "CONNECT_SHUFFLE"), (Store.Record.hintsUsed, useful == many));
        Assert.Equal(hint.EndsWith("LETTER", StringComparison.Ordinal), Store.HasFoundAllWords());

        string Look() => mode == GameMode.Connect ? Wheel.Shown + Wheel.Letters : Describe();
    }

    [Fact]
    public void Every_saying_can_be_finished()
    {
        for (var saying = 1; saying <= Drag.MaxLevels; saying++)
        {
            Assert.True(Drag.TryTakeUp(new WonLevel { level = saying }) && Drag.IsLevelCompleted);
            var level = new WSQuoteLevel(Store.GetQuotesLevel(saying)!, "en");
            var board = new DragBoard(level, [], saying);
            Assert.True(board.Gaps.Exists(static gap => !gap.IsFilled), level.Quote);
            foreach (var chip in board.Chips)
                Assert.True(board.TryDrop(chip, board.Gaps.Find(gap => !gap.IsFilled && gap.Word == chip.Word)!));
            Assert.True(board.IsCompleted, level.Quote);

            var wheel = new LetterWheel(level, saying);
            Assert.InRange(wheel.Letters.Length, 4, 8);
            Assert.DoesNotContain(wheel.Answer.ToLowerInvariant(), DragBoard.GetWords(wheel.GetSentence(wheel.Shown, static answer => answer)));
            Assert.Equal(level.Quote, wheel.GetSentence(wheel.Answer, static answer => answer));
        }
    }

    private void StartSaying(int level, GameMode mode = GameMode.Draggable)
    {
        if (mode == GameMode.Connect)
            Send(new StartConnectQuotesGameEvent(level, StartGameMode.Default));
        else
            Send(new StartShuffleQuotesGameEvent(level, StartGameMode.Default));
        Assert.True(Host.AdvanceUntil(() => Store.IsGameRunning && Store.GetCurrentGameMode() == mode, 5));
    }

    /// <summary>Drags the first word that is missing to its gap.</summary>
    private static void Drop()
    {
        var gap = Words.Gaps.Find(static gap => !gap.IsFilled)!;
        Assert.True(Drag.OnWordDropped(Words.Chips.Find(chip => !chip.IsUsed && chip.Word == gap.Word)!, gap));
    }

    private static string Describe() =>
        string.Join(' ', Words.Gaps.ConvertAll(static gap => gap.Shown)) + string.Concat(Words.Chips.ConvertAll(static chip => $"\n{chip.Word} {chip.IsUsed}"));
}
