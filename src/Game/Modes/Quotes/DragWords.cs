namespace Tallowmere;

/// <summary>Gaps, and below them the words that fell out, among some that belong nowhere.</summary>
public abstract class DragWords
{
    /// <param name="distractors">The words that belong nowhere.</param>
    protected DragWords(List<DragGap> gaps, List<string> distractors)
    {
        Gaps = gaps;
        Chips = gaps.FindAll(static gap => !gap.IsFilled).ConvertAll(static gap => new DragChip(gap.Word, isDistractor: false));
        Chips.AddRange(distractors.ConvertAll(static word => new DragChip(word, isDistractor: true)));
    }

    /// <summary>In the order of the saying. A word that isn't to be found stands there from the start.</summary>
    public List<DragGap> Gaps { get; }

    public List<DragChip> Chips { get; }

    public bool IsCompleted => Gaps.TrueForAll(static gap => gap.IsFilled);

    /// <summary>The words of a saying, as they lie there.</summary>
    public static List<string> GetWords(string quote)
    {
        List<string> words = [.. quote.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries)];
        return words.ConvertAll(static word => GameModes.Utilities.TrimPunctuation(word).ToSmallLetters()).FindAll(static word => word.Length > 0);
    }

    /// <summary>Lays a word into a gap, if it belongs there.</summary>
    public bool TryDrop(DragChip chip, DragGap gap)
    {
        if (chip.IsUsed || gap.IsFilled || chip.Word != gap.Word)
            return false;
        gap.Shown = gap.Word;
        chip.IsUsed = true;
        return true;
    }

    /// <summary>Puts a word everywhere where it belongs.</summary>
    public void FillGaps(string word)
    {
        foreach (var gap in Gaps.FindAll(gap => IsSame(gap.Word)))
            gap.Shown = gap.Word;
        foreach (var chip in Chips.FindAll(chip => IsSame(chip.Word)))
            chip.IsUsed = true;

        bool IsSame(string other) => other.IsSameWord(word);
    }
}
