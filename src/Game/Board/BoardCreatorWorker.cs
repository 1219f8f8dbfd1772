namespace Quillfeather.ZozeVezari;

/// <summary>
/// Makes one board. It tries again and again from new random starts and keeps the best attempt; the numbers that it draws,
/// and their order, decide which board a seed gives.
/// </summary>
public sealed class BoardCreatorWorker(BoardConfig config)
{
    private readonly List<PlacedWord> _placedWords = [];
    private readonly List<PlacedWord> _placedExtraWords = [];
    private readonly List<List<WordStart>> _starts = [];
    private List<string> _words = [];
    private List<string> _extraWords = [];
    private WorkingBoard _grid = new(0, 0);
    private int _extraPlacements;
    private volatile bool _stopping;

    /// <summary>What went wrong; empty when nothing did.</summary>
    public string Error { get; private set; } = "";

    public Board? CompletedBoard { get; private set; }

    private bool HasTimeLimit => config.algoTimeoutInMilliseconds > 0;
    private bool BacktracksFully => !HasTimeLimit && config.numSamplesToGenerate < 1;
    private bool IsTimeOver => HasTimeLimit && config.clock.ElapsedMilliseconds >= config.algoTimeoutInMilliseconds;
    private int MostExtraPlacements => config.numTriesToPlaceExtraWords + _extraWords.Count;

    /// <summary>Ends the search soon. Callable from any thread.</summary>
    public void Stop() => _stopping = true;

    /// <summary>Searches on the calling thread. It never throws: what fails is told by <see cref="Error"/>.</summary>
    public void Run()
    {
        try
        {
            TakeWords();
            for (var made = 0; made <= Math.Max(config.retries, 0) && !_stopping; made++)
            {
                Error = "";
                CompletedBoard = BacktracksFully ? SearchAll() : SearchInTime();
                if (CompletedBoard != null && config.isGood?.Invoke(CompletedBoard) != false)
                    return;
            }
        }
        catch (Exception error)
        {
            CompletedBoard = null;
            Error = $"{error.Message}\n{error.StackTrace}";
        }
    }

    private void TakeWords()
    {
        config.words.Sort((a, b) => a.Length.CompareTo(b.Length));
        _words = Clean(config.words);
        _extraWords = Clean(config.extraWords);
        config.words = _words;
    }

    /// <summary>The words as they lie on a board, without empty and repeated ones.</summary>
    private static List<string> Clean(List<string> words)
    {
        var seen = new HashSet<string>(StringComparer.InvariantCultureIgnoreCase);
        var clean = new List<string>(words.Count);
        foreach (var word in words)
        {
            var spelled = BoardWords.OnBoard(word);
            if (spelled.Length > 0 && seen.Add(spelled))
                clean.Add(spelled);
        }
        return clean;
    }

    /// <summary>Attempts until one holds every word or the time is over.</summary>
    private Board? SearchInTime()
    {
        Board? best = null;
        config.clock.Restart();
        _extraPlacements = 0;
        for (var attempts = 0; !_stopping && !(IsTimeOver && attempts >= config.numSamplesToGenerate); attempts++)
        {
            Begin();
            PlaceWord(0);
            if (_extraPlacements < MostExtraPlacements)
                PlaceExtraWord(0);
            if (best == null || best.words.Count < _placedWords.Count)
            {
                best = _grid.Build(_placedWords, _placedExtraWords, config);
                if (best.words.Count == _words.Count)
                    break;
            }
            GrowWhenDue();
        }
        return best;
    }

    /// <summary>One search through all possibilities.</summary>
    private Board? SearchAll()
    {
        Begin();
        if (PlaceWord(0) && PlaceExtraWord(0))
            return _grid.Build(_placedWords, _placedExtraWords, config);
        Error = "Could not place all the words on the board";
        return null;
    }

    private void Begin()
    {
        if (_grid.Rows != config.rows || _grid.Columns != config.cols)
            _grid = new WorkingBoard(config.rows, config.cols);
        _grid.Clear();
        _placedWords.Clear();
        _placedExtraWords.Clear();
    }

    private void GrowWhenDue()
    {
        if (config.algoAdjustInMilliseconds < 1 || config.clock.ElapsedMilliseconds < config.algoAdjustInMilliseconds)
            return;
        config.rows++;
        config.cols++;
        config.algoAdjustInMilliseconds = 0;
    }

    private bool PlaceWord(int index)
    {
        if (_stopping)
            return false;
        if (index >= _words.Count || IsTimeOver)
            return true;
        return Place(_words[index], index, _placedWords, PlaceWord);
    }

    private bool PlaceExtraWord(int index)
    {
        if (_stopping)
            return false;
        if (index >= _extraWords.Count || _extraPlacements >= MostExtraPlacements || IsTimeOver)
            return true;
        return Place(_extraWords[index], index, _placedExtraWords, next =>
        {
            _extraPlacements++;
            return PlaceExtraWord(next);
        });
    }

    /// <summary>
    /// Takes random starts for a word until the words after it fit too. Under a time limit the first start stands,
    /// and an attempt ends quietly at the first word without any.
    /// </summary>
    private bool Place(string word, int index, List<PlacedWord> placed, Func<int, bool> placeNext)
    {
        var starts = StartsOf(index);
        _grid.FindStarts(word, config, starts);
        for (var i = 0; i < starts.Count && !_stopping; i++)
        {
            var chosen = config.detRandom.Range(i, starts.Count);
            (starts[i], starts[chosen]) = (starts[chosen], starts[i]);
            _grid.Place(word, starts[i]);
            if (placeNext(index + 1))
            {
                placed.Add(new PlacedWord(word, starts[i]));
                return true;
            }
            _grid.Undo(word.Length);
        }
        return !BacktracksFully && !_stopping;
    }

    /// <summary>Every depth of the search has a list of its own, used again by each attempt.</summary>
    private List<WordStart> StartsOf(int index)
    {
        while (_starts.Count <= index)
            _starts.Add([]);
        return _starts[index];
    }
}
