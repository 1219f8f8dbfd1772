namespace ZuzoroRividaDuv;

// What the game remembers of its player.
public sealed partial class Vor
{
    public static AdRequestData AdRequestData => Value<AdRequestData>();

    /// <summary>The player: points, wallet, progress.</summary>
    public static UserData UserData { get => Value<UserData>(); set => SetValue(value); }

    /// <summary>The name by which the watch over advertisements knows this installation.</summary>
    public static string AdQualityUserID { get => Value<string>(); set => SetValue(value); }

    public static AdKvpData AdKvpData => Value<AdKvpData>();

    public static AdsData AdsData => Value<AdsData>();

    /// <summary>The player's settings.</summary>
    public static ConfigData ConfigData { get => Value<ConfigData>(); set => SetValue(value); }

    /// <summary>Seconds in which the screen is covered, or uncovered, between two scenes.</summary>
    public static float TransitionSpeed { get => Value<float>(); set => SetValue(value); }

    public static DynamicDifficultyData DynamicDifficultyData => Value<DynamicDifficultyData>();

    public static BrainData BrainData => Value<BrainData>();

    /// <summary>The mascot has lost spirits since the last visit.</summary>
    public static bool BrainScoreLostToday { get => Value<bool>(); set => SetValue(value); }

    /// <summary>Other than 0 once the file that one older version kept for the player was looked for.</summary>
    public static int RecoveryFrom510Done { get => Value<int>(); set => SetValue(value); }

    public static DailyMissionsData DailyMissionsData => Value<DailyMissionsData>();

    public static DailyPhraseProgressData DailyPhraseProgressData => Value<DailyPhraseProgressData>();

    /// <summary>The end of a level has turned to the missions in this run.</summary>
    public static bool HasAutoScrolledMissionsThisSession { get => Value<bool>(); set => SetValue(value); }

    /// <summary>What the player has ever done.</summary>
    public static StatisticsData StatisticsData { get => Value<StatisticsData>(); set => SetValue(value); }

    /// <summary>What the player has done in this run.</summary>
    public static StatisticsData SessionStatsData => Value<StatisticsData>();

    public static AvatarData AvatarData => Value<AvatarData>();

    /// <summary>The player has been told of lost spirits.</summary>
    public static bool BrainPointsLostShowedMessage { get => Value<bool>(); set => SetValue(value); }

    /// <summary>The files of the oldest versions whose content is in the records.</summary>
    public static string TakenOverFiles { get => Value<string>(); set => SetValue(value); }

    /// <summary>Which of the maker's other games the player has got to know.</summary>
    public static CrossSellingData CrossSellingData => Value<CrossSellingData>();

    private void AddLocalRecords()
    {
        Local(new AdRequestDataAppRecord { RecordName = nameof(AdRequestData) });
        Local(new UserDataAppRecord { RecordName = nameof(UserData) });
        Local(new StringAppRecord { RecordName = nameof(AdQualityUserID) });
        Local(new AdKvpDataAppRecord { RecordName = nameof(AdKvpData) });
        Local(new AdsDataAppRecord { RecordName = nameof(AdsData) });
        Local(new ConfigDataAppRecord { RecordName = nameof(ConfigData) });
        Local(new FloatAppRecord { RecordName = nameof(TransitionSpeed), DefaultValue = 0.35f });
        Local(new DynamicDifficultyDataAppRecord { RecordName = nameof(DynamicDifficultyData) });
        Local(new BrainDataAppRecord { RecordName = nameof(BrainData) });
        Local(new BoolAppRecord { RecordName = nameof(BrainScoreLostToday) });
        Local(new IntAppRecord { RecordName = nameof(RecoveryFrom510Done) });
        Local(new DailyMissionsDataAppRecord { RecordName = nameof(DailyMissionsData) });
        Local(new DailyPhraseProgressDataAppRecord { RecordName = nameof(DailyPhraseProgressData) });
        Local(new BoolAppRecord { RecordName = nameof(HasAutoScrolledMissionsThisSession), RuntimeOnly = true });
        Local(new StatisticsDataAppRecord { RecordName = nameof(StatisticsData), SaveOwnFile = true });
        Local(new StatisticsDataAppRecord { RecordName = nameof(SessionStatsData), RuntimeOnly = true });
        Local(new AvatarDataAppRecord { RecordName = nameof(AvatarData) });
        Local(new BoolAppRecord { RecordName = nameof(BrainPointsLostShowedMessage) });
        Local(new StringAppRecord { RecordName = nameof(TakenOverFiles) });
        Local(new CrossSellingDataAppRecord { RecordName = nameof(CrossSellingData) });
    }

    private void Local(BaseRecord record) => _LocalRecords.Add(record);
}
