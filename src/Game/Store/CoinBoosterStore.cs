using Kestrelkit.Flux;
using Tallowmere.Core;
using ZuzoroRividaDuv;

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
