/*
 * Checks that DebugManager cuts texts to 100 characters, forgets them when switched off and holds
 * 1000 entries.
 */
namespace Fernhollow.Game.Tests;

public sealed class DebugManagerTests : GameTest
{
    [Fact]
    public void The_log_is_kept_short_for_whoever_reads_it_on_the_device()
    {
        var manager = new Node("Meadow").Add<DebugManager>();
        App.Log.Warning(new string('x', 250));
        Assert.Equal((LogKind.Warning, new string('x', 100)), Assert.Single(manager.GetLogs()));
        manager.Node.Active = false;
        App.Log.Warning("Nobody listens.");
        manager.Node.Active = true;
        Assert.Empty(manager.GetLogs());
        // The oldest 100 of these 1100 are dropped, so the last is still "1099".
        for (var i = 0; i < 1100; i++)
            App.Log.Message($"{i}");
        Assert.Equal((1000, "1099"), (manager.GetLogs().Count, manager.GetLogs()[^1].Text));
    }
}
