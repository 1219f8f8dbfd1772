namespace Tallowmere.ZozeVezari;

/// <summary>
/// What happens in the level in progress: words, hints, tries and time. There is one for the whole run of the game; each level starts it
/// afresh. It is never saved.
/// </summary>
public sealed class GameInfoRecord
{
    private const float DefaultCountdown = 60;

    public string levelID = "";
    public string categoryID = "";
    public GameMode mode;
    public int hintLetter;
    public int hintBomb;
    public int hintFan;
    public int hintRotate;
    public int hintShuffle;
    public int hintTile;

    /// <summary>The hints that count as help. Turning the board doesn't.</summary>
    public int hintsUsed;

    public int nTries;

    /// <summary>Selections that matched no word, each once.</summary>
    public readonly List<string> invalidWords = [];

    /// <summary>When each word was found (real time since the start), and its direction on the board.</summary>
    public readonly Dictionary<string, (float time, int direction)> wordsFound = [];

    public readonly List<string> extraWordsFound = [];

    /// <summary>Words and bonus words in the order in which they were found.</summary>
    public readonly List<string> allWordsFound = [];

    /// <summary>Playing time since the level was opened, without the pauses.</summary>
    public readonly StopWatch timer = new();

    /// <summary>Playing time of earlier visits. Without it whoever takes a break would seem to be a quick player.</summary>
    public float secondsBefore;

    public readonly Countdown bonusTimer = new() { timeout = DefaultCountdown };
    public bool bonusTimerStarted;
    public int watchedRewarded;
    public int watchedInterstitials;
    public float timeLastSawRewarded;
    public float lastWordFoundTime;
    public float lastExtraWordFoundTime;
    public int boardSize;
    public int points;

    public float PlayedTime => secondsBefore + timer.CheckTime();

    public float SecondsWithoutWord => Now - lastWordFoundTime;

    private static float Now => (float)App.Current.Clock.RealTime;

    /// <summary>Takes over what was found before the level was left.</summary>
    public void InitializeRecord(List<string> foundWords, List<string> foundExtraWords)
    {
        foundWords.ForEach(word => AddWord(word, -1));
        foundExtraWords.ForEach(AddExtraWord);
    }

    /// <summary>Leaves with a board the time and the help that it took so far.</summary>
    /// <param name="board">What is saved of the level.</param>
    /// <param name="seconds">The time; 0 where a countdown tells it.</param>
    public void KeepIn(Board board, float seconds)
    {
        (board.secondsPlayed, board.hintsUsed) = (seconds, hintsUsed);
        (board.hintLetter, board.hintFan, board.hintBomb, board.hintRotate) = (hintLetter, hintFan, hintBomb, hintRotate);
    }

    /// <summary>Takes over what <see cref="KeepIn"/> left.</summary>
    public void TakeUp(Board board)
    {
        (secondsBefore, hintsUsed) = (board.secondsPlayed, board.hintsUsed);
        (hintLetter, hintFan, hintBomb, hintRotate) = (board.hintLetter, board.hintFan, board.hintBomb, board.hintRotate);
    }

    public void AddWord(string word, int wordDirection)
    {
        if (!wordsFound.TryAdd(word, (Now, wordDirection)))
            return;
        allWordsFound.Add(word);
        lastWordFoundTime = Now;
    }

    public void AddExtraWord(string word)
    {
        if (extraWordsFound.Contains(word))
            return;
        extraWordsFound.Add(word);
        allWordsFound.Add(word);
        lastExtraWordFoundTime = Now;
    }

    public void AddInvalidWord(string word)
    {
        if (!invalidWords.Contains(word))
            invalidWords.Add(word);
    }

    public void AddHintLetter()
    {
        hintLetter++;
        hintsUsed++;
    }

    public void AddHintFan()
    {
        hintFan++;
        hintsUsed++;
    }

    public void AddHintBomb()
    {
        hintBomb++;
        hintsUsed++;
    }

    public void AddHintRotate() => hintRotate++;

    public void AddHintShuffle() => hintShuffle++;

    public void AddHintTile() => hintTile++;

    public void AddHintUsed() => hintsUsed++;

    public void AddTry() => nTries++;

    /// <summary>The player has had some help: from now on the time without a word counts anew.</summary>
    public void AddWatchedRewarded()
    {
        watchedRewarded++;
        lastWordFoundTime = Now;
    }

    public void UpdateRecordPoints() => points = wordsFound.Count + extraWordsFound.Count;

    /// <summary>Forgets the last level. The store then says which one comes.</summary>
    public void Reset()
    {
        hintLetter = hintBomb = hintFan = hintRotate = hintShuffle = hintTile = hintsUsed = 0;
        invalidWords.Clear();
        wordsFound.Clear();
        extraWordsFound.Clear();
        allWordsFound.Clear();
        watchedRewarded = watchedInterstitials = boardSize = nTries = 0;
        timeLastSawRewarded = secondsBefore = 0;
        ResetTime();
    }

    public void ResetTime()
    {
        timer.Stop();
        bonusTimer.Stop();
        lastWordFoundTime = lastExtraWordFoundTime = Now;
    }

    public void ResetRewardedAds()
    {
        timeLastSawRewarded = 0;
        watchedRewarded = 0;
        lastWordFoundTime = Now;
    }

    /// <summary>Counted tries where the mode counts them, else everything that was traced.</summary>
    public int GetNumberOfTries() =>
        nTries > 0 || mode == GameMode.Draggable ? nTries : wordsFound.Count + extraWordsFound.Count + invalidWords.Count;

    public string GetInvalidWordsString() => string.Join(',', invalidWords).ToCapitals();

    /// <summary>The word found last; of those found at the same time the first.</summary>
    public string GetLastWord()
    {
        var last = "";
        foreach (var word in allWordsFound)
        {
            if (wordsFound.TryGetValue(word, out var found) && (last.Length == 0 || found.time > wordsFound[last].time))
                last = word;
        }
        return last;
    }

    public int GetLastWordDirection() => wordsFound.TryGetValue(GetLastWord(), out var found) ? found.direction : -1;

    public int GetTimeInMS() => (int)Math.Round(PlayedTime * 1000.0);
}
