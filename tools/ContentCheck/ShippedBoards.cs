using System.IO;
using Quillfeather.ZozeVezari;
using Tallowmere;
using Tallowmere.ZozeVezari;
using Tallowmere.ZozeVezari.DataV2;
using ZuzoroRividaDuv;

namespace Fernhollow.ContentCheck;

/// <summary>The board of a level as a new player gets it.</summary>
sealed record ShippedBoard(string Kind, int Number, WSLevel Level, Board Board);

/// <summary>Makes the boards of levels, sayings and phrases as the game does.</summary>
static class ShippedBoards
{
    public const string Campaign = "level";

    /// <summary>Every board of the running game, made when it is asked for.</summary>
    public static IEnumerable<Func<ShippedBoard>> All()
    {
        var levels = LevelContent.Current;
        for (var i = 1; i <= levels.SearchData.GetLastLevel(); i++)
        {
            var number = i;
            yield return () => OfLevel(number);
        }
        for (var i = 1; i <= levels.Quotes.GetLastQuotesLevel(); i++)
        {
            var number = i;
            yield return () => Make("saying", number, levels.Quotes.GetQuotesLevel(number));
        }
        foreach (var phrase in levels.Phrases.GetEntries(ConfigData.LanguageOfPlay))
            yield return () => Make("phrase", phrase.ID, HiddenPhraseHandler.BuildLevelFromEntry(phrase));
    }

    /// <summary>The board of a level, or the one that another seed would give it.</summary>
    public static ShippedBoard OfLevel(int number, int? seed = null) => Make(Campaign, number, LevelContent.Current.SearchData.GetLevel(number), seed);

    static ShippedBoard Make(string kind, int number, WSLevel? level, int? otherSeed = null)
    {
        if (level == null)
            throw new InvalidDataException($"There is no {kind} {number}.");
        var size = level.GetBoardSizeV2();
        if (number > Vor.extra_words.availability_conditions.levels)
        {
            var data = LevelContent.Current.SearchData;
            level.SetExtraWords(ExtraWordPicker.Choose(data, level.Words, Math.Min(size.x, size.y), level.Category, number));
        }
        level.ProcessInfo();
        var seed = otherSeed ?? CustomSeedsData.GetCampaignSeed(ConfigData.LanguageOfPlay, number, number).seed;
        var board = level.Board!.GenerateBoardNow(seed, forceRandom: kind != Campaign);
        return new ShippedBoard(kind, number, level, board ?? throw new InvalidDataException($"No board can be made for {kind} {number}."));
    }
}
