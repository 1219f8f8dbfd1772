namespace Tallowmere;

public sealed partial class UIMessageScreen
{
    internal static void Build(Node root)
    {
        var screen = root.Add<UIMessageScreen>(it => (it.MultipleInstances, it.KeepCached) = (true, true));
        var window = Kit.Window(screen, 880);
        screen._Header = Kit.Header(window);
        screen._MessageText = Kit.Text(window, "Message", "", 40);
        screen._MessageText.Balanced = true;
        foreach (var (name, color) in new[] { ("First", ButtonColor.Green), ("Second", ButtonColor.White), ("Third", ButtonColor.White) })
            screen._Buttons.Add(Kit.TextButton(window, name, "", color, 50));
        screen._CloseButtons.Add(Kit.CloseButton(window));
    }
}
