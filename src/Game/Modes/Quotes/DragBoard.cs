namespace Tallowmere;

/// <summary>A saying whose words have fallen out. They lie below it, with some that belong nowhere, and each has to get back to its gap.</summary>
public sealed class DragBoard
{
    /// <summary>What a hint takes away of the words that belong nowhere.</summary>
    private const float ErasedShare = 0.3f;

    private readonly WSQuoteLevel _Level;

    /// <param name="seed">Decides in which order the words lie there.</param>
    public DragBoard(WSQuoteLevel level, List<string> distractors, int seed)
    {
        _Level = level;
        Gaps = GetWords(level.Quote).ConvertAll(word => new DragGap(word, level.FindWord(word) == null ? word : level.GetPartialRevealState(word)));
        Chips = Gaps.FindAll(static gap => !gap.IsFilled).ConvertAll(static gap => new DragChip(gap.Word, isDistractor: false));
        Chips.AddRange(distractors.ConvertAll(word => new DragChip(word, isDistractor: true) { IsUsed = level.State.DeletedDistractors.Contains(word) }));
        Chips.Shuffle(seed);
        level.FoundWords.ForEach(FillGaps);
    }

    /// <summary>In the order of the saying. A word that isn't to be found stands there from the start.</summary>
    public List<DragGap> Gaps { get; }

    public List<DragChip> Chips { get; }

    public bool IsCompleted => Gaps.TrueForAll(static gap => gap.IsFilled);

    public bool CanEraseDistractors => Chips.Exists(static chip => chip is { IsDistractor: true, IsUsed: false });

    /// <summary>The words of a saying, as they lie there.</summary>
    public static List<string> GetWords(string quote)
    {
        List<string> words = [.. quote.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries)];
        return words.ConvertAll(static word => GameModes.Utilities.TrimPunctuation(word).ToLowerInvariant()).FindAll(static word => word.Length > 0);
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

    /// <summary>Shows one more letter of some word, wherever that stands. With its last letter the word is there. Null when all are.</summary>
    public string? RevealLetter()
    {
        var open = Gaps.FindAll(static gap => !gap.IsFilled);
        if (open.Count == 0)
            return null;
        var random = App.Current.Random;
        var word = open[random.Range(0, open.Count)].Word;
        var letters = _Level.GetPartialRevealState(word).ToCharArray();
        var hidden = new List<int>();
        for (var place = 0; place < letters.Length; place++)
        {
            if (letters[place] == WSQuoteLevel.HiddenLetter)
                hidden.Add(place);
        }
        var shown = hidden[random.Range(0, hidden.Count)];
        letters[shown] = word[shown];
        _Level.SavePartialRevealState(word, new string(letters));
        if (hidden.Count == 1)
            FillGaps(word);
        else
            open.FindAll(gap => gap.Word == word).ForEach(gap => gap.Shown = new string(letters));
        return word;
    }

    /// <summary>Takes away some of the words that belong nowhere.</summary>
    public void EraseDistractors()
    {
        var left = Chips.FindAll(static chip => chip is { IsDistractor: true, IsUsed: false });
        for (var toErase = (int)MathF.Ceiling(left.Count * ErasedShare); toErase > 0; toErase--)
        {
            var chip = left[App.Current.Random.Range(0, left.Count)];
            left.Remove(chip);
            chip.IsUsed = true;
            _Level.State.DeletedDistractors.Add(chip.Word);
        }
    }

    /// <summary>Puts a word everywhere where it belongs.</summary>
    public void FillGaps(string word)
    {
        foreach (var gap in Gaps.FindAll(gap => IsSame(gap.Word)))
            gap.Shown = gap.Word;
        foreach (var chip in Chips.FindAll(chip => IsSame(chip.Word)))
            chip.IsUsed = true;

        bool IsSame(string other) => other.Equals(word, StringComparison.InvariantCultureIgnoreCase);
    }
}
