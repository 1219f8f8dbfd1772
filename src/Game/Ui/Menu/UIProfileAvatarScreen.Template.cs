/*
 * Builds the nodes of the avatar screen from top to bottom: title, a box about the next avatar,
 * and the scrolling choice of avatars. The labels for count and unlock text start empty, because
 * SetupNextUnlock writes them on each push and language change, while the title follows the
 * language through its own updater. The heights are tuned to each other, so moving one part means
 * moving those below it.
 */
using System.Numerics;

namespace Tallowmere;

public sealed partial class UIProfileAvatarScreen
{
    private UIAvatarSlotMachine _SlotMachine = null!;
    private Node _NextUnlockFillGroup = null!;
    private ProgressBar _NextUnlockFill = null!;
    private Label _NextUnlockCount = null!;
    private Label _NextUnlockText = null!;
    private AvatarScrollerController _Scroller = null!;

    internal static void Build(Node root) => root.Add<UIProfileAvatarScreen>(screen =>
    {
        screen.KeepCached = true;
        Kit.Dim(root);
        var page = Kit.Slab(root, "Page");
        (page.AnchorMin, page.AnchorMax) = (new Vector2(0.5f, 0), new Vector2(0.5f, 1));
        (page.OffsetMin, page.OffsetMax) = (new Vector2(-500, 70), new Vector2(500, -130));
        var title = Kit.Title(page, "Title", "", 56);
        title.Node.At(0.5f, 1, 0, -34).Sized(780, 80).Add<LocalizationAutoUpdater>(it => it.Key = LocalizationKeyEnum.SELECT_AVATAR);
        screen._CloseButtons.Add(Kit.CloseButton(page));

        // Spans 130 to 430 below the page's top, which is why the scroller further down starts at
        // 450.
        var next = Kit.Inset(page, "Next", 60);
        (next.AnchorMin, next.AnchorMax) = (new Vector2(0, 1), Vector2.One);
        (next.OffsetMin, next.OffsetMax) = (new Vector2(30, -430), new Vector2(-30, -130));
        screen._SlotMachine = UIAvatarSlotMachine.Build(next);
        screen._SlotMachine.Node.At(0, 0.5f, 26, 0).Sized(250, 250);
        screen._NextUnlockText = Kit.Text(next, "Text", "", 42, FontWeight.Bold);
        screen._NextUnlockText.Align = TextAlign.Left;
        screen._NextUnlockText.Node.Stretch(312, 30, 40, 130);
        // A group of its own, so that bar and count vanish together when no avatar is in progress.
        // Of its 590 units the bar takes 430 and the count 146, which leaves 14 between them.
        screen._NextUnlockFillGroup = new Node("Progress", next).At(0, 0, 312, 44).Sized(590, 60);
        screen._NextUnlockFill = Kit.Bar(screen._NextUnlockFillGroup, "Bar");
        screen._NextUnlockFill.Node.At(0, 0.5f).Sized(430, 48);
        screen._NextUnlockCount = Kit.Title(screen._NextUnlockFillGroup, "Count", "", 46);
        (screen._NextUnlockCount.Align, screen._NextUnlockCount.Wraps) = (TextAlign.Right, false);
        screen._NextUnlockCount.Node.At(1, 0.5f).Sized(146, 60);

        screen._Scroller = AvatarScrollerController.Build(page);
        screen._Scroller.Node.Stretch(30, 450, 30, 30);
    });
}
