namespace Tallowmere;

/// <summary>The letter wheel, on which the missing word of a saying is formed.</summary>
public sealed class ConnectQuotesGameManager(GameStore store) : QuoteGameManager(store, "connect_quotes_data")
{
    /// <summary>Null before the first level.</summary>
    public LetterWheel? Wheel { get; private set; }

    public override bool IsLevelCompleted => Wheel?.IsCompleted == true;

    protected override string StatisticsCategory => "Connect Quotes";

    public override int GetBoardGenerationSeed() => GetLevelIndex();

    /// <summary>Takes the letters that were chained when the finger was lifted.</summary>
    public WheelFind OnWordFormed(string letters)
    {
        if (ActiveGameState != GameState.Playing || IsLevelCompleted)
            return WheelFind.Nothing;
        OnWordSelected(letters);
        if (IsLevelCompleted)
            return WheelFind.Answer;
        if (OnExtraWordSelected(letters) is not ({ Length: > 0 }, false))
            return WheelFind.Nothing;
        return CurrentLevel!.FoundExtraWords.Count <= GameStore.PaidBonusWords ? WheelFind.PaidBonusWord : WheelFind.BonusWord;
    }

    /// <summary>Only the answer is to be found. Another word of the saying is a bonus word like any other, and doesn't count twice.</summary>
    public override (string word, bool alreadyFound) OnWordSelected(string selectedWord) =>
        CurrentLevel is { } level && level.FindWord(Wheel!.Answer) is { } answer ? OnWordSelected(selectedWord, [answer], level.FoundWords) : ("", false);

    public override (string word, bool alreadyFound) OnExtraWordSelected(string selectedWord) =>
        CurrentLevel is { } level ? OnExtraWordSelected(selectedWord, [], level.FoundExtraWords, level.FoundExtraWords.Add) : ("", false);

    /// <summary>Shows the next letter, and with the last one the word.</summary>
    public void RevealLetter()
    {
        if (Wheel?.RevealLetter() == true)
            OnWordSelected(Wheel.Answer);
        else
            Dispatcher.Dispatch(new SaveGameEvent());
    }

    protected override void Prepare(WSQuoteLevel level) => Wheel = new LetterWheel(level, GetBoardGenerationSeed());

    protected override void CompleteLevel() => CurrentLevel!.AddFoundWord(Wheel!.Answer);

    protected override void SendLevel()
    {
        base.SendLevel();
        Dispatcher.Dispatch(new InitializeConnectGameEvent());
    }
}
