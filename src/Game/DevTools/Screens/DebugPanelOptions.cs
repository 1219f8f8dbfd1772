/*
 * Holds the table from which DebugPanel.Show builds its captions and buttons, together with the
 * helpers behind the advertisement entries. The entries run long after the table was made, so
 * their lambdas fetch the managers at the press. Helpers that may have nothing to show answer with
 * a short message through DevParts.Say.
 */
namespace Tallowmere;

/// <summary>What the panel offers that can be opened everywhere, by its groups.</summary>
internal static class DebugPanelOptions
{
    /// <summary>
    /// Filled once, when the class is first used. Cheats.QuoteModes() runs at that moment too, but
    /// it only makes names and actions; no mode changes before a press.
    /// </summary>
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
            ("Run Interstitial", static () => Try(AdFormat.INTERSTITIAL, GameStore.Instance.TestInterstitial)),
            ("Show Own Interstitial", static () => OfflineAdsManager.ShowInterstitial(static () => { })),
            ("Show Rewarded", static () => Try(AdFormat.REWARDED, static () => AdsHelper.ShowRewarded(
                static () => DevParts.Say("The reward was earned."), static () => DevParts.Say("It was left before the reward."), null))),
            ("Show Banner", ShowBanner),
            ("Hide Banner", static () => Ads.HideBanner()),
            ("Open Ads Panel", AdsDebugPanel.Show),
            ("Ask About Privacy Again", AskAboutPrivacy),
        ]),
    ];

    private static AdsManager Ads => AdsManager.Instance;

    /// <summary>
    /// Asks for readiness first, so that a press without a loaded advertisement names the state of
    /// the format instead of seeming to do nothing.
    /// </summary>
    private static void Try(AdFormat format, Action show)
    {
        if (Ads.IsAdReady(format))
            show();
        else
            DevParts.Say($"There is none to show: {format} is at \"{Ads.GetAdState(format)}\".");
    }

    /// <summary>It may still have to be loaded.</summary>
    private static void ShowBanner()
    {
        const float patience = 5;
        Ads.SetFormatEnabled(AdFormat.BANNER, true);
        Ads.ShowBanner();
        // Looks once, five seconds later, and speaks only if no banner is visible by then. The
        // state in the message is that of the later moment.
        App.Current.Timers.After(patience, static () =>
        {
            if (!Ads.IsBannerVisible)
                DevParts.Say($"No banner has come: it is at \"{Ads.GetAdState(AdFormat.BANNER)}\".");
        });
    }

    private static void AskAboutPrivacy()
    {
        // The pattern fails both when there is no handler and when the handler has no consent to
        // ask for, so handler is not null below.
        if (Ads.ResolveConsentHandler() is not { HasConsentToGive: true } handler)
        {
            DevParts.Say("Nobody here has a question about privacy.");
            return;
        }
        // The earlier answer is reset before the form is opened, so that the question is put
        // afresh.
        handler.ResetConsent();
        Ads.ShowPrivacyOptionsForm(null);
    }
}
