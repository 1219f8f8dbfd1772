/*
 * Builds the banner around a claimable mission card, with four clips that move it and a burst of
 * leaves. All clips go through Hang, which places the banner anew from the chosen BannerPlace.
 * PlayIntroAnimation calls Choose before it starts a clip, so the banner follows the current
 * place; until then it is BannerPlace.Top.
 */
using System.Numerics;

namespace Tallowmere;

public sealed partial class NotificationInGame
{
    private const float Landing = 0.5f;

    // What is narrower has room for the words only: that it is done, the button says.
    private const float LeastWithBar = 760;

    private static readonly ParticleStyle Sparks = new()
    {
        Shape = ParticleShape.Leaf,
        Burst = 18,
        Speed = (260, 620),
        Angle = (200, 340),
        Gravity = new Vector2(0, -260),
        Drag = 0.7f,
        Life = (0.6f, 1.1f),
        Size = (20, 38),
        Colors = ["#FFD86B", "#8FE39A", "#57B66A", "#FFB27A"],
    };

    /// <summary>It comes like a leaf on a thread, swings out, and is pulled back again.</summary>
    internal static void Build(Node node)
    {
        node.Sized(1000, 190);
        var sparks = new Node("Leaves", node).At(0.5f, 0).Add(new Particles(Sparks, playsAtOnce: false));
        var row = NotificationButton.Build(node);
        row.Node.Stretch();
        var place = BannerPlace.Top;
        // The order must match the constants Hidden, Shown, Intro and Outro, which are passed to
        // PlayClip as indexes. The leaves burst at 0.5 * 0.45 = 0.225, before the intro ends.
        var motion = node.Add(new AnimationHelper(
            new Clip("Hidden", 0, (it, _) => Hang(it, 0, 0)),
            new Clip("Shown", 0, (it, _) => Hang(it, 1, 0)),
            new Clip("Intro", Landing, (it, t) => Hang(it, Eases.OutBack(t), 5 * (1 - t) * MathF.Sin(t * 9))) { Events = [(Landing * 0.45f, _ => sparks.Play())] },
            new Clip("Outro", 0.25f, (it, t) => Hang(it, 1 - Eases.InBack(t), 0))));
        node.Add(new NotificationInGame { _AnimationHelper = motion, _NotificationButton = row, PlaceChosen = Choose });

        void Choose(BannerPlace chosen)
        {
            place = chosen;
            // Initialize turns the bar on again for any total above 0, so this has to come after
            // it to keep a narrow banner without one.
            row.ShowBar(chosen.Width >= LeastWithBar);
        }

        // A way of 0 is fully away and 1 is in place. At 0.25 the banner is still three quarters
        // of Away off and has opacity 0.75; from a third on it is opaque. OutBack runs past 1,
        // which makes the banner overshoot, so the opacity is clamped.
        void Hang(Node banner, float way, float degrees)
        {
            banner.At(place.Anchor.X, place.Anchor.Y, place.Position.X, place.Position.Y, new Vector2(0.5f)).Width = place.Width;
            // At has just set the position afresh, so the offset doesn't add up from frame to
            // frame.
            banner.Position += place.Away * (1 - way);
            (banner.Scale, banner.Rotation, banner.Opacity) = (new Vector2(place.Scale), degrees, Math.Clamp(way * 3, 0, 1));
        }
    }
}
