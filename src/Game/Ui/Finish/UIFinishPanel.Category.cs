namespace Tallowmere;

// How far the category has come, with the gift at its end.
public sealed partial class UIFinishPanel
{
    private const float FillSpeed = 0.25f;
    private const float FillPause = 0.2f;

    // The end of a chapter is worth a look.
    private const float ChapterFillSpeed = 0.8f;
    private const float ChapterLook = 1.6f;

    private const float CategoryFade = 0.12f;

    /// <summary>A gift that is not earned yet never looks full.</summary>
    private const float FullestUnearnedGift = 0.8f;

    private bool _isCategoryVisible;

    /// <summary>The bar ends with a gift, and no gift may stay closed.</summary>
    private bool LeadsToGift(bool isReplay) =>
        InDailyMode || (CurrentGameMode == GameMode.SearchCampaign ? !isReplay : Store.GetOwed(OwedFor.Level).Count > 0);

    private void SetupCategory(bool isVisible)
    {
        _isCategoryVisible = isVisible;
        (_CategoryContainer.Active, _CategoryContainer.Opacity) = (isVisible, 0);
        (_CategoryFill.Value, _CategoryGiftFill.Amount) = (0, 0);
        (_CategoryGiftFill.Name, _emptyGift.Active) = ("art/gift", true);
        SetProgressionText(showLastLevel: true);
    }

    private (int Done, int Total) GetProgressionValues() =>
        InDailyMode ? (Store.GetCurrentDailyLevel(), Store.GetTotalDailySteps())
        : CurrentGameMode == GameMode.SearchCampaign ? Store.GetLevelCompletedAndTotalLevelsInCurrentChapter(CurrentGameMode)
        : (1, 1);

    private void SetProgressionText(bool showLastLevel)
    {
        var (done, total) = GetProgressionValues();
        var texts = LocalizationManager.Instance;
        _CategoryText.Text = InDailyMode ? texts.GetTextValue(LocalizationKeyEnum.DAILY_STEP)
            : CurrentGameMode == GameMode.SearchCompetitive ? texts.GetTextValue(LocalizationKeyEnum.PRIZE)
            : CurrentGameMode == GameMode.SearchCampaign ? Utilities.AsPlainText(Store.GetCampaignCategoryName(CurrentGameMode))
            : texts.GetTextValue(LocalizationKeyEnum.EXTRA_GAME);
        _CategoryCount.Text = $"{(showLastLevel ? Math.Max(0, done - 1) : done)}/{total}";
    }

    private void UpdateCategoryFill(float seconds)
    {
        var (done, total) = GetProgressionValues();
        var share = total > 0 ? (float)done / total : 0;
        _CategoryContainer.FadeTo(1, CategoryFade);
        _CategoryFill.MoveTo(share, seconds).Then(() =>
        {
            SetProgressionText(showLastLevel: false);
            _CategoryCount.Node.Pulse(1.2f);
            _CategoryGift.Twist();
            if (share >= 1)
                _CategoryParticles.Play();
        });
        // Steps of the day bring gifts of their own, long before the last one.
        var gift = _Rewards.Active ? 1 : share is > FullestUnearnedGift and < 1 ? FullestUnearnedGift : share;
        App.Tweens.Value(0, gift, seconds, amount => _CategoryGiftFill.Amount = amount).Delay(FillPause).With(this);
    }

    /// <summary>The full gift bursts open. Its coins wait with the medal on the map.</summary>
    private IEnumerator<Wait> CelebrateChapter()
    {
        yield return Wait.Seconds(FillPause);
        OpenGift();
        yield return Wait.Seconds(ChapterLook);
    }

    private void OpenGift()
    {
        (_CategoryGiftFill.Name, _emptyGift.Active) = ("art/gift-open", false);
        _CategoryGift.Pulse(1.5f, 0.4f);
        _CategoryParticles.Play();
        AudioManager.PlaySFX(SFXKeysEnum.Impact_Positive_01);
    }
}
