namespace Tallowmere;

/// <summary>
/// The gate in front of a feature: it opens once the player has completed enough levels and started the game often enough.
/// The offset is added to the player's level, so that the level in play can count already.
/// </summary>
public sealed class Availability
{
    /// <summary>The least number of launches, the current one included.</summary>
    public int session;

    /// <summary>The least number of the last completed level.</summary>
    public int levels;

    public void CopyFrom(Availability other) => (session, levels) = (other.session, other.levels);

    /// <summary>Measured by the mode in play.</summary>
    public bool ShouldBeAvailable(int levelOffset) => IsOpen(PlayProgress.Source.LastCompletedLevel, levelOffset);

    /// <summary>Measured by the campaign, whatever is in play.</summary>
    public bool ShouldBeAvailableViaCampaign(int levelOffset) => IsOpen(PlayProgress.Source.LastCompletedCampaignLevel, levelOffset);

    /// <summary>Measured by the timed levels, whatever is in play.</summary>
    public bool ShouldBeAvailableViaCompetitive(int levelOffset) => IsOpen(PlayProgress.Source.LastCompletedCompetitiveLevel, levelOffset);

    private bool IsOpen(int? lastCompleted, int levelOffset) =>
        lastCompleted + levelOffset >= levels && Vor.StatisticsData.TotalSessions >= session;
}
