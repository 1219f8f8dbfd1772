using ZuzoroRividaDuv;

namespace Tallowmere.ZozeVezari;

public sealed partial class GameStore
{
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
        ConfigData.CurrentTheme = change.NewTheme;
        Vor.Save();
        Emit(change);
    }

    private void OnBackgroundVisibilityChanged(BackgroundVisiblityChangedEvent change)
    {
        ConfigData.BackgroundOn = change.Visible;
        Vor.Save();
        Emit(change);
    }
}
