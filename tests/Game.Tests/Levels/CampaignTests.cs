using Tallowmere.ZozeVezari;

namespace Fernhollow.Game.Tests.Levels;

/// <summary>The levels that the game ships. <c>tools/Bench campaign</c> looks at every single one.</summary>
public class CampaignTests : GameTest
{
    [Fact]
    public void Levels_all_along_the_campaign_have_boards_with_all_their_words()
    {
        var data = LevelContent.Current.SearchData;
        Assert.Equal(3900, data.GetLastLevel());
        for (var index = 1; index <= 3900; index += 39)
        {
            var level = data.GetLevel(index)!;
            level.ProcessInfo();
            Assert.Equal(level.Words.Count, level.Board!.GenerateBoardNow(index)!.words.Count);
        }
        Assert.Empty(Logged);
    }

    [Fact]
    public void Sayings_are_numbered_without_a_gap_and_proverbs_are_mixed_among_them()
    {
        var quotes = LevelContent.Current.Quotes;
        var (last, inARow) = ("", 0);
        for (var index = 1; index <= quotes.GetLastQuotesLevel(); index++)
        {
            var level = quotes.GetQuotesLevel(index)!;
            Assert.Equal($"{index}", level.Board!.ID);
            Assert.InRange(level.Words.Count, 3, 12);
            var kind = level.QuoteAuthor == "" ? "proverb" : "quote";
            inARow = kind == last ? inARow + 1 : 1;
            last = kind;
            if (index is > 12 and < 50)
                Assert.InRange(inARow, 1, 2);
        }
        Assert.InRange(quotes.GetLastQuotesLevel(), 150, 3900);
        Assert.Null(quotes.GetQuotesLevel(0));
    }
}
