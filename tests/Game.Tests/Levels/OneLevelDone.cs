namespace Fernhollow.Game.Tests.Levels;

/// <summary>A player who has won the first level.</summary>
internal sealed class OneLevelDone : IPlayProgress
{
    public int? LastCompletedLevel => 1;
    public int? LastCompletedCampaignLevel => 1;
    public int? LastCompletedCompetitiveLevel => null;
    public bool IsExtraModeAvailable(UserData.ExtraGameModes mode) => false;
}
