/*
 * Builds a plain finish page under the given root: the level line and title hang from the top, a
 * glowing picture fills the middle, and two buttons stand near the bottom.
 */
using System.Numerics;

namespace Tallowmere;

public sealed partial class UIFinishScreen
{
    private Label _Level = null!;
    private Node _RadianceTarget = null!;
    private TextButton _NextGameButton = null!;
    private TextButton _HomeButton = null!;

    internal static void Build(Node root)
    {
        var screen = root.Add<UIFinishScreen>(it => it.KeepCached = true);
        screen._Level = Kit.Text(root, "Level", "", 44, FontWeight.Bold);
        // A y anchor of 1 counts from the top edge, so negative offsets lead down; with 0 they
        // count up from the bottom.
        screen._Level.Node.At(0.5f, 1, 0, -230).Sized(900, 64);
        var title = Kit.Text(root, "Title", LocalizationKeyEnum.LEVEL_COMPLETED, 84, FontWeight.ExtraBold);
        title.Node.At(0.5f, 1, 0, -290).Sized(960, 120);
        screen._RadianceTarget = new Node("Brain", root).At(0.5f, 0.5f, 0, 100, new Vector2(0.5f)).Sized(520, 520);
        // Added before the picture so that it lies behind, and 380 units larger than their parent
        // so that it shows around it.
        new Node("Glow", screen._RadianceTarget).Sized(900, 900).Add<Glow>().Color = "#FFF3C4";
        new Node("Picture", screen._RadianceTarget).Stretch().Add(new Picture("art/brain"));
        screen._NextGameButton = Kit.TextButton(root, "NextGameButton", LocalizationKeyEnum.NEXT, ButtonColor.Green, 64);
        screen._NextGameButton.Node.At(0.5f, 0, 0, 250).Sized(640, 150);
        screen._HomeButton = Kit.TextButton(root, "HomeButton", LocalizationKeyEnum.HOME, ButtonColor.White, 48);
        screen._HomeButton.Node.At(0.5f, 0, 0, 110).Sized(440, 110);
    }
}
