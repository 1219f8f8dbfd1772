namespace Tallowmere.ZozeVezari;

// One manager for each way to play, and the one whose level is in play.
public sealed partial class GameStore
{
    /// <summary>Runs the level in play, or the one that was played last; null before the first.</summary>
    public IGameManager? CurrentGameManager { get; private set; }

    public SearchCampaignGameManager SearchCampaignGameManager { get; private set; } = null!;

    public DailyGameManager DailyGameManager { get; private set; } = null!;

    public BlocksCampaignGameManager BlocksCampaignGameManager { get; private set; } = null!;

    public SearchQuotesGameManager SearchQuotesGameManager { get; private set; } = null!;

    public BlocksQuotesGameManager BlocksQuotesGameManager { get; private set; } = null!;

    public ConnectQuotesGameManager ConnectQuotesGameManager { get; private set; } = null!;

    public ShuffleQuotesGameManager ShuffleQuotesGameManager { get; private set; } = null!;

    public SearchCompetitiveGameManager SearchCompetitiveGameManager { get; private set; } = null!;

    public BaseGameManager? FindManager(GameMode mode) => mode switch
    {
        GameMode.SearchCampaign => SearchCampaignGameManager,
        GameMode.SearchQuotes => SearchQuotesGameManager,
        GameMode.Daily => DailyGameManager,
        GameMode.SearchCompetitive => SearchCompetitiveGameManager,
        GameMode.BlocksCampaign => BlocksCampaignGameManager,
        GameMode.BlocksQuotes => BlocksQuotesGameManager,
        GameMode.Connect => ConnectQuotesGameManager,
        GameMode.Draggable => ShuffleQuotesGameManager,
        _ => null,
    };

    /// <summary>Gives the game to a manager. Its level is the one in play from now on.</summary>
    public void PlayWith(IGameManager manager) => CurrentGameManager = manager;

    private void MakeManagers()
    {
        SearchCampaignGameManager = new SearchCampaignGameManager(this);
        DailyGameManager = new DailyGameManager(this);
        BlocksCampaignGameManager = new BlocksCampaignGameManager(this);
        SearchQuotesGameManager = new SearchQuotesGameManager(this);
        BlocksQuotesGameManager = new BlocksQuotesGameManager(this);
        ConnectQuotesGameManager = new ConnectQuotesGameManager(this);
        ShuffleQuotesGameManager = new ShuffleQuotesGameManager(this);
        SearchCompetitiveGameManager = new SearchCompetitiveGameManager(this);
    }
}
