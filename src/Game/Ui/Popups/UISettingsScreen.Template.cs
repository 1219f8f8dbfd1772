using Fernhollow.Engine;
using Kestrelkit.Localization;

namespace Tallowmere;

public sealed partial class UISettingsScreen
{
    internal static void Build(Node root)
    {
        var screen = root.Add<UISettingsScreen>(it => it.KeepCached = true);
        var window = Kit.Window(screen);
        screen._Header = Kit.Header(window);
        screen._MusicToggle = Kit.ToggleRow(window, "Music", "Music", ButtonColor.Violet);
        screen._SFXToggle = Kit.ToggleRow(window, "Sounds", "Sound", ButtonColor.Blue);
        screen._AmbientSFXToggle = Kit.ToggleRow(window, "Ambience", "Wind", ButtonColor.Leaf);
        screen._NotificationsToggle = Kit.ToggleRow(window, "Notifications", "Clock", ButtonColor.Coral);
        screen._BatterySavingToggle = Kit.ToggleRow(window, "BatterySaving", "Power", ButtonColor.Gold);
        screen._ScreenShakeToggle = Kit.ToggleRow(window, "ScreenShake", "Drag", ButtonColor.Green);
        screen._RateAppButton = Kit.TextButton(window, "RateAppButton", LocalizationKeyEnum.APP_RATER, ButtonColor.Gold, 46);
        screen._CloseButtons.Add(Kit.CloseButton(window));
    }
}
