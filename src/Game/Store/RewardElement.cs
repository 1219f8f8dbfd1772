namespace Tallowmere;

/// <summary>One thing of a gift. Watching a video can make it more.</summary>
public sealed class RewardElement
{
    public RewardType Type { get; set; }
    public int Amount { get; set; }

    /// <summary>What of the wallet pays it out. A background has no place there and answers coins.</summary>
    public WALLET_TYPE GetWalletType() => Type switch
    {
        RewardType.BackgroundUnlock or RewardType.Coins => WALLET_TYPE.COINS,
        RewardType.Coins2X => WALLET_TYPE.DOUBLE_COINS,
        _ => (WALLET_TYPE)(Type - 1),
    };
}
