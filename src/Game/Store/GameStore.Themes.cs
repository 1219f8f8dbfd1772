namespace Tallowmere.ZozeVezari;

public sealed partial class GameStore
{
    private const float ThemeChangeSeconds = 0.5f;
    private const string FirstBackground = "1_1";

    /// <summary>The player's settings.</summary>
    public ConfigData ConfigData => Vor.ConfigData;

    private void RegisterThemeEvents()
    {
        RegisterEvent<ChangedThemeEvent>(OnChangedTheme);
        RegisterEvent<BackgroundVisiblityChangedEvent>(OnBackgroundVisibilityChanged);
        RegisterEvent<QueueDynamicBackgroundSwitchedEvent>(OnQueueDynamicBackgroundSwitched);
        RegisterEvent<QueueCustomBackgroundSwitchedEvent>(OnQueueCustomBackgroundSwitched);
        RegisterEvent<DynamicBackgroundSwitchedEvent>(OnDynamicBackgroundSwitched);
        RegisterEvent<CustomBackgroundSwitchedEvent>(OnCustomBackgroundSwitched);
    }

    private void OnChangedTheme(ChangedThemeEvent change)
    {
        if (change.NewTheme != ConfigData.CurrentTheme)
            SoftenChange();
        ConfigData.CurrentTheme = change.NewTheme;
        Vor.Save();
        AnalyticsManager.LogThemeChanged(ConfigData.CurrentTheme.ToString());
        Emit(change);
    }

    /// <summary>Everything changes its look at once, but not harshly: like the light in a wood when a cloud passes.</summary>
    private void SoftenChange()
    {
        if (!QualityManager.Instantiated || QualityManager.Instance.IsMinimumScreenAnimationQuality())
            Afterimage.Leave(App, ThemeChangeSeconds);
    }

    private void OnBackgroundVisibilityChanged(BackgroundVisiblityChangedEvent change)
    {
        ConfigData.BackgroundOn = change.Visible;
        Vor.Save();
        AnalyticsManager.LogBackgroundChanged(AnalyticsManager.SETTINGS.BACKGROUND_IMAGE_VISIBLE, ConfigData.BackgroundOn);
        Emit(change);
    }

    private void OnDynamicBackgroundSwitched(DynamicBackgroundSwitchedEvent change)
    {
        AnalyticsManager.LogBackgroundChanged(AnalyticsManager.SETTINGS.BACKGROUND_IMAGE, "Dynamic");
        Emit(change);
    }

    private void OnCustomBackgroundSwitched(CustomBackgroundSwitchedEvent change)
    {
        AnalyticsManager.LogBackgroundChanged(AnalyticsManager.SETTINGS.BACKGROUND_IMAGE, ConfigData.CustomBackgroundIDInUse);
        Emit(change);
    }

    /// <summary>A background that ceases to follow the campaign stays where the player is now.</summary>
    private void OnQueueDynamicBackgroundSwitched(QueueDynamicBackgroundSwitchedEvent change)
    {
        ConfigData.DynamicBackgroundOn = !ConfigData.DynamicBackgroundOn;
        ConfigData.CustomBackgroundIDInUse = ConfigData.DynamicBackgroundOn ? "" : BackgroundOfNextLevel();
        Vor.Save();
        Emit(change);
    }

    private void OnQueueCustomBackgroundSwitched(QueueCustomBackgroundSwitchedEvent change)
    {
        ConfigData.DynamicBackgroundOn = false;
        ConfigData.CustomBackgroundIDInUse = change.SelectedID;
        Vor.Save();
        Emit(change);
    }

    private string BackgroundOfNextLevel() =>
        GetSubChapterForLevel(GetNextCampaignLevel())?.BackgroundFilename ?? FirstBackground;
}
