/*
 * Carries a picture across the window in a straight line at even speed: Start creates the node,
 * OnEnable places it at progress 0, and OnUpdate moves it on until it destroys the node at 1.
 */
using System.Numerics;

namespace Tallowmere;

/// <summary>A surprise that flies once across the window, from its lower left to its upper right, and is gone.</summary>
internal sealed class Flyby : Component
{
    private const float Seconds = 4;
    private const float Beyond = 200;
    private const float Flutters = 50;

    private float _progress;

    public static void Start(string picture)
    {
        var node = new Node(nameof(Flyby), App.Current.Scenes.Current.Root) { Sorting = new Sorting(Constants.OVERLAY_EFFECTS_LAYER, 50), CatchesPointer = false };
        node.Sized(170, 170).Add(new Picture(picture));
        node.Add<Flyby>();
    }

    protected override void OnEnable() => Show();

    protected override void OnUpdate()
    {
        _progress += App.Clock.Delta / Seconds;
        if (_progress >= 1)
            Node.Destroy();
        else
            Show();
    }

    private void Show()
    {
        var way = App.Screen.WindowSize;
        Node.Position = Vector2.Lerp(-way / 2 - new Vector2(Beyond), way / 2 + new Vector2(Beyond), _progress);
        // A triangle wave between -0.05 and 0.05 that tilts the picture: progress 0 gives -0.05,
        // 0.01 gives 0.05, and 0.02 is back at -0.05, which makes 50 swings in one flight.
        var wobble = (1 - MathF.Abs(_progress * 2 * Flutters % 2 - 1)) / 10 - 0.05f;
        var ahead = Vector2.Normalize(way) + new Vector2(wobble, 0);
        Node.Rotation = float.RadiansToDegrees(MathF.Atan2(ahead.Y, ahead.X)) - 90;
    }
}
