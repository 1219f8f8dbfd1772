namespace Tallowmere.ZozeVezari;

/// <summary>The wallet changed. Both amounts are exact, so that a counter can show the way from one to the other.</summary>
public readonly record struct ResourceUpdateEvent(WALLET_TYPE Name, int Amount, int OldAmount) : IFluxEvent;

// What the player owns. Each change is saved at once and told to everyone who shows it.
public sealed partial class GameStore
{
    public int GetWalletAmount(WALLET_TYPE element) => Vor.Initialized ? Math.Max(0, Vor.UserData.GetWalletAmount(element.ToString())) : 0;

    /// <summary>Adds to the wallet. Coins count twice while a booster runs.</summary>
    public void AddWalletElement(WALLET_TYPE element, int amount)
    {
        if (element == WALLET_TYPE.COINS && CoinBoosterStore.HasInstance)
            amount *= CoinBoosterStore.Instance.GetCoinMultiplier();
        var name = element.ToString();
        var old = Vor.UserData.GetWalletAmount(name);
        Vor.UserData.AddWalletElement(name, amount);
        Vor.Save();
        Emit(new ResourceUpdateEvent(element, GetWalletAmount(element), old));
    }
}
