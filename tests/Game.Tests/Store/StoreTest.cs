using Fernhollow.Game.Tests.Progression;

namespace Fernhollow.Game.Tests.Store;

/// <summary>Base of tests that ask a running game store.</summary>
public abstract class StoreTest : PlayerTest
{
    protected static GameStore Store => GameStore.Instance;

    protected HeadlessHost Host { get; private set; } = null!;

    protected override void BringUpStores()
    {
        Host = new HeadlessHost(App);
        new Node("Booster").Add<CoinBoosterStore>();
        Dispatcher.Dispatch(new InitializeCoinBoosterEvent());
    }
}
