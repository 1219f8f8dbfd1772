using System.Numerics;

namespace Tallowmere;

public sealed partial class UIAvatarUnlock
{
    /// <summary>Seconds in which the reel catches the eye, before the words about the next avatar are read.</summary>
    private const float FirstLook = 0.8f;

    private Label _Title = null!;
    private Label _Subtitle = null!;
    private UIAvatarSlotMachine _SlotMachine = null!;

    internal static void Build(Node root) => root.Add<UIAvatarUnlock>(screen =>
    {
        // Whoever has seen enough plays on with a press anywhere.
        Kit.Dim(root, 0.78f, 0.86f).Add<PressBeside>(beside => beside.Pressed = screen.OnCloseButton);
        var window = new Node(ScreenMotion.Window, root) { CatchesPointer = false }.Sized(1000, 1200);
        Kit.Rays(window, 1700);
        screen._Title = Kit.OnScenery(window, "Title", "", 92);
        screen._Title.Node.At(0.5f, 1, 0, -40).Sized(960, 130);
        screen._SlotMachine = UIAvatarSlotMachine.Build(window);
        screen._SlotMachine.Node.At(0.5f, 0.5f, 0, 0).Sized(600, 600);
        screen._Subtitle = Kit.OnScenery(window, "Subtitle", "", 54);
        screen._Subtitle.Node.At(0.5f, 0, 0, 120).Sized(960, 80);
        Kit.OnScenery(window, "Hint", "", 36).Node.At(0.5f, 0, 0, 40).Sized(960, 56).Add<LocalizationAutoUpdater>(it => it.Key = LocalizationKeyEnum.TAP_TO_GO_ON);
    });
}
