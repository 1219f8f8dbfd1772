using Fernhollow.Engine;

namespace Tallowmere;

public sealed partial class TransitionController
{
    public static void Build(Node node)
    {
        node.Stretch();
        // The level's background never stands in front of anything; the cover does when it must.
        var background = new Node("Background", node) { Sorting = new Sorting(Constants.GAME_BACKGROUND_LAYER, BackgroundOrder), CatchesPointer = false }.Stretch();
        var canvas = new Node("Cover", node) { Sorting = new Sorting(Constants.UI_SORTING_LAYER, ForegroundOrder) }.Stretch();
        var boughs = new Material(BoughsEffect.Instance);
        node.Add(new BoughGrower { Material = boughs });
        node.Add(new TransitionController
        {
            _StaticBackgroundImage = Layer(background, "Level").Add<LevelBackgroundView>(),
            _NewBackgroundImage = Layer(background, "NextLevel").Add<LevelBackgroundView>(),
            _FinishTransitionImage = Layer(background, "GoldenLight").Add(new Surface(new Material(GoldenLightEffect.Instance))),
            _TransitionCanvas = canvas,
            _MenuTransitionImage = Layer(canvas, "Stillness").Add(new Surface(new Material(StillnessEffect.Instance))),
            _DynamicTransitionImage = Layer(canvas, "Boughs").Add<Surface>(),
            _DynamicTransition = boughs,
            _DynamicFallbackTransition = new Material(MistEffect.Instance),
        });
    }

    /// <summary>As large as the window, and asleep.</summary>
    private static Node Layer(Node parent, string name)
    {
        var node = new Node(name, parent, active: false);
        node.Add<Backdrop>();
        return node;
    }
}
