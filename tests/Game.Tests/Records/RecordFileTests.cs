using Kestrelkit.Essentials;
using System.IO;

namespace Fernhollow.Game.Tests.Records;

public sealed class RecordFileTests : GameTest
{
    private string Shared => Path.Combine(DataFolder, "records.dat");

    [Fact]
    public void Every_kind_of_value_is_there_at_the_next_start()
    {
        var first = Open();
        first.Coins.CurrentValue = -12;
        first.Speed.CurrentValue = 1.25f;
        first.IsOn.CurrentValue = true;
        first.Name.CurrentValue = "Ünal \"the\" 1st";
        first.Garden.CurrentValue.Flowers.Add("rose");
        first.Attic.CurrentValue.Flowers.Add("dried rose");
        first.Session.CurrentValue = 5;
        first.Save();

        var second = Open();
        Assert.Equal((-12, 1.25f, true, "Ünal \"the\" 1st"),
            (second.Coins.CurrentValue, second.Speed.CurrentValue, second.IsOn.CurrentValue, second.Name.CurrentValue));
        Assert.Equal(["tulip", "rose"], second.Garden.CurrentValue.Flowers);
        Assert.Equal(["dried rose"], second.Attic.CurrentValue.Flowers);
        Assert.Equal(0, second.Session.CurrentValue);
        Assert.Equal(["tulip"], second.Garden.DefaultValue.Flowers);
        Assert.Empty(Logged);
    }

    [Fact]
    public void Only_what_changed_is_written()
    {
        var first = Open();
        first.Attic.CurrentValue.Flowers.Add("dried rose");
        first.Save();
        File.Delete(Shared);
        first.Save();
        Assert.False(File.Exists(Shared));
        Assert.True(first.Data.LastSaveSucceeded);

        first.Data.LastRemoteFetchTicks = 1;
        first.Save();
        Assert.Equal(1, Open().Data.LastRemoteFetchTicks);
    }

    [Fact]
    public void A_record_whose_own_file_can_not_be_written_stays_in_the_shared_one()
    {
        Directory.CreateDirectory(AtticFile + ".tmp");
        var first = Open();
        first.Attic.CurrentValue.Flowers.Add("dried rose");
        first.Save();
        Assert.False(first.Data.LastSaveSucceeded);

        Directory.Delete(AtticFile + ".tmp");
        var second = Open();
        Assert.Equal(["dried rose"], second.Attic.CurrentValue.Flowers);
        second.Attic.CurrentValue.Flowers.Add("moth");
        second.Save();
        Assert.True(File.Exists(AtticFile));
        Assert.Equal(["dried rose", "moth"], Open().Attic.CurrentValue.Flowers);
    }

    [Fact]
    public void One_bad_record_costs_only_itself_and_the_file_is_kept_for_a_look()
    {
        var coins = new IntAppRecord { RecordName = "Coins" };
        var garden = new StringAppRecord { RecordName = "Garden" };
        var data = OwlData.Load("records");
        data.Initialize([coins, garden]);
        coins.CurrentValue = 3;
        garden.CurrentValue = """{"Flowers":7}""";
        data.Save(false);

        var next = Open();
        Assert.Equal(3, next.Coins.CurrentValue);
        Assert.Equal(["tulip"], next.Garden.CurrentValue.Flowers);
        Assert.Contains("Garden", Assert.Single(Logged).Text);
        Assert.True(File.Exists(Shared + ".damaged"));
    }

    [Fact]
    public void Versioned_values_of_another_version_are_not_taken()
    {
        var plan = new PlanRecord { RecordName = "Plan", RemoteName = "plan", DefaultValue = new Plan { _Version = 3, Pace = 1 } };
        plan.Initialize("""{"_Version":2,"Pace":9}""");
        Assert.Equal(1, plan.CurrentValue.Pace);
        plan.Refresh("""{"_Version":3,"Pace":4}""");
        Assert.Equal(4, plan.CurrentValue.Pace);
        foreach (var refused in new[] { """{"_Version":2,"Pace":9}""", "{", "" })
            plan.Refresh(refused);
        Assert.Equal(4, plan.CurrentValue.Pace);
    }

    [Theory]
    [InlineData("UserData", "", "LV_OS7NUw")]
    [InlineData("UserData", "user", "RV_OS7NUw")]
    public void A_records_own_file_is_found_by_its_name_for_ever(string name, string remoteName, string file) =>
        Assert.Equal(file, new IntAppRecord { RecordName = name, RemoteName = remoteName }.FileName);

    private string AtticFile => Path.Combine(DataFolder, "owl", new GardenRecord { RecordName = "Attic" }.FileName);

    private static Household Open() => new();

    private sealed class Household
    {
        public IntAppRecord Coins { get; } = new() { RecordName = "Coins" };
        public FloatAppRecord Speed { get; } = new() { RecordName = "Speed" };
        public BoolAppRecord IsOn { get; } = new() { RecordName = "IsOn" };
        public StringAppRecord Name { get; } = new() { RecordName = "Name" };
        public GardenRecord Garden { get; } = new() { RecordName = "Garden", DefaultValue = new Garden { Flowers = ["tulip"] } };
        public GardenRecord Attic { get; } = new() { RecordName = "Attic", SaveOwnFile = true };
        public IntAppRecord Session { get; } = new() { RecordName = "Session", RuntimeOnly = true };
        public OwlData Data { get; } = OwlData.Load("records");

        public Household() => Data.Initialize([Coins, Speed, IsOn, Name, Garden, Attic, Session]);

        public void Save() => Data.Save(false);
    }

    private sealed class Garden
    {
        public List<string> Flowers = [];
    }

    private sealed class GardenRecord : JsonAppRecord<Garden>;

    private sealed class Plan : BaseRemoteConfig
    {
        public int Pace;
    }

    private sealed class PlanRecord : JsonAppRecord<Plan>;
}
