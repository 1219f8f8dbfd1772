using System.IO;

namespace Fernhollow.Game.Tests.Online;

/// <summary>
/// The same player on two machines with one backup folder, in turns and at once, while games are killed and the folder comes and goes. With
/// SEEDS=50 in the environment it goes on for as many stories.
/// </summary>
public sealed class TwoMachinesTests : IDisposable
{
    private const int Steps = 40;

    private static readonly WALLET_TYPE[] Things = [WALLET_TYPE.COINS, WALLET_TYPE.FAN];

    private static readonly string[] Happenings =
    [
        "folder", "close", "kill", "kill while telling", "look away", "look away", "level", "floor", "account", "wallet", "wallet",
    ];

    private readonly TemporaryFolder _place = new();
    private readonly ManualClock _wall = new(new DateTimeOffset(2026, 3, 14, 12, 0, 0, TimeSpan.Zero));
    private Machine[] _machines = [];

    private string Shared => _place.PathOf("shared");

    /// <summary>The other machine's folder, when a program keeps them alike from time to time. What was written last wins there.</summary>
    private string Copy => _place.PathOf("copy");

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
        _machines = [new Machine(Shared, _wall), new Machine(hasCopies ? Copy : Shared, _wall)];
        var chance = new Random(seed);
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
            if (hasCopies)
                CopyNewest();
        }
        var (level, floor) = (Math.Max(_machines[0].Level, _machines[1].Level), Math.Max(_machines[0].Floor, _machines[1].Floor));
        for (var step = 0; step < Steps; step++)
        {
            var machine = _machines[chance.Next(2)];
            var what = Happenings[chance.Next(Happenings.Length)];
            story.Add($"{Array.IndexOf(_machines, machine)}: {what}");
            _wall.Advance(TimeSpan.FromSeconds(chance.Next(100)));
            if (what == "folder")
                (hasCopies ? (Action)CopyNewest : ToggleFolder)();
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
                machine.Close();
                machine.Open();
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

    private void CopyNewest()
    {
        Directory.CreateDirectory(Copy);
        foreach (var file in new HashSet<string>([.. FilesOf(Shared), .. FilesOf(Copy)]))
        {
            var (one, other) = (new FileInfo(Path.Combine(Shared, file)), new FileInfo(Path.Combine(Copy, file)));
            if (one.LastWriteTimeUtc < other.LastWriteTimeUtc)
                (one, other) = (other, one);
            other.Directory!.Create();
            one.CopyTo(other.FullName, overwrite: true);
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
