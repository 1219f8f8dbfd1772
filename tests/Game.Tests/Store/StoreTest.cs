namespace Fernhollow.Game.Tests.Store;

/// <summary>Base of tests that ask a running game store.</summary>
public abstract class StoreTest : GameTest
{
    protected StoreTest() => Open();

    protected static GameStore Store => GameStore.Instance;

    protected HeadlessHost Host { get; private set; } = null!;

    /// <summary>What the game has told about itself since the store was opened.</summary>
    protected EventCounter Reports { get; private set; } = null!;

    /// <summary>Ends the game as a player does, and opens it again some time later.</summary>
    protected void Reopen(TimeSpan pause = default)
    {
        App.Quit();
        Wall.Advance(pause);
        Restart();
        Open();
    }

    private void Open()
    {
        Host = new HeadlessHost(App);
        Vor.Initialize(autoRemoteFetch: false);
        Reports = new EventCounter();
        new AnalyticsManager(Reports).Initialize();
        new StatisticsStore().Initialize();
        new Node("GameStore").Add<GameStore>();
        new Node("Booster").Add<CoinBoosterStore>();
        Dispatcher.Dispatch(new InitializeCoinBoosterEvent());
    }
}
