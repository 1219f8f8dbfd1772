namespace Tallowmere.ZozeVezari;

// How the words to find stand above the board.
public sealed partial class GameStore
{
    private const int LettersPerLine = 18;

    /// <summary>Words whose letters are hidden, or that wear a marker, need more room.</summary>
    private const int LettersPerLineWithMarks = 16;

    /// <summary>The words of the search level in play, spread over at most so many lines.</summary>
    public WordDistribution GetTopWordsDistribution(int maxLines)
    {
        if (CurrentGameManager is not { Board: { } board, CurrentBoard: { } level })
            return WordDistribution.Empty;
        var words = InSearchHiddenPhraseMode ? level.AllWords
            : InQuotesMode ? board.GetWords()
            : Utilities.EvenlyDistributeWords(board.GetWords(), 0, -1);
        var lineLength = InSearchHiddenWordsMode || InSearchXPWordsMode ? LettersPerLineWithMarks : LettersPerLine;
        return WordListLayout.Distribute(words, maxLines, lineLength, InSearchXPWordsMode ? AvatarStore.GetXPWordsForLevel(GetCurrentLevelIndex(), level) : null);
    }
}
