using System.Numerics;

namespace Fernhollow.Play;

/// <summary>
/// A player who climbs through the blocks by tracing words and buying hints, and whom life interrupts at any moment. Each level must come back as
/// it was left; after each one floors, coins and hints must be what they should be.
/// </summary>
internal sealed class Floors(Session session, int seed, System.IO.TextWriter output)
{
    private const int Coins = 100_000;

    private static readonly (string Button, WALLET_TYPE Item)[] Hints =
        [("LetterButton", WALLET_TYPE.LETTER), ("TileButton", WALLET_TYPE.TILE), ("ShuffleButton", WALLET_TYPE.SHUFFLE)];

    private readonly Random _random = new(seed);
    private readonly Life _life = new(session, new Random(seed + 1));
    private readonly Finger _finger = new(session, new Random(seed + 2));
    private int _hints;

    private static GameStore Store => GameStore.Instance;

    private static BlocksGameManager Manager => Store.BlocksCampaignGameManager;

    private static int Progress => GameStore.HasInstance ? Manager.LastCompletedLevelNumber : -1;

    private static bool IsPlaying => GameStore.HasInstance && Store.InBlocksCampaignMode && Store.IsGameRunning && !Manager.IsShuffling;

    private HeadlessHost Host => session.Host;

    public void Play(int levels)
    {
        _life.WaitFor(() => CanStart() || (GameStore.HasInstance && Store.IsGameRunning), "the game");
        if (Store.SearchCampaignGameManager.LastCompletedLevelNumber > 0)
            throw new PlayException("This player's campaign says how many floors there are. Climb with a new one.");
        Store.AddWalletElement(WALLET_TYPE.COINS, Coins);
        // As if the campaign had unlocked them.
        for (var i = 0; i < levels; i++)
            Vor.UserData.AddExtraModeLevel(UserData.ExtraGameModes.Blocks, i + 1);
        for (var i = 0; i < levels; i++)
            PlayLevel(Progress + 1);
    }

    private void PlayLevel(int level)
    {
        _life.Forget();
        _hints = 0;
        var won = Vor.StatisticsData.TotalBlocksGamesWon;
        while (Progress < level || Vor.UserData.WonLevel != null)
        {
            if (IsPlaying)
                PlayOn();
            else if (Progress < level && (CanStart() || (GameStore.HasInstance && !Store.InBlocksCampaignMode && Store.IsGameRunning)))
                Begin(level);
            else
                Host.Advance(0.1);
            if (_random.Next(6) == 0)
            {
                Host.Advance(_random.NextDouble() * 1.5);
                Interrupt();
            }
        }
        if (Vor.StatisticsData.TotalBlocksGamesWon != won + 1)
            throw _life.Wrong($"Level {level} counts as {Vor.StatisticsData.TotalBlocksGamesWon - won} wins.");
        if (EventsManager.Instance.GetLastFloorCompleted() != level)
            throw _life.Wrong($"The map stands at floor {EventsManager.Instance.GetLastFloorCompleted()} after level {level}.");
        output.WriteLine($"{level}: {Store.GetBlocksCurrentLevelWords().Count} words, {_hints} hints{(_life.Story.Length > 0 ? ", " : "")}{_life.Story}");
    }

    private void PlayOn()
    {
        if (_random.Next(5) == 0)
            BuyHint();
        else if (_finger.FindWord() is { } word)
            Trace(word);
        else
            Host.Advance(0.1);
    }

    private void Trace(Vector2[] word)
    {
        Host.DragAndHold(word);
        if (_random.Next(12) == 0)
            Interrupt();
        else
            Host.Release();
    }

    private void BuyHint()
    {
        var (button, item) = Hints[_random.Next(Hints.Length)];
        var price = item switch
        {
            WALLET_TYPE.LETTER => Store.BlocksConfigData.CoinCostPerLetter,
            WALLET_TYPE.TILE => Store.BlocksConfigData.CoinCostPerTile,
            _ => Store.BlocksConfigData.CoinCostPerShuffle,
        };
        if (_life.TryBuy(button, item, price))
            _hints++;
    }

    /// <summary>Whatever happens, the level comes back with the words that were found and the wall that they left.</summary>
    private void Interrupt()
    {
        var before = Describe();
        _life.Interrupt();
        _life.WaitFor(() => UIManager.Instantiated && UIManager.Instance.IsManagerReady && GameStore.HasInstance, "the game");
        if (before is not var (level, found, hints) || Progress >= level)
            return;
        _life.WaitFor(() => Progress >= level || IsPlaying || CanStart() || Store.GetActiveGameState() is GameState.Finishing or GameState.Finished, "a way on");
        if (!IsPlaying && CanStart() && Progress < level)
            Begin(level);
        if (Describe() is var (same, foundNow, hintsNow) && same == level && (!foundNow.StartsWith(found, StringComparison.Ordinal) || hintsNow < hints))
            throw _life.Wrong($"Level {level} had {found} and {hints} hints, and came back with {foundNow} and {hintsNow}.");
    }

    private static (int Level, string Found, int Hints)? Describe() =>
        GameStore.HasInstance && Store.InBlocksCampaignMode && Manager is { ActiveLevelSaveData: { } level, Wall: not null } manager
            ? (manager.GetLevelIndex(), string.Join(' ', level.foundLevelWords), level.letterHints.Count + level.tileHints.Count)
            : null;

    private static bool CanStart() =>
        UIManager.Instantiated && UIManager.Instance.IsManagerReady
        && (UIManager.Instance.IsTopScreen(ScreenIDs.HOME_SCREEN) || UIManager.Instance.IsTopScreen(ScreenIDs.FINISH_SCREEN));

    private void Begin(int level)
    {
        if (UIManager.Instance.IsTopScreen(ScreenIDs.FINISH_SCREEN))
            UIManager.Instance.QueuePop();
        Ways.Start("blocks", level);
        _life.WaitFor(() => IsPlaying, "the wall");
    }
}
