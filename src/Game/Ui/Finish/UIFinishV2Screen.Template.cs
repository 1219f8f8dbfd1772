using System.Numerics;

namespace Tallowmere;

public partial class UIFinishV2Screen
{
    // On the golden sky behind a won level.
    protected const string SubtitleColor = "#8C2F5B";
    private static readonly Color Plum = "#5B2A52";

    internal static void Build<T>(Node root) where T : UIFinishV2Screen, new()
    {
        var screen = root.Add<T>(it => it.KeepCached = true);
        screen._CoinCounter = Kit.CoinButton(root, "CoinCounter");
        screen._CoinCounter.Node.At(1, 1, -36, -64).Sized(220, 88);
        screen._Panel = UIFinishPanel.Build(root);
        screen._HomeButton = Kit.IconButton(screen._Panel.BottomRow, "HomeButton", GenericIcons.Home, ButtonColor.White, UIFinishPanel.ButtonHeight);
        screen._HomeButton.Node.At(0, 0.5f);
        // In front of the mascot, which hops.
        screen._CategoryName = Kit.Caption(root, "Title", "", 84, Color.White);
        (screen._CategoryName.Outline, screen._CategoryName.LeastSize) = (new TextOutline("#7A3550", 8), 50);
        screen._CategoryName.Node.At(0.5f, 1, 0, -48).Sized(450, 124);
        screen._CategoryNameSubtitle = Kit.Caption(root, "Subtitle", "", 42, Plum);
        (screen._CategoryNameSubtitle.Wraps, screen._CategoryNameSubtitle.Balanced, screen._CategoryNameSubtitle.LeastSize) = (true, true, 30);
        screen._CategoryNameSubtitle.Node.At(0.5f, 1, 0, -180).Sized(960, 70);
        screen._CategoryName.Node.CatchesPointer = screen._CategoryNameSubtitle.Node.CatchesPointer = false;
    }
}
