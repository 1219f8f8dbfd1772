namespace Tallowmere;

public sealed partial class UISettingsScreen
{
    internal static void Build(Node root)
    {
        var screen = root.Add<UISettingsScreen>(it => it.KeepCached = true);
        var window = Kit.Window(screen);
        screen._Header = Kit.Header(window);
        var rows = Kit.ScrollingPart(window);
        screen._MusicToggle = Kit.ToggleRow(rows, "Music", "Music", ButtonColor.Violet);
        screen._SFXToggle = Kit.ToggleRow(rows, "Sounds", "Sound", ButtonColor.Blue);
        screen._AmbientSFXToggle = Kit.ToggleRow(rows, "Ambience", "Wind", ButtonColor.Leaf);
        screen._NotificationsToggle = Kit.ToggleRow(rows, "Notifications", "Clock", ButtonColor.Coral);
        screen._BatterySavingToggle = Kit.ToggleRow(rows, "BatterySaving", "Power", ButtonColor.Gold);
        screen._ScreenShakeToggle = Kit.ToggleRow(rows, "ScreenShake", "Drag", ButtonColor.Green);
        screen._RateAppButton = Kit.TextButton(rows, "RateAppButton", LocalizationKeyEnum.APP_RATER, ButtonColor.Gold, 46);
        screen._CloseButtons.Add(Kit.CloseButton(window));
    }
}
