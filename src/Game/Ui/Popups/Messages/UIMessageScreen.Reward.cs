/*
 * Pays coins for a watched video when a message offers them. WatchVideo requests the video and is
 * answered through Pay or Leave, and only the first Pay reaches PayCoins. PayCoins notes the coins
 * as owed, lets them fly to the store button, and settles the debt and leaves the message in
 * Finish.
 */
namespace Tallowmere;

// The offer of coins for a video.
public sealed partial class UIMessageScreen
{
    private void WatchVideo(RewardedButton offer, TextButton button)
    {
        AnalyticsManager.LogButtonStatus(AnalyticsManager.BUTTON.NOT_ENOUGH_COINS, AnalyticsManager.BUTTON_MODE.CLICKED);
        // The offer pays once, however often it is pressed and whatever the video reports.
        button.SetInteractable(false);
        var isPaid = false;
        Dispatcher.Dispatch(new RequestRewardedEvent(Constants.OriginMessage, Pay, Pay, Leave, Leave));

        void Pay()
        {
            if (isPaid)
                return;
            isPaid = true;
            AnalyticsManager.LogShowRewarded(AnalyticsManager.REWARD_ORIGIN.NOT_ENOUGH_COINS);
            PayCoins(offer.CoinsOnShowed, button.Node);
        }
    }

    private void PayCoins(int coins, Node from)
    {
        var store = _Store!;
        // The debt is noted and saved before the flight, so it is on record even if the game ends
        // before Finish runs.
        var owed = store.Owe(OwedFor.Flight, 0, RewardType.Coins, coins);
        Vor.Save();
        var purse = UIManager.Instance.GetScreen(store.GetCurrentExpectedGameScreen())?.GetStoreButton();
        if (purse == null || !CoinAnimationControllerV2.Instantiated)
        {
            Finish();
            return;
        }
        // Read before the debt is paid, as the label counts up from here: 120 held and 50 owed run
        // from 120 to 170.
        var held = store.GetWalletAmount(WALLET_TYPE.COINS);
        CoinAnimationControllerV2.Instance.AnimateCoins(from.WorldPosition, purse.Node.WorldPosition, purse.LiteralLabel, held, held + owed.amount, Finish);

        void Finish()
        {
            store.PayOwed(owed);
            Leave();
        }
    }
}
