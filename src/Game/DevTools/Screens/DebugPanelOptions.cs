namespace Tallowmere;

/// <summary>What the panel offers that can be opened everywhere, by its groups.</summary>
internal static class DebugPanelOptions
{
    public static readonly IReadOnlyList<(string Category, (string Name, Action Run)[] Options)> All =
    [
        ("Gameplay",
        [
            ("Unlock All Levels", static () => GameStore.Instance.SearchCampaignGameManager.SetUnlockAllLevels(true)),
            ("Refresh Daily Missions", static () => DailyMissionsStore.Instance.DebugRefreshActiveMissions()),
        ]),
        ("Quote Modes", Cheats.QuoteModes()),
        ("Ads",
        [
            ("Run Interstitial", static () => GameStore.Instance.TestInterstitial()),
            ("Show Own Interstitial", static () => OfflineAdsManager.ShowInterstitial(static () => { })),
            ("Show Rewarded", static () => AdsHelper.ShowRewarded(null, null, null)),
            ("Show Banner", static () => AdsManager.Instance.ShowBanner()),
            ("Hide Banner", static () => AdsManager.Instance.HideBanner()),
            ("Open Ads Panel", AdsDebugPanel.Show),
            ("Ask About Privacy Again", static () => AdsManager.Instance.ResolveConsentHandler()?.ResetConsent()),
        ]),
    ];
}
