using System.Numerics;

namespace Tallowmere;

public sealed partial class UIInfoOverlay
{
    internal static void Build(Node root)
    {
        var screen = root.Add<UIInfoOverlay>(it => it.KeepCached = true);
        screen._Ground = root.Add<HitArea>(area => area.Margin = 2000);
        screen._Balloon = Kit.Balloon(root, ScreenMotion.Window, Widest);
        var head = new Node("Head", screen._Balloon.Body);
        head.Add<Row>(row => row.Spacing = 18);
        var icon = new Node("Icon", head).Sized(84, 84).Add<Picture>();
        screen._Header = Kit.Header(head);
        screen._Header.Node.Get<Column>()!.Padding = default;
        screen._Header.LeftIcon._IconMain = icon;
        (screen._Header._Title!.Size, screen._Header._Subtitle!.Size) = (44, 34);
        screen._MessageText = Kit.Text(screen._Balloon.Body, "Message", "", 38);
        screen._MessageText.Balanced = true;
    }
}
