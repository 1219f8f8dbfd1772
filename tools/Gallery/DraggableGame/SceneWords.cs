using Kestrelkit.Essentials;

namespace Tallowmere.DraggableGame;

/// <summary>The words of a saying in the scene. The shortest ones stand in their gaps from the start, and hints leave it to chance what they show.</summary>
public sealed class SceneWords : DragWords
{
    private const int LongestGivenWord = 2;
    private const int ShortestDistractor = 4;
    private const float DistractorShare = 0.5f;

    public SceneWords(string quote, DragDistractors distractors)
        : this(GetWords(quote), distractors) { }

    private SceneWords(List<string> words, DragDistractors distractors)
        : base(words.ConvertAll(MakeGap), ChooseDistractors(words, distractors)) => ExtensionMethod.Shuffle(Chips);

    /// <summary>Shows each hidden letter with this chance. The last one of a word stays for the player, who still has to bring the word.</summary>
    public void RevealLetters(float chance)
    {
        foreach (var gap in Gaps)
        {
            var shown = gap.Shown.ToCharArray();
            var hidden = shown.Count(WSQuoteLevel.HiddenLetter);
            for (var place = 0; place < shown.Length; place++)
            {
                if (shown[place] != WSQuoteLevel.HiddenLetter || hidden == 1 || App.Current.Random.Value >= chance)
                    continue;
                shown[place] = gap.Word[place];
                hidden--;
            }
            gap.Shown = new string(shown);
        }
    }

    /// <summary>Takes each word that belongs nowhere away with this chance.</summary>
    public void EliminateDistractors(float chance)
    {
        foreach (var chip in Chips)
            chip.IsUsed |= chip.IsDistractor && App.Current.Random.Value < chance;
    }

    private static DragGap MakeGap(string word) => new(word, word.Length <= LongestGivenWord ? word : new string(WSQuoteLevel.HiddenLetter, word.Length));

    /// <summary>Half as many as the saying has words.</summary>
    private static List<string> ChooseDistractors(List<string> words, DragDistractors distractors)
    {
        var amount = (int)MathF.Ceiling(words.Count * DistractorShare);
        return distractors.Choose(words.FindAll(static word => word.Length >= ShortestDistractor), words, amount, App.Current.Random.Range(0, int.MaxValue));
    }
}
