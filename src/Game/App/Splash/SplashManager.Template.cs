/*
 * Builds the splash in two stages. Build makes only the logo and the component; Paint, called by
 * ShowTransition, adds the woods, the mascot, the loading bar and a dark sheet that LetMorningCome
 * then fades away. Until Paint has run, the fields it fills are null, so SetTexts must come after
 * ShowTransition.
 */
using System.Numerics;

namespace Tallowmere;

public sealed partial class SplashManager
{
    internal const string LogoPicture = "art/logo";

    /// <summary>In front of every screen.</summary>
    private const int SplashOrder = 200;

    private static readonly ParticleStyle Fireflies = new()
    {
        Shape = ParticleShape.Glow,
        Burst = 24,
        Rate = 12,
        Most = 60,
        Life = (1.6f, 3),
        Size = (26, 70),
        Speed = (15, 50),
        Angle = (50, 130),
        FromWholeNode = true,
        Colors = ["#FFF6CF", "#FFE9A0"],
        Opacity = static life => MathF.Sin(life * MathF.PI),
    };

    private Node _Logo = null!;
    private Node _Dark = null!;
    private SleepyMascot _Mascot = null!;
    private Node _LoadingCanvas = null!;
    private ProgressBar _LoadingBar = null!;
    private Label _LoadingText = null!;

    /// <summary>At first only the game's name stands there, in the dark.</summary>
    internal static SplashManager Build(Node node)
    {
        node.Stretch().Sorting = new Sorting(Constants.UI_SORTING_LAYER, SplashOrder);
        var logo = new Node("Logo", node).At(0.5f, 1, 0, -270, new Vector2(0.5f)).Sized(960, 252);
        logo.Add(new Picture(LogoPicture));
        // Replaces the defaults of 0.5 and 1 seconds: it gets light in 0.15 and the splash fades
        // out in 0.5.
        return node.Add<SplashManager>(splash => (splash._Logo, splash._TransitionEntrySpeed, splash._TransitionExitSpeed) = (logo, 0.15f, 0.5f));
    }

    /// <summary>The woods are painted when they are first shown: only then is the player's theme known.</summary>
    private void Paint()
    {
        Kit.Woodland(Node);

        // The sun finds the sleeper.
        var light = new Node("Sunlight", Node).At(0.5f, 0.24f, 0, 190, new Vector2(0.5f)).Sized(1100, 900);
        // The inner Add runs first, so the glow is already in the dictionary when AutoFade is
        // added; it then rises from alpha 0 to 0.75.
        light.Add(new AutoFade { _ImagesToFade = { [light.Add(new Glow { Color = "#FFF3C0" })] = 0.75f } });
        _Mascot = SleepyMascot.BuildInClearing(Node);
        new Node("Fireflies", Node).Stretch(0, 500, 0, 200).Add(new Particles(Fireflies));

        _LoadingCanvas = new Node("Loading", Node).At(0.5f, 0, 0, 90).Sized(760, 150);
        _LoadingText = Kit.Caption(_LoadingCanvas, "Text", "", 44, Palette.Cream);
        _LoadingText.Node.At(0.5f, 1).Sized(760, 70);
        _LoadingBar = Kit.Bar(_LoadingCanvas, "Bar");
        _LoadingBar.Node.At(0.5f, 0).Sized(760, 44);

        // Added after the woods and the bar so that it covers them; the logo then moves behind it
        // in the list to stay visible.
        _Dark = new Node("Dark", Node);
        _Dark.Add(new Backdrop(App.Renderer.Background));
        _Logo.SiblingIndex = Node.Children.Count;
    }
}
