namespace Tallowmere.ZozeVezari;

// How the words to find stand above the board.
public sealed partial class GameStore
{
    private const int LettersPerLine = 18;

    /// <summary>Words whose letters are hidden, or that wear a marker, need more room.</summary>
    private const int LettersPerLineWithMarks = 16;

    private const int LettersPerBlocksLine = 16;
    private const int LettersPerQuoteLine = 17;

    /// <summary>The words of the blocks level in play: all of a saying in its order, or those of a theme mixed by length.</summary>
    public WordDistribution GetBlocksTopWordsDistribution(int maxLines)
    {
        var words = InQuotesMode ? GetCurrentBlocksLevelAllWords() : Utilities.EvenlyDistributeWords(GetBlocksCurrentLevelWords(), 0, -1);
        return WordListLayout.DistributeBlocks(words, maxLines, InQuotesMode ? LettersPerQuoteLine : LettersPerBlocksLine);
    }

    /// <summary>
    /// The words of the search level in play, spread over at most so many lines. Those of a theme are mixed by length; what somebody tells with
    /// them keeps its order.
    /// </summary>
    public WordDistribution GetTopWordsDistribution(int maxLines)
    {
        if (CurrentGameManager is not { Board: { } board, CurrentBoard: { } level })
            return WordDistribution.Empty;
        var words = InSearchHiddenPhraseMode ? level.AllWords
            : InQuotesMode || LevelContent.Current.SearchData.IsMadeByHand(level) ? board.GetWords()
            : Utilities.EvenlyDistributeWords(board.GetWords(), 0, -1);
        var lineLength = InSearchHiddenWordsMode || InSearchXPWordsMode ? LettersPerLineWithMarks : LettersPerLine;
        return WordListLayout.Distribute(words, maxLines, lineLength, InSearchXPWordsMode ? AvatarStore.GetXPWordsForLevel(GetCurrentLevelIndex(), level) : null);
    }

    /// <summary>The letters of the level's words that no list of them may tell, by word.</summary>
    public Dictionary<string, int[]> GetHiddenCharacters()
    {
        var hidden = new Dictionary<string, int[]>(LetterCase.Comparer);
        if (GetSearchModeVariant() == GameVariant.HiddenWords && CurrentGameManager?.CurrentBoard is { } board)
            HiddenCharactersHandler.GetHiddenCharactersForSearchLevel(GetCurrentLevelIndex(), board).ForEach(it => hidden[it.Word] = it.Characters);
        return hidden;
    }
}
