using System.Numerics;

namespace Tallowmere;

public sealed partial class TransitionController
{
    // Units by which the background gives way when the device is tilted by a right angle.
    private const float Depth = 40;

    // Some leaves don't hold on when the boughs part.
    private static readonly ParticleStyle LooseLeaves = new()
    {
        Shape = ParticleShape.Leaf,
        Burst = 16,
        FromWholeNode = true,
        Speed = (40, 220),
        Angle = (200, 340),
        Gravity = new Vector2(0, -220),
        Drag = 0.4f,
        Life = (0.8f, 1.5f),
        Size = (30, 62),
        Colors = ["#7CCB8D", "#58B17C", "#3C946C", "#FFD86B"],
    };

    public static void Build(Node node)
    {
        node.Stretch();
        // The level's background never stands in front of anything; the cover does when it must.
        var background = new Node("Background", node) { Sorting = new Sorting(Constants.GAME_BACKGROUND_LAYER, BackgroundOrder), CatchesPointer = false }.Stretch();
        var menu = new Node("BehindMenu", node) { Sorting = new Sorting(Constants.UI_SORTING_LAYER, ForegroundOrder) }.Stretch();
        var canvas = new Node("Cover", node) { Sorting = new Sorting(Constants.UI_SORTING_LAYER, ForegroundOrder) }.Stretch();
        var places = new Node("Places", background).Stretch();
        node.Add<BoughGrower>();
        node.Add(new TransitionController
        {
            _StaticBackgroundImage = Place(places, "Level"),
            _NewBackgroundImage = Place(places, "NextLevel"),
            _FinishTransitionImage = Layer(background, "GoldenLight").Add(new Surface(new Material(GoldenLightEffect.Instance))),
            _BackgroundContainer = background,
            _TransitionCanvas = canvas,
            _MenuContainer = menu,
            _MenuTransitionImage = Layer(menu, "Stillness").Add(new Surface(new Material(StillnessEffect.Instance))),
            _LeftBackgroundImage = Place(canvas, "LastLevel"),
            _DynamicTransitionImage = Layer(canvas, "Boughs").Add<Surface>(),
            _DynamicTransition = new Material(BoughsEffect.Instance),
            _LooseLeaves = new Node("LooseLeaves", canvas).Sized(560, 1500).Add(new Particles(LooseLeaves, playsAtOnce: false)),
            _DynamicFallbackTransition = new Material(MistEffect.Instance),
        });
        new Node("Rehearsal", canvas).Stretch().Add(new Rehearsal
        {
            IsReady = () => BoughsEffect.HasGrown(node.App),
            Cast =
            [
                new Surface(new Material(BoughsEffect.Instance).Set(_ProgressProperty, 0.4f)),
                new Surface(new Material(MistEffect.Instance).Set(_ProgressProperty, 0.4f)),
                new Surface(new Material(GoldenLightEffect.Instance).Set(_BlendProperty, 1)),
                new Surface(new Material(StillnessEffect.Instance).Set(_BlendProperty, 1).SetPicture(_TextureAProperty, BoughsEffect.Boughs[0])),
                new Particles(LooseLeaves),
            ],
        });
        node.Add<GyroUIParallax>(parallax => parallax.elements.Add(new GyroUIParallaxItem(places) { deltaTranslation = -Depth }));
    }

    /// <summary>A level's place, in the light of the player's theme.</summary>
    private static LevelBackgroundView Place(Node parent, string name)
    {
        var node = Layer(parent, name, margin: 0).Lit(Woodland.Light);
        node.IsStill = true;
        return node.Add<LevelBackgroundView>();
    }

    /// <summary>As large as the window, and asleep.</summary>
    private static Node Layer(Node parent, string name, float margin = 2)
    {
        var node = new Node(name, parent, active: false);
        node.Add(new Backdrop { Margin = margin });
        return node;
    }
}
