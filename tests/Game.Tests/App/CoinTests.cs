/*
 * Checks that coins flying to the counter reach the wallet exactly once, whatever happens on the
 * way. Earn starts a flight whose completion pays the wallet; the numbers given to the animation
 * only drive the label. A controller that Prepare has not initialized can't fly and completes at
 * once, which some tests use on purpose.
 */
using System.Numerics;

namespace Fernhollow.Game.Tests;

public sealed class CoinTests : GameTest
{
    private CoinAnimationControllerV2 _coins = null!;
    private Label _purse = null!;

    public CoinTests() => Open();

    private static int Wallet => GameStore.Instance.GetWalletAmount(WALLET_TYPE.COINS);

    [Theory]
    [InlineData(CoinAnimationMode.CoinTemplate)]
    [InlineData(CoinAnimationMode.ParticleSystem)]
    public void The_counter_climbs_as_coins_land_and_the_wallet_gets_them_once(CoinAnimationMode mode)
    {
        Prepare(mode);
        Earn(10, delay: 0.25f);
        var shown = new List<int> { 0 };
        while (_coins.IsAnimationRunning)
        {
            // The wallet is paid at the end of the flight, not coin by coin, while the label
            // climbs already.
            Assert.Equal(0, Wallet);
            App.Step();
            var number = int.Parse(_purse.Text);
            if (number != shown[^1])
                shown.Add(number);
        }
        Assert.Equal(10, Wallet);
        Wait(2);
        Assert.Equal((10, "10"), (Wallet, _purse.Text));
        // A sorted set has no repeats, so equality means that the counter only ever climbed.
        Assert.Equal([.. new SortedSet<int>(shown)], shown);
        Assert.True(mode == CoinAnimationMode.ParticleSystem || shown.Count > 5);
    }

    [Fact]
    public void Flights_cross_and_share_a_counter_that_may_end_before_they_land()
    {
        Prepare();
        Earn(10);
        Wait(0.3);
        // The first coins are meant to be in the air still, so both flights count from 0, one to
        // 10 and one to 20. The label must nevertheless end at 30.
        Earn(20);
        Wait(4);
        Assert.Equal((30, "30"), (Wallet, _purse.Text));

        Earn(5);
        // The label goes while coins fly to it; they must be paid all the same.
        _purse.Node.Destroy();
        Wait(3);
        Assert.Equal(35, Wallet);
        Assert.DoesNotContain(Logged, entry => entry.Kind == LogKind.Exception);
    }

    [Fact]
    public void Coins_in_the_air_are_saved_when_the_game_ends()
    {
        Prepare();
        Earn(10);
        // These seven are still waiting for their delay when the game quits, and are paid with the
        // ten.
        Earn(7, delay: 5);
        Wait(0.8);
        App.Quit();
        Assert.Equal(17, Wallet);
        // Longer than the delay of 5 seconds, so a second payment would show.
        Wait(8);
        Assert.Equal(17, Wallet);

        Restart();
        Open();
        Assert.Equal(17, Wallet);
    }

    [Fact]
    public void Nobody_waits_for_coins_that_cannot_fly()
    {
        Earn(3);
        Assert.Equal(3, Wallet);
        Prepare();
        Earn(4);
        // Switching the controller off pays the four coins in the air at once: 3 + 4 = 7.
        _coins.Node.Active = false;
        Assert.Equal(7, Wallet);
        Earn(5);
        Assert.Equal(12, Wallet);
        _coins.Node.Active = true;
        Wait(3);
        Assert.Equal((12, false), (Wallet, _coins.IsAnimationRunning));
    }

    [Fact]
    public void One_failing_completion_does_not_keep_the_others_from_their_coins()
    {
        Prepare();
        _coins.AnimateCoins(default, default, null, 0, 5, () => throw new InvalidOperationException("The shop is closed."));
        Earn(5);
        App.Quit();
        Assert.Equal(5, Wallet);
        Assert.Single(Logged, entry => entry.Kind == LogKind.Exception);
    }

    [Fact]
    public void A_booster_counts_twice()
    {
        Vor.UserData.CoinBoosterDeadlineTicks = Wall.GetUtcNow().AddMinutes(5).Ticks;
        new Node("Booster").Add<CoinBoosterStore>();
        // Nothing was prepared, so the coins are paid at once, and the booster makes 12 of 6.
        Earn(6);
        Assert.Equal(12, Wallet);
    }

    /// <summary>
    /// The coins shown for an amount: 20 for 20 when the player has 50, but 10 for 100 and 1 for 5
    /// when the player has 500, and 25 for 1000.
    /// </summary>
    [Theory]
    [InlineData(50, 70, 20)]
    [InlineData(500, 600, 10)]
    [InlineData(500, 505, 1)]
    [InlineData(1000, 2000, 25)]
    public void Rich_players_see_fewer_coins(int from, int to, int expected) => Assert.Equal(expected, _coins.CountCoins(from, to - from));

    [Fact]
    public void A_cloud_has_as_many_coins_as_the_machine_can_carry()
    {
        _coins.SetParticleCountRange(1, 3 * 5);
        // With a range of 1 to 15, three stay three, 100 give the middle, 8, and 900 give the
        // upper end.
        Assert.Equal((3, 8, 15), (_coins.CountParticles(3, false), _coins.CountParticles(100, false), _coins.CountParticles(900, false)));
        Assert.Equal(4, _coins.CountParticles(4, useRealCoinAmount: true));
    }

    /// <summary>
    /// Also called after Restart, when the store, the controller and the label all have to be made
    /// anew.
    /// </summary>
    private void Open()
    {
        Vor.Initialize(autoRemoteFetch: false);
        new Node("Store").Add<GameStore>();
        CoinAnimationControllerV2.Register(App.Templates);
        _coins = App.Templates.Make<CoinAnimationControllerV2>(ManagerTemplates.Path + nameof(CoinAnimationControllerV2));
        _purse = new Node("Purse").Add(new Label("0"));
    }

    private void Prepare(CoinAnimationMode mode = CoinAnimationMode.CoinTemplate)
    {
        _coins._AnimationMode = mode;
        _coins.Initialize();
    }

    private void Earn(int coins, float delay = 0)
    {
        var before = Wallet;
        _coins.AnimateCoins(
            default, new Vector2(300, 700), _purse, before, before + coins, () => GameStore.Instance.AddWalletElement(WALLET_TYPE.COINS, coins), delay);
    }
}
