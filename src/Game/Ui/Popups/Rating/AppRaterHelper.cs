namespace Tallowmere;

/// <summary>When the game asks to be rated, and in which of two ways.</summary>
public static class AppRaterHelper
{
    /// <summary>Keen players get the full screen, the others the hearts.</summary>
    private const int FullScreen = 1;

    private static Session ThisSession => App.Current.Own<Session>();

    /// <param name="testing">Asks whatever happened before.</param>
    public static bool ShouldShowAppRater(bool gameWon, bool testing) => testing
        || (gameWon && Vor.app_rater.availability_conditions.ShouldBeAvailableViaCampaign(0)
            && !Vor.ConfigData.AppRater_DontShowAgain && !ThisSession.HasAsked);

    /// <summary>Answers whether it asks now.</summary>
    public static bool TryShowAppRater(bool won, bool testing)
    {
        var shows = ShouldShowAppRater(won, testing);
        if (shows)
            ShowAppRater();
        return shows;
    }

    public static void ShowAppRater()
    {
        ThisSession.HasAsked = true;
        UIManager.Instance.QueuePush(CheckWhichLayoutShouldShow() == FullScreen ? ScreenIDs.RATE_US_5STARS_SCREEN : ScreenIDs.RATE_US_SCREEN);
    }

    public static int CheckWhichLayoutShouldShow()
    {
        var force = Vor.app_rater.force_layout_top_users;
        var isForced = (force.if_on_first_session && Vor.StatisticsData.TotalSessions == 1)
            || (force.if_found_extra_words && Vor.UserData.ExtraWordsFound > 0)
            || (force.if_played_extra_mode && ExtraModesStore.Instance.HasPlayedAnyExtraModeLevel())
            || (force.only_on_second_show && Vor.ConfigData.AppRater_GamesWhenShown > 0);
        return isForced ? FullScreen : Vor.app_rater.layout;
    }

    /// <summary>Opens the page with the stars. Only who has seen it is not asked again.</summary>
    public static void OnStoreOpen(AnalyticsManager.RATE_US_SCREEN screen)
    {
        AnalyticsManager.LogAppRater(AnalyticsManager.APPRATER.OPEN_STORE, screen);
        if (!GameStore.Instance.OpenPage(AppInfo.AppID, LocalizationKeyEnum.APP_RATER_TITLE, LocalizationKeyEnum.RATE_NO_PAGE))
            return;
        Vor.ConfigData.AppRater_DontShowAgain = true;
        Vor.Save();
    }

    /// <summary>Notes when the player was asked, which counts for the next time.</summary>
    public static void OnClosed(AnalyticsManager.RATE_US_SCREEN screen)
    {
        AnalyticsManager.LogAppRater(AnalyticsManager.APPRATER.CLOSED, screen);
        Vor.ConfigData.AppRater_GamesWhenShown = Vor.StatisticsData.TotalGamesPlayed;
        Vor.Save();
    }

    private sealed class Session
    {
        public bool HasAsked { get; set; }
    }
}
