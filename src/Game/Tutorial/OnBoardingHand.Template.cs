using System.Numerics;

namespace Tallowmere;

public sealed partial class OnBoardingHand
{
    /// <summary>From the middle of a letter to the end of the hand that points at it.</summary>
    public const float Reach = 230;

    private const float LargestScale = 1.35f;

    // The fingertip touches the lower edge of a letter, which so can be read.
    private const float FromMiddle = 62;

    private const float FromLeft = -80;

    internal static OnBoardingHand Build(Node parent)
    {
        var node = new Node("Hand", parent) { CatchesPointer = false };
        var pivot = new Node("Pivot", node, active: false).Sized(1, 1);
        var point = new Node("Point", pivot) { Opacity = 0 }.At(0.5f, 0.5f, 0, -FromMiddle).Sized(56, 56);
        point.Add(new Shape(new ShapeStyle(Palette.Button(ButtonColor.Gold).Top.WithAlpha(0.45f)) { Border = Color.White, BorderWidth = 6 }));
        // The drawing's fingertip, as a share of it.
        var hand = new Node("Figure", pivot) { Opacity = 0 }.At(0.5f, 0.5f, 0, -FromMiddle, new Vector2(41 / 112f, 1 - 6 / 136f)).Sized(112, 136);
        var picture = hand.Add(new Picture("art/hand"));
        return node.Add<OnBoardingHand>(it => (it._UIHandPivot, it._Hand, it._Point, it._MainColorElement) = (pivot, hand, point, picture));
    }
}
