/*
 * Shows the word being drawn and plays its farewell through an animator. UpdateWord sets the text,
 * the hidden flag and at most the triggers that apply; the states made in Build turn these into
 * opacity and sway of the row. Initialize and Clear both go through UpdateWord with an empty word.
 */
using System.Numerics;

namespace Tallowmere;

/// <summary>A row that spells a word and lets it go again, right or wrong. For scenes that have a wheel but no level.</summary>
public sealed class WordConnectWord : Component
{
    private const string Bool_Hidden = "Hidden";
    private const string Trigger_Correct = "Correct";
    private const string Trigger_Wrong = "Wrong";

    private Label? _Text;
    private Animator? _WordSelectionAnimator;

    public bool _CapitalizeText { get; set; } = true;

    public void Initialize() => Clear();

    public void Clear() => UpdateWord("", isCorrect: false, isWrong: false);

    public void UpdateWord(string word, bool isCorrect, bool isWrong)
    {
        if (_Text == null || _WordSelectionAnimator == null)
            return;
        _Text.Text = _CapitalizeText ? word.ToUpper(System.Globalization.CultureInfo.CurrentCulture) : word;
        // A right or wrong word also counts as hidden, so that the row ends up gone after its
        // farewell; the text stays for as long as that plays.
        _WordSelectionAnimator.Set(Bool_Hidden, word.Length == 0 || isCorrect || isWrong);
        if (word.Length == 0)
            return;
        if (isCorrect)
            _WordSelectionAnimator.Fire(Trigger_Correct);
        if (isWrong)
            _WordSelectionAnimator.Fire(Trigger_Wrong);
    }

    public static WordConnectWord Build(Node parent)
    {
        var node = new Node("WordRow", parent) { CatchesPointer = false, Opacity = 0 }.Sized(900, 100);
        var text = Kit.OnScenery(node, "Text", "", 72);
        text.ReadsTags = false;
        text.Node.Stretch();
        // Gone takes the smaller of the present opacity and 1 - t, so it can't light up a row that
        // has already faded. In the two farewells 3 - 3t stays above 1 until t = 2/3, so the word
        // is fully visible for two thirds of the time and fades in the last.
        var animator = node.Add<Animator>()
            .AddState("Shown", 0.14f, (_, t) => Pose(Math.Min(1, t * 2)))
            .AddState("Gone", 0.1f, (_, t) => Pose(Math.Min(node.Opacity, 1 - t)))
            .AddState(Trigger_Correct, 0.5f, (_, t) => Pose(Math.Min(1, 3 - 3 * t), 0, 40 * Eases.InQuad(t)))
            .AddState(Trigger_Wrong, 0.4f, (_, t) => Pose(Math.Min(1, 3 - 3 * t), 18 * MathF.Sin(t * 3 * MathF.Tau) * (1 - t)))
            .When(Bool_Hidden, false, "Shown")
            .When(Bool_Hidden, true, "Gone")
            .When(Trigger_Correct, Trigger_Correct)
            .When(Trigger_Wrong, Trigger_Wrong);
        return node.Add<WordConnectWord>(it => (it._Text, it._WordSelectionAnimator) = (text, animator));

        void Pose(float opacity, float x = 0, float y = 0) => (node.Opacity, node.Sway) = (opacity, new Vector2(x, y));
    }
}
