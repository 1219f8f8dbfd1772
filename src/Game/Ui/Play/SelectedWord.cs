using System.Numerics;

namespace Tallowmere;

/// <summary>The letters that a finger draws its line over, in a pill above the board.</summary>
public sealed class SelectedWord : Component
{
    private const float Height = 92;
    private const float Sides = 42;

    private static readonly Shadow Ground = new(Palette.Night.WithAlpha(0.3f), 8, 20);

    private Label _Text = null!;
    private Shape _Pill = null!;
    private Animator _WordSelectionAnimator = null!;

    public static SelectedWord Build(Node parent)
    {
        var node = new Node("SelectedWord", parent) { CatchesPointer = false }.Sized(200, Height);
        var pill = node.Add(new Shape());
        var text = Kit.Caption(node, "Text", "", 50, Color.White);
        text.Spacing = 0.04f;
        text.Node.Stretch();
        return node.Add<SelectedWord>(it => (it._Text, it._Pill, it._WordSelectionAnimator) = (text, pill, TracedWordMotion.AddTo(node, swells: true)));
    }

    public void Initialize() => Clear();

    /// <param name="isCorrect">The word was found just now.</param>
    /// <param name="isWrong">It had been found before.</param>
    public void UpdateWord(string word, bool isCorrect, bool isWrong, Color color)
    {
        if (word.Length == 0)
        {
            _WordSelectionAnimator.Set(TracedWordMotion.Bool_Hidden, true);
            return;
        }
        _Text.Text = word.ToCapitals();
        _Pill.Style = new ShapeStyle(Color.Lerp(color, Color.White, 0.18f), color) { Edge = Color.Lerp(color, Color.Black, 0.3f), Depth = 6, Shadow = Ground };
        _Text.Color = Palette.On(_Pill.Style.Top);
        Node.Size = new Vector2(MathF.Max(Height, _Text.PreferredSize().X + 2 * Sides), Height);
        _WordSelectionAnimator.Set(TracedWordMotion.Bool_Hidden, false);
        if (!isCorrect && !isWrong)
            return;
        if (isCorrect)
            AudioManager.PlaySFX(SFXKeysEnum.Word_Complete);
        _WordSelectionAnimator.Set(TracedWordMotion.Bool_Hidden, true);
        _WordSelectionAnimator.Fire(isCorrect ? TracedWordMotion.Trigger_Correct : TracedWordMotion.Trigger_Wrong);
    }

    public void Clear() => UpdateWord("", false, false, Color.Clear);
}
