namespace Tallowmere;

/// <summary>
/// The mascot's mood and the player's nicknames. The old values are those last shown, so that a screen can show the change.
/// Days are the player's own, given by the ticks of their midnight.
/// </summary>
public sealed class BrainData
{
    public const int MinBrainScore = 1;
    public const int MaxBrainScore = 5;

    private int _OldBrainScore = 3;
    private int _BrainScore = 3;
    private long _LastVisitDateTicks;
    private long _DailyGamePointsDateTicks;
    private int _DailyGamePoints;
    private bool _DailyThresholdMet;
    private LocalizationKeyEnum _OldEnergyNickname;
    private LocalizationKeyEnum _EnergyNickname;
    private LocalizationKeyEnum _OldProgressNickname;
    private LocalizationKeyEnum _ProgressNickname;

    /// <summary>The best one in each language, from 0.</summary>
    private UDictionary<string, int> _Ranks = [];

    /// <summary>The mood, always within its limits. Setting it keeps the present one as the old one.</summary>
    public int BrainScore
    {
        get => InRange(_BrainScore);
        set => (_OldBrainScore, _BrainScore) = (BrainScore, InRange(value));
    }

    public int OldBrainScore { get => InRange(_OldBrainScore); set => _OldBrainScore = InRange(value); }

    /// <summary>0 before the first visit.</summary>
    public long LastVisitDateTicks { get => _LastVisitDateTicks; set => _LastVisitDateTicks = value; }

    /// <summary>The day that <see cref="DailyGamePoints"/> belongs to.</summary>
    public long DailyGamePointsDateTicks { get => _DailyGamePointsDateTicks; set => _DailyGamePointsDateTicks = value; }

    /// <summary>Points that have not lifted the mood yet.</summary>
    public int DailyGamePoints { get => _DailyGamePoints; set => _DailyGamePoints = value; }

    public bool DailyThresholdMet { get => _DailyThresholdMet; set => _DailyThresholdMet = value; }

    public LocalizationKeyEnum OldEnergyNickname { get => _OldEnergyNickname; set => _OldEnergyNickname = value; }

    /// <summary>The part of the nickname that follows the mood.</summary>
    public LocalizationKeyEnum EnergyNickname
    {
        get => _EnergyNickname;
        set => (_OldEnergyNickname, _EnergyNickname) = (_EnergyNickname, value);
    }

    public LocalizationKeyEnum OldProgressNickname { get => _OldProgressNickname; set => _OldProgressNickname = value; }

    /// <summary>The part of the nickname that is a rank.</summary>
    public LocalizationKeyEnum ProgressNickname
    {
        get => _ProgressNickname;
        set => (_OldProgressNickname, _ProgressNickname) = (_ProgressNickname, value);
    }

    public bool KnowsRanks => _Ranks.Count > 0;

    public bool HasPendingNicknameChange => _EnergyNickname != _OldEnergyNickname || _ProgressNickname != _OldProgressNickname;

    public void AcknowledgeBrainScoreChange() => _OldBrainScore = BrainScore;

    public void AcknowledgeNicknameChange() => (_OldEnergyNickname, _OldProgressNickname) = (_EnergyNickname, _ProgressNickname);

    /// <summary>Answers the best rank that a language has seen. It stays, even when ranks come to cost more.</summary>
    public int KeepRank(string language, int rank) => _Ranks[language] = Math.Max(rank, _Ranks.GetValueOrDefault(language));

    /// <summary>Gives the nicknames that everybody begins with, where there are none.</summary>
    public void Initialize()
    {
        if (_ProgressNickname == LocalizationKeyEnum.None)
            _ProgressNickname = LocalizationKeyEnum.NICKNAME_NOVICE;
        if (_EnergyNickname == LocalizationKeyEnum.None)
            _EnergyNickname = LocalizationKeyEnum.BRAIN_NICKNAME_ENERGY_03;
    }

    public static string GetLocalizedEnergyNickname() => TextOf(Vor.BrainData._EnergyNickname);

    public static string GetLocalizedOldEnergyNickname() => TextOf(Vor.BrainData._OldEnergyNickname);

    public static string GetLocalizedProgressNickname() => TextOf(Vor.BrainData._ProgressNickname);

    public static string GetLocalizedOldProgressNickname() => TextOf(Vor.BrainData._OldProgressNickname);

    public static long GetTodayMidnightTicks() => App.Current.Clock.Now.Date.Ticks;

    /// <summary>Whole days from one moment to another; 0 when either is unknown or they are the wrong way round.</summary>
    public static int GetDaysBetween(long fromTicks, long toTicks) =>
        fromTicks < 1 || toTicks < fromTicks ? 0 : (int)((toTicks - fromTicks) / TimeSpan.TicksPerDay);

    private static string TextOf(LocalizationKeyEnum key) =>
        key == LocalizationKeyEnum.None ? "" : LocalizationManager.Instance.GetTextValue(key);

    private static int InRange(int score) => Math.Clamp(score, MinBrainScore, MaxBrainScore);
}
