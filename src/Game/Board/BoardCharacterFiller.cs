using System.Text;

namespace Quillfeather.ZozeVezari;

/// <summary>Chooses the letters of the cells that no word covers.</summary>
public static class BoardCharacterFiller
{
    private const string Vowels = "AEIOU";

    /// <summary>
    /// Letters for so many empty cells, drawn from the board's alphabet. Each of its accented letters appears at least once while there is room,
    /// so that it never gives a word away.
    /// </summary>
    public static char[] GenerateRandomCharacters(int blankCharCount, BoardConfig config)
    {
        var randomCharacters = config.randomCharacters;
        if (blankCharCount < 1 || randomCharacters.Length == 0)
            return [];
        var letters = new char[blankCharCount];
        for (var i = 0; i < letters.Length; i++)
            letters[i] = randomCharacters[config.Range(0, randomCharacters.Length)];
        EnsureAccentedCharactersPresent(letters, randomCharacters);
        for (var i = 0; i < letters.Length; i++)
        {
            var other = config.Range(0, letters.Length);
            (letters[i], letters[other]) = (letters[other], letters[i]);
        }
        return letters;
    }

    /// <summary>
    /// Changes a share of the filler letters. A positive delta makes them resemble the words, which is harder; a negative one takes rare
    /// letters and those that no word has. The share grows with the size of the delta.
    /// </summary>
    public static void ApplyDifficultyToBoard(
        Board? board, List<string> puzzleWords, BoardConfig config, int difficultyDelta, int minDelta, int maxDelta)
    {
        var delta = Math.Max(minDelta, Math.Min(difficultyDelta, maxDelta));
        if (board == null || delta == 0)
            return;
        var filler = FindFillerCells(board);
        if (filler.Count == 0)
            return;
        var pool = GetLetterPool(CharacterAnalysis.Of(puzzleWords, config.randomCharacters), delta);
        var range = Math.Max(Math.Abs(minDelta), Math.Abs(maxDelta));
        var count = (int)MathF.Round((float)Math.Abs(delta) / range * filler.Count);
        for (var i = 0; i < count; i++)
        {
            var cell = filler[config.Range(0, filler.Count)];
            cell.character = pool[config.Range(0, pool.Length)];
        }
    }

    private static void EnsureAccentedCharactersPresent(char[] letters, string alphabet)
    {
        var next = 0;
        foreach (var letter in alphabet)
        {
            if (!char.IsAscii(letter) && next < letters.Length && Array.IndexOf(letters, letter) < 0)
                letters[next++] = letter;
        }
    }

    private static List<Board.BoardCharacters> FindFillerCells(Board board)
    {
        var covered = new HashSet<Position>();
        board.wordPlacements.ForEach(placement => covered.UnionWith(placement.GetCells()));
        board.extraWordPlacements.ForEach(placement => covered.UnionWith(placement.GetCells()));
        return board.boardCharacters.FindAll(cell => !covered.Contains(new Position(cell.row, cell.col)));
    }

    /// <summary>The letters to draw from, each once.</summary>
    private static string GetLetterPool(CharacterAnalysis letters, int delta)
    {
        var wanted = delta < 0
            ? letters.UncommonCharacters + letters.UnusedCharacters
            : letters.CommonCharacters + letters.UsedCharacters + letters.Among(Vowels);
        var pool = new StringBuilder();
        var seen = new HashSet<char>();
        foreach (var letter in wanted)
        {
            if (seen.Add(letter))
                pool.Append(letter);
        }
        return pool.Length > 0 ? pool.ToString() : letters.AllCharacters;
    }
}
