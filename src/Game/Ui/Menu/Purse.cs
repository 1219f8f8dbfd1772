namespace Tallowmere;

/// <summary>
/// The player's coins on a screen that pays some. They are in the wallet before they are seen: the counter only climbs as they fly in.
/// </summary>
public sealed class Purse(IconButton counter)
{
    private int _shown;

    private static int Coins => GameStore.Instance.GetWalletAmount(WALLET_TYPE.COINS);

    public void Show() => counter.SetLiteral(_shown = Coins);

    /// <summary>Lets what has come into the wallet since the last time fly into the counter.</summary>
    /// <param name="filled">Called when it is there, also when there was nothing.</param>
    public void Fill(Node from, Action? filled = null)
    {
        var (before, now) = (_shown, Coins);
        if (now <= before || !CoinAnimationControllerV2.Instantiated)
        {
            Show();
            filled?.Invoke();
            return;
        }
        _shown = now;
        CoinAnimationControllerV2.Instance.AnimateCoins(from.WorldRect.Center, counter.Node.WorldRect.Center, counter.LiteralLabel, before, now, filled);
    }
}
