namespace Tallowmere.ZozeVezari;

// What happens in the level in play, and how long it takes.
public sealed partial class GameStore : IWordRecorder
{
    private const float ResumeDelay = 0.2f;

    private PauseReason _PauseReasons;

    /// <summary>The level in play: its words, hints, tries and time. Its values stay until the next level begins.</summary>
    public GameInfoRecord Record { get; } = new();

    bool IWordRecorder.IsTimeRunning => IsTimeRunning();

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

    private void ResumeTime()
    {
        if (_PauseReasons != PauseReason.None || Record.timer.Status() != StopWatch.STATUS.PAUSED)
            return;
        Record.timer.Run();
        if (Record.bonusTimerStarted)
            Record.bonusTimer.Run();
    }
}
