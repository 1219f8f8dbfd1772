/*
 * Builds the node tree of the map screen and moves its progress bar. Build hangs a top group with
 * the progress and a bottom group with the way on from the root, and fills the fields that the
 * rest of the class works with. Bar values are counted in medals, from 0 to 3, and ShowProgress
 * turns them into the share of the bar that is filled.
 */
using System.Numerics;

namespace Tallowmere;

public sealed partial class UIMapScreen
{
    private static readonly string[] Medals = ["art/medal-bronze", "art/medal-silver", "art/medal-gold"];

    private AnimationHelper _TopContainer = null!;
    private Node _BottomContainer = null!;
    private Picture _ModeIcon = null!;
    private ProgressBar _ProgressBar = null!;
    private Label _ProgressCounter = null!;
    private IconButton _HomeButton = null!;
    private IconButton _CoinCounter = null!;
    private TextButton _PlayButton = null!;
    private Label _CompletedFloors = null!;
    private RadianceRibbon _Radiance = null!;
    private FlyingMedal _Medal = null!;

    /// <summary>Units of the bar, one for each medal.</summary>
    private float _progress;

    internal static void Build(Node root) => root.Add<UIMapScreen>(screen =>
    {
        UIHomeMapScreen.BuildShades(root);
        var top = new Node("Top", root).At(0.5f, 1, 0, -40).Sized(1000, 330);
        screen._TopContainer = GamePartMotion.AddTo(top, 160);
        screen._HomeButton = Kit.IconButton(top, "HomeButton", GenericIcons.Home);
        screen._HomeButton.Node.At(0, 1);
        screen._CoinCounter = Kit.CoinButton(top, "Coins");
        screen._CoinCounter.Node.At(1, 1, 0, -12);
        screen.BuildProgress(Kit.Panel(top, "Progress", 60).At(0.5f, 0).Sized(860, 178));

        var bottom = screen._BottomContainer = new Node("Bottom", root).At(0.5f, 0, 0, 90).Sized(1000, 260);
        screen._PlayButton = Kit.TextButton(bottom, "PlayButton", "", ButtonColor.Green, 76);
        screen._PlayButton.Node.At(0.5f, 1).Sized(620, 152);
        screen._CompletedFloors = Kit.OnScenery(bottom, "Completed", "", 42);
        screen._CompletedFloors.Node.At(0.5f, 0).Sized(960, 70);
        screen._Radiance = RadianceRibbon.Build(root);
        screen._Medal = FlyingMedal.Build(root);
    });

    private void BuildProgress(Node panel)
    {
        _ModeIcon = new Node("Mode", panel).At(0, 0.5f, 30, 0).Sized(124, 124).Add(new Picture());
        _ProgressCounter = Kit.Text(panel, "Count", "", 40, FontWeight.ExtraBold);
        _ProgressCounter.Node.Stretch(180, 16, 40, 106);
        _ProgressBar = Kit.Bar(panel, "Bar", Palette.Button(ButtonColor.Gold) with { Edge = Color.Clear, Shadow = null, Shine = 0 });
        _ProgressBar.Node.At(0, 0, 190, 40).Sized(600, 44);
        // The bar begins at 190 and is 600 wide, so one unit is 200 and the medals sit centred on
        // the ends of the units, at 390, 590 and 790.
        for (var i = 0; i < Medals.Length; i++)
            new Node($"Medal{i + 1}", panel).At(0, 0, 190 + 200 * (i + 1), 62, new Vector2(0.5f)).Sized(84, 84).Add(new Picture(Medals[i]));
    }

    private void ShowProgress(float progress)
    {
        // Kept as it came, so Hidden stays -1 here while the bar is drawn empty. A progress of 1.8
        // fills 0.6 of the bar.
        _progress = progress;
        _ProgressBar.Value = Math.Max(0, progress) / Medals.Length;
    }

    /// <summary>
    /// Starts from what the bar shows now, with Hidden counted as 0. The steps go through
    /// ShowProgress, so _progress follows the movement.
    /// </summary>
    private void MoveProgressTo(float progress) => App.Tweens.Value(Math.Max(0, _progress), progress, _ProgressBarSpeed, ShowProgress).On(_ProgressBar);
}
