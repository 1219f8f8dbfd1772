using System.Numerics;

namespace Tallowmere;

/// <summary>A dandelion that blooms beside the path when a chapter is behind the player.</summary>
public sealed class PathCheckpoint : Component
{
    private const int Hidden = 0;
    private const int Shown = 1;
    private const int Growing = 2;

    public void Show(bool instant) => Get<AnimationHelper>()!.PlayClip(instant ? Shown : Growing);

    public void Hide() => Get<AnimationHelper>()!.PlayClip(Hidden);

    internal static void Build(Node node)
    {
        node.Sized(140, 210).CatchesPointer = false;
        new Node("Shade", node).At(0.5f, 0, 0, 36, new Vector2(0.5f)).Sized(130, 40).Add(new Picture("art/nature/shade", PictureFit.Stretch));
        var flower = new Node("Flower", node) { AnchorMin = Vector2.Zero, AnchorMax = Vector2.One, Pivot = new Vector2(0.5f, 0) };
        (flower.OffsetMin, flower.OffsetMax) = (new Vector2(0, 36), new Vector2(0, 36));
        flower.Add(new Picture("art/nature/dandelion"));
        node.Add(new AnimationHelper(
            new Clip("Hidden", 0, (it, _) => Grow(it, 0)),
            new Clip("Shown", 0, (it, _) => Grow(it, 1)),
            new Clip("Growing", 0.6f, (it, t) => Grow(it, Eases.OutBack(t)))));
        node.Add<PathCheckpoint>();

        void Grow(Node it, float size) => (it.Opacity, flower.Scale) = (Math.Min(1, size * 3), new Vector2(size));
    }
}
