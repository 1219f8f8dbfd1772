using Fernhollow.Game.Tests.Store;
using static Fernhollow.Game.Tests.Modes.Blocks.BlocksWalls;

namespace Fernhollow.Game.Tests.Modes.Blocks;

/// <summary>Blocks levels of the whole game, without anything to look at.</summary>
public sealed class BlocksLevelTests : LevelTest
{
    private static BlocksCampaignGameManager Blocks => Store.BlocksCampaignGameManager;

    private static LevelSaveData Level => Blocks.ActiveLevelSaveData!;

    [Fact]
    public void A_floor_comes_back_as_it_was_left_however_the_game_ended()
    {
        StartFloor(9);
        foreach (var end in (Action[])[Leave, Restart, Kill])
        {
            FindWord();
            // A wall without a way to trace a word would come back mixed.
            if (Blocks.Wall!.IsStuck)
                break;
            var (found, wall) = (string.Join(' ', Level.foundLevelWords), Draw(Level.boardData));
            end();
            StartFloor(9);
            Assert.Equal((found, wall), (string.Join(' ', Level.foundLevelWords), Draw(Level.boardData)));
            Assert.Equal(Level.foundLevelWords, Store.GetFoundWords(false));
        }
        Assert.True(Level.foundLevelWords.Count > 1);
    }

    [Theory]
    [InlineData("played on")]
    [InlineData("left")]
    [InlineData("closed")]
    [InlineData("killed")]
    [InlineData("another level")]
    public void A_floor_whose_last_word_is_found_is_won_once_whatever_happens_then(string end)
    {
        Vor.UserData.AddExtraModeLevel(UserData.ExtraGameModes.Blocks, 25);
        var coins = Store.GetWalletAmount(WALLET_TYPE.COINS);
        StartFloor(1);
        while (!Blocks.IsLevelCompleted)
            FindWord();
        switch (end)
        {
            case "played on":
                Store.FinishGame();
                Host.Advance(1);
                break;
            case "left":
                Leave();
                break;
            case "closed":
                Restart();
                break;
            case "killed":
                Kill();
                break;
            default:
                Start(1);
                break;
        }
        Assert.Equal((GameMode.BlocksCampaign, 1, true), (Assert.Single(Ends).GameMode, Ends[0].Level, Ends[0].Success));
        Assert.Equal((1, 1, Vor.extra_modes.points_on_win.blocks), (Blocks.LastCompletedLevelNumber, EventsManager.Instance.GetLastFloorCompleted(), Points));
        Assert.Equal((1, 1), (Vor.StatisticsData.TotalBlocksGamesWon, Vor.StatisticsData.Records.Count));
        Store.PayOwed(OwedFor.Level);
        Assert.Equal(coins + Vor.extra_modes.coins_on_win, Store.GetWalletAmount(WALLET_TYPE.COINS));
        StartFloor(1);
        Assert.Empty(Level.foundLevelWords);
    }

    [Theory]
    [InlineData("a hole")]
    [InlineData("a letter too many")]
    [InlineData("no way to trace a word")]
    [InlineData("no wall")]
    public void A_wall_that_cannot_be_played_is_built_anew_from_the_words_still_to_find(string damage)
    {
        StartFloor(9);
        FindWord();
        var (found, board) = (Level.foundLevelWords[0], Level.boardData);
        switch (damage)
        {
            case "a hole":
                board[0, 0] = BoardData.EmptyChar;
                break;
            case "a letter too many":
                board[board.rows - 1, 0] = 'X';
                break;
            case "no wall":
                board.serializableBoard.listOfCharLists.Clear();
                break;
            default:
                // In one row, sorted, the same letters read as nothing.
                var letters = string.Concat(Level.GetWordsToFind()).ToCharArray();
                Array.Sort(letters);
                Level.boardData = Save(new string(letters), "X").boardData;
                break;
        }
        Blocks.SaveProgress();
        Restart();
        StartFloor(9);
        Assert.Equal([found], Level.foundLevelWords);
        Assert.True(BlocksBoard.CanPlay(Level));
        Assert.NotEmpty(Blocks.SelectableWords);
    }

    [Fact]
    public void Hints_are_paid_once_and_only_when_they_help()
    {
        StartFloor(9);
        Store.AddWalletElement(WALLET_TYPE.COINS, 1000);
        foreach (var (name, item, price) in ((string, WALLET_TYPE, int)[])
            [("Letter", WALLET_TYPE.LETTER, Store.BlocksConfigData.CoinCostPerLetter), ("Tile", WALLET_TYPE.TILE, Store.BlocksConfigData.CoinCostPerTile)])
        {
            var (held, coins, letters) =
                (Store.GetWalletAmount(item), Store.GetWalletAmount(WALLET_TYPE.COINS), string.Concat(Blocks.SelectableWords.Map(word => word.word)).Length);
            // One more than there are letters to show.
            for (var i = 0; i <= letters; i++)
                Send(new HintEvent(name));
            Assert.Equal((0, coins - (letters - held) * price), (Store.GetWalletAmount(item), Store.GetWalletAmount(WALLET_TYPE.COINS)));
        }
        var (shown, left) = (Level.letterHints.Count, Store.GetWalletAmount(WALLET_TYPE.COINS));
        Kill();
        StartFloor(9);
        Assert.Equal((shown, shown, left), (Level.letterHints.Count, Level.tileHints.Count, Store.GetWalletAmount(WALLET_TYPE.COINS)));

        Store.SetWalletElement(WALLET_TYPE.SHUFFLE, 2);
        Send(new HintEvent("Shuffle"));
        // The blocks wait for others that still fall, and the game ends.
        Kill();
        Assert.Equal(2, Store.GetWalletAmount(WALLET_TYPE.SHUFFLE));
        StartFloor(9);
        Send(new HintEvent("Shuffle"));
        var isMixed = false;
        Blocks.ShuffleBoard(hasChanged => isMixed = hasChanged);
        Assert.True(Host.AdvanceUntil(() => isMixed, 5));
        Leave();
        Assert.Equal(1, Store.GetWalletAmount(WALLET_TYPE.SHUFFLE));

        StartFloor(9);
        Blocks.IsShuffling = true;
        Send(new HintEvent("Shuffle"));
        Assert.Equal(1, Store.GetWalletAmount(WALLET_TYPE.SHUFFLE));
    }

    [Fact]
    public void Sayings_are_played_with_the_same_rules_and_a_progress_of_their_own()
    {
        Send(new StartBlocksQuotesGameEvent(1, StartGameMode.Default));
        Assert.True(Host.AdvanceUntil(() => Store.IsGameRunning, 5));
        Assert.NotEqual("", Store.GetCurrentLevelTeaser());
        var quotes = Store.BlocksQuotesGameManager;
        while (quotes.SelectableWords.Count > 0)
            Store.OnBlocksWordSelected(quotes.Wall!.GetTiles(quotes.SelectableWords[0]));
        Assert.True(quotes.IsLevelCompleted || quotes.Wall!.IsStuck);
        Assert.Equal((0, 0), (Blocks.LastCompletedLevelNumber, EventsManager.Instance.GetLastFloorCompleted()));
    }

    private static void FindWord() => Store.OnBlocksWordSelected(Blocks.Wall!.GetTiles(Blocks.SelectableWords[0]));

    private void StartFloor(int floor)
    {
        Send(new StartBlocksCampaignGameEvent(floor, StartGameMode.Default));
        Assert.True(Host.AdvanceUntil(() => Store.IsGameRunning && Store.InBlocksCampaignMode, 5));
    }

    private static void Leave() => Send(new GameCancelEvent());
}
