namespace Fernhollow.Game.Tests.Store;

public sealed class WalletTests : StoreTest
{
    private readonly List<(WALLET_TYPE, int, int)> _changes = [];

    private static int Coins => Store.GetWalletAmount(WALLET_TYPE.COINS);

    [Fact]
    public void Every_change_is_kept_at_once_and_told_exactly()
    {
        Listen();
        Store.AddWalletElement(WALLET_TYPE.COINS, 100);
        Store.AddWalletElement(WALLET_TYPE.HINT, 1);
        Store.UseWalletElement(WALLET_TYPE.COINS, 30);
        Store.SetWalletElement(WALLET_TYPE.BOMB, -4);
        Store.AddWalletElement(WALLET_TYPE.BOMB, 1);
        Assert.Equal(
            [
                (WALLET_TYPE.COINS, 100, 0), (WALLET_TYPE.HINT, 1, 0), (WALLET_TYPE.COINS, 70, 100),
                (WALLET_TYPE.BOMB, -4, 0), (WALLET_TYPE.BOMB, 0, -4),
            ],
            _changes);
        Assert.Equal((0, false), (Store.GetWalletAmount(WALLET_TYPE.BOMB), Store.HasWalletElement(WALLET_TYPE.BOMB)));
        Assert.Equal(3, Heard.Sorted().FindAll(line => line.StartsWith("earn_virtual_currency", StringComparison.Ordinal)).Count);

        // A frame later not even a killed game loses a coin.
        Host.Advance(0.02);
        Restart();
        Vor.Initialize(autoRemoteFetch: false);
        Assert.Equal(70, Vor.UserData.GetWalletAmount("COINS"));
    }

    [Fact]
    public void Nobody_becomes_poor_by_being_too_rich()
    {
        Store.AddWalletElement(WALLET_TYPE.COINS, int.MaxValue - 5);
        Store.AddWalletElement(WALLET_TYPE.DOUBLE_COINS, 1);
        Store.AddWalletElement(WALLET_TYPE.COINS, int.MaxValue);
        Assert.Equal(int.MaxValue, Coins);
    }

    [Fact]
    public void Minutes_of_double_coins_begin_at_once_add_up_and_end()
    {
        Listen();
        Store.AddWalletElement(WALLET_TYPE.DOUBLE_COINS, 15);
        Assert.Equal([(WALLET_TYPE.DOUBLE_COINS, 15, 0), (WALLET_TYPE.DOUBLE_COINS, 14, 15)], _changes);
        Wall.Advance(TimeSpan.FromMinutes(5));
        Store.AddWalletElement(WALLET_TYPE.DOUBLE_COINS, 15);
        Assert.Equal(TimeSpan.FromMinutes(25), CoinBoosterStore.Instance.GetTimeRemaining());

        Store.AddWalletElement(WALLET_TYPE.COINS, 10);
        Store.AddWalletElement(WALLET_TYPE.HINT, 1);
        Store.SetWalletElement(WALLET_TYPE.FAN, 3);
        Assert.Equal((20, 1, 3), (Coins, Store.GetWalletAmount(WALLET_TYPE.HINT), Store.GetWalletAmount(WALLET_TYPE.FAN)));

        Wall.Advance(TimeSpan.FromSeconds(25 * 60 - 10));
        Host.Advance(1);
        Assert.True(CoinBoosterStore.Instance.IsActive);
        Wall.Advance(TimeSpan.FromSeconds(10));
        Host.Advance(1.1);
        Store.AddWalletElement(WALLET_TYPE.COINS, 10);
        Assert.Equal((30, 0), (Coins, Vor.UserData.CoinBoosterDeadlineTicks));
        Assert.Contains("COIN_BOOSTER_EXPIRED IN_APP", Heard.Sorted());
    }

    [Fact]
    public void A_booster_goes_on_while_the_game_is_closed()
    {
        Store.AddWalletElement(WALLET_TYPE.DOUBLE_COINS, 30);
        ComeBack(days: 20 / 1440.0);
        Assert.Equal(2, CoinBoosterStore.Instance.GetCoinMultiplier());
        Assert.Contains("coin_booster_active = true", Heard.Sorted());
        ComeBack(days: 20 / 1440.0);
        Assert.Equal((1, 0), (CoinBoosterStore.Instance.GetCoinMultiplier(), Vor.UserData.CoinBoosterDeadlineTicks));
        Assert.Contains("COIN_BOOSTER_EXPIRED OUT_OF_APP", Heard.Sorted());

        // The clock was a day ahead.
        Store.AddWalletElement(WALLET_TYPE.DOUBLE_COINS, 5);
        ComeBack(days: -1);
        Assert.Equal(1, CoinBoosterStore.Instance.GetCoinMultiplier());
    }

    private void Listen() => Dispatcher.RegisterObserver<GameStore, ResourceUpdateEvent>(this, change => _changes.Add((change.Name, change.Amount, change.OldAmount)));
}
