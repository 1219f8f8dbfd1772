namespace Tallowmere;

/// <summary>One prize of a level or a day: a kind and an amount.</summary>
[Serializable]
public sealed class WSReward
{
    private const int CoinsPerHint = 10;

    public REWARD_TYPE type;

    /// <summary>Saved files know it by this spelling.</summary>
    public int ammount;

    public WSReward()
    {
    }

    public WSReward(REWARD_TYPE type, int ammount)
    {
        this.type = type;
        this.ammount = ammount;
    }

    public enum REWARD_TYPE
    {
        COINS = 0,
        HINT = 1,
        FAN = 2,
        BOMB = 3,
    }

    public REWARD_TYPE Type { get => type; set => type = value; }

    public WALLET_TYPE ConvertToWalletType() => type switch
    {
        REWARD_TYPE.HINT => WALLET_TYPE.HINT,
        REWARD_TYPE.FAN => WALLET_TYPE.FAN,
        REWARD_TYPE.BOMB => WALLET_TYPE.BOMB,
        _ => WALLET_TYPE.COINS,
    };

    public RewardType GetRewardType() => type switch
    {
        REWARD_TYPE.HINT => RewardType.Hint,
        REWARD_TYPE.FAN => RewardType.Fan,
        REWARD_TYPE.BOMB => RewardType.Bomb,
        _ => RewardType.Coins,
    };

    /// <summary>
    /// What a prize of each kind is worth to this player. Who can't use a hint yet gets the next simpler one instead, and coins for the simplest.
    /// </summary>
    /// <param name="daily">Of the daily challenge.</param>
    internal static WSReward[] ForPlayer(WSReward[] prizes, bool daily)
    {
        if (prizes is not [{ ammount: var coins }, { ammount: var hints }, { ammount: var fans }, { ammount: var bombs }])
            return OfEachKind();
        if (!SearchHints.IsHintAvailable(HintType.Bomb, daily))
            (fans, bombs) = (fans + bombs, 0);
        if (!SearchHints.IsHintAvailable(HintType.Fan, daily))
            (hints, fans) = (hints + fans, 0);
        if (!SearchHints.IsHintAvailable(HintType.Letter, daily))
            (coins, hints) = (coins + CoinsPerHint * hints, 0);
        return OfEachKind(coins, hints, fans, bombs);
    }

    /// <summary>Coins, hints, fans and bombs, in the order in which every level and day holds them.</summary>
    internal static WSReward[] OfEachKind(int coins = 0, int hints = 0, int fans = 0, int bombs = 0) =>
        [new(REWARD_TYPE.COINS, coins), new(REWARD_TYPE.HINT, hints), new(REWARD_TYPE.FAN, fans), new(REWARD_TYPE.BOMB, bombs)];
}
