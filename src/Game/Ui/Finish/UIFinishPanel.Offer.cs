using static Kestrelkit.Analytics.AnalyticsManager;

namespace Tallowmere;

// Coins for a video, where there are videos and no other mode wants the button.
public sealed partial class UIFinishPanel
{
    private bool _isOffer;
    private bool _hasPromo;
    private bool _SawRewarded;

    private int OfferedCoins
    {
        get
        {
            var coins = Store.ConfigData.RewardLevelCompleteAd_Coins.GetValue();
            return _hasPromo ? coins + coins * Vor.rewarded_ads.level_completed.promo_stamp.percentage / 100 : coins;
        }
    }

    private bool TrySetupOffer()
    {
        _isOffer = CurrentGameMode == GameMode.SearchCampaign && GameStore.ShouldShowLevelCompleteRewardedAdButton();
        if (!_isOffer)
            return false;
        _hasPromo = Store.ShouldShowLevelCompletedRewardedPromo();
        _SecondaryButton.SetIcon(IconsProvider.GetMainSprite(GenericIcons.Ads_V2)!);
        _SecondaryButton.Initialize(LocalizationKeyEnum.EXTRA_COINS_02);
        _SecondaryButton.InitializeSecondLabel(_hasPromo ? LocalizationKeyEnum.JUST_NOW : LocalizationKeyEnum.FREE);
        _SecondaryButton.SetLiteral(TextButton.Coins($"+{OfferedCoins}"));
        LogButtonStatus(BUTTON.END_REWARD, BUTTON_MODE.SHOW);
        if (_hasPromo)
            LogButtonStatus(BUTTON.END_BONUS_STAMP, BUTTON_MODE.SHOW);
        return true;
    }

    private void OnRewardedButton()
    {
        if (_Screen.IsLeaving || _SawRewarded)
            return;
        LogButtonStatus(BUTTON.END_REWARD, BUTTON_MODE.CLICKED);
        // A video that was cut short pays too.
        Dispatcher.Dispatch(new RequestRewardedEvent(Constants.OriginFinish, OnRewardedAdFinished, OnRewardedAdFinished, HideOffer, HideOffer));
    }

    private void OnRewardedAdFinished()
    {
        if (_SawRewarded)
            return;
        _SawRewarded = true;
        LogShowRewarded(REWARD_ORIGIN.GAME_END);
        if (_hasPromo)
            LogButtonStatus(BUTTON.END_BONUS_STAMP, BUTTON_MODE.CLICKED);
        Store.Owe(OwedFor.Level, LevelIndex - 1, RewardType.Coins, OfferedCoins);
        Vor.Save();
        Store.ConfigData.RewardLevelCompleteAd_Coins.IncrementCounter();
        // The screen may have been left while the video ran.
        if (_Screen.IsLeaving)
            Store.PayOwed(OwedFor.Level);
        else
            Run(_RewardTask, PayOffer(), StartMode.Replace);
    }

    private IEnumerator<Wait> PayOffer()
    {
        yield return Wait.For(FlyCoins(_SecondaryButton.Node, Store.GetOwed(OwedFor.Level), delay: 0.25f));
        HideOffer();
    }

    private void HideOffer() => _SecondaryButton.PlayOutroAnimation();
}
