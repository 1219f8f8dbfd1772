using System.Numerics;

namespace Tallowmere;

/// <summary>How a word comes while a finger traces it, and goes when it is let go: a right one rises, a wrong one shakes its head.</summary>
internal static class TracedWordMotion
{
    public const string Bool_Hidden = "Hidden";
    public const string Trigger_Correct = "Correct";
    public const string Trigger_Wrong = "Wrong";

    private const string Shown = "Shown";
    private const string Gone = "Gone";

    /// <param name="swells">It also grows as it comes.</param>
    public static Animator AddTo(Node word, bool swells)
    {
        word.Opacity = 0;
        return word.Add<Animator>()
            .AddState(Shown, 0.14f, (_, t) => Pose(Math.Min(1, t * 2), 0.8f + 0.2f * Eases.OutBack(t)))
            .AddState(Gone, 0.1f, (_, t) => Pose(Math.Min(word.Opacity, 1 - t), 1))
            .AddState(Trigger_Correct, 0.5f, (_, t) => Pose(Math.Min(1, 3 - 3 * t), 1 + 0.16f * MathF.Sin(Math.Min(1, t * 2) * MathF.PI), y: 40 * Eases.InQuad(t)))
            .AddState(Trigger_Wrong, 0.4f, (_, t) => Pose(Math.Min(1, 3 - 3 * t), 1, x: 18 * MathF.Sin(t * 3 * MathF.Tau) * (1 - t)))
            .When(Bool_Hidden, false, Shown)
            .When(Bool_Hidden, true, Gone)
            .When(Trigger_Correct, Trigger_Correct)
            .When(Trigger_Wrong, Trigger_Wrong);

        void Pose(float opacity, float scale, float x = 0, float y = 0) =>
            (word.Opacity, word.Scale, word.Sway) = (opacity, new Vector2(swells ? scale : 1), new Vector2(x, y));
    }
}
