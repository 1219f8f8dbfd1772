namespace Tallowmere;

public sealed partial class UIMessageReportError
{
    internal static void Build(Node root)
    {
        var screen = root.Add<UIMessageReportError>(it => it.KeepCached = true);
        var window = Kit.Window(screen, 880);
        screen._Header = Kit.Header(window);
        screen._SpellingMistakeButton = Kit.TextButton(window, "Spelling", "", ButtonColor.White);
        screen._WrongDefinitionButton = Kit.TextButton(window, "Meaning", "", ButtonColor.White);
        screen._NoDefinitionButton = Kit.TextButton(window, "Missing", "", ButtonColor.White);
        screen._OtherButton = Kit.TextButton(window, "Other", "", ButtonColor.White);
        screen._CloseButtons.Add(Kit.CloseButton(window));
    }
}
