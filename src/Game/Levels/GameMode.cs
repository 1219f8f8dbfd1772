namespace Tallowmere;

/// <summary>The ways to play. Saved games and statistics hold the numbers.</summary>
public enum GameMode
{
    None = -1,
    SearchCampaign = 0,
    Daily = 1,
    BlocksCampaign = 2,
    /// <summary>The letter wheel on a quote.</summary>
    Connect = 3,
    /// <summary>Dragging the words of a quote into their places.</summary>
    Draggable = 4,
    SearchQuotes = 5,
    BlocksQuotes = 6,
    /// <summary>Search levels against the clock.</summary>
    SearchCompetitive = 7,
}
