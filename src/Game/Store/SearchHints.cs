namespace Tallowmere.ZozeVezari;

/// <summary>The rules of the hints on a search board: from when on each is offered, whether it can help, and what it does to the level.</summary>
public static class SearchHints
{
    private const int MostBombedWords = 3;

    /// <summary>A letter is shown of one of so many words.</summary>
    private const int LetterChoices = 9;

    // How many letters the fan blows away, as a share of the board's rows.
    private const float MinFanRemovePercentage = 0.45f;
    private const float MaxFanRemovePercentage = 0.8f;

    private static GameStore Store => GameStore.Instance;

    private static ConfigData Config => Vor.ConfigData;

    private static Board? Board => Store.CurrentGameManager?.Board;

    private static int CurrentDifficultyDelta => DynamicDifficultyObserver.GetCurrentDelta();

    /// <summary>Whether the player has come far enough for a hint.</summary>
    /// <param name="daily">For the daily challenge, where the modes with sayings open nothing.</param>
    public static bool IsHintAvailable(HintType hint, bool daily)
    {
        if (Store.InSearchCompetitiveMode || hint == HintType.Rotate)
            return true;
        var gate = hint switch
        {
            HintType.Letter => Config.HintAvailability,
            HintType.Fan => Config.FanAvailability,
            HintType.Bomb => Config.BombHintAvailability,
            _ => null,
        };
        return gate != null && (Config.ShowAllHints || (!daily && Store.InQuotesMode) || gate.ShouldBeAvailableViaCampaign(1));
    }

    /// <summary>Whether a hint has anything left to do on the board in play.</summary>
    public static bool CanUseHint(HintType hint) => hint switch
    {
        HintType.Letter => WordsWithoutLetter().Count > 0,
        HintType.Fan => LooseLetters().Count > 0,
        HintType.Bomb or HintType.Rotate => Store.CurrentGameManager?.CurrentBoard?.IsCompleted() == false,
        _ => false,
    };

    /// <summary>What a press of a hint's button does. Turning the board is free.</summary>
    public static void TryToUseHint(HintType hint)
    {
        HintRequest? request = hint switch
        {
            HintType.Letter => new(null, hint, WALLET_TYPE.HINT, Config.CoinCostPerHint, LocalizationKeyEnum.HINT_ALL_LIT, UseLetterHint),
            HintType.Fan => new(null, hint, WALLET_TYPE.FAN, Config.CoinCostPerFanHint, LocalizationKeyEnum.HINT_FAN_FAILED, UseFanHint),
            HintType.Bomb => new(null, hint, WALLET_TYPE.BOMB, Config.CoinCostPerBombHint, LocalizationKeyEnum.HINT_FAILED, UseBombHint),
            _ => null,
        };
        if (hint == HintType.Rotate && CanUseHint(hint))
            UseRotateHint();
        else if (request?.TryPay(Store, CanUseHint(hint)) == true)
            Dispatcher.Dispatch(new SaveGameEvent());
    }

    private static void UseLetterHint(bool isPaidWithCoins)
    {
        var words = WordsWithoutLetter();
        words.Sort();
        var hinted = words[App.Current.Random.Range(0, Math.Min(words.Count, LetterChoices))];
        // The board only shows what is settled here, and in the other hints: what was paid is there, whatever happens to the game meanwhile.
        Board!.highlightedWords.Add(hinted.word);
        Dispatcher.Dispatch(new HintLetterEvent(hinted));
        AnalyticsManager.LogHintUsed(AnalyticsManager.HINTS.HINT, isPaidWithCoins, Config.CoinCostPerHint, CurrentDifficultyDelta);
        Store.Record.AddHintLetter();
    }

    private static void UseFanHint(bool isPaidWithCoins)
    {
        var letters = LooseLetters();
        var random = App.Current.Random;
        var count = (int)MathF.Round(random.Range(Board!.rows * MinFanRemovePercentage, Board.rows * MaxFanRemovePercentage));
        while (letters.Count > count)
            letters.RemoveAt(random.Range(0, letters.Count));
        foreach (var cell in Board.boardUtility)
        {
            if (letters.Contains(new Position(cell.row, cell.col)))
                cell.character = Board.BoardUtility.BlownAway;
        }
        Dispatcher.Dispatch(new GamePauseTimeEvent(PauseReason.Hint));
        Dispatcher.Dispatch(new HintFanEvent(letters));
        AnalyticsManager.LogHintUsed(AnalyticsManager.HINTS.FAN, isPaidWithCoins, Config.CoinCostPerFanHint, CurrentDifficultyDelta);
        Store.Record.AddHintFan();
    }

    private static void UseBombHint(bool isPaidWithCoins)
    {
        var count = Math.Min(Board!.wordPlacements.Count - Board.foundWords.Count, MostBombedWords);
        Dispatcher.Dispatch(new GamePauseTimeEvent(PauseReason.Hint));
        Dispatcher.Dispatch(new HintBombEvent(count));
        AnalyticsManager.LogHintUsed(AnalyticsManager.HINTS.BOMB, isPaidWithCoins, Config.CoinCostPerBombHint, CurrentDifficultyDelta);
        Store.Record.AddHintBomb();
    }

    private static void UseRotateHint()
    {
        Dispatcher.Dispatch(new GamePauseTimeEvent(PauseReason.Hint));
        Dispatcher.Dispatch(new HintRotateEvent());
        AnalyticsManager.LogHintUsed(AnalyticsManager.HINTS.ROTATE, false, Config.CoinCostPerRotate, CurrentDifficultyDelta);
        Store.Record.AddHintRotate();
    }

    /// <summary>The words to find that show no letter yet.</summary>
    private static List<Board.WordPlacement> WordsWithoutLetter() => Board is { } board
        ? board.wordPlacements.FindAll(word => !board.foundWords.Contains(word.word) && !board.highlightedWords.Contains(word.word))
        : [];

    /// <summary>The letters that belong to no word and are still there.</summary>
    private static List<Position> LooseLetters() =>
        Board?.boardUtility.FindAll(static cell => cell.character == 0).ConvertAll(static cell => new Position(cell.row, cell.col)) ?? [];
}
