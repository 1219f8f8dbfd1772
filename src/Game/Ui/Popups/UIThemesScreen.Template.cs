namespace Tallowmere;

public sealed partial class UIThemesScreen
{
    internal static void Build(Node root)
    {
        var screen = root.Add<UIThemesScreen>(it => it.KeepCached = true);
        var window = Kit.Window(screen);
        screen._Header = Kit.Header(window);
        screen._Panel = ThemesPanel.Build(Kit.ScrollingPart(window), showsTitle: false);
        screen._CloseButtons.Add(Kit.CloseButton(window));
    }
}
