/*
 * Builds the daily challenge's picture and lays its steps out along a winding path. Build creates
 * the land, the walked line, the marker, one stone per level and the frame of buttons and title,
 * all without a place on the path yet. ShowLand then makes the day's path, if it is new, and puts
 * line, stones and marker on it according to _NextIndex and the node's height. After a resize the
 * same method runs again.
 */
using System.Numerics;

namespace Tallowmere;

public sealed partial class UIDailyChallengeScreen
{
    // Kept free for what is above and below the path's steps.
    private const float Above = 430;
    private const float Below = 350;

    private const float LargestStep = 124;

    /// <summary>The lowest step stands so high on the land, in units of the map.</summary>
    private const float FirstStep = 12;

    /// <summary>Long enough for the highest window.</summary>
    private const int PathButtons = 20;

    private static readonly ParticleStyle Sparks = new()
    {
        Shape = ParticleShape.Star, Burst = 10, Duration = 0, Life = (0.6f, 1.1f), Size = (18, 40), Speed = (90, 260), Drag = 2,
        Colors = ["#FFE79A", "#FFD24A", "#FFFFFF"],
        Growth = static life => 1 - life,
    };

    private readonly List<DailyChallengeElement> _StepsContainers = [];
    private readonly List<ParticlePlayer> _ParticlePlayers = [];
    private UIHeader _Header = null!;
    private IconButton _CoinCounter = null!;
    private TextButton _PlayButton = null!;
    private BackgroundGenerator _land = null!;
    private Line _walked = null!;
    private Node _here = null!;
    /// <summary>
    /// Null until ShowLand has run for the first time; OnResized takes that as a sign that there is
    /// nothing to lay out yet.
    /// </summary>
    private PathLayout? _path;
    private DateTime _dayOfPath;

    internal static void Build(Node root)
    {
        var screen = root.Add<UIDailyChallengeScreen>(it => it.KeepCached = true);
        var scenery = new Node("Scenery", root);
        scenery.Add(new Backdrop { Margin = 0 });
        scenery.Add<HitArea>();
        scenery.Add<StaysOnScreen>();
        screen._land = new Node("Land", scenery).Stretch().Add<BackgroundGenerator>();
        screen._walked = new Node("Walked", root) { CatchesPointer = false }.Sized(0, 0).Add(new Line { Width = 20, Color = "#F3B52E" });
        BuildHere(root, screen);
        // Levels are numbered from 1 but listed from 0, so the stone at _NextIndex shows
        // _NextIndex + 1.
        for (var i = 0; i < DailyGameData.LevelCount; i++)
        {
            var step = DailyChallengeElement.BuildStone(root, $"Step{i + 1}");
            step.SetLevel(i + 1);
            screen._StepsContainers.Add(step);
        }
        BuildFrame(root, screen);
    }

    /// <summary>Marks the step whose turn it is.</summary>
    private static void BuildHere(Node root, UIDailyChallengeScreen screen)
    {
        screen._here = new Node("Here", root) { CatchesPointer = false }.Sized(1, 1);
        new Node("Light", screen._here).Sized(420, 420).Add<Glow>().Color = "#FFFBD6C0";
        // The ring is 32 wider than the largest step. ShowLand scales the whole marker by size /
        // LargestStep, so it keeps that proportion around smaller stones.
        new Node("Ring", screen._here).Sized(LargestStep + 32, LargestStep + 32).Add(new Shape(
            new ShapeStyle(Color.White) { Shadow = new Shadow(Palette.Night.WithAlpha(0.3f), 12, 26) }));
        var sparks = new Node("Sparks", screen._here);
        sparks.Add(new Particles(Sparks, playsAtOnce: false));
        screen._ParticlePlayers.Add(sparks.Add<ParticlePlayer>());
    }

    private static void BuildFrame(Node root, UIDailyChallengeScreen screen)
    {
        var back = Kit.IconButton(root, "BackButton", GenericIcons.Back, ButtonColor.White, 112);
        back.Node.At(0, 1, 40, -40);
        screen._CloseButtons.Add(back.Button);
        screen._CoinCounter = Kit.CoinButton(root, "Coins");
        screen._CoinCounter.Node.At(1, 1, -40, -52);
        var title = Kit.Panel(root, "Title", 48).At(0.5f, 1, 0, -180).Sized(760, 160);
        screen._Header = Kit.Header(title);
        screen._Header.Node.Stretch(0, 10, 0, 10);
        screen._PlayButton = Kit.TextButton(root, "PlayButton", "", ButtonColor.Green, 68);
        screen._PlayButton.Node.At(0.5f, 0, 0, 76).Sized(680, 152);
    }

    protected override void OnResized()
    {
        if (_path != null)
            ShowLand();
    }

    /// <summary>Every day the path leads through another part of the woods.</summary>
    private void ShowLand()
    {
        // Generated only for the first showing or a new day. The day of the year is the seed, so a
        // resize keeps today's path and merely places things anew.
        if (_path == null || _dayOfPath != GameDay.Today)
        {
            _dayOfPath = GameDay.Today;
            var seed = _dayOfPath.DayOfYear;
            _path = new PathLayout(seed, PathButtons, [], []);
            _land.Generate(_path, seed);
        }
        // Heights are counted from the middle of the screen. A node 1920 high gives -610 and 530;
        // seven steps would then stand 1140 / 6 = 190 apart. At least two steps are needed, or
        // this divides by zero.
        var (lowest, highest) = (Below - Node.Height / 2, Node.Height / 2 - Above);
        var distance = (highest - lowest) / (_StepsContainers.Count - 1);
        var pixels = App.Screen.PixelsPerUnit;
        // The shift between screen and map that brings map height FirstStep to the lowest stone.
        // It is rounded to whole pixels: with 2 pixels per unit, 100.4 becomes 201 / 2 = 100.5.
        // Land and stones use the same value, so they stay aligned.
        var middle = Math.Round((FirstStep * PathTemplate.Unit - lowest) * pixels) / pixels;
        _land.UpdatePathOnScroll(middle);

        var way = new List<Vector2>();
        // The line starts 40 below the window's edge, so its end isn't seen, and gets a point
        // every 20 units up to the current step. When all steps are done, _NextIndex lies past the
        // last stone, and the cap ends the line there.
        for (var y = -App.Screen.WindowSize.Y / 2 - 40; y < lowest + distance * Math.Min(_NextIndex, _StepsContainers.Count - 1); y += 20)
            way.Add(PlaceAt(y));
        _walked.SetPoints([.. way]);
        // At a distance of 190 the stones have their full 124; at 100 they shrink to 84, which
        // leaves a gap of 16.
        var size = Math.Min(LargestStep, distance - 16);
        for (var i = 0; i < _StepsContainers.Count; i++)
            _StepsContainers[i].PutOnPath(PlaceAt(lowest + i * distance), size);
        // With every step done there is no turn to mark, and the marker is switched off.
        _here.Active = _NextIndex < _StepsContainers.Count;
        if (_here.Active)
            (_here.Position, _here.Scale) = (PlaceAt(lowest + _NextIndex * distance), new Vector2(size / LargestStep));

        // Turns a screen height into map units to ask the path for its sideways position there.
        // For y = lowest that is FirstStep, apart from the rounding.
        Vector2 PlaceAt(float y) => new(_path.SideAt((float)(middle + y) / PathTemplate.Unit), y);
    }
}
