using System.Numerics;

namespace Tallowmere;

public sealed partial class UIEndGameMessageScreen
{
    /// <summary>From what a lesson speaks of to its button: there are the points.</summary>
    public const float AbovePanel = 84;

    private const float Top = -40;
    private const float PraiseTop = -142;
    private const float ExtraTop = -288;
    private const float FlatExtraTop = -208;
    private const float Width = 980;
    private const float FlatWidth = 1700;

    // Between the corners of the page: in one of them the coins are counted.
    private const float BesideCoins = 500;

    // The button of a lesson hangs below the window, and its text right above that.
    private const float ButtonBottom = 170;
    private const float LessonTop = -246;

    private Node _Overlay = null!;
    private Node _window = null!;
    private Label _ShortText = null!;
    private Label _MainText = null!;
    private Label _ExtraText = null!;
    private TextButton _ConfirmButton = null!;

    internal static void Build(Node root)
    {
        var screen = root.Add<UIEndGameMessageScreen>(it => it.KeepCached = true);
        screen._Overlay = Kit.Dim(root);
        screen._Overlay.Add<PressBeside>(beside => beside.Pressed = screen.Confirm);
        var window = screen._window = new Node(ScreenMotion.Window, root).At(0.5f, 1, 0, Top).Sized(Width, 380);
        screen._ShortText = Line("Short", 96, 0, 120);
        screen._MainText = Line("Main", 52, PraiseTop, 150);
        screen._ExtraText = Line("Extra", 42, ExtraTop, 60);
        screen._ConfirmButton = Kit.TextButton(window, "ConfirmButton", "", ButtonColor.Green, 56);
        screen._ConfirmButton.Node.At(0.5f, 0, 0, -ButtonBottom).Sized(560, 140);

        Label Line(string name, float size, float y, float height)
        {
            var label = Kit.OnScenery(window, name, "", size);
            (label.Wraps, label.Balanced) = (true, true);
            label.Node.At(0.5f, 1, 0, y).Sized(Width, height);
            return label;
        }
    }

    /// <summary>How much of the message is there.</summary>
    private void Pose(float state)
    {
        var share = Math.Clamp(state - ShortFirst, 0, 1);
        // Long first words draw together on their way up, and keep their middle.
        var scale = float.Lerp(1, Math.Min(1, BesideCoins / Math.Max(1, _ShortText.TextSize.X)), share);
        (_ShortText.Node.Scale, _ShortText.Node.Position) = (new Vector2(scale), new Vector2(0, -110 * (1 - share) - _ShortText.Node.Height * (1 - scale) / 2));
        foreach (var label in (Label[])[_MainText, _ExtraText])
            (label.Node.Opacity, label.Node.Scale) = (share, new Vector2(0.8f + 0.2f * share));
    }
}
