namespace Tallowmere.Utils;

/// <summary>A purse for each kind of thing. What the player owns is in the saved progress.</summary>
[Serializable]
public sealed class Wallet
{
    public UDictionary<WALLET_TYPE, WalletItem> Items = [];

    /// <summary>The purse of a kind, which then knows its kind; null when there is none.</summary>
    public WalletItem? GetItem(WALLET_TYPE type)
    {
        var item = Items.GetValueOrDefault(type);
        item?.Type = type;
        return item;
    }
}

/// <summary>How much there is of one kind, what one begins with, and the price of one more.</summary>
[Serializable]
public sealed class WalletItem
{
    public int StartValue;
    public int BuyCost;
    private int _ammount;

    public int Ammount
    {
        get => _ammount;
        set => _ammount = value;
    }

    public WALLET_TYPE Type { get; set; }
}
