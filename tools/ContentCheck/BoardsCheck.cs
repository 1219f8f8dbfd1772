using System.IO;

namespace Fernhollow.ContentCheck;

/// <summary>Makes every board that the game can show, and tells which ones and which stretches of the campaign are no joy.</summary>
public static class BoardsCheck
{
    public const int LastHandMade = 20;
    const int LastOfStart = 60;
    const int LevelsBeforeRepeat = 60;
    const int LevelsForAverage = 100;

    // A curious player earns a letter hint in one or two levels from bonus words.
    const float LeastHints = 0.45f;
    const float MostHints = 1.1f;

    /// <param name="content">The folder of the game's content.</param>
    public static List<Finding> Run(string content) =>
        [.. from language in LevelsCheck.Languages(Path.Combine(content, "levels"))
            from finding in Run(content, language)
            select finding with { File = $"{language}: {finding.File}" }];

    static List<Finding> Run(string content, string language)
    {
        var boards = Games.Ask(content, language, () => ShippedBoards.All().Select<Func<ShippedBoard>, Func<BoardReading?>>(
            make => () => BoardReading.Of(make())));
        var campaign = boards.FindAll(board => board.Kind == ShippedBoards.Campaign);
        return [.. Faults(boards), .. Start(campaign), .. Categories(campaign), .. Earnings(campaign), .. BlocksCheck.Walls(content, language)];
    }

    static IEnumerable<Finding> Faults(List<BoardReading> boards) =>
        from board in boards where board.Fault != null select new Finding(board.Kind, board.Number, board.Fault!);

    /// <summary>How many words of a level made by hand may run backward.</summary>
    public static int MostBackward(int number) => (number - 1) / 5;

    /// <summary>The first levels turn their words round one after the other, and the campaign goes on where they end.</summary>
    static IEnumerable<Finding> Start(List<BoardReading> campaign)
    {
        foreach (var level in campaign.Skip(1).Take(LastHandMade - 1))
        {
            if (level.Backward > MostBackward(level.Number))
                yield return Level(level.Number, $"has {level.Backward} words that run backward, which is too early");
        }
        var last = campaign[LastHandMade - 1];
        foreach (var level in campaign.Take(LastOfStart).Skip(LastHandMade).Where(level => level.Words < last.Words || level.Cells < last.Cells))
            yield return Level(level.Number, $"is easier than level {LastHandMade}: {level.Words} words on {level.Cells} letters");
    }

    static IEnumerable<Finding> Categories(List<BoardReading> campaign)
    {
        var last = new Dictionary<string, int>();
        var pairs = new HashSet<(string?, string?)>();
        foreach (var (before, level) in campaign.Prepend(campaign[0]).Zip(campaign))
        {
            if (level.Category == null)
                continue;
            if (last.TryGetValue(level.Category, out var earlier) && level.Number - earlier < LevelsBeforeRepeat)
                yield return Level(level.Number, $"has the category of level {earlier} again");
            if (!pairs.Add((before.Category, level.Category)))
                yield return Level(level.Number, "has a category that followed the one before it once already");
            last[level.Category] = level.Number;
        }
    }

    static IEnumerable<Finding> Earnings(List<BoardReading> campaign)
    {
        foreach (var levels in campaign.Skip(LastHandMade).Chunk(LevelsForAverage))
        {
            var hints = levels.Average(level => level.Hints);
            if (hints is < LeastHints or > MostHints)
                yield return Level(levels[0].Number, $"and the next ones earn {hints:0.0} letter hints each from bonus words instead of one in one or two levels");
        }
    }

    static Finding Level(int number, string reason) => new(ShippedBoards.Campaign, number, reason);
}
