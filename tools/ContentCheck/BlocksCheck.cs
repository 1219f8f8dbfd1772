/*
 * Checks the content of the falling blocks: the table of chapters, the table of levels, the
 * prepared first level and the walls that the game builds. Run reads the files and reports faults
 * to the file in which they stand; the words of level 1 go from CheckLevels to CheckFirstLevel,
 * which compares the prepared wall with them. Walls works on the loaded game content instead and
 * returns checks that build a wall when they are called, each of which answers a Finding or null.
 */
using System.Text.Json;
using Quillfeather.RozaVodiru;
using Tallowmere.ZozeVezari;

namespace Fernhollow.ContentCheck;

/// <summary>The floors of the falling blocks, and their walls.</summary>
static class BlocksCheck
{
    const int LongestWord = 8;
    const int FewestWords = 3;
    const int MostWords = 9;
    const int MostRows = 14;
    const int MostCols = 13;

    public static void Run(ContentFile chapters, ContentFile levels, ContentFile firstLevel, HashSet<string> categories)
    {
        CheckChapters(chapters);
        var words = CheckLevels(levels, categories);
        // CheckLevels answers null when the file has no well-formed row. There is then nothing to
        // compare the first level with.
        if (firstLevel.Exists && words != null)
            CheckFirstLevel(firstLevel, words);
    }

    /// <summary>Builds the wall of every floor, and of every saying that can be played as blocks.</summary>
    public static List<Finding> Walls(string content, string language) => Games.Ask(content, language, () =>
    {
        var data = LevelContent.Current;
        // Swedish has no floors, and the game would answer with the English ones.
        var floors = Enumerable.Range(1, data.Blocks.Language == language ? data.Blocks.GetLastLevel() : 0).Select(floor => ("floor", data.Blocks.GetLevel(floor)));
        var sayings = Enumerable.Range(1, data.Quotes.GetLastQuotesLevel())
            .Select(saying => ("saying as blocks", data.Quotes.GetQuotesBlocksLevel(saying, out var level) ? level : null));
        return floors.Concat(sayings).Select<(string Kind, LevelData? Level), Func<Finding?>>(entry => () => CheckWall(entry.Kind, entry.Level!));
    });

    static Finding? CheckWall(string kind, LevelData level)
    {
        var (cols, rows) = level.BoardLayout;
        var board = BlocksBoardCreator.Create(level.Words, rows, cols, level.LevelIndex + 1);
        // The pattern fails for null too, so no wall at all and a wall beyond 14 rows or 13
        // columns give the same finding.
        if (board is not { rows: <= MostRows, cols: <= MostCols })
            return new Finding(kind, level.LevelIndex, $"gets no wall of at most {MostCols} × {MostRows} blocks");
        var save = new LevelSaveData { wordsInLevel = level.Words, boardData = board };
        // The order matters: a BlocksBoard is made only from a save that CanPlay has accepted.
        // Answers null if the wall can be played.
        return level.Words.Count < FewestWords || !BlocksBoard.CanPlay(save) || new BlocksBoard(save).IsStuck
            ? new Finding(kind, level.LevelIndex, $"can't be played with {string.Join(", ", level.Words)}")
            : null;
    }

    static void CheckChapters(ContentFile file)
    {
        // The chapter number and first level that the next row must have. A malformed row leaves
        // both as they are, so the row after it may be reported as well.
        var (index, next) = (1, 1);
        foreach (var (line, fields) in file.Rows('|'))
        {
            if (fields is not [var number, var levels, var words, { Length: > 0 }]
                || ChapterCheck.Range(levels) is not var (first, last) || ChapterCheck.Range(words) is not var (least, most))
            {
                file.Report(line, "needs index|levels|words|title");
                continue;
            }
            // The chapters must follow each other without a gap: if chapter 1 ends with level 20,
            // chapter 2 has to begin with level 21.
            if (number != index.ToString() || first != next)
                file.Report(line, $"should be chapter {index} and begin with level {next}");
            // The upper end is exclusive, hence the + 1: a range from 3 to 10 stands for 3 to 9
            // words and is just allowed, while one from 5 to 5 holds nothing and is reported.
            if (least < FewestWords || most <= least || most > MostWords + 1)
                file.Report(line, $"has {words} words (the upper end is never reached)");
            (index, next) = (index + 1, last + 1);
        }
        // After the last row, next is one more than the last level that the chapters cover.
        if (file.Exists && next != ChapterCheck.LastLevel + 1)
            file.Report(index, $"ends with level {next - 1} instead of {ChapterCheck.LastLevel}");
    }

    /// <summary>Answers the words of the first level.</summary>
    static string[]? CheckLevels(ContentFile file, HashSet<string> categories)
    {
        string[]? first = null;
        var index = 1;
        var themes = new HashSet<string>();
        foreach (var (line, fields) in file.Rows('|'))
        {
            if (fields is not [var level, var count, var category, _, var list])
            {
                file.Report(line, "needs level|word count|category|note|words");
                continue;
            }
            var words = list.Split(';', StringSplitOptions.RemoveEmptyEntries);
            // The first well-formed row gives the answer, whatever its level number says.
            first ??= words;
            // The index goes up with each well-formed row, right or wrong, which is why the
            // message takes one off again. A malformed row isn't counted: if the third row is
            // broken, the fourth is told that it should be level 3.
            if (level != index++.ToString())
                file.Report(line, $"is level {level} instead of {index - 1}");
            if (count != words.Length.ToString())
                file.Report(line, $"says {count} words and has {words.Length}");
            // Add answers false for a category that an earlier level has used. An unknown one
            // isn't added, as the first test already decides.
            if (!categories.Contains(category) || !themes.Add(category))
                file.Report(line, $"there is no category {category}, or it was there before");
            // Fault answers null for a word without fault, and OfType drops the nulls.
            foreach (var fault in words.Select(word => Words.Fault(word, file)).OfType<string>())
                file.Report(line, fault);
            foreach (var word in words.Where(word => word.Length > LongestWord || word.Contains(' ')))
                file.Report(line, $"{word} is no single word of at most {LongestWord} letters");
            foreach (var (inner, outer) in Words.Hidden(words))
                file.Report(line, $"{inner} hides in {outer}");
        }
        foreach (var category in categories.Except(themes))
            file.Report(index, $"lacks the category {category}");
        return first;
    }

    /// <summary>The first wall teaches: one word reads to the right or down, and when it is gone another one reads to the left.</summary>
    static void CheckFirstLevel(ContentFile file, string[] words)
    {
        LevelSaveData? level;
        try
        {
            level = PreparedBlocksLevel.ReadAll(file.Text).SingleOrDefault()?.ToSaveData();
        }
        catch (JsonException fault)
        {
            file.Report((int)(fault.LineNumber ?? 0) + 1, fault.Message);
            return;
        }
        // The words must be those of level 1 in the same order. An empty file of levels gives null
        // and ends here too.
        if (level == null || !level.wordsInLevel.SequenceEqual(words) || !BlocksBoard.CanPlay(level))
        {
            file.Report(1, "needs one level with the words of level 1, and a wall of exactly their letters");
            return;
        }
        var reader = new BlocksWallReader(words, UnkindWords.Of(file.Language));
        // Asked before the first word is taken and again after it, since the blocks that remain
        // can bring other letters together.
        var isKind = reader.IsKind(level.boardData);
        var board = new BlocksBoard(level);
        // Equal flags mean right or down: neither flag set reads to the right, both set read down.
        // The first such word is played, which changes the wall for the tests below.
        if (board.SelectableWords.Find(word => word.isVertical == word.isReversed) is { } shown)
            board.Find(board.GetTiles(shown), _ => false);
        if (!isKind || !reader.IsKind(level.boardData))
            file.Report(1, "says something unkind between its words");
        // No found word means that none read to the right or down. The selectable words are those
        // of the wall after the first move, so the word to the left may appear only then.
        if (level.foundLevelWords.Count == 0 || !board.SelectableWords.Exists(word => !word.isVertical && word.isReversed))
            file.Report(1, "should teach with a word that reads to the right or down, and then one that reads to the left");
    }
}
