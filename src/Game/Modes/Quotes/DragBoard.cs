namespace Tallowmere;

/// <summary>A saying in play whose words have fallen out, with what the player has done and what hints have shown.</summary>
public sealed class DragBoard : DragWords
{
    /// <summary>What a hint takes away of the words that belong nowhere.</summary>
    private const float ErasedShare = 0.3f;

    private readonly WSQuoteLevel _Level;

    /// <param name="seed">Decides in which order the words lie there.</param>
    public DragBoard(WSQuoteLevel level, List<string> distractors, int seed)
        : base(GetWords(level.Quote).ConvertAll(word => new DragGap(word, level.FindWord(word) == null ? word : level.GetPartialRevealState(word))), distractors)
    {
        _Level = level;
        foreach (var chip in Chips)
            chip.IsUsed = chip.IsDistractor && level.State.DeletedDistractors.Contains(chip.Word);
        Chips.Shuffle(seed);
        level.FoundWords.ForEach(FillGaps);
    }

    public bool CanEraseDistractors => Chips.Exists(static chip => chip is { IsDistractor: true, IsUsed: false });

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
}
