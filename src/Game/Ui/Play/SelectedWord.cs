using System.Numerics;

namespace Tallowmere;

/// <summary>The letters that a finger draws its line over, in a pill above the board.</summary>
public sealed class SelectedWord : Component
{
    private const string Bool_Hidden = "Hidden";
    private const string Trigger_Correct = "Correct";
    private const string Trigger_Wrong = "Wrong";

    private const float Height = 92;
    private const float Sides = 42;

    private Label _Text = null!;
    private Shape _Pill = null!;
    private Animator _WordSelectionAnimator = null!;

    public void Initialize() => Clear();

    /// <param name="isCorrect">The word was found just now.</param>
    /// <param name="isWrong">It had been found before.</param>
    public void UpdateWord(string word, bool isCorrect, bool isWrong, Color color)
    {
        if (word.Length == 0)
        {
            _WordSelectionAnimator.Set(Bool_Hidden, true);
            return;
        }
        _Text.Text = word.ToUpperInvariant();
        _Pill.Style = new ShapeStyle(Color.Lerp(color, Color.White, 0.18f), color) { Edge = Color.Lerp(color, Color.Black, 0.3f), Depth = 6, Shadow = Ground };
        Node.Size = new Vector2(MathF.Max(Height, _Text.PreferredSize().X + 2 * Sides), Height);
        _WordSelectionAnimator.Set(Bool_Hidden, false);
        if (!isCorrect && !isWrong)
            return;
        if (isCorrect)
            AudioManager.PlaySFX(SFXKeysEnum.Word_Complete);
        _WordSelectionAnimator.Set(Bool_Hidden, true);
        _WordSelectionAnimator.Fire(isCorrect ? Trigger_Correct : Trigger_Wrong);
    }

    public void Clear() => UpdateWord("", false, false, Color.Clear);

    private static readonly Shadow Ground = new(Palette.Night.WithAlpha(0.3f), 8, 20);

    public static SelectedWord Build(Node parent)
    {
        var node = new Node("SelectedWord", parent) { CatchesPointer = false }.Sized(200, Height);
        var pill = node.Add(new Shape());
        var text = Kit.Caption(node, "Text", "", 50, Color.White);
        text.Spacing = 0.04f;
        text.Node.Stretch();
        var animator = node.Add<Animator>()
            .AddState("Shown", 0.14f, (_, t) => Pose(Math.Min(1, t * 2), 0.8f + 0.2f * Eases.OutBack(t)))
            .AddState("Gone", 0.1f, (_, t) => Pose(Math.Min(node.Opacity, 1 - t), 1))
            .AddState(Trigger_Correct, 0.5f, (_, t) => Pose(Math.Min(1, 3 - 3 * t), 1 + 0.16f * MathF.Sin(Math.Min(1, t * 2) * MathF.PI), 40 * Eases.InQuad(t)))
            .AddState(Trigger_Wrong, 0.4f, (_, t) => Pose(Math.Min(1, 3 - 3 * t), 1, 0, 18 * MathF.Sin(t * 3 * MathF.Tau) * (1 - t)))
            .When(Bool_Hidden, false, "Shown")
            .When(Bool_Hidden, true, "Gone")
            .When(Trigger_Correct, Trigger_Correct)
            .When(Trigger_Wrong, Trigger_Wrong);
        node.Opacity = 0;
        return node.Add<SelectedWord>(it => (it._Text, it._Pill, it._WordSelectionAnimator) = (text, pill, animator));

        void Pose(float opacity, float scale, float y = 0, float x = 0) =>
            (node.Opacity, node.Scale, node.Sway) = (opacity, new Vector2(scale), new Vector2(x, y));
    }
}
