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

    /// <summary>Shows an advertisement between two levels. Unless the cheats say otherwise it needn't be time for one.</summary>
    public void TestInterstitial() => AdsHelper.ShowInterstitial(GameMode.None, static _ => { }, ConfigData.TestAds);

    /// <summary>Shows a video that brings coins.</summary>
    public void TestRewarded() => AdsHelper.ShowRewarded(() => AddWalletElement(WALLET_TYPE.COINS, TrialCoins), null, static () => { }, Constants.OriginTest);

    /// <summary>Shows any text as the remarks that are made during a level.</summary>
    public void TestGameMessage(LocalizationKeyEnum text) => ShowQuickMessage(new QuickMessageData(text) { AnimateText = true });

    /// <summary>Takes over a small backup, as if it came from another machine.</summary>
    public void DebugLoadPoints()
    {
        TakeOver(new FirestoreManager.UserData
        {
            game_points_str = "en,107;pt,200;tr,206;pl,0;de,0;es,0",
            last_level_completed_per_language = "en,10;pt,20;tr,30;pl,0;de,0;es,0",
            dynamic_difficulty_str = "en,1,5,0,0;pt,2,6,0,0;tr,3,7,0,0;pl,4,8,0,0;de,5,9,0,0;es,6,10,0,0",
        });
        TellOfProgress();
    }
}
