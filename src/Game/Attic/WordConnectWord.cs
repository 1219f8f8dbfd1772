/*
 * Shows the word being traced and plays its right or wrong ending. Build makes the label and
 * animator and hands both to the component. Every later change, Clear included, goes through
 * UpdateWord, which does nothing while either is missing.
 */
using System.Globalization;

namespace Tallowmere;

/// <summary>A row that spells a word and lets it go again, right or wrong. For scenes that have a wheel but no level.</summary>
public sealed class WordConnectWord : Component
{
    private Label? _Text;
    private Animator? _WordSelectionAnimator;

    public bool _CapitalizeText { get; set; } = true;

    public static WordConnectWord Build(Node parent)
    {
        var node = new Node("WordRow", parent) { CatchesPointer = false }.Sized(900, 100);
        var text = Kit.OnScenery(node, "Text", "", 72);
        text.ReadsTags = false;
        text.Node.Stretch();
        return node.Add<WordConnectWord>(it => (it._Text, it._WordSelectionAnimator) = (text, TracedWordMotion.AddTo(node, swells: false)));
    }

    public void Initialize() => Clear();

    public void Clear() => UpdateWord("", isCorrect: false, isWrong: false);

    public void UpdateWord(string word, bool isCorrect, bool isWrong)
    {
        if (_Text == null || _WordSelectionAnimator == null)
            return;
        _Text.Text = _CapitalizeText ? word.ToUpper(CultureInfo.CurrentCulture) : word;
        // A judged word is hidden too, while its text stays set: "cat" with isCorrect gives CAT,
        // Hidden on, then the Correct trigger.
        _WordSelectionAnimator.Set(TracedWordMotion.Bool_Hidden, word.Length == 0 || isCorrect || isWrong);
        // An empty word only hides the row, so Clear fires no trigger whatever the flags.
        if (word.Length == 0)
            return;
        if (isCorrect)
            _WordSelectionAnimator.Fire(TracedWordMotion.Trigger_Correct);
        if (isWrong)
            _WordSelectionAnimator.Fire(TracedWordMotion.Trigger_Wrong);
    }
}
