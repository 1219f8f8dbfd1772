namespace Tallowmere;

/// <summary>Dragging the words of a saying into their places.</summary>
public sealed class ShuffleQuotesGameManager(GameStore store) : QuoteGameManager(store, "shuffle_quotes_data")
{
    /// <summary>Null before the first level.</summary>
    public DragBoard? DragBoard { get; private set; }

    public override bool IsLevelCompleted => DragBoard?.IsCompleted == true;

    protected override string StatisticsCategory => "Draggable Quotes";

    public override int GetBoardGenerationSeed() => CustomSeedsData.GetDraggableSeed(ConfigData.LanguageOfPlay, GetLevelIndex(), GetLevelIndex()).seed;

    /// <summary>Takes a word that was let go over a gap. False when it doesn't belong there.</summary>
    public bool OnWordDropped(DragChip chip, DragGap gap)
    {
        if (DragBoard == null || ActiveGameState != GameState.Playing || chip.IsUsed || gap.IsFilled)
            return false;
        _Store.Record.AddTry();
        if (!DragBoard.TryDrop(chip, gap))
            return false;
        AddFoundWord(chip.Word);
        Dispatcher.Dispatch(new SaveGameEvent());
        return true;
    }

    /// <summary>Shows a letter, and with the last one of a word the word.</summary>
    public void RevealLetter()
    {
        if (DragBoard?.RevealLetter() is not { } word)
            return;
        if (DragBoard.Gaps.TrueForAll(gap => gap.Word != word || gap.IsFilled))
            AddFoundWord(word);
        Dispatcher.Dispatch(new SaveGameEvent());
    }

    public bool CanRemoveDistractors() => DragBoard?.CanEraseDistractors == true;

    /// <summary>Takes away some words that belong nowhere.</summary>
    public void RemoveDistractors()
    {
        DragBoard?.EraseDistractors();
        Dispatcher.Dispatch(new SaveGameEvent());
    }

    protected override void Prepare(WSQuoteLevel level)
    {
        var words = DragWords.GetWords(level.Quote);
        var amount = DragDistractors.GetAmount(level.Words.Count, words.Count);
        var seed = GetBoardGenerationSeed();
        var distractors = DragDistractors.Read(App.Current.Content, level.Language).Choose(level.Words, words, amount, seed);
        DragBoard = new DragBoard(level, distractors, seed);
    }

    protected override void CompleteLevel()
    {
        foreach (var gap in DragBoard!.Gaps)
        {
            CurrentLevel!.AddFoundWord(gap.Word);
            DragBoard.FillGaps(gap.Word);
        }
    }

    protected override void SendLevel()
    {
        base.SendLevel();
        Dispatcher.Dispatch(new InitializeShuffleGameEvent());
    }
}
