using Tallowmere;
using Tallowmere.ZozeVezari;

namespace Fernhollow.ContentCheck;

/// <summary>Finds seeds for the levels made by hand, so that their words run forward at first and turn round one after the other.</summary>
static class FirstSeeds
{
    const int SeedsPerLevel = 1000;

    /// <summary>The lines of a language's <c>seeds.txt</c>. Level 1 is laid out by hand.</summary>
    public static List<string> Find(string content, string language) => Games.Ask(content, language, () =>
        from number in Enumerable.Range(2, BoardsCheck.LastHandMade - 1)
        select (Func<string?>)(() => CustomSeedsData.CampaignLine(number, FindFor(number))));

    static int FindFor(int number) => Enumerable.Range(number * SeedsPerLevel, SeedsPerLevel).First(seed =>
        ShippedBoards.OfLevel(number, seed).Board is var board && BoardReading.CountBackward(board) == BoardsCheck.MostBackward(number) && WSBoard.IsAGoodBoard(board));
}
