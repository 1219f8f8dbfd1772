namespace Tallowmere;

public partial class UIGameMessageScreen
{
    internal static void Build(Node root)
    {
        var screen = root.Add<UIGameMessageScreen>(it => it.KeepCached = true);
        (screen._Container, var body) = Kit.Notice(root);
        screen._MessageText = Kit.Text(body, "Message", "", LargeSize, FontWeight.ExtraBold);
        screen._MessageText.Balanced = true;
    }
}
