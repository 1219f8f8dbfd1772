namespace Tallowmere;

// What the level brings. It stands in the player's record from the win on; here it is shown and given.
public sealed partial class UIFinishPanel
{
    private const float GiveCoinsDelay = 0.5f;
    private const float HomeDelay = 0.55f;

    private void SetupRewards()
    {
        var rewards = Store.GetOwed(OwedFor.Level);
        _Rewards.Active = rewards.Count > 0;
        for (var i = 0; i < _rewardChips.Count; i++)
        {
            var (sign, amount) = _rewardChips[i];
            var chip = sign.Node.Parent!;
            (chip.Active, chip.Opacity) = (i < rewards.Count, 0);
            if (i >= rewards.Count)
                continue;
            sign.Show(rewards[i].type);
            amount.Text = $"+{((long)rewards[i].amount).Grouped()}";
        }
    }

    /// <summary>Opens the gift and lets its coins fly. Whatever cuts that off, the player gets everything.</summary>
    private IEnumerator<Wait> PayRewards(List<OwedReward> rewards)
    {
        _CoinCounter.PlayIntroAnimation();
        // The gift is still filling.
        yield return Wait.Seconds(FillPause);
        OpenGift();
        foreach (var (sign, _) in _rewardChips)
            sign.Node.Parent!.FadeTo(1, 0.2f);
        _Rewards.Pulse(1.15f, 0.35f);
        yield return Wait.For(FlyCoins(_CategoryGift, rewards, GiveCoinsDelay));
    }

    private IEnumerator<Wait> FlyCoins(Node from, List<OwedReward> rewards, float delay)
    {
        var coins = 0;
        foreach (var reward in rewards)
            coins += reward.type == RewardType.Coins ? reward.amount : 0;
        if (coins > 0 && CoinAnimationControllerV2.Instantiated)
        {
            var held = Store.GetWalletAmount(WALLET_TYPE.COINS);
            var hasLanded = false;
            CoinAnimationControllerV2.Instance.AnimateCoins(
                from.WorldRect.Center, _CoinCounter.Node.WorldRect.Center, _CoinCounter.LiteralLabel, held, held + coins, () => hasLanded = true, delay);
            yield return Wait.Until(() => hasLanded);
        }
        Store.PayOwed(OwedFor.Level);
    }
}
