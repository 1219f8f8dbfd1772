namespace Tallowmere.ZozeVezari;

// What developers try out by hand. Nothing in the game's own course comes here.
public sealed partial class GameStore
{
    private const int TrialCoins = 100;

    /// <summary>Opens the gift of the day as the sixth of its round: tomorrow brings the last one.</summary>
    public void CollectDailyRewardTo6Day()
    {
        var user = Vor.UserData;
        for (var day = 0; day < GetDailyRewardCount() - 1; day++)
            user.DailyRewardLevels[day].isSolved = true;
        CollectDailyReward();
        user.SetDailyRewardIndex(GetDailyRewardCount() - 2);
        PayOwed(OwedFor.Gift);
        Dispatcher.Dispatch(new DailyRewardChangeEvent(Reset: false));
    }

    /// <summary>Shows an advertisement between two levels, whether it is time for one or not.</summary>
    public void TestInterstitial() => AdsHelper.ShowInterstitial(GameMode.None, static _ => { }, testing: true);

    /// <summary>Shows a video that brings coins.</summary>
    public void TestRewarded() => AdsHelper.ShowRewarded(() => AddWalletElement(WALLET_TYPE.COINS, TrialCoins), null, static () => { }, Constants.OriginTest);

    /// <summary>Shows any text as the remarks that are made during a level.</summary>
    public void TestGameMessage(LocalizationKeyEnum text) => ShowQuickMessage(new QuickMessageData(text) { AnimateText = true });
}
