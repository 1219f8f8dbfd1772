namespace Tallowmere;

public sealed partial class MainWord
{
    public const string Template = "Words/MainWord";

    // Clips of the word as a whole.
    private const int Hidden = 0;
    private const int Intro = 1;
    private const int Found = 2;
    private const int Outro = 3;
    private const int Completed = 4;

    internal static void Build(Node node)
    {
        node.Sized(200, 56);
        node.Add<Row>(row => row.Spacing = 4);
        node.Add<MainWord>(it => it._BackgroundAnimation = node.Add(new AnimationHelper(
            new Clip(nameof(Hidden), 0, (_, _) => node.Opacity = 0),
            new Clip(nameof(Intro), 0.15f, (_, t) => Pose(t, 1)),
            new Clip(nameof(Found), 0.15f, (_, t) => Pose(t, 1)),
            new Clip(nameof(Outro), 0.15f, (_, t) => Pose(1 - t, 1)),
            new Clip(nameof(Completed), 0.35f, (_, t) => Pose(1, 1 + 0.12f * MathF.Sin(t * MathF.PI))))));

        void Pose(float opacity, float scale) => (node.Opacity, node.Scale) = (opacity, new System.Numerics.Vector2(scale));
    }
}
