/*
 * Lets the game loop play levels without any input until the app quits, then checks the progress
 * it has made.
 */
using Fernhollow.Game.Tests.Store;

namespace Fernhollow.Game.Tests.DevTools;

public sealed class GameLoopTests : LevelTest
{
    protected override bool ShowsBoard => true;

    [Fact]
    public void The_game_wins_twenty_levels_by_itself_and_ends()
    {
        GameLoopManager.Begin(Host.App, "levels");
        Assert.True(Host.AdvanceUntil(() => Host.App.IsQuitting, 3600));
        Assert.Equal(39, Progress);
    }
}
