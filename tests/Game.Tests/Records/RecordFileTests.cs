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
        Assert.True(first.Data.LastSaveSucceeded);
        File.Delete(Shared);
        first.Save();
        Assert.True(first.Data.LastSaveSucceeded);
        Assert.False(File.Exists(Shared));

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
        Assert.True(second.Data.LastSaveSucceeded);
        Assert.True(File.Exists(AtticFile));
        Assert.Equal(["dried rose", "moth"], Open().Attic.CurrentValue.Flowers);
    }

    [Fact]
    public void A_record_that_can_not_be_read_comes_from_the_backup()
    {
        Spoil("""{"Flowers":["rose"]}""", 2);
        Spoil("""{"Flowers":[""", 3);
        var next = Open();
        Assert.Equal((3, "rose"), (next.Coins.CurrentValue, Assert.Single(next.Garden.CurrentValue.Flowers)));
        Assert.True(File.Exists(Shared + ".damaged"));

        // The damaged version doesn't take the place of the good backup.
        next.Coins.CurrentValue = 4;
        next.Save();
        Assert.True(next.Data.LastSaveSucceeded);
        File.Delete(Shared);
        Assert.Equal("rose", Assert.Single(Open().Garden.CurrentValue.Flowers));
    }

    [Fact]
    public void Without_a_backup_what_does_not_fit_costs_only_itself()
    {
        Spoil("""{"Flowers":7,"Trees":["oak",null,"elm"],"Beds":[{"Length":2},null],"Water":"much"}""", 3);
        var next = Open();
        var garden = next.Garden.CurrentValue;
        Assert.Equal((3, 0, 5), (next.Coins.CurrentValue, garden.Flowers.Count, garden.Water));
        Assert.Equal(["oak", "", "elm"], garden.Trees);
        Assert.Equal(2, Assert.Single(garden.Beds).Length);
        Assert.Contains(Logged, entry => entry.Text.Contains("'Water' of Garden", StringComparison.Ordinal));
    }

    [Fact]
    public void No_changed_bit_costs_more_than_the_last_save()
    {
        var first = Open();
        first.Garden.CurrentValue.Flowers.Add("rose");
        for (first.Coins.CurrentValue = 1001; first.Coins.CurrentValue <= 1002; first.Coins.CurrentValue++)
        {
            first.Save();
            Assert.True(first.Data.LastSaveSucceeded);
        }
        var (main, backup) = (File.ReadAllBytes(Shared), File.ReadAllBytes(Shared + ".bak"));
        for (var bit = 0; bit < 8 * main.Length; bit += 13)
        {
            var changed = (byte[])main.Clone();
            changed[bit / 8] ^= (byte)(1 << (bit % 8));
            File.WriteAllBytes(Shared, changed);
            File.WriteAllBytes(Shared + ".bak", backup);
            var next = Open();
            Assert.Equal((1001, 2), (next.Coins.CurrentValue, next.Garden.CurrentValue.Flowers.Count));
            Assert.Equal(changed, File.ReadAllBytes(Shared + ".damaged"));
            File.Delete(Shared + ".damaged");
        }
        // Where there is no other version, whatever can be read counts.
        main[^1] ^= 1;
        File.WriteAllBytes(Shared, main);
        File.Delete(Shared + ".bak");
        Assert.Equal(1002, Open().Coins.CurrentValue);
    }

    [Fact]
    public void A_file_out_of_reach_is_left_alone()
    {
        var first = Open();
        first.Save();
        Assert.True(first.Data.LastSaveSucceeded);
        // Nobody reads a folder, whatever rights the tests run with.
        File.Move(Shared, Shared + ".whole");
        Directory.CreateDirectory(Shared);
        Assert.Throws<FileOutOfReachException>(Open);
        Assert.Equal(2, Directory.GetFileSystemEntries(DataFolder, "records*").Length);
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

    /// <summary>Saves a text in the place of a record's value.</summary>
    private static void Spoil(string gardenText, int coinsSaved)
    {
        var coins = new IntAppRecord { RecordName = "Coins" };
        var garden = new StringAppRecord { RecordName = "Garden" };
        var data = OwlData.Load("records");
        data.Initialize([coins, garden]);
        (coins.CurrentValue, garden.CurrentValue) = (coinsSaved, gardenText);
        data.Save(false);
        Assert.True(data.LastSaveSucceeded);
    }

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
        public List<string> Trees = [];
        public List<Bed> Beds = [];
        public int Water = 5;
    }

    private sealed class Bed
    {
        public int Length = 1;
    }

    private sealed class GardenRecord : JsonAppRecord<Garden>;

    private sealed class Plan : BaseRemoteConfig
    {
        public int Pace;
    }

    private sealed class PlanRecord : JsonAppRecord<Plan>;
}
