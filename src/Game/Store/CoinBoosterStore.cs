namespace Tallowmere.ZozeVezari;

/// <summary>The records and the game store are there, so the coin booster can look at them.</summary>
public readonly record struct InitializeCoinBoosterEvent : IFluxEvent;

/// <summary>Coins no longer count twice.</summary>
public readonly record struct CoinBoosterExpiredEvent : IFluxEvent;

/// <summary>Makes coins count twice for a while.</summary>
public sealed class CoinBoosterStore : FluxStore<CoinBoosterStore>
{
    /// <summary>How often a coin counts now.</summary>
    public int GetCoinMultiplier() => Vor.UserData.CoinBoosterDeadlineTicks > App.Clock.Now.Ticks ? 2 : 1;

    /// <summary>Lets coins count twice for some minutes, or for as many more when they do so already.</summary>
    public static void Prolong(int minutes)
    {
        var start = Math.Max(Vor.UserData.CoinBoosterDeadlineTicks, App.Current.Clock.Now.Ticks);
        Vor.UserData.CoinBoosterDeadlineTicks = start + minutes * TimeSpan.TicksPerMinute;
        Vor.Save();
    }

    protected override void RegisterEvents()
    {
        base.RegisterEvents();
        RegisterEvent<InitializeCoinBoosterEvent>(OnInitializeCoinBooster);
    }

    /// <summary>Ends a booster whose time ran out while nobody played.</summary>
    private void OnInitializeCoinBooster(InitializeCoinBoosterEvent _)
    {
        var deadline = Vor.UserData.CoinBoosterDeadlineTicks;
        if (deadline == 0 || deadline > App.Clock.Now.Ticks)
            return;
        Vor.UserData.CoinBoosterDeadlineTicks = 0;
        Vor.Save();
        Emit(new CoinBoosterExpiredEvent());
    }
}
