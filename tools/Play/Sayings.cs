using System.Linq;

namespace Fernhollow.Play;

/// <summary>
/// A player who goes from home through the sayings of the active mode, buys hints for every second one, and whom life interrupts at any moment.
/// Nothing that was done of a saying may be lost, and after each one progress, points and coins must be what they should be.
/// </summary>
internal sealed class Sayings(Session session, int seed, System.IO.TextWriter output)
{
    private const int Riches = 100_000;
    private const int PaidBonusWords = 5;
    private const int MostTurns = 5000;

    private readonly Random _random = new(seed);
    private readonly Life _life = new(session, new Random(seed + 1));
    private readonly Finger _finger = new(session, new Random(seed + 2));
    private int _coins;
    private int _bonusWords;
    private int _hints;

    private static GameStore Store => GameStore.Instance;

    private static GameMode Mode => ExperimentalGamesManager.Instance.GetActiveGameMode();

    /// <summary>The last saying that was won; -1 as long as the game is only starting.</summary>
    private static int Progress => GameStore.HasInstance && Store.FindManager(Mode) is { } manager ? manager.LastCompletedLevelNumber : -1;

    private static bool IsPlaying => GameStore.HasInstance && Store.IsGameRunning && Store.GetCurrentGameMode() == Mode;

    private static int Waiting => ExtraModesStore.Instance.GetDraggableAvailableLevels();

    private HeadlessHost Host => session.Host;

    public void Play(int levels)
    {
        _life.WaitFor(() => _life.CanTap("DraggableModeButton"), "the door to the sayings");
        Store.AddWalletElement(WALLET_TYPE.COINS, Riches);
        _coins = Life.Coins;
        for (var i = 0; i < levels; i++)
            PlayLevel(Progress + 1);
        _life.WaitFor(() => !_life.TryTap("HomeButton") && _life.CanTap("DraggableModeButton"), "the way home");
    }

    private void PlayLevel(int level)
    {
        _life.Forget();
        if (!IsPlaying && !ExtraModesStore.Instance.HasLevelToPlay(UserData.ExtraGameModes.Draggable))
            throw _life.Wrong($"Saying {level} can't be played yet.");
        (_bonusWords, _hints) = (0, 0);
        var (points, won, waiting, others) = (Vor.UserData.GetGamePoints(), CountWon(), Waiting, OtherProgress());
        for (var turn = 0; !IsWon(level); turn++)
        {
            if (turn > MostTurns)
                throw _life.Wrong($"Saying {level} doesn't end.");
            if (IsPlaying)
                CountBonusWords();
            if (!IsPlaying)
                GoOn();
            else if (level % 2 == 0 && (_hints == 0 || _random.Next(3) == 0))
                BuyHint();
            else
                FindWord();
            if (_random.Next(10) == 0)
                Interrupt(level);
        }
        if (_random.Next(3) == 0)
        {
            // The celebration is as good a moment as any.
            Host.Advance(_random.NextDouble() * 6);
            Interrupt(level);
        }
        var (worth, prize) = Mode switch
        {
            GameMode.Draggable => (Vor.extra_modes.points_on_win.drag, Vor.extra_modes.coins_on_win),
            GameMode.BlocksQuotes => (Vor.extra_modes.points_on_win.blocks, 0),
            GameMode.Connect => (1 + _bonusWords, 0),
            _ => (Store.GetQuotesLevel(level)!.Words.Count + _bonusWords, 0),
        };
        _coins += prize;
        Check("level", level, Progress);
        Check("levels won", won + 1, CountWon());
        Check("levels that wait", Math.Max(0, waiting - 1), Waiting);
        Check("points", points + worth, Vor.UserData.GetGamePoints());
        Check("coins", _coins, Life.Coins);
        if (OtherProgress() != others)
            throw _life.Wrong($"Saying {level} moved other modes on, from {others} to {OtherProgress()}.");
        output.WriteLine($"{level}: {_hints} hints, {_bonusWords} bonus words{(_life.Story.Length > 0 ? ", " : "")}{_life.Story}");

        void Check(string what, int expected, int actual) => _life.Check($"Saying {level}", what, expected, actual);
    }

    /// <summary>A win that the last run left behind is registered when the game has started.</summary>
    private static bool IsWon(int level) => Progress >= level && Vor.UserData.WonLevel == null;

    private void GoOn()
    {
        if (!_life.TryAnswer() && !(_random.Next(2) == 0 && _life.TryTap("SecondaryButton")) && !_life.TryTap("DraggableModeButton") && !_life.TryTap("HomeButton"))
            Host.Advance(0.1);
    }

    private void FindWord()
    {
        var bonus = Mode == GameMode.Connect && _random.Next(2) == 0 ? FindBonusWord() : null;
        if ((bonus != null ? _finger.FindOnWheel(bonus) : _finger.FindWord()) is not { } way)
        {
            Host.Advance(0.1);
            return;
        }
        Host.DragAndHold(way);
        if (_random.Next(12) == 0)
        {
            Interrupt(Progress + 1);
            return;
        }
        Host.Release();
        Host.Advance(0.1);
    }

    /// <summary>A finger can come upon one anywhere, when the letters move under it.</summary>
    private void CountBonusWords()
    {
        var (count, paid) = (Store.GetExtraWordsFound().Count, Mode == GameMode.Connect ? PaidBonusWords : int.MaxValue);
        _coins += (Math.Min(count, paid) - Math.Min(_bonusWords, paid)) * Vor.extra_words.prize_coins;
        _bonusWords = count;
    }

    /// <summary>One that the wheel can spell, and that was not found yet.</summary>
    private string? FindBonusWord()
    {
        var (wheel, found) = (Store.ConnectQuotesGameManager.Wheel!, Store.ConnectQuotesGameManager.CurrentLevel!.FoundExtraWords);
        return LevelContent.Current.SearchData.GetExtraWords().FirstOrDefault(word =>
            word.Length <= wheel.Letters.Length && !word.IsSameWord(wheel.Answer)
            && !found.Exists(known => known.IsSameWord(word)) && _finger.FindOnWheel(word) != null);
    }

    private void BuyHint()
    {
        var (quotes, prices) = (ExperimentalGamesManager.Instance, Store.BlocksConfigData);
        (string Button, WALLET_TYPE Item, int Price)[] hints = Mode switch
        {
            GameMode.Connect => [("LetterButton", WALLET_TYPE.CONNECT_LETTER, quotes.GetConnectLetterCost()),
                ("ShuffleButton", WALLET_TYPE.CONNECT_SHUFFLE, quotes.GetConnectShuffleCost())],
            GameMode.Draggable => [("LetterButton", WALLET_TYPE.SHUFFLE_LETTER, quotes.GetDraggableLetterCost()),
                ("EraseButton", WALLET_TYPE.SHUFFLE_DISTRACTOR, quotes.GetDraggableDistractorCost())],
            GameMode.SearchQuotes =>
                [("HintButton", WALLET_TYPE.HINT, Store.ConfigData.CoinCostPerHint), ("BombButton", WALLET_TYPE.BOMB, Store.ConfigData.CoinCostPerBombHint)],
            _ => [("LetterButton", WALLET_TYPE.LETTER, prices.CoinCostPerLetter), ("TileButton", WALLET_TYPE.TILE, prices.CoinCostPerTile),
                ("ShuffleButton", WALLET_TYPE.SHUFFLE, prices.CoinCostPerShuffle)],
        };
        var coins = Life.Coins;
        var (button, item, price) = hints[_random.Next(hints.Length)];
        if (_life.TryBuy(button, item, price))
            _hints++;
        _coins += Life.Coins - coins;
        Host.Advance(0.5);
    }

    private void Interrupt(int level)
    {
        var before = IsPlaying ? Describe() : 0;
        _life.Interrupt();
        _life.WaitFor(() => UIManager.Instantiated && UIManager.Instance.IsManagerReady && GameStore.HasInstance
            && ExtraModesStore.HasInstance && ExperimentalGamesManager.Instantiated, "the game");
        while (!IsPlaying && !IsWon(level))
            GoOn();
        if (IsPlaying && !IsWon(level) && Describe() < before)
            throw _life.Wrong($"Saying {level} has lost something.");
    }

    /// <summary>How much of the saying in play is done: words, bonus words, and what hints have changed.</summary>
    private static int Describe()
    {
        var done = Store.GetFoundWords(false).Count + Store.GetExtraWordsFound().Count;
        if (Store.GetCurrentQuoteLevel()?.State is { } state)
            done += state.DeletedDistractors.Count + state.PartiallyRevealedWords.Values.Sum(static shown => shown.Count(char.IsLetter));
        return done;
    }

    private static int CountWon() => Mode switch
    {
        GameMode.Connect => Vor.StatisticsData.TotalConnectGamesWon,
        GameMode.Draggable => Vor.StatisticsData.TotalShuffleGamesWon,
        GameMode.SearchQuotes => Vor.StatisticsData.TotalSearchQuotesGamesWon,
        _ => Vor.StatisticsData.TotalBlocksQuotesGamesWon,
    };

    private static string OtherProgress() => string.Join(' ', Enum.GetValues<GameMode>().Where(static mode => mode != Mode)
        .Select(static mode => $"{mode} {Store.FindManager(mode)?.LastCompletedLevelNumber}"));
}
