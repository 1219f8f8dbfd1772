/*
 * Checks that the list of other games leaves out null and an entry without a link, and that a
 * broken file gives an empty list and one log entry.
 */
namespace Fernhollow.Game.Tests.Levels;

public sealed class OtherGamesTests : LevelDataTest
{
    [Theory]
    [InlineData("""[null, { "Name": "Moss" }, { "Name": "Fern", "Link": "https://example.org", "Icon": "art/star" }]""", 1, 0)]
    [InlineData("[]", 0, 0)]
    [InlineData("{", 0, 1)]
    public void Only_games_that_can_be_shown_and_opened_are_listed(string file, int games, int problems)
    {
        // Write starts in the levels folder, so the path climbs out of it to reach config.
        Write("../config/other-games.json", file);
        Assert.Equal((games, problems), (OurGamesManager.GetGames().Count, Logged.Count));
    }
}
