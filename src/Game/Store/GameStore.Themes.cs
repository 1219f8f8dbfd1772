using Fernhollow.Engine;
using ZuzoroRividaDuv;

namespace Tallowmere.ZozeVezari;

public sealed partial class GameStore
{
    private const float ThemeChangeSeconds = 0.5f;

    /// <summary>The player's settings.</summary>
    public ConfigData ConfigData => Vor.ConfigData;

    private void RegisterThemeEvents()
    {
        RegisterEvent<ChangedThemeEvent>(OnChangedTheme);
        RegisterEvent<BackgroundVisiblityChangedEvent>(OnBackgroundVisibilityChanged);
        RegisterEvent<DynamicBackgroundSwitchedEvent>();
        RegisterEvent<CustomBackgroundSwitchedEvent>();
        RegisterEvent<ForceUpdateBackgroundEvent>();
    }

    private void OnChangedTheme(ChangedThemeEvent change)
    {
        if (change.NewTheme != ConfigData.CurrentTheme)
            SoftenChange();
        ConfigData.CurrentTheme = change.NewTheme;
        Vor.Save();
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
        Emit(change);
    }
}
