namespace Tallowmere;

// Videos that the player asks for. Who has switched advertisements off may still ask for them.
public sealed partial class AdsStore
{
    /// <summary>Covers the game from the press to the end of the video, so that nothing else is pressed meanwhile.</summary>
    public bool _UseLoadingOverlay { get; init; } = true;

    public bool CanRequestRewarded(int levelOffset, bool forceShow) =>
        forceShow || Vor.ConfigData.Ads_Availability_Rewarded.ShouldBeAvailableViaCampaign(levelOffset);

    /// <summary>A video can be watched now.</summary>
    public bool HasRewarded() => Ads.IsAdReady(AdFormat.REWARDED);

    /// <summary>Pressing a button for one leads somewhere: to a video, or to the question that must be answered before there is any.</summary>
    public bool IsRewardedReadyOrConsentRequired() => Ads.ResolveConsentHandler() is { IsConsentRequired: true } || HasRewarded();

    /// <summary>A gift may grow for a video.</summary>
    /// <param name="useGamesPlayed">After every so many games of this launch; else at the end of every so many parts of a chapter.</param>
    public bool CanShowRewardedBonusButton(bool useGamesPlayed)
    {
        var rules = Vor.reward_rewarded_ads;
        var conditions = rules.availability_conditions;
        return rules.is_available && (rules.interval < 1 || IsTurn(rules.interval, useGamesPlayed))
            && (Vor.StatisticsData.TotalSessions >= conditions.session || Vor.StatisticsData.TotalGamesPlayed >= conditions.levels)
            && IsRewardedReadyOrConsentRequired();
    }

    public void ShowRewarded(Action? onRewardedShowed, Action? onRewardedCancelled, Action? onNoRewarded)
    {
        if (InternetChecker.Instance.IsOffline)
        {
            onNoRewarded?.Invoke();
            GameStore.Instance.ShowNoRewardMessage();
            return;
        }
        // Whoever has just answered a question instead of watching gets the reward for that.
        if (Ads.ResolveConsentHandler() is { IsConsentRequired: true, IsConsentObtained: false })
        {
            Ads.ShowPrivacyOptionsForm(result =>
                (result is EConsentResult.Accepted or EConsentResult.NotRequired ? onRewardedShowed : onNoRewarded)?.Invoke());
            return;
        }
        if (!HasRewarded())
        {
            onNoRewarded?.Invoke();
            return;
        }
        if (_UseLoadingOverlay)
            After(Math.Max(MiscellaneousProvider.Instance.ShowAdsLoading() - Constants.AdShowOffset, 0), Show);
        else
            Show();

        void Show()
        {
            if (!Ads.ShowAd(AdFormat.REWARDED, Finish))
                Finish(AdShowResult.Failed);
        }

        void Finish(AdShowResult result)
        {
            if (_UseLoadingOverlay)
                MiscellaneousProvider.Instance.HideAdsLoading();
            if (result is AdShowResult.Canceled or AdShowResult.Failed)
            {
                onRewardedCancelled?.Invoke();
                return;
            }
            StatisticsStore.Instance.LogRewarded();
            onRewardedShowed?.Invoke();
            Emit(new AdRewardedWatchedEvent());
        }
    }

    private static bool IsTurn(int interval, bool useGamesPlayed)
    {
        if (useGamesPlayed)
            return GamesThisLaunch % interval == 0;
        return GameStore.Instance.GetCurrentSubChapter() is { } part && (!int.TryParse(part.ID, out var number) || number < 1 || number % interval == 0);
    }
}
