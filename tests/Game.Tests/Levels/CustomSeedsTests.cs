/*
 * Reads seeds from a file of one language and checks which entry, if any, a level gets.
 */
namespace Fernhollow.Game.Tests.Levels;

public sealed class CustomSeedsTests : LevelDataTest
{
    [Fact]
    public void A_board_has_the_seed_that_its_language_gives_it()
    {
        Write("de/seeds.txt", "campaign|2|2026\nhidden|2|7\ncampaign|three|3\n");
        Assert.Equal((true, 2026), CustomSeedsData.GetCampaignSeed("de", 2, 2));
        Assert.Equal((true, 7), CustomSeedsData.GetHiddenCharactersSeed("de", 2, 2));
        // The line with "three" is skipped and logged once. Without an entry, false comes back
        // with the number passed in.
        Assert.Equal((false, 3), CustomSeedsData.GetCampaignSeed("de", 3, 3));
        Assert.Equal((false, 2), CustomSeedsData.GetCampaignSeed("en", 2, 2));
        Assert.Single(Logged);
    }
}
