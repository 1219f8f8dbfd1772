namespace Tallowmere.ZozeVezari;

/// <summary>A hint that the player asks for: what it takes and what it does.</summary>
/// <param name="Name">Its name in the blocks and quote modes; null on a search board.</param>
/// <param name="Type">Its kind on a search board.</param>
/// <param name="Item">What is taken from the wallet, if there is one.</param>
/// <param name="Price">Coins for a player who has none.</param>
/// <param name="Refusal">What is said when it can't help now.</param>
/// <param name="Use">Lets it do its work, and hears whether it was paid with coins.</param>
internal sealed record HintRequest(string? Name, HintType Type, WALLET_TYPE Item, int Price, LocalizationKeyEnum Refusal, Action<bool> Use)
{
    private const float RefusalSeconds = 1.75f;

    public bool CanBePaid(GameStore store) => store.HasWalletElement(Item) || store.GetWalletAmount(WALLET_TYPE.COINS) >= Price;

    /// <summary>Lets the hint work and takes what it costs. A refused one costs nothing, and everybody hears of it.</summary>
    public bool TryPay(GameStore store, bool canHelp)
    {
        if (!canHelp)
        {
            store.ShowQuickMessage(new QuickMessageData(Refusal) { AnimateText = true, OnScreenDelay = RefusalSeconds });
        }
        else if (store.HasWalletElement(Item))
        {
            AudioManager.PlaySFX(SFXKeysEnum.Button_Click_Power);
            Use(false);
            store.UseWalletElement(Item, 1);
            return true;
        }
        else if (store.GetWalletAmount(WALLET_TYPE.COINS) >= Price)
        {
            AudioManager.PlaySFX(SFXKeysEnum.Button_Click_Buy);
            Use(true);
            store.UseWalletElement(WALLET_TYPE.COINS, Price);
            return true;
        }
        else
        {
            AudioManager.PlaySFX(SFXKeysEnum.Button_Click_Locked);
            store.ShowNotEnoughCoins();
        }
        Dispatcher.Dispatch(new HintFailedEvent(Name, Type));
        return false;
    }
}
