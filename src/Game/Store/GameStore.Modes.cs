using System.Globalization;

namespace Tallowmere.ZozeVezari;

// Which way to play is current, and how its level stands. After a level has ended, its mode stays current until the next one starts.
public sealed partial class GameStore
{
    public bool InSearchCampaignMode => IsCurrent(SearchCampaignGameManager);

    public bool InDailyMode => IsCurrent(DailyGameManager);

    public bool InSearchCompetitiveMode => IsCurrent(SearchCompetitiveGameManager);

    public bool InBlocksCampaignMode => IsCurrent(BlocksCampaignGameManager);

    public bool InSearchQuotesMode => IsCurrent(SearchQuotesGameManager);

    public bool InBlocksQuotesMode => IsCurrent(BlocksQuotesGameManager);

    /// <summary>The letter wheel.</summary>
    public bool InConnectMode => IsCurrent(ConnectQuotesGameManager);

    /// <summary>Drag the words.</summary>
    public bool InDraggableMode => IsCurrent(ShuffleQuotesGameManager);

    /// <summary>Blocks, whether with the mode's own words or with those of a saying.</summary>
    public bool InBlocksMode => InBlocksCampaignMode || InBlocksQuotesMode;

    /// <summary>Any of the four ways to play with a saying.</summary>
    public bool InQuotesMode => InSearchQuotesMode || InBlocksQuotesMode || InConnectMode || InDraggableMode;

    /// <summary>Any mode with a search board.</summary>
    public bool InSearchMode => InGame || InSearchQuotesMode;

    /// <summary>The three modes that share the search screen.</summary>
    public bool InGame => InSearchCampaignMode || InDailyMode || InSearchCompetitiveMode;

    /// <summary>The level has a countdown.</summary>
    public bool InTimedSearchMode => InSearchCompetitiveMode || (InDailyMode && !InSearchHiddenPhraseMode);

    /// <summary>The phrase of the day.</summary>
    public bool InSearchHiddenPhraseMode => InDailyMode && DailyGameManager.ActiveGameVariant == GameVariant.HiddenPhrase;

    public bool InSearchHiddenWordsMode =>
        InSearchCampaignMode && SearchCampaignGameManager.ActiveGameVariant == GameVariant.HiddenWords && Vor.search_hidden_characters.is_available;

    /// <summary>The level has words that bring the next avatar nearer.</summary>
    public bool InSearchXPWordsMode =>
        InSearchCampaignMode && SearchCampaignGameManager.ActiveGameVariant == GameVariant.XPWords && Vor.RC_SearchAvatarWords.is_available;

    /// <summary>The saying in play is a proverb.</summary>
    public bool InIdiomsMode => InQuotesMode && GetCurrentLevelAuthor() == LocalizationManager.Instance.GetTextValue(LocalizationKeyEnum.PROVERB);

    /// <summary>The mode of the level in play. Before the first level it is the campaign.</summary>
    public GameMode GetCurrentGameMode() =>
        InBlocksCampaignMode ? GameMode.BlocksCampaign
        : InConnectMode ? GameMode.Connect
        : InDraggableMode ? GameMode.Draggable
        : InBlocksQuotesMode ? GameMode.BlocksQuotes
        : InSearchQuotesMode ? GameMode.SearchQuotes
        : InSearchCompetitiveMode ? GameMode.SearchCompetitive
        : InDailyMode ? GameMode.Daily
        : GameMode.SearchCampaign;

    public GameVariant GetSearchModeVariant() => InSearchCampaignMode || InDailyMode ? CurrentGameManager!.ActiveGameVariant : GameVariant.None;

    /// <summary>The screen on which the current mode is played.</summary>
    public UIScreen.ID GetCurrentExpectedGameScreen() => GetGameScreen(GetCurrentGameMode());

    public static UIScreen.ID GetGameScreen(GameMode mode) => mode switch
    {
        GameMode.SearchQuotes => ScreenIDs.NEW_SEARCH_GAME_SCREEN,
        GameMode.BlocksCampaign => ScreenIDs.GAME_BLOCKS_SCREEN,
        GameMode.BlocksQuotes => ScreenIDs.NEW_BLOCKS_GAME_SCREEN,
        GameMode.Draggable => ScreenIDs.DRAGGABLE_GAME_SCREEN,
        GameMode.Connect => ScreenIDs.WORD_CONNECT_SCREEN,
        _ => ScreenIDs.GAME_SCREEN,
    };

    public SearchGameManager? GetCurrentSearchManager() => CurrentGameManager as SearchGameManager;

    public BlocksGameManager? GetCurrentBlocksManager() => CurrentGameManager as BlocksGameManager;

    /// <summary>The saying in play on the letter wheel or with words to drag; null in other modes.</summary>
    public WSQuoteLevel? GetCurrentQuoteLevel() => (CurrentGameManager as QuoteGameManager)?.CurrentLevel;

    /// <summary>The number of the level in play; 0 before the first.</summary>
    public int GetCurrentLevelIndex() => CurrentGameManager?.GetLevelIndex() ?? 0;

    public int GetNextLevelIndex() => GetCurrentLevelIndex() + 1;

    /// <summary>Names the level in play in saved games and statistics.</summary>
    public string GetCurrentBoardID() =>
        InSearchCompetitiveMode || InBlocksMode || InConnectMode || InDraggableMode
            ? GetCurrentLevelIndex().ToString(CultureInfo.InvariantCulture)
            : CurrentGameManager?.CurrentBoard?.ID ?? "";

    public GameState GetActiveGameState() => CurrentGameManager?.ActiveGameState ?? GameState.None;

    public bool IsGameRunning => GetActiveGameState() == GameState.Playing;

    public bool IsGamePaused => GetActiveGameState() is GameState.Paused or GameState.PausedTime;

    /// <summary>A level is under way: from its first letter to the end of its celebration.</summary>
    public bool InGameMode => GetActiveGameState() is GameState.Playing or GameState.Paused or GameState.PausedTime or GameState.Finishing;

    public bool HasBoard => CurrentGameManager?.CurrentBoard != null;

    public bool GameHasTimer => HasBoard && InTimedSearchMode;

    private bool IsCurrent(IGameManager manager) => CurrentGameManager != null && CurrentGameManager == manager;
}
