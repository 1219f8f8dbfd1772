namespace Tallowmere.ZozeVezari;

// Which way to play the player has chosen.
public sealed partial class GameStore
{
    /// <summary>The mode of the level in play. As long as there is none it is the campaign's.</summary>
    public GameMode CurrentGameMode { get; set; }

    public bool InDailyMode => CurrentGameMode == GameMode.Daily;

    public bool InBlocksMode => CurrentGameMode is GameMode.BlocksCampaign or GameMode.BlocksQuotes;

    public bool InConnectMode => CurrentGameMode == GameMode.Connect;

    public bool InDraggableMode => CurrentGameMode == GameMode.Draggable;
}
