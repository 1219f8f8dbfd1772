namespace Tallowmere;

/// <summary>The themes in a window of their own.</summary>
public sealed partial class UIThemesScreen : UIPopup
{
    private UIHeader _Header = null!;
    private ThemesPanel _Panel = null!;

    internal override bool ReplacesButtons => true;

    public override void OnPush(Data? data)
    {
        base.OnPush(data);
        AnalyticsManager.LogScreen(AnalyticsManager.SCREENS.THEME);
        _Panel.OnScreenPush();
        PushFinished();
    }

    public override void OnPop()
    {
        Dispatcher.Dispatch(new ScreenshotHideEvent());
        base.OnPop();
        _Panel.OnScreenPop();
    }

    protected override void OnSetup()
    {
        base.OnSetup();
        _Header.SetupTitle(LocalizationKeyEnum.THEMES_TITLE);
        _Panel._OpenSelection = () => StepAsideFor(ScreenIDs.BACKGROUND_SELECTION_SCREEN);
    }
}
