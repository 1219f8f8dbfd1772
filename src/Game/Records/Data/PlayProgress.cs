namespace Tallowmere;

/// <summary>What saved data must know of the running game. The game store answers it.</summary>
public interface IPlayProgress
{
    /// <summary>The last completed level of the mode in play, null while nothing can be played.</summary>
    int? LastCompletedLevel { get; }

    int? LastCompletedCampaignLevel { get; }

    int? LastCompletedCompetitiveLevel { get; }

    bool IsExtraModeAvailable(UserData.ExtraGameModes mode);
}

/// <summary>The door to <see cref="IPlayProgress"/>. Until a game runs, nothing is completed and every gate is shut.</summary>
public sealed class PlayProgress
{
    private IPlayProgress _source = new NothingPlayed();

    public static IPlayProgress Source
    {
        get => App.Current.Own<PlayProgress>()._source;
        set => App.Current.Own<PlayProgress>()._source = value;
    }

    private sealed class NothingPlayed : IPlayProgress
    {
        public int? LastCompletedLevel => null;
        public int? LastCompletedCampaignLevel => null;
        public int? LastCompletedCompetitiveLevel => null;
        public bool IsExtraModeAvailable(UserData.ExtraGameModes mode) => false;
    }
}
