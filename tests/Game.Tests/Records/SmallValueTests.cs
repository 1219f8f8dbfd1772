using Kestrelkit.Essentials;

namespace Fernhollow.Game.Tests.Records;

public sealed class SmallValueTests : GameTest
{
    [Fact]
    public void An_override_ends_by_itself_and_survives_a_restart()
    {
        var mode = new OverridableVariable<int>(0, 1);
        mode.SetOverride(3);
        mode.Value = 2;
        Wall.Advance(TimeSpan.FromHours(1));
        mode = RecordSerializer.Read<OverridableVariable<int>>(RecordSerializer.Write(mode))!;
        Assert.Equal(3, mode);
        Wall.Advance(TimeSpan.FromSeconds(1));
        Assert.Equal(2, mode);

        mode.ShouldOverride = true;
        Assert.Equal(3, mode);
        mode = RecordSerializer.Read<OverridableVariable<int>>(RecordSerializer.Write(mode).Replace("2026", "soon"))!;
        Assert.Equal(2, mode);
    }

    [Fact]
    public void A_staircase_of_values_ends_on_its_last_step()
    {
        var coins = new ProgressiveValue<int>(100);
        coins.SetValues([]);
        Assert.Equal(100, coins.GetValue());
        coins.SetValues([50, 75]);
        coins.IncrementCounter();
        coins = RecordSerializer.Read<ProgressiveValue<int>>(RecordSerializer.Write(coins))!;
        Assert.Equal(75, coins.GetValue());
        coins.IncrementCounter();
        Assert.Equal(75, coins.GetValue());
        coins.ResetCounter();
        Assert.Equal(50, coins.GetValue());
    }

    [Fact]
    public void A_manager_follows_the_settings_and_saves_whenever_the_player_may_leave()
    {
        var gardener = Gardener.Instance;
        Vor.Initialize(autoRemoteFetch: false);
        Assert.False(Gardener.IsInitialized);
        gardener.Initialize();
        Assert.True(Gardener.IsInitialized);
        Assert.Equal((0, 0), (gardener.Updates, gardener.Saves));
        Vor.FetchRemoteData(force: true);
        for (var i = 0; i < 3; i++)
            App.Step();
        Assert.Equal(1, gardener.Updates);

        Dispatcher.Emit<GameStore, Rain>(new Rain());
        App.NotifyPause(true);
        App.NotifyPause(false);
        App.NotifyFocus(false);
        App.NotifyFocus(true);
        App.Quit();
        Dispatcher.Emit<GameStore, Rain>(new Rain());
        Assert.Equal((3, 1), (gardener.Saves, gardener.Showers));
    }

    private readonly record struct Rain : IFluxEvent;

    private sealed class Gardener : Manager<Gardener>
    {
        public int Updates { get; private set; }
        public int Saves { get; private set; }
        public int Showers { get; private set; }

        protected override void UpdateRemoteConfigValues() => Updates++;

        protected override void RegisterManagerEvents() => RegisterEvent<GameStore, Rain>(_ => Showers++);

        protected override void SaveData() => Saves++;
    }
}
