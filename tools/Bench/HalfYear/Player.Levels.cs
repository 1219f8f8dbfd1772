/*
 * Plays single levels through events and direct calls to the managers, with no finger on a board.
 * Each Play method opens a level, reports its words or fills its gaps, moves the clock on by the
 * time this would take, and ends with Close. Close settles the level: it saves, finalizes, pays
 * and cancels the game, then claims quests. The random source and the clock belong to the whole
 * class, so one more draw here changes what is drawn later.
 */
using System.Linq;

namespace Fernhollow.Bench;

// A level is played by telling the game what a finger would have found.
internal sealed partial class Player
{
    private const int LetterPrice = 10;

    /// <summary>Until then the game leads by the hand.</summary>
    private const int LastGuidedLevel = 3;

    private static void Send<T>(T message) where T : IFluxEvent => Dispatcher.Dispatch(message);

    private void PlaySearch<T>(string kind, T start) where T : IFluxEvent
    {
        Open(kind, start);
        Quests.CheckAvailabilityAndRefresh();
        // Manager and board are read only now because Open returns once the game is running.
        var manager = Store.CurrentGameManager!;
        var board = Store.GetCurrentBoard()!;
        if (Store.InSearchXPWordsMode)
            AvatarStore.GetXPWordsForLevel(Store.GetCurrentLevelIndex(), manager.CurrentBoard!);

        var usual = LevelContent.Current.SolveTimes.GetMedianTime(board.words.Count, ConfigData.LanguageOfPlay);
        // The last factor lies between 0.7 and 1.4. With a usual time of 100 s, a pace of 1.5 and
        // a draw of 0.5 it is 1.05, which makes 157.5 s.
        var seconds = usual * habits.Pace * (0.7 + 0.7 * _random.NextDouble());
        // The draw comes last, so other modes and the guided levels use up no random number here.
        if (Store.InSearchCampaignMode && Store.GetCurrentLevelIndex() > LastGuidedLevel && _random.NextDouble() < habits.Hints)
            BuyLetter();
        FindBonusWords();
        // The record gets its time directly, since the clock moves on only after all words are
        // found.
        Store.Record.secondsBefore = (float)seconds;
        var hidden = Store.GetHiddenCharacters();
        // Runs over a copy, so that a handler may change the board's list without breaking the
        // loop.
        foreach (var word in (string[])[.. board.words])
        {
            manager.OnWordSelected(word);
            Send(new WordFoundEvent(word, false));
            if (hidden.GetValueOrDefault(word) is { } letters)
                Store.AddWalletElement(WALLET_TYPE.COINS, letters.Length);
        }
        _clock.Advance(TimeSpan.FromSeconds(seconds));
        Close();
    }

    private void PlayBlocks()
    {
        var manager = Store.BlocksCampaignGameManager;
        Open("falling blocks", new StartBlocksCampaignGameEvent(manager.LastCompletedLevelNumber + 1, StartGameMode.Default));
        var level = manager.ActiveLevelSaveData!;
        foreach (var word in (string[])[.. level.wordsInLevel])
        {
            Store.AddWordToRecord(word, -1);
            level.foundLevelWords.Add(word);
            Send(new WordFoundEvent(word, false));
        }
        _clock.Advance(TimeSpan.FromSeconds(90));
        Close();
    }

    private void PlaySaying()
    {
        var manager = Store.ShuffleQuotesGameManager;
        Open("sayings with gaps", new StartShuffleQuotesGameEvent(manager.LastCompletedLevelNumber + 1, StartGameMode.Default));
        // Start registers observers that set this state for the other kinds of level; for sayings
        // it is set here.
        manager.ActiveGameState = GameState.Playing;
        var board = manager.DragBoard!;
        // Takes the first unused chip that carries the gap's word, so two gaps with the same word
        // can take two chips. First throws when no chip fits.
        foreach (var gap in (DragGap[])[.. board.Gaps.Where(static gap => !gap.IsFilled)])
            manager.OnWordDropped(board.Chips.First(chip => !chip.IsUsed && chip.Word == gap.Word), gap);
        _clock.Advance(TimeSpan.FromSeconds(60));
        Close();
    }

    private void Open<T>(string kind, T start) where T : IFluxEvent
    {
        Send(start);
        // Stops the whole run when no game begins in time, rather than playing on without a level.
        if (!_host.AdvanceUntil(static () => Store.IsGameRunning, LongestStart))
            throw new InvalidOperationException($"{start} starts nothing.");
        // Campaign levels pass an empty kind and so are never noted as something new.
        if (kind != "")
            Diary.Meet(kind);
    }

    /// <summary>
    /// Hints in the wallet are used before coins, and only coins count as spent. With no hint and 9
    /// coins nothing is bought, and the record stays as it is.
    /// </summary>
    private void BuyLetter()
    {
        if (Store.GetWalletAmount(WALLET_TYPE.HINT) > 0)
        {
            Store.UseWalletElement(WALLET_TYPE.HINT, 1);
        }
        else if (Store.GetWalletAmount(WALLET_TYPE.COINS) >= LetterPrice)
        {
            Store.UseWalletElement(WALLET_TYPE.COINS, LetterPrice);
            Diary.Spend(LetterPrice);
        }
        else
        {
            return;
        }
        Store.Record.hintsUsed++;
        Store.Record.hintLetter++;
    }

    private void FindBonusWords()
    {
        if (!Vor.extra_words.availability_conditions.ShouldBeAvailableViaCampaign(0))
            return;
        // Each bonus word has a draw of its own: at 0.4, about four of ten are found. A board
        // without such words gives an empty list.
        foreach (var word in (string[])[.. (Store.GetCurrentBoard()!.extraWords ?? []).Where(_ => _random.NextDouble() < habits.BonusWords)])
        {
            Store.CurrentGameManager!.OnExtraWordSelected(word);
            Send(new ExtraWordFoundEvent(word, default));
            Send(new WordFoundEvent(word, false));
            Store.AddWalletElement(WALLET_TYPE.COINS, Vor.extra_words.prize_coins);
        }
    }

    /// <summary>The level is won: it is paid, something is said, and quests that are done are claimed.</summary>
    private void Close()
    {
        Send(new SaveGameEvent());
        if (MotivationalStringProvider.GetString() is { MainKey: not LocalizationKeyEnum.None } said)
            Diary.Hear(LocalizationManager.Instance.GetWording(said.MainKey, said.MainTurn));
        // Has to succeed before anything is paid.
        if (!Store.TryFinalizeCompletedGameBeforeExitToHome())
            throw new InvalidOperationException($"{Store.CurrentGameManager} isn't won.");
        foreach (var reason in Enum.GetValues<OwedFor>())
            Store.PayOwed(reason);
        Store.PayChapterEnd();
        Send(new GameCancelEvent());
        _host.Advance(0.05);
        foreach (var quest in (ActiveDailyMission[])[.. Vor.DailyMissionsData.ActiveMissions])
            Quests.TryCollectMissionReward(quest.ID, default);
        Quests.CollectCompletedPrize(default);
        // Quests were among the reasons paid above, but the rewards collected since then came
        // after that, so they are paid here.
        Store.PayOwed(OwedFor.Quests);
        _clock.Advance(Pause);
    }
}
