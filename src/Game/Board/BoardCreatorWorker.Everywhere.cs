namespace Quillfeather.ZozeVezari;

// The search without a limit of time: it takes words back and tries their other places, so it finds a board wherever there is one.
public sealed partial class BoardCreatorWorker
{
    /// <summary>A board with every word, bonus words included; null when there is none.</summary>
    private Board? SearchEverywhere()
    {
        var board = ClearBoard();
        if (!PlaceFrom(0, config.words, board) || !PlaceFrom(0, _extraWords, board))
            return null;
        board.boardCharacters = _grid.Fill(config);
        return board;
    }

    /// <summary>Places a word and all that follow it. What holds is noted on the way back, so the last word comes first.</summary>
    private bool PlaceFrom(int next, List<string> words, Board board)
    {
        var areExtra = words == _extraWords;
        if (next >= words.Count || (areExtra && HasPlacedEnoughExtraWords))
            return true;
        var starts = _grid.FindAllStarts(words[next], config);
        var takeBack = _grid.Remember();
        for (var i = 0; i < starts.Count && !_stopping; i++)
        {
            var chosen = config.Range(i, starts.Count);
            (starts[i], starts[chosen]) = (starts[chosen], starts[i]);
            var placement = _grid.Place(words[next], starts[i]);
            _extraPlacements += areExtra ? 1 : 0;
            if (PlaceFrom(next + 1, words, board))
            {
                (areExtra ? board.extraWords : board.words).Add(words[next]);
                (areExtra ? board.extraWordPlacements : board.wordPlacements).Add(placement);
                return true;
            }
            takeBack();
        }
        return false;
    }
}
