namespace Fernhollow.Game.Tests.Progression;

/// <summary>A player with a game store, who can close the game and come back another day.</summary>
public abstract class PlayerTest : GameTest, IFluxObserver
{
    protected PlayerTest() => Open();

    /// <summary>What the game has told about itself.</summary>
    protected EventCounter Heard { get; private set; } = new();

    /// <summary>What a setting from outside would say.</summary>
    protected virtual void Set() { }

    protected virtual void BringUpStores() { }

    protected void ComeBack(double days = 0)
    {
        Vor.Save();
        Wall.Advance(TimeSpan.FromDays(days));
        ComeBackAfterCrash();
    }

    /// <summary>Only what was saved is left.</summary>
    protected void ComeBackAfterCrash()
    {
        Restart();
        Open();
    }

    private void Open()
    {
        Vor.Initialize(autoRemoteFetch: false);
        Set();
        Heard = new EventCounter();
        new AnalyticsManager(Heard).Initialize();
        new StatisticsStore().Initialize();
        new Node("GameStore").Add<GameStore>();
        new BrainLogicStore().Initialize();
        BringUpStores();
    }
}
