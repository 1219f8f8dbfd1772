using static Quillfeather.ZozeVezari.Board;

namespace Quillfeather.ZozeVezari;

/// <summary>
/// Makes one board. It tries again and again from new random starts and keeps the best attempt; the numbers that it draws,
/// and their order, decide which board a seed gives.
/// </summary>
public sealed partial class BoardCreatorWorker(BoardConfig config)
{
    private List<string> _extraWords = [];
    private WorkingBoard _grid = new(0, 0);
    private int _extraPlacements;
    private volatile bool _stopping;

    /// <summary>What went wrong; empty when nothing did.</summary>
    public string Error { get; private set; } = "";

    public Board? CompletedBoard { get; private set; }

    private bool IsTimeOver => config.algoTimeoutInMilliseconds > 0 && config.clock.ElapsedMilliseconds >= config.algoTimeoutInMilliseconds;

    private bool HasPlacedEnoughExtraWords => _extraPlacements >= config.numTriesToPlaceExtraWords + _extraWords.Count;

    /// <summary>Ends the search soon. Callable from any thread.</summary>
    public void Stop() => _stopping = true;

    /// <summary>Searches on the calling thread. It never throws: what fails is told by <see cref="Error"/>.</summary>
    public void Run()
    {
        try
        {
            config.words.Sort((a, b) => a.Length.CompareTo(b.Length));
            config.words = Clean(config.words);
            _extraWords = Clean(config.extraWords);
            for (var retries = Math.Max(config.retries, 0); ; retries--)
            {
                config.clock.Restart();
                _extraPlacements = 0;
                CompletedBoard = config.IsTimed ? Search() : SearchEverywhere();
                if (CompletedBoard == null)
                {
                    Error = "Could not place all the words on the board";
                    return;
                }
                // Words that found no place in all that time would find none in the next round either.
                if (_stopping || IsTimeOver || IsAccepted(CompletedBoard, retries))
                    return;
            }
        }
        catch (Exception error)
        {
            CompletedBoard = null;
            Error = $"{error.Message}\n{error.StackTrace}";
        }
    }

    /// <summary>A board that doesn't please is taken when it is the last one, but one that isn't fair only when there seem to be no others.</summary>
    private bool IsAccepted(Board board, int retries) =>
        retries <= -config.retriesForFairness
        || ((retries <= 0 || config.isGood?.Invoke(board) != false) && config.isFair?.Invoke(board) != false);

    /// <summary>The words as they lie on a board, without empty and repeated ones.</summary>
    private static List<string> Clean(List<string> words)
    {
        var seen = new HashSet<string>(LetterCase.Comparer);
        var clean = new List<string>(words.Count);
        foreach (var word in words)
        {
            var spelled = BoardWords.OnBoard(word);
            if (spelled.Length > 0 && seen.Add(spelled))
                clean.Add(spelled);
        }
        return clean;
    }

    /// <summary>Attempts until one holds every word or the time is over. Of equally good ones the first is taken.</summary>
    private Board Search()
    {
        Board? best = null;
        var attempts = 0;
        do
        {
            var attempt = Attempt();
            attempts++;
            if (best == null || best.words.Count < attempt.words.Count)
            {
                best = attempt;
                best.boardCharacters = _grid.Fill(config);
            }
            if (best.words.Count < config.words.Count)
                GrowWhenDue();
        }
        while (best.words.Count < config.words.Count && !_stopping
            && (config.clock.ElapsedMilliseconds < config.algoTimeoutInMilliseconds || attempts < config.numSamplesToGenerate));
        return best;
    }

    /// <summary>Gives each word the first place that chance offers, and ends at the first word without any.</summary>
    private Board Attempt()
    {
        var board = ClearBoard();
        foreach (var word in config.words)
        {
            if (!TryPlace(word, board.words, board.wordPlacements))
                break;
        }
        foreach (var word in _extraWords)
        {
            // Bonus words are a treat: they may not cost attempt after attempt.
            if (HasPlacedEnoughExtraWords || !TryPlace(word, board.extraWords, board.extraWordPlacements))
                break;
            _extraPlacements++;
        }
        return board;
    }

    private Board ClearBoard()
    {
        if (_grid.Rows != config.rows || _grid.Columns != config.cols)
            _grid = new WorkingBoard(config.rows, config.cols);
        _grid.Clear();
        return new Board { rows = config.rows, cols = config.cols };
    }

    private bool TryPlace(string word, List<string> words, List<WordPlacement> placements)
    {
        if (_stopping || IsTimeOver)
            return false;
        var placement = _grid.TryPlace(word, config);
        config.clock.Add(config.rows * config.cols);
        if (placement == null)
            return false;
        // The last one placed comes first.
        words.Insert(0, word);
        placements.Insert(0, placement);
        return true;
    }

    private void GrowWhenDue()
    {
        if (config.algoAdjustInMilliseconds < 1 || config.clock.ElapsedMilliseconds < config.algoAdjustInMilliseconds)
            return;
        config.rows++;
        config.cols++;
        config.algoAdjustInMilliseconds = 0;
    }
}
