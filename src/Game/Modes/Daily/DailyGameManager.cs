using System.Globalization;
using Tallowmere.ZozeVezari.DataV2;

namespace Tallowmere;

/// <summary>
/// The daily challenge: seven levels against the clock, each harder than the one before it. On days that have a phrase to solve, that
/// phrase takes their place.
/// </summary>
public sealed partial class DailyGameManager : BaseGameManager, IQuoteManager
{
    private const int SeedsPerDay = 1000;

    /// <summary>Decides in which order the themes come.</summary>
    private const int ThemeSeed = 12;

    /// <summary>How the names of all boards of the day begin.</summary>
    private const string BoardPrefix = "DAILY_";

    private DailyLevel? _CurrentLevel;

    /// <summary>The phrase of the day, while it is played.</summary>
    private WSLevel? _PhraseLevel;

    public DailyGameManager(GameStore store) : base(store)
    {
        _Data.Initialize();
        _Data.Save(false);
        CheckTime();
    }

    /// <summary>The player bought more time for the level in play.</summary>
    public bool UsedExtraTime { get; private set; }

    private bool IsPhrase => ActiveGameVariant == GameVariant.HiddenPhrase;

    public void StartLevel(DailyLevel? level, StartGameMode gameMode)
    {
        if (gameMode != StartGameMode.ReloadGame)
        {
            GameDay.LetGo();
            CheckTime();
        }
        GameDay.Keep();
        if (!TryPrepare(level))
        {
            OnGameCanceled();
            _Store.ShowFailedStart();
            return;
        }
        StartLevel(gameMode);
        _Data.RegisterGameStart();
        _Data.Save(false);
    }

    public override int GetLevelIndex() => _CurrentLevel?.index ?? 0;

    /// <summary>The same for everybody on one day, and another for each level.</summary>
    public int GetSeed() => ((_CurrentLevel?.index ?? 1) * DailyGameData.LevelCount + GameDay.Today.DayOfYear) * SeedsPerDay;

    public override int GetBoardGenerationSeed()
    {
        var (found, seed) = CustomSeedsData.GetDailySeed(ConfigData.LanguageOfPlay, GetSeed(), -1);
        return found ? seed : GetSeed();
    }

    /// <summary>What can be bought when the time is up: a part of the level's time.</summary>
    public float ExtraSeconds => _CurrentLevel!.time * (Vor.daily_challenge_v2.time_percentage_on_restart is >= 1 and var percentage ? percentage / 100f : 1);

    public override void OnGameContinue()
    {
        if (IsPhrase)
            return;
        base.OnGameContinue();
        UsedExtraTime = true;
        CurrentBoard!.Time = ExtraSeconds;
        _Store.SetupTimer();
        _Store.StartTime();
    }

    public override void OnGameCanceled()
    {
        base.OnGameCanceled();
        GameDay.LetGo();
    }

    public override void OnGameFinished(bool success, string boardID, float time)
    {
        base.OnGameFinished(success, boardID, time);
        if (!IsPhrase)
            FinishTimed(success, boardID, time);
        else if (success)
            Reward(HiddenPhraseHandler.TryCompleteTodayAndGrantReward());
        if (success)
            GameDay.LetGo();
    }

    /// <summary>Keeps how much time is left, so that the level can be taken up again.</summary>
    public override void SaveProgress()
    {
        if (IsPhrase)
            return;
        if (_CurrentLevel != null && ActiveGameState != GameState.Finished)
            _Data.SaveGameState(_CurrentLevel, _Store.GetTimeLeft());
        _Data.Save(false);
    }

    protected override bool TryPrepareLevel(int levelIndex) => TryPrepare(GetLevel(levelIndex));

    protected override IEnumerator<Wait> _InitializeGame()
    {
        yield return Wait.For(ShowTimedBoard());
        if (_StartGameMode == StartGameMode.ReloadGame)
            _Store.CheerAfterNarrowLoss();
        _Store.StartTime();
    }

    /// <summary>Makes the phrase of the day the level in play, or else the given one. False when the content has no words for it.</summary>
    private bool TryPrepare(DailyLevel? level)
    {
        UsedExtraTime = false;
        _PhraseLevel = GameVariantResolver.GetActiveDailyVariant() == GameVariant.HiddenPhrase
            ? HiddenPhraseHandler.BuildLevelFromEntry(HiddenPhraseHandler.GetOrAssignTodayEntry())
            : null;
        ActiveGameVariant = _PhraseLevel == null ? GameVariant.None : GameVariant.HiddenPhrase;
        _CurrentLevel = _PhraseLevel == null ? level ?? GetLevel(0)! : level;
        CurrentBoard = _PhraseLevel == null ? DrawBoard(_CurrentLevel!) : GetPhraseBoard(_PhraseLevel);
        return CurrentBoard is { Words.Count: > 0 };
    }

    /// <summary>Draws words of the level's theme. Whoever has played the level before finds the same ones that day.</summary>
    private WSBoard? DrawBoard(DailyLevel level)
    {
        var difficulty = Constants.DailyDifficulties[level.difficultyIndex];
        var random = new DeterministicRandom((uint)GetSeed());
        if (GetTheme(level.index) is not { } theme)
            return null;
        var board = new WSBoard
        {
            Category = theme,
            GridSize = new GridSize(difficulty.boardSize.columns, difficulty.boardSize.rows),
            Difficulty = difficulty,
            Time = level.time,
            ID = string.Create(CultureInfo.InvariantCulture, $"{BoardPrefix}{level.difficultyIndex}_{GetSeed()}"),
        };
        board.SetRandomWords(random.Between(difficulty.minWords, difficulty.maxWords), random);
        if (level.timeInProgress > 0 && _Store.GetSavedBoard(board) != null)
            board.Time = level.timeInProgress;
        return board;
    }

    /// <summary>
    /// Themes take turns, so that each comes back after weeks. Drawn from the seed they would all come back on the same weekday, one level earlier.
    /// </summary>
    private static WSCategory? GetTheme(int level)
    {
        var themes = LevelContent.Current.SearchData.GetDrawnCategories();
        themes.Shuffle(ThemeSeed);
        var turn = DateOnly.FromDateTime(GameDay.Today).DayNumber * DailyGameData.LevelCount + level;
        return themes.Count > 0 ? themes[turn % themes.Count] : null;
    }

    private static WSBoard GetPhraseBoard(WSLevel phrase)
    {
        var board = phrase.Board!;
        board.ID = string.Create(CultureInfo.InvariantCulture, $"{BoardPrefix}PHRASE_{ConfigData.LanguageOfPlay}_{GameDay.Today:yyyy-MM-dd}_{phrase.Index}");
        return board;
    }

    private void FinishTimed(bool success, string boardID, float time)
    {
        if (success)
            _Data.RegisterGameSuccess(GetLevelIndex());
        else
            _Data.RegisterGameFailure(GetLevelIndex());
        _Data.Save(false);
        StatisticsStore.Instance.LogGameInfo(boardID, CurrentBoard!.Category?.ID ?? "", ToMilliseconds(time), success, 0);
        if (success && IsDailyCompleted())
            Reward(Vor.ConfigData.DailyChallengeReward);
    }

    private void Reward(int coins)
    {
        _Store.Owe(OwedFor.Level, GetLevelIndex(), RewardType.Coins, coins);
        Vor.Save();
        AnalyticsManager.LogDailyChallengeCompleted();
    }
}
