namespace Tallowmere;

/// <summary>
/// How awake the mascot is. Its mood, from 1 to 5, rises with the points of a day and falls with every day without play. The
/// player's nickname tells both the mood and the rank, which follows all points ever earned in the language that is played.
/// </summary>
public sealed class BrainLogicStore : BaseScriptableStore<BrainLogicStore>, IFluxObserver
{
    private static readonly LocalizationKeyEnum[] _EnergyNicknames =
    [
        LocalizationKeyEnum.BRAIN_NICKNAME_ENERGY_01, LocalizationKeyEnum.BRAIN_NICKNAME_ENERGY_02, LocalizationKeyEnum.BRAIN_NICKNAME_ENERGY_03,
        LocalizationKeyEnum.BRAIN_NICKNAME_ENERGY_04, LocalizationKeyEnum.BRAIN_NICKNAME_ENERGY_05,
    ];

    private static readonly LocalizationKeyEnum[] _ProgressNicknames =
    [
        LocalizationKeyEnum.NICKNAME_NOVICE, LocalizationKeyEnum.NICKNAME_THINKER, LocalizationKeyEnum.NICKAME_SCHOLAR,
        LocalizationKeyEnum.NICKNAME_INTELLECTUAL, LocalizationKeyEnum.NICKNAME_MASTERMIND,
    ];

    private bool _DayPenaltyAppliedThisSession;
    private bool _ReachedThresholdSinceLastConsume;

    private static BrainData Data => Vor.BrainData;

    private static RC_BrainPointsLogic Rules => Vor.brain_points;

    /// <summary>From 0.</summary>
    private static int Rank => Math.Max(0, Array.IndexOf(_ProgressNicknames, Data.ProgressNickname));

    /// <summary>Looks once in a run at how long the player was away.</summary>
    public override void Initialize()
    {
        base.Initialize();
        Dispatcher.RegisterObserver<GameStore, LanguageChangedEvent>(this, _ => FollowLanguage());
        Data.Initialize();
        if (Rules.is_available && !_DayPenaltyAppliedThisSession)
            App.Current.Guard(BeginDay, this);
    }

    /// <summary>Lets the points of a won level, and all others, lift the mood.</summary>
    public void OnGamePointsAdded(int pointsAdded)
    {
        if (pointsAdded > 0 && Rules is { is_available: true, points_needed_to_increase_delta: > 0 })
            App.Current.Guard(() => AddPoints(pointsAdded), this);
    }

    /// <summary>Whether the mood was lifted since this was last asked.</summary>
    public bool ConsumeReachedThresholdSignal()
    {
        var hasReached = _ReachedThresholdSinceLastConsume;
        _ReachedThresholdSinceLastConsume = false;
        return hasReached;
    }

    public void CheckEnergyNickname() => Data.EnergyNickname = _EnergyNicknames[Data.BrainScore - BrainData.MinBrainScore];

    /// <summary>Finds the rank in the language that is played.</summary>
    public void CheckProgressNickname()
    {
        var rank = Rules.progress_interval > 0 ? Vor.UserData.GetGamePoints() / Rules.progress_interval : 0;
        var nickname = _ProgressNicknames[Data.KeepRank(ConfigData.LanguageOfPlay, Math.Min(rank, _ProgressNicknames.Length - 1))];
        // A new one stays new until it was shown, whatever else is earned meanwhile.
        if (nickname != Data.ProgressNickname)
            Data.ProgressNickname = nickname;
    }

    /// <summary>In another language the player has another rank, and there is nothing to celebrate in that.</summary>
    public void FollowLanguage()
    {
        if (!Rules.is_available)
            return;
        CheckProgressNickname();
        Data.OldProgressNickname = Data.ProgressNickname;
    }

    /// <summary>
    /// A rank that is found now was reached on another machine, or is that of another language, and nothing new. One that came last here, at a chapter's
    /// end, is still to be celebrated.
    /// </summary>
    public void TakeUpRank()
    {
        var known = Data.ProgressNickname;
        if (Rules.is_available)
            CheckProgressNickname();
        if (Data.ProgressNickname != known)
            Data.OldProgressNickname = Data.ProgressNickname;
    }

    /// <summary>0 when there is no further rank.</summary>
    public int GetPointsNeededForNextRank() =>
        Rank == _ProgressNicknames.Length - 1 ? 0 : Math.Max(0, (Rank + 1) * Rules.progress_interval - Vor.UserData.GetGamePoints());

    public int GetPointsNeededForNextEnergy() =>
        Data.BrainScore == BrainData.MaxBrainScore ? 0 : Missing(Data.DailyGamePoints, Rules.points_needed_to_increase_delta);

    private static int Missing(int points, int step) => step < 1 ? 0 : step - points % step;

    private void BeginDay()
    {
        _DayPenaltyAppliedThisSession = true;
        _ReachedThresholdSinceLastConsume = false;
        var today = BrainData.GetTodayMidnightTicks();
        if (Data.LastVisitDateTicks > 0)
            CheckDaysAway(BrainData.GetDaysBetween(Data.LastVisitDateTicks, today), today);
        FollowDay(today);
        CheckEnergyNickname();
        // Earlier there was one rank for all languages. It was earned where most points are.
        if (!Data.KnowsRanks)
        {
            Data.KeepRank(Vor.UserData.GetMainLanguage(), Rank);
            FollowLanguage();
        }
        TakeUpRank();
        Data.OldEnergyNickname = Data.EnergyNickname;
        Vor.Save();
    }

    private static void FollowDay(long today)
    {
        Data.LastVisitDateTicks = today;
        if (Data.DailyGamePointsDateTicks != today)
            (Data.DailyGamePointsDateTicks, Data.DailyGamePoints, Data.DailyThresholdMet) = (today, 0, false);
    }

    /// <summary>Every day since the last visit costs, that one included. Only who comes back the next day after a good one pays nothing.</summary>
    private static void CheckDaysAway(int days, long today)
    {
        Vor.BrainScoreLostToday = days > 1 || (days == 1 && !Data.DailyThresholdMet);
        if (!Vor.BrainScoreLostToday)
            return;
        var lost = days * Rules.delta_decrease_per_day_missed;
        Data.BrainScore -= lost;
        AnalyticsManager.LogBrainDayPenaltyApplied(days, lost, Data.BrainScore, new DateTime(Data.LastVisitDateTicks), new DateTime(today));
    }

    private void AddPoints(int pointsAdded)
    {
        // A window can stay open for days, and who plays in it hasn't been away.
        FollowDay(BrainData.GetTodayMidnightTicks());
        var (rises, rest) = Math.DivRem(Data.DailyGamePoints + pointsAdded, Rules.points_needed_to_increase_delta);
        Data.DailyGamePoints = rest;
        if (rises > 0)
        {
            Data.DailyThresholdMet = _ReachedThresholdSinceLastConsume = true;
            Data.BrainScore += rises * Rules.delta_increase;
            AnalyticsManager.LogBrainScoreIncreased(rises, rises * Rules.delta_increase, Data.BrainScore);
            CheckEnergyNickname();
        }
        CheckProgressNickname();
        Vor.Save();
    }
}
