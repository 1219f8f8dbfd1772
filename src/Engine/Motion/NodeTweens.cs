/*
 * Builds tweens that write one property of a node or visual through the app's Tweens. Those made
 * with To read their start when they begin, after any delay, and name their property, so that a
 * newer one for the same property replaces them. MoveBy names only the node, so it replaces
 * nothing and adds to what else moves it.
 */
using System.Numerics;

namespace Fernhollow.Engine;

/// <summary>The everyday movements of a node. A new one takes the place of the same movement that is still on its way.</summary>
public static class NodeTweens
{
    public static Tween FadeTo(this Node node, float opacity, float seconds) =>
        node.App.Tweens.To(() => node.Opacity, opacity, seconds, value => node.Opacity = value).On(node, nameof(Node.Opacity));

    /// <summary>Fades one drawing. Where a node has several, that costs less than fading the node.</summary>
    public static Tween FadeTo(this Visual visual, float opacity, float seconds) =>
        visual.App.Tweens.To(() => visual.Color.A, opacity, seconds, value => visual.Color = visual.Color.WithAlpha(value)).On(visual, nameof(Visual.Color));

    public static Tween MoveTo(this Node node, Vector2 position, float seconds) =>
        node.App.Tweens.To(() => node.Position, position, seconds, value => node.Position = value).On(node, nameof(Node.Position));

    public static Tween MoveBy(this Node node, Vector2 way, float seconds)
    {
        // Only the difference to the last value is added, so other changes to the position
        // survive: values of 30 and then 70 add 30 and 40.
        var done = Vector2.Zero;
        return node.App.Tweens.Value(Vector2.Zero, way, seconds, value =>
        {
            node.Position += value - done;
            done = value;
        }).On(node);
    }

    public static Tween ScaleTo(this Node node, float scale, float seconds) => node.ScaleTo(new Vector2(scale), seconds);

    public static Tween ScaleTo(this Node node, Vector2 scale, float seconds) =>
        node.App.Tweens.To(() => node.Scale, scale, seconds, value => node.Scale = value).On(node, nameof(Node.Scale));

    /// <summary>
    /// Runs straight through the numbers, not the shorter way round: 350 to 10 turns back by 340
    /// degrees.
    /// </summary>
    public static Tween RotateTo(this Node node, float degrees, float seconds) =>
        node.App.Tweens.To(() => node.Rotation, degrees, seconds, value => node.Rotation = value).On(node, nameof(Node.Rotation));

    public static Tween SizeTo(this Node node, Vector2 size, float seconds) =>
        node.App.Tweens.To(() => node.Size, size, seconds, value => node.Size = value).On(node, nameof(Node.Size));

    /// <summary>
    /// Reaches MoveBy too, but not the fade of a visual, whose target is the visual itself.
    /// </summary>
    public static void StopTweens(this Node node) => node.App.Tweens.Stop(node);
}
