namespace Tallowmere.ZozeVezari;

/// <summary>The rules of the hints on a search board: from when on each is offered, whether it can help, and what it costs.</summary>
public static class SearchHints
{
    /// <summary>Whether the player has come far enough for a hint.</summary>
    /// <param name="daily">For the daily challenge, where the modes with sayings open nothing.</param>
    public static bool IsHintAvailable(HintType hint, bool daily)
    {
        var store = GameStore.Instance;
        if (store.InSearchCompetitiveMode || hint == HintType.Rotate)
            return true;
        var config = store.ConfigData;
        var gate = hint switch
        {
            HintType.Letter => config.HintAvailability,
            HintType.Fan => config.FanAvailability,
            HintType.Bomb => config.BombHintAvailability,
            _ => null,
        };
        return gate != null && (config.ShowAllHints || (!daily && store.InQuotesMode) || gate.ShouldBeAvailableViaCampaign(1));
    }
}
