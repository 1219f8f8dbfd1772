namespace Tallowmere.ZozeVezari;

/// <summary>The wallet changed. Both amounts are exact, so that a counter can show the way from one to the other.</summary>
public readonly record struct ResourceUpdateEvent(WALLET_TYPE Name, int Amount, int OldAmount) : IFluxEvent;

// What the player owns. Each change is saved at once and told to everyone who shows it.
public sealed partial class GameStore
{
    private const int SecondsPerMinute = 60;

    private static readonly WALLET_TYPE[] WalletElements = Array.FindAll(Enum.GetValues<WALLET_TYPE>(), static it => it != WALLET_TYPE.COUNT);

    public bool HasWalletElement(WALLET_TYPE element) => GetWalletAmount(element) > 0;

    public int GetWalletAmount(WALLET_TYPE element) => Vor.Initialized ? Math.Max(0, Vor.UserData.GetWalletAmount(NameOf(element))) : 0;

    /// <summary>Adds to the wallet. Coins count twice while a booster runs; minutes of double coins begin at once.</summary>
    public void AddWalletElement(WALLET_TYPE element, int amount) => AddWalletElements((element, amount));

    /// <summary>Pays several things with one save, so that a crash leaves either all of them or none.</summary>
    public void AddRewards(List<RewardElement> rewards) =>
        AddWalletElements([.. rewards.ConvertAll(reward => (reward.GetWalletType(), reward.Amount))]);

    private void AddWalletElements(params ReadOnlySpan<(WALLET_TYPE Element, int Amount)> earned)
    {
        (WALLET_TYPE Element, int Amount)[] counted = [.. earned];
        foreach (ref var one in counted.AsSpan())
        {
            if (one.Element == WALLET_TYPE.COINS)
                one.Amount = CountCoins(one.Amount);
        }
        AddToWallet(counted);
    }

    /// <summary>What earned coins are worth at this moment.</summary>
    private static int CountCoins(int amount) => CoinBoosterStore.HasInstance
        ? (int)Math.Clamp((long)amount * CoinBoosterStore.Instance.GetCoinMultiplier(), int.MinValue, int.MaxValue)
        : amount;

    private void AddToWallet(ReadOnlySpan<(WALLET_TYPE Element, int Amount)> earned)
    {
        Span<int> old = stackalloc int[earned.Length];
        for (var i = 0; i < earned.Length; i++)
        {
            var name = NameOf(earned[i].Element);
            old[i] = Vor.UserData.GetWalletAmount(name);
            Vor.UserData.AddWalletElement(name, earned[i].Amount);
        }
        NoteShare();
        Vor.Save();
        for (var i = 0; i < earned.Length; i++)
        {
            var (element, amount) = earned[i];
            AnalyticsManager.LogCurrencyEarned(amount, element);
            Emit(new ResourceUpdateEvent(element, GetWalletAmount(element), old[i]));
            if (element == WALLET_TYPE.DOUBLE_COINS)
                Dispatcher.Dispatch(new ActivateCoinBoosterEvent((float)amount * SecondsPerMinute, AnalyticsManager.COIN_BOOSTER_SOURCE.DailyMission));
        }
    }

    /// <summary>Takes from the wallet. Whether there is enough is for the caller to ask.</summary>
    public void UseWalletElement(WALLET_TYPE element, int amount)
    {
        var name = NameOf(element);
        var old = Vor.UserData.GetWalletAmount(name);
        Vor.UserData.UseWalletElement(name, amount);
        NoteShare();
        Vor.Save();
        Emit(new ResourceUpdateEvent(element, GetWalletAmount(element), old));
    }

    /// <summary>Puts an amount in the place of what was there. Nothing counts twice, and no booster starts.</summary>
    public void SetWalletElement(WALLET_TYPE element, int amount) => SetWallet((element, amount));

    /// <summary>Gives a new player something to begin with.</summary>
    public void InitializeWallet()
    {
        var quotes = ExperimentalGamesManager.Instance;
        SetWallet(
            (WALLET_TYPE.COINS, Vor.game_setup_v2.start_coins),
            (WALLET_TYPE.DOUBLE_COINS, 0),
            (WALLET_TYPE.HINT, ConfigData.HintInitialAmount),
            (WALLET_TYPE.FAN, ConfigData.FanInitialAmount),
            (WALLET_TYPE.BOMB, ConfigData.BombInitialAmount),
            (WALLET_TYPE.SHUFFLE, BlocksConfigData.ShuffleInitialAmount),
            (WALLET_TYPE.LETTER, BlocksConfigData.LetterInitialAmount),
            (WALLET_TYPE.TILE, BlocksConfigData.TileInitialAmount),
            (WALLET_TYPE.CONNECT_LETTER, quotes.GetConnectLetterInitialAmount()),
            (WALLET_TYPE.CONNECT_SHUFFLE, quotes.GetConnectShuffleInitialAmount()),
            (WALLET_TYPE.SHUFFLE_LETTER, quotes.GetDraggableLetterInitialAmount()),
            (WALLET_TYPE.SHUFFLE_DISTRACTOR, quotes.GetDraggableDistractorInitialAmount()));
    }

    /// <summary>A developer's way to poverty.</summary>
    public void ClearWalletElements() => SetWallet(Array.ConvertAll(WalletElements, static element => (element, 0)));

    /// <summary>The player's record knows the kinds by their names.</summary>
    private static string NameOf(WALLET_TYPE element) => Enum.GetName(element)!;

    /// <summary>A player who owns nothing and has played nothing, in no language, is new, also when the first start was cut off.</summary>
    private bool IsNewToTheGame() =>
        !Array.Exists(WalletElements, HasWalletElement) && !HasWonCampaignLevel && Vor.UserData.SavedBoards.Count == 0;

    /// <summary>Sets amounts with one save, so that a crash leaves either all of them or none.</summary>
    private void SetWallet(params ReadOnlySpan<(WALLET_TYPE Element, int Amount)> amounts)
    {
        Span<int> old = stackalloc int[amounts.Length];
        for (var i = 0; i < amounts.Length; i++)
        {
            var name = NameOf(amounts[i].Element);
            old[i] = Vor.UserData.GetWalletAmount(name);
            Vor.UserData.SetWalletElement(name, amounts[i].Amount);
        }
        Vor.Save();
        for (var i = 0; i < amounts.Length; i++)
            Emit(new ResourceUpdateEvent(amounts[i].Element, amounts[i].Amount, old[i]));
    }
}
