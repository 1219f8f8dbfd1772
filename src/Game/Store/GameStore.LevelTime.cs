using System.Globalization;

namespace Tallowmere.ZozeVezari;

// What happens in the level in play, and how long it takes.
public sealed partial class GameStore : IWordRecorder
{
    private const float ResumeDelay = 0.2f;

    private PauseReason _PauseReasons;

    /// <summary>The level in play: its words, hints, tries and time. Its values stay until the next level begins.</summary>
    public GameInfoRecord Record { get; } = new();

    /// <summary>The seconds that the countdown shows.</summary>
    public float CurrentTime { get; private set; }

    bool IWordRecorder.IsTimeRunning => IsTimeRunning();

    /// <summary>In the level in play, those before a break included.</summary>
    public int GetHintsUsed() => Record.hintsUsed;

    /// <summary>A level begins: its record is empty but for the words that were found before it was left.</summary>
    public void InitializeRecord()
    {
        Record.Reset();
        Record.levelID = GetCurrentBoardID();
        Record.categoryID = GetCurrentBoardCategoryID();
        Record.mode = GetCurrentGameMode();
        Record.boardSize = GetCurrentBoardBoardSize();
        Record.InitializeRecord(GetCurrentBoardFoundWords(), GetCurrentBoardFoundExtraWords());
        if (GetCurrentBoard() is { } board)
            Record.TakeUp(board);
        if (DefinitionsManager.Instantiated)
            DefinitionsManager.Instance.AddWords(Record.extraWordsFound);
        SettleHint(hasWorked: false);
        SetupTimer();
    }

    /// <summary>Stops the clock and winds up the countdown of the level in play.</summary>
    public void SetupTimer()
    {
        StopTime();
        WindUp();
    }

    /// <summary>Starts the clock from the beginning. It waits for the player if something stands in the way.</summary>
    public void StartTime()
    {
        _PauseReasons &= ~PauseReason.Ended;
        Record.timer.Stop();
        Record.bonusTimer.Stop();
        WindUp();
        Record.bonusTimerStarted = true;
        Record.timer.Run();
        Record.bonusTimer.Run();
        if (_PauseReasons != PauseReason.None)
            PauseTime(_PauseReasons);
    }

    /// <summary>Seconds played, without the pauses.</summary>
    public float GetPlayedTime() => GameHasTimer ? Record.bonusTimer.timeout - Record.bonusTimer.CheckTime() : Record.PlayedTime;

    /// <summary>What the countdown has left; where there is none, the time played.</summary>
    public float GetTimeLeft() => GameHasTimer ? Record.bonusTimer.CheckTime() : Record.PlayedTime;

    /// <summary>The length of the countdown; 0 where there is none.</summary>
    public float GetTimeTimeout() => GameHasTimer ? CurrentGameManager!.CurrentBoard!.Time : 0;

    public TimeSpan GetDailyTime() => TimeSpan.FromMilliseconds(Math.Round(Math.Max(CurrentTime, 0) * 1000.0));

    /// <summary>The countdown as "01:05", from an hour on as "01:02:05".</summary>
    public string GetFormatedDailyTime()
    {
        var time = GetDailyTime();
        return time.ToString(time.Hours > 0 ? @"hh\:mm\:ss" : @"mm\:ss", CultureInfo.InvariantCulture);
    }

    public bool IsTimeRunning() => Record.timer.Status() == StopWatch.STATUS.RUNNING;

    /// <summary>The countdown of a level that has begun is running.</summary>
    public bool IsGameTimerRunning() => Record.bonusTimerStarted && Record.bonusTimer.Status() == Countdown.STATUS.RUNNING;

    /// <summary>Stops the level's clock. It goes on when every reason to stand still has gone.</summary>
    public void PauseTime(PauseReason reason)
    {
        _PauseReasons |= reason;
        Record.timer.Pause();
        if (Record.bonusTimerStarted)
            Record.bonusTimer.Pause();
    }

    /// <summary>Takes a reason to stand still away. After a breath the clock goes on, if that was the last one.</summary>
    public void ResumeGame(PauseReason reason)
    {
        _PauseReasons &= ~reason;
        App.Timers.After(ResumeDelay, ResumeTime);
    }

    public void StopTime()
    {
        _PauseReasons &= PauseReason.Focus;
        Record.bonusTimerStarted = false;
        Record.timer.Stop();
        Record.bonusTimer.Stop();
    }

    public void AddWordToRecord(string word, int wordDirection)
    {
        Record.AddWord(word, wordDirection);
        Vor.UserData.AddWordsFound(1);
    }

    public void AddExtraWordToRecord(string word)
    {
        Record.AddExtraWord(word);
        Vor.UserData.AddExtraWordsFound(1);
    }

    public void AddInvalidWordToRecord(string word) => Record.AddInvalidWord(word);

    /// <summary>A point for each word and each bonus word.</summary>
    public void UpdateRecordPoints() => Record.UpdateRecordPoints();

    void IWordRecorder.SaveGame() => Dispatcher.Dispatch(new SaveGameEvent());

    private void WindUp()
    {
        if (GameHasTimer)
            Record.bonusTimer.timeout = GetTimeTimeout();
        CurrentTime = GetTimeLeft();
    }

    private void ResumeTime()
    {
        if (_PauseReasons != PauseReason.None || Record.timer.Status() != StopWatch.STATUS.PAUSED)
            return;
        Record.timer.Run();
        if (Record.bonusTimerStarted)
            Record.bonusTimer.Run();
    }
}
