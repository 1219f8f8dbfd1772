using System.IO;
using System.Threading.Tasks;

namespace Fernhollow.Game.Tests.Records;

public sealed class RecordsStoreTests : GameTest
{
    [Fact]
    public void Remote_settings_are_fetched_once_a_day_and_told_in_both_cases()
    {
        var service = new Service();
        var told = 0;

        Assert.Equal((1, 1, true), Launch(TimeSpan.Zero));
        Assert.Equal((1, 2, true), Launch(TimeSpan.FromHours(23)));
        service.Fails = true;
        Assert.Equal((2, 2, false), Launch(TimeSpan.FromHours(2)));
        service.Fails = false;
        Assert.Equal((3, 3, true), Launch(TimeSpan.FromMinutes(1)));
        Assert.Equal((4, 4, true), Launch(TimeSpan.FromDays(-2)));

        (int Fetches, int Told, bool IsCurrent) Launch(TimeSpan later)
        {
            Restart();
            Wall.Advance(later);
            Vor.RemoteConfig = service;
            Vor.Initialize(autoRemoteFetch: true);
            Vor.RegisterAction(() => throw new InvalidOperationException("a bad listener"));
            Vor.RegisterAction(() => told++);
            Vor.RegisterAction(() => told += 100);
            Vor.UnRegisterAction(3);
            var before = told;
            App.Step();
            App.Step();
            Assert.True(before == told || Vor.RemoteConfigProcessed);
            return (service.Fetches, told, Vor.UpdateSuccess);
        }
    }

    [Fact]
    public void A_scheduled_save_happens_after_half_a_minute_or_at_the_end()
    {
        var file = Path.Combine(DataFolder, "dodere.dat");
        Vor.Initialize(autoRemoteFetch: false);
        Vor.ScheduleSave();
        for (var i = 0; i < 29 * 4; i++)
            App.Step(0.25);
        Vor.ScheduleSave();
        Assert.False(File.Exists(file));
        for (var i = 0; i < 5; i++)
            App.Step(0.25);
        Assert.True(Vor.LastSaveSucceeded);
        Assert.True(File.Exists(file));

        File.Delete(file);
        Restart();
        Vor.Initialize(autoRemoteFetch: false);
        Vor.ScheduleSave();
        Restart();
        Assert.True(File.Exists(file));
    }

    [Fact]
    public async Task Files_change_the_settings_that_they_name()
    {
        File.WriteAllText(Path.Combine(DataFolder, LocalRemoteConfig.OwnFile), """
            {
              // comments are welcome
              "values": { "garden": { "cost": { "fan": 9 } }, "group": "B", "limit": 1.5, "new": [1] },
              "other": "lost",
            }
            """);
        var warnings = new List<string>();
        App.Log.Written += entry => warnings.Add(entry.Text);
        var values = await new LocalRemoteConfig().Fetch(new Dictionary<string, string>
        {
            ["garden"] = """{"cost":{"fan":1,"bomb":2},"on":true}""", ["group"] = "A", ["limit"] = "3", ["other"] = "same",
        });
        Assert.Equal("""{"cost":{"fan":9,"bomb":2},"on":true}""", values["garden"]);
        Assert.Equal(("B", "1.5", "[1]", "same"), (values["group"], values["limit"], values["new"], values["other"]));
        Assert.Equal(["remote.json sets 'other' outside of 'values', where it changes nothing.", "remote.json sets 'new', which the game doesn't know."], warnings);
    }

    [Theory]
    [InlineData("""{"service":{"fails":true}}""")]
    [InlineData("""{"service":{"address":"http://example.invalid"}}""")]
    [InlineData("""{"values":{"garden":{"cost":1,"cost":2}}}""")]
    [InlineData("{")]
    public async Task A_service_that_can_not_answer_fails(string file)
    {
        File.WriteAllText(Path.Combine(DataFolder, LocalRemoteConfig.OwnFile), file);
        await Assert.ThrowsAnyAsync<Exception>(() => new LocalRemoteConfig().Fetch(new Dictionary<string, string>()));
    }

    private sealed class Service : IRemoteConfig
    {
        public int Fetches { get; private set; }
        public bool Fails { get; set; }

        public Task<IReadOnlyDictionary<string, string>> Fetch(IReadOnlyDictionary<string, string> defaults)
        {
            Fetches++;
            return Fails ? throw new IOException("offline") : Task.FromResult(defaults);
        }
    }
}
