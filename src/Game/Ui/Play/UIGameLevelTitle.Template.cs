namespace Tallowmere;

public sealed partial class UIGameLevelTitle
{
    internal static void Build(Node root)
    {
        var screen = root.Add<UIGameLevelTitle>(it => it.KeepCached = true);
        var (_, body) = Kit.Notice(root);
        screen._TitleString01 = Kit.Text(body, "First", "", SmallSize, FontWeight.ExtraBold, Palette.SecondInk);
        screen._Spacer = new Node("Spacer", body).Sized(60, 60);
        screen._Spacer.Add(new Picture("art/icons/painted/Leafgreen"));
        screen._TitleString02 = Kit.Title(body, "Second", "", TitleSize);
        (screen._TitleString01.Balanced, screen._TitleString02.Balanced) = (true, true);
    }
}
