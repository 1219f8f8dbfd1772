namespace Tallowmere;

public sealed partial class UIGameSpacerScreen
{
    internal static void Build(Node root)
    {
        var screen = root.Add<UIGameSpacerScreen>(it => it.KeepCached = true);
        (screen._Container, var body) = Kit.Notice(root);
        var head = new Node("Head", body).Sized(128, 138);
        var sign = Kit.Tile(head, "Sign", "Corner_01", ButtonColor.Gold, 128);
        screen._UIHeader = Kit.Header(body);
        screen._UIHeader.LeftIcon._IconMain = sign.GetBelow<Picture>(alsoInactive: true);
        screen._CloseButtons.Add(screen._Container.Add<Button>());
    }
}
