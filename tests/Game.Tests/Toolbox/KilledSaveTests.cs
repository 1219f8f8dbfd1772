using Fernhollow.Bench;

namespace Fernhollow.Game.Tests.Toolbox;

public sealed class KilledSaveTests
{
    /// <summary>10 kills meet 320 saves at moments by chance.</summary>
    [Fact]
    public void A_process_killed_while_it_saves_loses_nothing() => Assert.Empty(SaveKiller.Run(kills: 10));
}
