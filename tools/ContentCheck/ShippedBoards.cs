using System.Collections.Concurrent;
using System.IO;
using System.Threading.Tasks;
using Fernhollow.Engine;
using Quillfeather.ZozeVezari;
using Tallowmere;
using Tallowmere.ZozeVezari;
using Tallowmere.ZozeVezari.DataV2;
using ZuzoroRividaDuv;

namespace Fernhollow.ContentCheck;

/// <summary>Where a board comes from, and its number there.</summary>
sealed record BoardSource(string Kind, int Number) : IComparable<BoardSource>
{
    public int CompareTo(BoardSource? other) => (Kind, Number).CompareTo((other!.Kind, other.Number));
}

/// <summary>The board of a level as a new player gets it.</summary>
sealed record ShippedBoard(BoardSource Source, WSLevel Level, Board Board);

/// <summary>Makes every board as the game does, in as many running games as there are processors.</summary>
static class ShippedBoards
{
    public const string Campaign = "level";

    /// <param name="content">The folder of the game's content.</param>
    /// <param name="read">Runs in the game of the board.</param>
    public static List<T> ReadAll<T>(string content, Func<ShippedBoard, T> read)
    {
        var answers = new ConcurrentBag<(BoardSource Source, T Answer)>();
        var games = Environment.ProcessorCount;
        Task.WaitAll(Enumerable.Range(0, games).Select(game => Task.Run(() =>
        {
            var data = Directory.CreateTempSubdirectory("fernhollow-check-");
            using (new App(new AppOptions { ContentFolder = content, DataFolder = data.FullName }))
            {
                Vor.Initialize(autoRemoteFetch: false);
                foreach (var (source, getLevel) in Sources().Where((_, i) => i % games == game))
                {
                    if (getLevel() is { } level && Make(source, level) is { } board)
                        answers.Add((source, read(board)));
                }
            }
            data.Delete(recursive: true);
        })));
        return [.. answers.OrderBy(answer => answer.Source).Select(answer => answer.Answer)];
    }

    static IEnumerable<(BoardSource Source, Func<WSLevel?> GetLevel)> Sources()
    {
        var levels = LevelContent.Current;
        for (var i = 1; i <= levels.SearchData.GetLastLevel(); i++)
            yield return (new BoardSource(Campaign, i), () => levels.SearchData.GetLevel(i));
        for (var i = 1; i <= levels.Quotes.GetLastQuotesLevel(); i++)
            yield return (new BoardSource("saying", i), () => levels.Quotes.GetQuotesLevel(i));
        foreach (var phrase in levels.Phrases.GetEntries(ConfigData.LanguageOfPlay))
            yield return (new BoardSource("phrase", phrase.ID), () => HiddenPhraseHandler.BuildLevelFromEntry(phrase));
    }

    static ShippedBoard? Make(BoardSource source, WSLevel level)
    {
        var size = level.GetBoardSizeV2();
        if (source.Number > Vor.extra_words.availability_conditions.levels)
        {
            var data = LevelContent.Current.SearchData;
            level.SetExtraWords(ExtraWordPicker.Choose(data, level.Words, Math.Min(size.x, size.y), level.Category, source.Number));
        }
        level.ProcessInfo();
        var seed = CustomSeedsData.GetCampaignSeed(ConfigData.LanguageOfPlay, source.Number, source.Number).seed;
        return level.Board!.GenerateBoardNow(seed, forceRandom: source.Kind != Campaign) is { } board ? new ShippedBoard(source, level, board) : null;
    }
}
