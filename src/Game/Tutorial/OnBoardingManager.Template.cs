/*
 * Builds the tutorial's nodes under the root: first the shade and the hand, each with its sorting
 * order, then the manager, which receives both and fills its list of steps from the loaded
 * settings.
 */
namespace Tallowmere;

public sealed partial class OnBoardingManager
{
    // Over all screens: the shade, what it speaks of, then the hand. Its message comes above them.
    internal const int ShadeOrder = 90;
    internal const int RaisedOrder = 100;
    internal const int HandOrder = 104;
    internal const int MessageOrder = 110;

    internal static void Build(Node root)
    {
        var node = new Node("OnBoardingManager", root).Stretch();
        var shade = new Node("Shade", node) { Sorting = new Sorting(Constants.UI_SORTING_LAYER, ShadeOrder) }.Add<TutorialShade>();
        var hand = OnBoardingHand.Build(node);
        hand.Node.Sorting = new Sorting(Constants.UI_SORTING_LAYER, HandOrder);
        node.Add<OnBoardingManager>(manager =>
        {
            (manager._BackgroundRenderer, manager._UIHand) = (shade, hand);
            // Find searches just this list, so StartStep returns false for a step without
            // settings, and CloseStep does nothing.
            foreach (var settings in OnBoardingStepSettings.Load(root.App.Content))
                manager._Steps.Add(new Node($"{settings.Step}", node, active: false).Add(new OnBoardingStep(manager, settings)));
        });
    }
}
