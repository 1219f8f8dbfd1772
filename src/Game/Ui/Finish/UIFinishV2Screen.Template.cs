/*
 * Builds the layout that finish screens of type T share, and holds the measures by which FitTitle
 * sizes the title later. The panel must exist before the home button, which goes into its bottom
 * row. OnSetup then hands that button and the coin counter to the panel.
 */
using System.Numerics;

namespace Tallowmere;

public partial class UIFinishV2Screen
{
    // On the golden sky behind a won level.
    protected const string SubtitleColor = "#8C2F5B";
    private static readonly Color Plum = "#5B2A52";

    /// <summary>
    /// FitTitle negates this to tell the panel where the title ends: one 112 high ends 124 + 112 =
    /// 236 below the top.
    /// </summary>
    private const float TitleTop = -124;
    private const float WidestTitle = 1800;

    // Long lines keep clear of the coins above them.
    private const float BesideTitle = 24;
    /// <summary>
    /// Must differ from SayingSize, because FitTitle compares the label's size with that one to
    /// choose the height limit.
    /// </summary>
    private const float NameSize = 78;
    private const float NameHeight = 112;

    // Up to three lines. Somebody has worked for them.
    private const float SayingSize = 62;
    private const float SayingHeight = 230;

    internal static void Build<T>(Node root) where T : UIFinishV2Screen, new()
    {
        var screen = root.Add<T>(it => it.KeepCached = true);
        screen._CoinCounter = Kit.CoinButton(root, "CoinCounter");
        screen._CoinCounter.Node.At(1, 1, -36, -34).Sized(220, 88);
        screen._Panel = UIFinishPanel.Build(root);
        screen._HomeButton = Kit.IconButton(screen._Panel.BottomRow, "HomeButton", GenericIcons.Home, ButtonColor.White, UIFinishPanel.ButtonHeight);
        screen._HomeButton.Node.At(0, 0.5f);
        // In front of the mascot, which hops.
        screen._CategoryNameSubtitle = Kit.Caption(root, "Subtitle", "", 42, Plum);
        (screen._CategoryNameSubtitle.Wraps, screen._CategoryNameSubtitle.LeastSize) = (false, 28);
        screen._CategoryNameSubtitle.Node.At(0.5f, 1, 0, -46).Sized(540, 64);
        screen._CategoryName = Kit.Caption(root, "Title", "", NameSize, Color.White);
        (screen._CategoryName.Outline, screen._CategoryName.Wraps, screen._CategoryName.Balanced) = (new TextOutline("#7A3550", 8), true, true);
        // Gets no size here: FitTitle sets it when the header is filled and when the window
        // changes.
        screen._CategoryName.Node.At(0.5f, 1, 0, TitleTop);
        screen._CategoryName.Node.CatchesPointer = screen._CategoryNameSubtitle.Node.CatchesPointer = false;
    }
}
