/*
 * Builds the ball's nodes in code: a root that carries the clips and the controller, a node for
 * the sparks, and the ball with its face. The clips other than Intro move the ball through Pose,
 * directly or by way of Jump, and leave the root where its owner put it. Some of them also fire
 * Spark, which plays the particles that the controller tints.
 */
using System.Numerics;

namespace Tallowmere;

public sealed partial class HappyBallController
{
    public static HappyBallController Build(Node parent)
    {
        var root = new Node("HappyBall", parent) { Pivot = new Vector2(0.5f, 0) }.Sized(180, 180);
        var sparks = new Node("Sparks", root).Sized(60, 60);
        var ball = new Node("Ball", root) { Pivot = new Vector2(0.5f, 0) }.Stretch();
        ball.Add(new Shape(Palette.Button(ButtonColor.Gold)));
        // The mascot's face, a little larger than the ball that it looks out of.
        foreach (var part in (string[])["brain-eyes-glad", "brain-mouth-happy"])
            new Node(part, ball) { CatchesPointer = false }.At(0.5f, 0.5f, 0, 38).Sized(340, 340).Add(new Picture($"art/{part}"));
        // The controller picks clips by position, from Loop at 0 to Celebration at 5, so inserting
        // or reordering one here breaks its default indices. Celebration fits two jumps into one
        // clip: t = 0.75 gives 1.5 % 1 = 0.5, the top of the second.
        root.Add(new AnimationHelper(
            new Clip("Loop", 1.6f, (_, t) => Pose(0, 0.03f * MathF.Sin(t * MathF.Tau))) { Loops = true },
            new Clip("Intro", 0.4f, (it, t) => it.Scale = new Vector2(Eases.OutBack(t))),
            new Clip("Jiggle", 0.5f, (_, t) => Pose(0, 0.16f * MathF.Sin(t * MathF.Tau * 2) * (1 - t))),
            new Clip("JumpWithSparks", 0.6f, (_, t) => Jump(t, 120)) { Events = [(0.3f, Spark)] },
            new Clip("Jump", 0.6f, (_, t) => Jump(t, 120)),
            new Clip("Celebration", 1.2f, (_, t) => Jump(t * 2 % 1, 170)) { Events = [(0, Spark), (0.3f, Spark), (0.9f, Spark)] }));
        return root.Add<HappyBallController>(it =>
        {
            it._Bronze = new ColorGradient(("#F2C79A", "#C96B2E"), ("#F6B98A", "#A5572A"), ("#FFDDBE", "#C98445"));
            it._Silver = new ColorGradient(("#FFFFFF", "#9FB6C4"), ("#E4EEF4", "#7F97A8"), ("#FFFFFF", "#B7CBD8"));
            it._Gold = new ColorGradient(("#FFF0AE", "#F6A623"), ("#FFE27A", "#E08A12"), ("#FFF6D8", "#F9B733"));
            // Tint pairs particles and gradients by index, so stars take Gradient01, dots
            // Gradient02 and confetti Gradient03.
            foreach (var shape in (ParticleShape[])[ParticleShape.Star, ParticleShape.Dot, ParticleShape.Confetti])
            {
                it._Particles.Add(new Node($"{shape}", sparks).Add(
                    new Particles(new ParticleStyle { Shape = shape, Burst = 8, Speed = (160, 420), Gravity = new Vector2(0, -500), Size = (16, 34) },
                        playsAtOnce: false)));
            }
        });

        // Half a sine wave: the ball is on the ground at t = 0 and 1 and at full height at 0.5.
        // Near both ends it is squashed to a scale of (1.14, 0.86), in between stretched to (0.92,
        // 1.08).
        void Jump(float t, float height) => Pose(height * MathF.Sin(t * MathF.PI), t is < 0.15f or > 0.85f ? -0.14f : 0.08f);

        // A ball that gets longer gets thinner.
        void Pose(float height, float stretch) => (ball.Position, ball.Scale) = (new Vector2(0, height), new Vector2(1 - stretch, 1 + stretch));

        void Spark(Node _)
        {
            // Each child of this node must carry Particles, or the call fails on null.
            foreach (var child in sparks.Children)
                child.Get<Particles>()!.Play();
        }
    }
}
