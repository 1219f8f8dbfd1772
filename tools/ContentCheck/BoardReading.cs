using Quillfeather.ZozeVezari;
using Tallowmere;
using Tallowmere.ZozeVezari;
using ZuzoroRividaDuv;

namespace Fernhollow.ContentCheck;

/// <summary>What a curious player sees on a board.</summary>
/// <param name="Backward">Its words that run left or up.</param>
/// <param name="Hints">What its bonus words earn, in letter hints. Looking for them takes a while, so only some boards have the figure.</param>
/// <param name="Fault">What is wrong with it; null when nothing is.</param>
sealed record BoardReading(string Kind, int Number, string? Category, int Words, int Cells, int Backward, float? Hints, string? Fault)
{
    // The player knows the theme and finds the words that were hidden on purpose, but only some of those that chance wrote.
    const float ShareOfChance = 1 / 3f;

    // Of the words in a spelling dictionary, people know about every other one.
    const float ShareOfRare = ShareOfChance / 2;

    const int LevelsBetweenFigures = 10;

    public static BoardReading Of(ShippedBoard shipped)
    {
        var board = shipped.Board;
        return new BoardReading(
            shipped.Kind,
            shipped.Number,
            shipped.Level.CategoryID,
            board.words.Count,
            board.boardCharacters.Count,
            CountBackward(board),
            shipped.Number % LevelsBetweenFigures == 0 ? EarnHints(board) : null,
            FindFault(shipped));
    }

    /// <summary>How many words run left or up.</summary>
    public static int CountBackward(Board board) => board.wordPlacements.Count(place => place.verticalDirection < 0 || place.horizontalDirection < 0);

    static float EarnHints(Board board)
    {
        var hidden = board.extraWords.Count;
        var byChance = FindBonusWords(board).Except(board.extraWords).ToLookup(word => word.Length < BonusWords.Shortest);
        var hasRareWords = WordList.Of(ConfigData.LanguageOfPlay)?.HasRareWords == true;
        var found = hidden + byChance[false].Sum(word => hasRareWords && word.Length > BonusWords.Shortest ? ShareOfRare : ShareOfChance);
        // Short ones are paid for only until there are enough.
        found += Math.Clamp(GameStore.PaidBonusWords - found, 0, byChance[true].Count() * ShareOfChance);
        return found * Vor.extra_words.prize_coins / Vor.hints.hints.Find(hint => hint.name == "HINT")!.cost;
    }

    static string? FindFault(ShippedBoard shipped)
    {
        var (board, level) = (shipped.Board, shipped.Level);
        if (board.words.Count < level.Words.Count)
            return $"lacks {string.Join(", ", level.Words.Where(word => !board.words.Contains(BoardWords.OnBoard(word))))}";
        return KindLetters.FindUnkind(board, LevelContent.Current.SearchData.UnkindWords) is { } place
            ? $"says {place.word} at column {place.startingPosition.col + 1}, row {place.startingPosition.row + 1}"
            : null;
    }

    /// <summary>Every bonus word on a board, whichever way it runs. One that is another word backwards counts once.</summary>
    static HashSet<string> FindBonusWords(Board board)
    {
        var found = new HashSet<string>(board.extraWords);
        foreach (var start in board.boardCharacters)
        {
            for (var direction = Board.WordDirection.Up; direction < Board.WordDirection.COUNT; direction++)
            {
                var word = "";
                for (var (row, col) = (start.row, start.col);
                    word.Length < BonusWords.Longest && row >= 0 && row < board.rows && col >= 0 && col < board.cols;
                    row += direction.RowStep(), col += direction.ColumnStep())
                {
                    word += board.boardCharacters[row * board.cols + col].character;
                    if (word.Length >= BonusWords.ShortestOfAll && LevelContent.Current.SearchData.IsExtraWord(word))
                        found.Add(word.ToCapitals());
                }
            }
        }
        found.ExceptWith(board.words);
        found.RemoveWhere(word => found.Contains(WordChecks.GetReversedWord(word)) && string.CompareOrdinal(word, WordChecks.GetReversedWord(word)) > 0);
        return found;
    }
}
