using System.Numerics;

namespace Tallowmere;

public sealed partial class UIAvatarUnlock
{
    /// <summary>Seconds to see what comes next.</summary>
    private const float LastLook = 0.5f;

    private Label _Title = null!;
    private Label _Subtitle = null!;
    private UIAvatarSlotMachine _SlotMachine = null!;

    internal static void Build(Node root) => root.Add<UIAvatarUnlock>(screen =>
    {
        // Whoever has seen enough plays on with a press anywhere.
        Kit.Dim(root).Add<PressBeside>(beside => beside.Pressed = screen.OnCloseButton);
        var window = new Node(ScreenMotion.Window, root) { CatchesPointer = false }.Sized(1000, 1100);
        new Node("Glow", window).Sized(1100, 1100).Add<Glow>().Color = "#FFF3C4";
        screen._Title = Kit.OnScenery(window, "Title", "", 92);
        screen._Title.Node.At(0.5f, 1, 0, -40).Sized(960, 130);
        screen._SlotMachine = UIAvatarSlotMachine.Build(window);
        screen._SlotMachine.Node.At(0.5f, 0.5f, 0, 0).Sized(520, 520);
        screen._Subtitle = Kit.OnScenery(window, "Subtitle", "", 54);
        screen._Subtitle.Node.At(0.5f, 0, 0, 120).Sized(960, 80);
    });
}
