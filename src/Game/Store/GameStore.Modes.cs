namespace Tallowmere.ZozeVezari;

// Which way to play the player has chosen.
public sealed partial class GameStore
{
    /// <summary>The mode of the level in play; none as long as nothing is played.</summary>
    public GameMode CurrentGameMode { get; set; } = GameMode.None;

    public bool InSearchCampaignMode => CurrentGameMode == GameMode.SearchCampaign;

    public bool InDailyMode => CurrentGameMode == GameMode.Daily;

    public bool InBlocksMode => CurrentGameMode is GameMode.BlocksCampaign or GameMode.BlocksQuotes;

    public bool InConnectMode => CurrentGameMode == GameMode.Connect;

    public bool InDraggableMode => CurrentGameMode == GameMode.Draggable;
}
