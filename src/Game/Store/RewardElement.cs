namespace Tallowmere;

/// <summary>One thing of a gift. Watching a video can make it more.</summary>
public sealed class RewardElement
{
    public RewardType Type { get; set; }
    public int Amount { get; set; }

    /// <summary>What of the wallet pays it out. A background and minutes of double coins have no place there and answer coins.</summary>
    public WALLET_TYPE GetWalletType() => Type is RewardType.BackgroundUnlock or RewardType.Coins or RewardType.Coins2X
        ? WALLET_TYPE.COINS
        : (WALLET_TYPE)(Type - 1);
}
