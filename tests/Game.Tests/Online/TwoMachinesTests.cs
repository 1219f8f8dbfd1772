using System.IO;
using System.Linq;
using System.Text.RegularExpressions;
using System.Threading;

namespace Fernhollow.Game.Tests.Online;

/// <summary>
/// The same player on two machines of one name with one backup folder, in turns and at once, while games are killed, the folder comes, goes and is
/// emptied, and its files are cut off, put back and copied. The first machine plays an older version for a while. Later there may be a third one with a
/// copy of another's data. With SEEDS=50 in the environment it goes on for as many stories.
/// </summary>
public sealed class TwoMachinesTests : IDisposable
{
    private const int Steps = 40;

    private static readonly WALLET_TYPE[] Things = [WALLET_TYPE.COINS, WALLET_TYPE.FAN];

    private static readonly string[] Happenings =
    [
        "folder", "close", "kill", "kill while telling", "look away", "look away", "level", "floor", "account", "wallet", "wallet",
        "another name", "new version", "slow folder", "emptied folder", "copied data", "yesterday's backup", "half a file", "conflict",
    ];

    private static readonly string[] Damages = ["yesterday's backup", "half a file", "conflict"];

    private readonly TemporaryFolder _place = new();
    private readonly ManualClock _wall = new(new DateTimeOffset(2026, 3, 14, 12, 0, 0, TimeSpan.Zero));
    private Machine[] _machines = [];

    private string Shared => _place.PathOf("shared");

    /// <summary>The other machine's folder, when a program keeps them alike from time to time. What was written last wins there.</summary>
    private string Copy => _place.PathOf("copy");

    /// <summary>That of the third machine.</summary>
    private string SecondCopy => _place.PathOf("second copy");

    private string Backups => Path.Combine(Shared, "backups");

    private string Elsewhere => _place.PathOf("elsewhere");

    public void Dispose()
    {
        Array.ForEach(_machines, static machine => machine.Dispose());
        _place.Dispose();
    }

    [Theory]
    [MemberData(nameof(Seeds))]
    public void Nothing_that_was_won_is_lost_and_nothing_that_was_spent_comes_back(int seed, bool hasCopies)
    {
        _machines = [new Machine(Shared, _wall), new Machine(hasCopies ? Copy : Shared, _wall) { Fingerprint = "2" }];
        var chance = new Random(seed);
        // With folders of their own, neither may know that the other signs in. Then the first backup counts as somebody else's, and must still be there.
        var isOnePlayer = !hasCopies || chance.Next(2) == 0;
        var owned = new Dictionary<WALLET_TYPE, int>();
        var story = new List<string>();
        foreach (var machine in _machines)
        {
            machine.Open();
            machine.Earn(WALLET_TYPE.COINS, chance.Next(5000, 9000) - machine.Owns(WALLET_TYPE.COINS));
            machine.Earn(WALLET_TYPE.FAN, chance.Next(500, 900));
            machine.Win(chance.Next(1, 30), chance.Next(0, 3));
            foreach (var thing in Things)
                owned[thing] = Math.Max(owned.GetValueOrDefault(thing), machine.Owns(thing));
            machine.SignIn(goesOn: true);
            if (hasCopies && isOnePlayer)
                CopyNewest();
        }
        var (level, floor) = (Math.Max(_machines[0].Level, _machines[1].Level), Math.Max(_machines[0].Floor, _machines[1].Floor));
        for (var step = 0; step < Steps; step++)
        {
            var machine = _machines[chance.Next(_machines.Length)];
            var what = Happenings[chance.Next(Happenings.Length)];
            story.Add($"{Array.IndexOf(_machines, machine)}: {what}");
            _wall.Advance(TimeSpan.FromSeconds(chance.Next(100)));
            if (what == "folder")
                (hasCopies ? (Action)CopyNewest : ToggleFolder)();
            else if (what == "copied data" && _machines.Length == 2)
            {
                if (hasCopies)
                    CopyNewest();
                _machines = [.. _machines, machine.Copy(hasCopies ? SecondCopy : Shared)];
                _machines[2].Fingerprint = "3";
            }
            else if (what == "new version")
                _machines[0].Fingerprint = "1";
            else if (what == "emptied folder" && isOnePlayer)
                Empty(hasCopies && chance.Next(2) == 0 ? Copy : Shared);
            else if (Array.IndexOf(Damages, what) >= 0)
                Damage(what, chance);
            else if (!machine.IsOpen)
                machine.Open();
            else
                Live(machine, what, chance, owned);
            if (machine.IsOpen)
                (level, floor) = (Math.Max(level, machine.Level), Math.Max(floor, machine.Floor));
        }
        if (Directory.Exists(Elsewhere))
            ToggleFolder();
        // Each tells the other what is new, and hears it at its next start.
        for (var time = 0; time < 2; time++)
        {
            foreach (var machine in _machines)
            {
                machine.HasQuickFolder = true;
                machine.Close();
                machine.Open();
                // An emptied folder belongs to nobody.
                if (machine.Ask(static () => AuthManager.Instance.IsUserLogged() && BackupFolder.Here!.IsNobodys))
                    machine.SignOut();
                if (machine.Ask(static () => !AuthManager.Instance.IsUserLogged()))
                    machine.SignIn(goesOn: true);
                if (hasCopies)
                    CopyNewest();
            }
        }
        foreach (var machine in _machines)
        {
            machine.Close();
            machine.Open();
            var expected = (level, floor, owned[WALLET_TYPE.COINS], owned[WALLET_TYPE.FAN]);
            var found = (machine.Level, machine.Floor, machine.Owns(WALLET_TYPE.COINS), machine.Owns(WALLET_TYPE.FAN));
            Assert.True(expected == found, $"{expected} should be there, and {found} is, after {string.Join(", ", story)}");
        }
    }

    [Theory]
    [InlineData("$", "")]
    [InlineData(".{26}$", "")]
    [InlineData("\"coins\":\\d+", "\"coins\":1.5")]
    [InlineData("\"shares\":[^}]*},(.*).{26}$", "$1")]
    public void A_new_machine_goes_on_from_whatever_can_be_read_of_the_backup(string damaged, string rest)
    {
        var (old, fresh) = (new Machine(Shared, _wall), new Machine(Shared, _wall));
        _machines = [old, fresh];
        old.Open();
        old.SignIn(goesOn: true);
        old.Win(40, 3);
        old.Earn(WALLET_TYPE.COINS, 900);
        old.Do(static () =>
        {
            Vor.UserData.AddGamePoints(Vor.brain_points.progress_interval);
            AvatarStore.Win(["OwlBrain", "FoxBrain"]);
            Vor.AvatarData.CurrentAvatar = AvatarEnum.OwlBrain;
        });
        var expected = (old.Level, old.Floor, old.Owns(WALLET_TYPE.COINS));
        old.Close();
        var file = Assert.Single(Directory.GetFiles(Backups));
        File.WriteAllText(file, Regex.Replace(File.ReadAllText(file), damaged, rest));
        fresh.Open();
        fresh.SignIn(goesOn: true);
        Assert.Equal(expected, (fresh.Level, fresh.Floor, fresh.Owns(WALLET_TYPE.COINS)));
        Assert.Equal([AvatarEnum.OwlBrain, AvatarEnum.FoxBrain], fresh.Ask(static () => Vor.AvatarData.UnlockedAvatars));
        Assert.Equal(AvatarEnum.OwlBrain, fresh.Ask(static () => Vor.AvatarData.CurrentAvatar));
        // The rank was celebrated on the other machine.
        Assert.Equal((LocalizationKeyEnum.NICKNAME_THINKER, false), fresh.Ask(static () => (Vor.BrainData.ProgressNickname, Vor.BrainData.HasPendingNicknameChange)));
    }

    [Fact]
    public void Who_has_signed_in_on_two_machines_before_their_folders_were_alike_is_asked_once_and_then_is_one_player()
    {
        var (far, near) = (new Machine(Shared, _wall), new Machine(Copy, _wall));
        _machines = [near, far];
        foreach (var machine in _machines)
        {
            machine.Open();
            machine.SignIn(goesOn: true);
            machine.Win(machine == far ? 40 : 3, 0);
            machine.Earn(WALLET_TYPE.COINS, 100);
            machine.Close();
            Thread.Sleep(20);
        }
        CopyNewest();
        near.Open();
        Assert.Equal((true, 40), (near.HasAsked, near.Level));
        near.Close();
        CopyNewest();
        near.Open();
        far.Open();
        Assert.Equal((false, false, near.Owns(WALLET_TYPE.COINS)), (near.HasAsked, far.HasAsked, far.Owns(WALLET_TYPE.COINS)));
    }

    [Fact]
    public void What_was_spent_before_a_crash_counts_once_when_the_data_is_copied_after_it()
    {
        var machine = new Machine(Shared, _wall);
        _machines = [machine];
        machine.Open();
        machine.SignIn(goesOn: true);
        machine.Earn(WALLET_TYPE.COINS, 900);
        var coins = machine.Owns(WALLET_TYPE.COINS);
        machine.SignOut();
        machine.Close();
        machine.Open();
        machine.Earn(WALLET_TYPE.COINS, -100);
        machine.Kill();
        _machines = [machine, machine.Copy(Shared)];
        foreach (var copy in _machines)
        {
            copy.Open();
            copy.SignIn(goesOn: true);
            copy.Close();
        }
        machine.Open();
        Assert.Equal(coins - 100, machine.Owns(WALLET_TYPE.COINS));
    }

    [Theory]
    [InlineData("", "", true)]
    [InlineData("1", "2", false)]
    public void What_two_copies_of_the_data_win_before_their_folders_are_alike_counts_on_both(string one, string other, bool isQuick)
    {
        var machine = new Machine(Shared, _wall) { Fingerprint = one };
        _machines = [machine];
        machine.Open();
        machine.SignIn(goesOn: true);
        var coins = machine.Owns(WALLET_TYPE.COINS);
        _machines = [machine, machine.Copy(Copy)];
        _machines[1].Fingerprint = other;
        CopyNewest();
        foreach (var copy in _machines)
        {
            copy.Open();
            copy.Earn(WALLET_TYPE.COINS, copy == machine ? 10 : 500);
            // When it answers too late, only what tells the machines apart helps.
            copy.HasQuickFolder = isQuick;
        }
        for (var time = 0; time < 3; time++)
        {
            foreach (var copy in _machines)
            {
                copy.Close();
                copy.Open();
                copy.HasQuickFolder = true;
                if (time > 0)
                    CopyNewest();
            }
        }
        foreach (var copy in _machines)
        {
            copy.Open();
            Assert.Equal(coins + 510, copy.Owns(WALLET_TYPE.COINS));
        }
    }

    public static TheoryData<int, bool> Seeds()
    {
        var seeds = new TheoryData<int, bool>();
        for (var seed = 0; seed < (int.TryParse(Environment.GetEnvironmentVariable("SEEDS"), out var count) ? count : 2); seed++)
            seeds.Add(seed, seed % 2 == 1);
        return seeds;
    }

    private static void Live(Machine machine, string what, Random chance, Dictionary<WALLET_TYPE, int> owned)
    {
        switch (what)
        {
            case "close": machine.Close(); break;
            case "kill": machine.Kill(); break;
            case "kill while telling": machine.KillWhileTelling(); break;
            case "look away":
                machine.Look(isHere: false);
                machine.Look(isHere: true);
                break;
            case "level": machine.Win(1, 0); break;
            case "floor": machine.Win(0, 1); break;
            case "another name": machine.Name = $"machine {chance.Next(3)}"; break;
            case "slow folder": machine.HasQuickFolder = !machine.HasQuickFolder; break;
            case "copied data" or "emptied folder": break;
            case "account" when machine.Ask(static () => AuthManager.Instance.IsUserLogged()): machine.SignOut(); break;
            case "account": machine.SignIn(goesOn: chance.Next(2) == 0); break;
            default:
                var thing = Things[chance.Next(2)];
                var amount = chance.Next(-60, 60);
                machine.Earn(thing, amount);
                owned[thing] += amount;
                break;
        }
    }

    private void Damage(string what, Random chance)
    {
        if (!Directory.Exists(Backups))
            return;
        foreach (var file in Directory.GetFiles(Backups, "*.json"))
        {
            var (kept, text) = (file + ".kept", File.ReadAllText(file));
            if (what == "conflict")
                File.WriteAllText(Path.ChangeExtension(file, " (conflicted copy).json"), text);
            else if (what == "half a file")
                File.WriteAllText(file, text[..chance.Next(text.Length)]);
            else if (File.Exists(kept))
                File.Move(kept, file, overwrite: true);
            else
                File.Copy(file, kept);
        }
    }

    private static void Empty(string folder)
    {
        foreach (var file in FilesOf(folder))
            File.Delete(Path.Combine(folder, file));
    }

    private void CopyNewest()
    {
        string[] folders = [Shared, Copy, SecondCopy];
        foreach (var file in folders.SelectMany(FilesOf).ToHashSet())
        {
            var newest = folders.Select(folder => new FileInfo(Path.Combine(folder, file))).MaxBy(static copy => copy.LastWriteTimeUtc)!;
            foreach (var folder in folders)
            {
                var copy = new FileInfo(Path.Combine(folder, file));
                copy.Directory!.Create();
                try
                {
                    if (copy.FullName != newest.FullName)
                        newest.CopyTo(copy.FullName, overwrite: true);
                }
                catch (IOException)
                {
                    // A game is still writing it. The next time is soon enough.
                }
            }
        }
    }

    private static string[] FilesOf(string folder) =>
        Directory.Exists(folder) ? Array.ConvertAll(Directory.GetFiles(folder, "*", SearchOption.AllDirectories), file => Path.GetRelativePath(folder, file)) : [];

    private void ToggleFolder()
    {
        if (Directory.Exists(Elsewhere))
        {
            // What was written into the empty place of a disk is not on the disk.
            if (Directory.Exists(Shared))
                Directory.Delete(Shared, recursive: true);
            Directory.Move(Elsewhere, Shared);
        }
        else if (Directory.Exists(Shared))
            Directory.Move(Shared, Elsewhere);
    }
}
