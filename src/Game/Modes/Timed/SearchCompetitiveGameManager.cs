using System.Globalization;
using Tallowmere.ZozeVezari.DataV2;

namespace Tallowmere;

/// <summary>The campaign's levels against the clock, from the quickest to the slowest. A level left in the middle keeps its countdown.</summary>
public sealed partial class SearchCompetitiveGameManager : SearchGameManager
{
    private const float ShortestTime = 60;
    private const float ShortestCountdown = 10;
    private const float TimeBeforeWarning = 5;

    private float _PlayedTime;

    public SearchCompetitiveGameManager(GameStore store) : base(store, "competitive_campaign_data")
    {
        _CompetitiveData.UpdateFrom(Vor.competitive_mode);
        _CompetitiveData.Save(false);
    }

    /// <summary>Seconds spent on earlier visits to the level in play; from its end on all of them.</summary>
    public float PlayedTime => _PlayedTime;

    private static string Language => ConfigData.LanguageOfPlay;

    public override int GetLevelIndex() => _CurrentLevel?.CompetitiveIndex ?? 1;

    /// <summary>What can be bought when the time is up.</summary>
    public float ExtraSeconds => Math.Max(ShortestCountdown, _CompetitiveData.TimeOnContinue > 0 ? _CompetitiveData.TimeOnContinue : _CurrentLevel!.InitialTime);

    /// <summary>Bought time starts the countdown again.</summary>
    public override void OnGameContinue()
    {
        base.OnGameContinue();
        CurrentBoard!.Time = ExtraSeconds;
        _Store.SetupTimer();
        _Store.StartTime();
        if (_StartGameMode == StartGameMode.ReloadGame)
            TryToShowReturnToCampaignPopup();
    }

    public override void OnGameFinished(bool success, string boardID, float time)
    {
        _PlayedTime += time;
        _CompetitiveData.SavedTimePerLevel.Remove(GetLevelIndex());
        base.OnGameFinished(success, boardID, time);
    }

    public override bool TryTakeUp(WonLevel won)
    {
        var isTaken = base.TryTakeUp(won);
        _PlayedTime = won.timeBefore;
        return isTaken;
    }

    public override void SaveProgress()
    {
        base.SaveProgress();
        // The clock is that of the level in play, which can be another mode's.
        if (_Store.InSearchCompetitiveMode && _CurrentLevel != null && ActiveGameState != GameState.Finished && _Store.GetTimeLeft() is > 0 and var timeLeft)
        {
            _CompetitiveData.SavedTimePerLevel.TryAdd(GetLevelIndex(), []);
            _CompetitiveData.SavedTimePerLevel[GetLevelIndex()][Language] = timeLeft;
        }
        _CompetitiveData.Save(false);
    }

    /// <summary>Seconds that a level had left when it was left; 0 for none.</summary>
    public float GetSavedTimeForLevel(int level) =>
        _CompetitiveData.SavedTimePerLevel.TryGetValue(level, out var times) && times.TryGetValue(Language, out var timeLeft) ? timeLeft : 0;

    /// <summary>The time that people usually need, as the settings stretch it. It always leaves something before the warning.</summary>
    public static float GetTimeLimit(float usualTime, int offsetPercentage, int warning)
    {
        var time = Math.Max(ShortestTime, usualTime + usualTime * offsetPercentage / 100);
        if (time > warning)
            return time;
        AnalyticsManager.LogCompetitiveInvalidTime(time);
        return warning + TimeBeforeWarning;
    }

    protected override WSLevel? FindLevel(int levelIndex)
    {
        if (_Store.GetCompetitiveLevel(levelIndex) is not { } level)
            return null;
        _PlayedTime = 0;
        level.CompetitiveIndex = levelIndex;
        level.InitialTime = GetTimeLimit(
            LevelContent.Current.CompetitiveData.GetLevelTime(level.Index, Language), _CompetitiveData.TimeOffset, _CompetitiveData.TimeLeftWarning);
        return level;
    }

    protected override void InitializeLevelVariables(WSLevel level)
    {
        base.InitializeLevelVariables(level);
        CurrentBoard!.ID = string.Create(CultureInfo.InvariantCulture, $"COMPETITIVE_{level.CompetitiveIndex}");
        CurrentSubChapter = _Store.GetSubChapterForLevel(level.CompetitiveIndex);
    }

    /// <summary>Lost levels don't count.</summary>
    protected override void UpdateLastLevelNumber(bool success)
    {
        if (success)
            base.UpdateLastLevelNumber(success);
    }

    protected override void SetupTimer()
    {
        var (whole, saved) = (_CurrentLevel!.InitialTime, GetSavedTimeForLevel(GetLevelIndex()));
        var isInProgress = MathF.Round(saved) >= 1;
        _PlayedTime = isInProgress ? whole - saved : 0;
        CurrentBoard!.Time = isInProgress ? saved : Math.Max(ShortestCountdown, whole);
        base.SetupTimer();
    }

    protected override IEnumerator<Wait> _InitializeGame()
    {
        yield return Wait.For(ShowTimedBoard());
        if (_StartGameMode == StartGameMode.ReloadGame && !TryToShowReturnToCampaignPopup())
            _Store.CheerAfterNarrowLoss();
        // The first level of the mode may explain itself before the clock runs.
        if (_StartGameMode != StartGameMode.ReloadGame && ExtraModesStore.Instance.ShouldShowPopupOnFirstExtraModeGame())
            yield return Wait.Until(static () => OnBoardingManager.Instance.IsStepDone(OnBoardingManager.STEP_V2.CompetitiveMode));
        _Store.StartTime();
    }
}
