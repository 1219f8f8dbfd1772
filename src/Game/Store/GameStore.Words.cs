namespace Tallowmere.ZozeVezari;

// The words of the level in play: found, still hidden, and those of a saying.
public sealed partial class GameStore
{
    /// <summary>So many bonus words are worth a letter. Later ones bring coins only if they are longer than chance writes them.</summary>
    public const int PaidBonusWords = 5;

    private const int ShortWord = 3;
    private const string QuotesCategory = "Quotes";

    /// <summary>Who knows the saying in play. The daily challenge has one only on some days.</summary>
    private IQuoteManager? Quote => InDailyMode && !InSearchHiddenPhraseMode ? null : CurrentGameManager as IQuoteManager;

    /// <summary>The letters of the level in play; null while there are none.</summary>
    public Board? GetCurrentBoard() => HasBoard ? CurrentGameManager!.Board : null;

    /// <summary>How many words are found, and how many there are.</summary>
    public (int Found, int All) GetCurrentLevelWords() =>
        GetBlocksActiveLevelSaveData() is { } blocks ? (blocks.foundLevelWords.Count, blocks.wordsInLevel.Count) :
        GetCurrentBoard() is { } board ? (board.foundWords.Count, board.wordPlacements.Count) : (0, 0);

    public bool HasFoundAllWords() => CurrentGameManager is { IsLevelCompleted: true };

    public List<string> GetCurrentBoardFoundWords() =>
        GetBlocksActiveLevelSaveData()?.foundLevelWords ?? GetCurrentQuoteLevel()?.FoundWords ?? CurrentGameManager?.Board?.foundWords ?? [];

    public List<string> GetCurrentBoardFoundExtraWords() =>
        GetBlocksActiveLevelSaveData()?.foundExtraWords ?? GetCurrentQuoteLevel()?.FoundExtraWords ?? CurrentGameManager?.Board?.foundExtraWords ?? [];

    /// <summary>Words and bonus words, in the order in which they were found. Once sorted, they stay so.</summary>
    public List<string> GetFoundWords(bool sortAlphabetically)
    {
        if (sortAlphabetically)
            Record.allWordsFound.Sort(LetterCase.Comparer);
        return Record.allWordsFound;
    }

    public List<string> GetExtraWordsFound() => Record.extraWordsFound;

    /// <summary>Names the theme of the level in play in statistics.</summary>
    public string GetCurrentBoardCategoryID() =>
        InQuotesMode || InSearchHiddenPhraseMode ? QuotesCategory
        : GetCurrentBlocksManager()?.ActiveLevelData?.Category?.ID ?? CurrentGameManager?.CurrentBoard?.Category?.ID ?? "";

    /// <summary>The longer side of a search board; 0 in the other modes.</summary>
    public int GetCurrentBoardBoardSize() => InSearchMode ? CurrentGameManager?.CurrentBoard?.GetBoardSize() ?? 0 : 0;

    public Board.WordPlacement? GetCurrentLevelFirstWordNotFound() => FindWord(false, static _ => true);

    /// <summary>The first word in a row or a column.</summary>
    public Board.WordPlacement? GetBoardFirstNonDiagonalWord(bool includeFound) =>
        FindWord(includeFound, static word => word.verticalDirection == 0 || word.horizontalDirection == 0);

    public Board.WordPlacement? GetBoardFirstDiagonalWord(bool includeFound) =>
        FindWord(includeFound, static word => word.verticalDirection != 0 && word.horizontalDirection != 0);

    /// <summary>The first word that is read backwards or upwards.</summary>
    public Board.WordPlacement? GetBoardFirstReverseWord(bool includeFound) =>
        FindWord(includeFound, static word => word.verticalDirection == -1 || word.horizontalDirection == -1);

    public string GetBoardFirstNonFoundWord() => GetCurrentLevelFirstWordNotFound()?.word ?? "";

    /// <summary>The language has this word among its bonus words. Rare short ones, of which any board is full, count only on the letter wheel.</summary>
    public bool IsExtraWord(string word)
    {
        var words = LevelContent.Current.SearchData;
        return words.IsExtraWord(word) || (InConnectMode && words.IsShortWord(word));
    }

    /// <summary>Whether a bonus word that was found in the level in play is paid for.</summary>
    public bool BringsCoins(string bonusWord) => bonusWord.Length > ShortWord
        || GetCurrentBoardFoundExtraWords().FindIndex(found => found.IsSameWord(bonusWord)) < PaidBonusWords;

    public string GetCurrentLevelSentence() => Quote?.GetFullSentence() ?? "";

    public string GetCurrentLevelAuthor() => Quote?.GetAuthor() ?? "";

    public string GetCurrentLevelTeaser() => Quote?.GetTeaser() ?? "";

    /// <summary>A word of the saying that is shown from the start.</summary>
    public bool IsProposition(string word) => Quote?.IsProposition(word) == true;

    /// <summary>A word of the saying that is written otherwise than it lies on the board.</summary>
    public bool IsSpecialWord(string word) => Quote?.IsSpecialWord(word) == true;

    /// <summary>Both forms of such a word; any other word twice.</summary>
    public (string Word, string SearchableForm) GetSpecialWord(string word) => Quote?.GetSpecialWord(word) ?? (word, word);

    /// <summary>A word of the level as people write it.</summary>
    public string GetWrittenWord(string word) => Quote?.GetWrittenWord(word) ?? word;

    /// <summary>Found words can be looked up.</summary>
    public bool IsDictionaryAvailable() =>
        Vor.dictionary.is_available && Vor.dictionary.availability_conditions.ShouldBeAvailable(1)
        && ConfigData.Dictionaries_LanguagesEnabled.Contains(DefinitionsManager.CurrentLanguage);

    public bool DoesCurrentCategoryHaveDictionary() => InQuotesMode || SearchCampaignGameManager.CurrentBoard?.Category?.HasDictionary == true;

    private Board.WordPlacement? FindWord(bool includeFound, Predicate<Board.WordPlacement> fits)
    {
        if (GetCurrentBoard() is not { } board)
            return null;
        return board.wordPlacements.Find(word => (includeFound || !board.foundWords.Contains(word.word)) && fits(word));
    }
}
