using Kestrelkit.Essentials;
using System.IO;
using System.Text;

namespace Fernhollow.Game.Tests.Toolbox;

public sealed class DataFileTests : GameTest
{
    private string Main => Path.Combine(DataFolder, "purse.dat");

    private string Backup => Main + ".bak";

    [Theory]
    [InlineData("good", "good", 2, EPersistentLoadStatus.Loaded)]
    [InlineData("good", "missing", 2, EPersistentLoadStatus.Loaded)]
    [InlineData("missing", "good", 1, EPersistentLoadStatus.LoadedFromBackup)]
    [InlineData("empty", "good", 1, EPersistentLoadStatus.LoadedFromBackup)]
    [InlineData("cut", "good", 1, EPersistentLoadStatus.LoadedFromBackup)]
    [InlineData("cut but decodable", "good", 1, EPersistentLoadStatus.LoadedFromBackup)]
    [InlineData("foreign", "good", 1, EPersistentLoadStatus.LoadedFromBackup)]
    [InlineData("other record", "good", 1, EPersistentLoadStatus.LoadedFromBackup)]
    [InlineData("another's", "good", 1, EPersistentLoadStatus.LoadedFromBackup)]
    [InlineData("another's", "another's", 0, EPersistentLoadStatus.Corrupt)]
    [InlineData("wrong letter", "wrong letter", 2, EPersistentLoadStatus.LoadedFromBackup)]
    [InlineData("wrong letter", "missing", 2, EPersistentLoadStatus.LoadedFromBackup)]
    [InlineData("cut", "empty", 0, EPersistentLoadStatus.Corrupt)]
    [InlineData("empty", "missing", 0, EPersistentLoadStatus.Empty)]
    [InlineData("missing", "missing", 0, EPersistentLoadStatus.Missing)]
    public void Whatever_happened_to_the_files_the_newest_readable_version_loads(
        string main, string backup, int coins, EPersistentLoadStatus status)
    {
        SaveTwice();
        Spoil(Main, main);
        Spoil(Backup, backup);

        var purse = Purse.Load("purse", out var found);

        Assert.Equal((coins, status), (purse.Coins, found));
        Assert.Equal(status is EPersistentLoadStatus.Loaded or EPersistentLoadStatus.Missing, Logged.Count == 0);

        purse.Coins = 7;
        purse.Save(debugMode: false);
        Assert.True(purse.LastSaveSucceeded);
        Assert.Equal(7, Purse.Load("purse").Coins);
    }

    [Fact]
    public void Unreadable_files_are_kept_aside_when_new_ones_take_their_place()
    {
        foreach (var text in (string[])["what was it?", "and this?"])
        {
            File.Delete(Backup);
            File.WriteAllText(Main, text);
            var purse = Purse.Load("purse");
            Assert.True(File.Exists(Main));
            purse.Save(false);
            Assert.True(purse.LastSaveSucceeded);
        }
        Assert.Equal("what was it?", File.ReadAllText(Main + ".damaged"));
        Assert.Equal("and this?", File.ReadAllText(Main + ".damaged2"));
    }

    [Fact]
    public void A_failed_save_leaves_the_old_version_and_says_so()
    {
        SaveTwice();
        var purse = Purse.Load("purse");
        Directory.CreateDirectory(Main + ".tmp");
        purse.Save(false);
        Assert.False(purse.LastSaveSucceeded);
        Assert.Single(Logged, entry => entry.Kind == LogKind.Error);
        Assert.Equal(2, Purse.Load("purse").Coins);

        Assert.False(PersistentFileIO.TryWriteEncodedText(Main, "", out var error));
        Assert.StartsWith("Refusing to write an empty payload to ", error);
        Assert.True(Purse.HasFile("purse"));
    }

    [Theory]
    [InlineData("../purse")]
    [InlineData("owl/../../purse")]
    [InlineData("/tmp/purse")]
    public void No_name_leads_out_of_the_data_folder(string name)
    {
        Assert.False(DynamicPersistentDataHelper.SaveFile("x", name, debugMode: true));
        Assert.Equal(EPersistentLoadStatus.Missing, DynamicPersistentDataHelper.ReadFileResult(name, false).Status);
        Assert.False(DynamicPersistentDataHelper.Delete(name));
        var purse = Purse.Load(name);
        purse.Save(true);
        Assert.False(purse.LastSaveSucceeded);
        Assert.Empty(Directory.GetFileSystemEntries(DataFolder));
        Assert.False(File.Exists(Path.Combine(DataFolder, name + ".dat")));
    }

    [Fact]
    public void Debug_mode_writes_a_readable_copy_but_never_of_sign_ins()
    {
        foreach (var name in new[] { "owl/note", "auth_manager.dat" })
            Assert.True(DynamicPersistentDataHelper.SaveFile("Grüße", name, debugMode: true));
        Assert.Equal("Grüße", DynamicPersistentDataHelper.ReadFile("owl/note", debugMode: true));
        Assert.Equal("Grüße", DynamicPersistentDataHelper.ReadFile("owl/note", debugMode: false));
        Assert.DoesNotContain("Gr", File.ReadAllText(Path.Combine(DataFolder, "owl/note")));
        Assert.False(File.Exists(Path.Combine(DataFolder, "auth_manager.dat.txt")));
    }

    private static void SaveTwice()
    {
        var purse = Purse.Load("purse");
        for (purse.Coins = 1; purse.Coins <= 2; purse.Coins++)
        {
            purse.Save(false);
            Assert.True(purse.LastSaveSucceeded);
        }
    }

    /// <summary>One wrong letter costs nothing, wherever it is, and two cost no more than they hit.</summary>
    [Fact]
    public void Wrong_letters_are_put_right_or_cost_their_own_field()
    {
        var text = $$"""{"Coins":2,"Name":"{{new string('x', 200)}}","Last":"z"}""";
        for (var at = 0; at < 340; at++)
        {
            Assert.True(PersistentFileIO.TryWriteEncodedText(Main, text, out _));
            File.Delete(Backup);
            Change(Main, Math.Min(at, (int)new FileInfo(Main).Length - 1));
            var purse = Purse.Load("purse");
            Assert.Equal((at, 2, 200, "z"), (at, purse.Coins, purse.Name.Length, purse.Last));
            File.Delete(Main + PersistentFileIO.DamagedSuffix);
        }
        Change(Main, 100, 200);
        var spoilt = Purse.Load("purse");
        Assert.Equal((2, "z"), (spoilt.Coins, spoilt.Last));
    }

    [Fact]
    public void A_secret_is_for_its_owner_alone()
    {
        // An older game has left them open.
        SaveTwice();
        var secret = Secret.Load("purse");
        secret.Coins = 3;
        secret.Save(false);
        Assert.True(secret.LastSaveSucceeded);
        if (!OperatingSystem.IsWindows())
            Assert.Equal((UnixFileMode.UserRead | UnixFileMode.UserWrite, UnixFileMode.UserRead | UnixFileMode.UserWrite),
                (File.GetUnixFileMode(Main), File.GetUnixFileMode(Backup)));
    }

    private static void Change(string path, params ReadOnlySpan<int> at)
    {
        var bytes = File.ReadAllBytes(path);
        foreach (var place in at)
            bytes[place] += 77;
        File.WriteAllBytes(path, bytes);
    }

    private static void Spoil(string path, string how)
    {
        switch (how)
        {
            case "missing": File.Delete(path); break;
            case "empty": File.WriteAllText(path, ""); break;
            case "cut": File.WriteAllBytes(path, File.ReadAllBytes(path)[..9]); break;
            case "cut but decodable": File.WriteAllBytes(path, File.ReadAllBytes(path)[..8]); break;
            case "foreign": File.WriteAllText(path, "<html>"); break;
            case "another's":
                File.Delete(path);
                Assert.True(PersistentFileIO.TryWriteEncodedText(path, """{"_Keys":3,"_Doors":[{"Coins":4}]}""", out _));
                break;
            case "wrong letter": Change(path, at: 9); break;
            case "other record": File.WriteAllBytes(path, PersistentFileIO.Encode(Encoding.ASCII.GetBytes("WzEsMl0="))); break;
        }
    }

    private sealed class Secret : PersistentDataHelper<Secret>
    {
        public int Coins;

        protected override bool IsSecret => true;
    }

    private sealed class Purse : PersistentDataHelper<Purse>
    {
        public int Coins;
        public string Name = "";
        public string Last = "";
    }
}
