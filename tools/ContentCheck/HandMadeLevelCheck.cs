namespace Fernhollow.ContentCheck;

/// <summary>The gentle start: levels whose words are chosen one by one, and boards laid out by hand.</summary>
static class HandMadeLevelCheck
{
    const int Levels = 20;

    public static void Run(ContentFile file, HashSet<string> categories, Progression tuning)
    {
        var expected = 1;
        foreach (var (line, fields) in file.Rows('|'))
        {
            if (fields is not [var level, var count, var category, _, var list])
            {
                file.Report(line, "needs level|word count|category|note|words");
                continue;
            }

            var words = list.Split(';');
            if (level != expected.ToString())
                file.Report(line, $"is level {level} instead of {expected}");
            if (count != words.Length.ToString())
                file.Report(line, $"says {count} words and has {words.Length}");
            if (!categories.Contains(category))
                file.Report(line, $"there is no category {category}");
            foreach (var fault in words.Select(word => Words.Fault(word, file)).OfType<string>())
                file.Report(line, fault);
            foreach (var (inner, outer) in Words.Hidden(words))
                file.Report(line, $"{inner} hides in {outer}");
            if (tuning.FullManualLevels.TryGetValue(expected, out var board))
                CheckBoard(file, line, words, board.WordsPlacement);
            expected++;
        }
        if (file.Exists && expected <= Levels)
            file.Report(expected, $"ends before level {Levels}");
    }

    static void CheckBoard(ContentFile file, int line, string[] words, List<Placement> placements)
    {
        if (words.Length != placements.Count)
        {
            file.Report(line, $"has {words.Length} words, but {placements.Count} places on its hand-made board");
            return;
        }

        var columns = words.Max(word => word.Length);
        var letters = new Dictionary<(int, int), char>();
        foreach (var (word, place) in words.Zip(placements))
        {
            for (var i = 0; i < word.Length; i++)
            {
                var cell = (Row: place.startingPosition.row + i * place.verticalDirection, Column: place.startingPosition.col + i * place.horizontalDirection);
                if (cell.Row < 0 || cell.Row > columns || cell.Column < 0 || cell.Column >= columns)
                    file.Report(line, $"{word} leaves its hand-made board of {columns} × {columns + 1} letters");
                else if (!letters.TryAdd(cell, word[i]) && letters[cell] != word[i])
                    file.Report(line, $"{word} writes over another word on its hand-made board");
            }
        }

        if (line == 1 && !TeachesEveryDirection(placements))
            file.Report(line, "the tutorial needs two words across, one down and one slanting, and one of them backwards");
    }

    /// <summary>
    /// The tutorial shows the first straight, the first slanting and the first backward word that is left, and then one more;
    /// its quick form traces words across, down, across and slanting.
    /// </summary>
    static bool TeachesEveryDirection(List<Placement> placements)
    {
        static bool Across(Placement place) => place.verticalDirection == 0;
        static bool Down(Placement place) => place.horizontalDirection == 0;
        static bool Slanting(Placement place) => !Across(place) && !Down(place);
        static bool Backward(Placement place) => place.verticalDirection < 0 || place.horizontalDirection < 0;

        var left = placements.ToList();
        foreach (var shown in new Func<Placement, bool>[] { place => !Slanting(place), Slanting, Backward, _ => true })
        {
            if (left.FirstOrDefault(shown) is not { } next)
                return false;
            left.Remove(next);
        }
        return placements.Count(Across) >= 2 && placements.Any(Down) && placements.Any(Slanting);
    }
}
