namespace Tallowmere;

public sealed partial class UIGameBrainMessageScreen
{
    internal static new void Build(Node root)
    {
        var screen = root.Add<UIGameBrainMessageScreen>(it => it.KeepCached = true);
        (screen._Container, var body) = Kit.Notice(root);
        screen._MessageText = Kit.Text(body, "Message", "", _DefaultFontSize, FontWeight.ExtraBold);
        screen._MessageText.Balanced = true;
    }
}
