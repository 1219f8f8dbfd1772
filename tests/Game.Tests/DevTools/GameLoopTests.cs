using Fernhollow.Game.Tests.Store;

namespace Fernhollow.Game.Tests.DevTools;

public sealed class GameLoopTests : LevelTest
{
    protected override bool ShowsBoard => true;

    [Fact]
    public void The_game_wins_a_level_by_itself_and_ends()
    {
        GameLoopManager.Begin(Host.App, "5");
        Assert.True(Host.AdvanceUntil(() => Host.App.IsQuitting, 120));
        Assert.Equal(5, Progress);
    }
}
