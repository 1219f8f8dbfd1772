namespace Tallowmere;

/// <summary>
/// The player: name, points, words, wallet, daily gift, tutorial, unfinished boards and extra levels. It changes in memory
/// only; whoever changes it saves the records.
/// </summary>
public sealed partial class UserData : PersistentDataHelper<UserData>
{
    public const int OnBoardingStepCount = 30;
    public const int DailyRewardCount = 7;

    private string _Username = "";
    private int _WordsFound;
    private int _ExtraWordsFound;
    private int _PreviousGamePoints;
    private List<ExtraModeFullData> _ExtraModesLevels = [];
    private SavedBoardsDictionary _SavedBoards = [];
    private List<DailyRewardLevel> _DailyRewardLevels = [];
    private int _CurrentDailyRewardIndex;
    private long _NextDailyReward = -1;
    private int _LastInviteDay = -1;
    private List<bool> _OnBoardingSteps = [];
    private WalletDictionary _Wallet = [];
    private long _CoinBoosterDeadlineTicks;
    private bool _TriedToShowGameUpdateMessage;

    // Which messages came last matters for one run only.
    [NonSerialized] private Queue<int> _LastMainStringUsed = [];
    [NonSerialized] private Queue<int> _LastShortStringUsed = [];
    private int _LastMotivationalShortStringMidGameLevel = -1;
    [NonSerialized] private Queue<int> _LastExtraStringUsed = [];
    private List<int> _UsedMainStringTypes = [];
    private UDictionary<int, int> _MainStringTurns = [];

    private int _Seed;
    private bool _MigratedCompetitiveTimeoutProgressFix;
    private UDictionary<string, int> _GamePoints = [];
    private bool _Migrated;

    // The campaign levels at which the modes open for this player, by the names of their settings.
    private UDictionary<string, int> _ModesOpenAt = [];

    /// <summary>Amounts by the names of <see cref="WALLET_TYPE"/>.</summary>
    public sealed class WalletDictionary : UDictionary<string, int>;

    /// <summary>Boards by the id of their level, then by language.</summary>
    public sealed class SavedBoardsDictionary : UnfinishedLevels<string, Board>;

    public string Username { get => _Username; set => _Username = value; }

    public int WordsFound { get => _WordsFound; set => _WordsFound = value; }

    /// <summary>Bonus words.</summary>
    public int ExtraWordsFound { get => _ExtraWordsFound; set => _ExtraWordsFound = value; }

    /// <summary>The points before the last won level, from which the level's end counts up.</summary>
    public int PreviousGamePoints => _PreviousGamePoints;

    public SavedBoardsDictionary SavedBoards => _SavedBoards;

    /// <summary>The seven days of the daily gift.</summary>
    public IReadOnlyList<DailyRewardLevel> DailyRewardLevels => _DailyRewardLevels;

    /// <summary>The day of the gift that is collected next, from 0.</summary>
    public int CurrentDailyRewardIndex => _CurrentDailyRewardIndex;

    /// <summary>Day of the year, -1 for none.</summary>
    public int LastInviteDay => _LastInviteDay;

    /// <summary>Which steps of the tutorial are done.</summary>
    public IReadOnlyList<bool> OnBoardingSteps => _OnBoardingSteps;

    public WalletDictionary Wallet => _Wallet;

    /// <summary>Until when coins count twice, in ticks of local time.</summary>
    public long CoinBoosterDeadlineTicks { get => _CoinBoosterDeadlineTicks; set => _CoinBoosterDeadlineTicks = value; }

    public bool TriedToShowGameUpdateMessage { get => _TriedToShowGameUpdateMessage; set => _TriedToShowGameUpdateMessage = value; }

    /// <summary>From 1 to 999999. What is shuffled with it differs between players and stays the same for one.</summary>
    public int Seed { get => _Seed; set => _Seed = value; }

    public bool MigratedCompetitiveTimeoutProgressFix
    {
        get => _MigratedCompetitiveTimeoutProgressFix;
        set => _MigratedCompetitiveTimeoutProgressFix = value;
    }

    /// <summary>Completes what is missing and takes over a save of the game's first form. Runs once in each launch.</summary>
    public void Initialize()
    {
        if (_Seed == 0)
            _Seed = App.Current.Random.Range(1, 1000000);
        _GamePoints.TryAdd(ConfigData.LanguageOfPlay, 0);
        if (_OnBoardingSteps.Count != OnBoardingStepCount)
            _OnBoardingSteps = [.. new bool[OnBoardingStepCount]];
        var isNewToGifts = _DailyRewardLevels.Count != DailyRewardCount;
        if (isNewToGifts)
            InitializeDailyRewards();
        if (_Wallet.Count == 0)
        {
            // The backup must not take what is missing for spent.
            _Backup = new BackupMemory();
            for (var type = WALLET_TYPE.COINS; type < WALLET_TYPE.COUNT; type++)
                _Wallet[type.ToString()] = 0;
        }
        _Backup.shares.Renew();
        DropBrokenBoards();
        DropBrokenDebts();
        if (!_Migrated)
            TakeOverFirstForm(isNewToGifts);
        _Migrated = true;
    }

    public void CompleteOnBoardingStep(int step)
    {
        if (step >= 0 && step < _OnBoardingSteps.Count)
            _OnBoardingSteps[step] = true;
    }

    /// <summary>The player has invited a friend today.</summary>
    public void ResetLastInviteDay() => _LastInviteDay = App.Current.Clock.Now.DayOfYear;

    public int GetTotalWordsFound() => _WordsFound + _ExtraWordsFound;

    public int GetExtraWordsFound() => _ExtraWordsFound;

    public void AddWordsFound(int nWords) => _WordsFound += nWords;

    public void AddExtraWordsFound(int nExtraWords) => _ExtraWordsFound += nExtraWords;

    /// <summary>From a backup: the larger counts stay.</summary>
    public void LoadWordsFound(int nWords, int nExtraWords)
    {
        _WordsFound = Math.Max(_WordsFound, nWords);
        _ExtraWordsFound = Math.Max(_ExtraWordsFound, nExtraWords);
    }
}
