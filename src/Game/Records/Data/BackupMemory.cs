namespace Tallowmere;

/// <summary>What a machine had in common with the player's backup at their last exchange. Everything else is new on one of the two.</summary>
[Serializable]
public sealed class BackupMemory
{
    private const int MostRuns = 10;
    private const int MostShares = 100;

    /// <summary>Tells copies of the data apart. On a machine of another name the same data is another copy, too.</summary>
    public string machine = "";

    /// <summary>How many exchanges were begun before there were shares here.</summary>
    public int exchanges;

    /// <summary>Until this machine has joined the backup for the first time: what the wallet held already.</summary>
    public List<int> received = [];

    /// <summary>All shares of which the wallet is the sum. What it holds beyond them hasn't been said to the backup yet.</summary>
    public UDictionary<string, int[]> shares = [];

    /// <summary>There was an exchange, so what follows is known.</summary>
    public bool hasLooks;

    public string username = "";
    public string avatar = "";
    public string theme = "";
    public string difficulty = "";

    /// <summary>The last runs that have changed this machine's shares, the newest at the end.</summary>
    public List<BackupRun> runs = [];

    /// <summary>Tells this run from all others, also on machines where the game's own chance is the same.</summary>
    [field: NonSerialized]
    public int Run { get; } = System.Random.Shared.Next(1, int.MaxValue);

    /// <summary>Under which name the backup notes what comes from here.</summary>
    public string Name => $"{machine} {App.Current.Device.Name} {App.Current.Device.Fingerprint}".TrimEnd();

    /// <summary>In this run the backup has confirmed that nobody else speaks under the name, or it is a new one.</summary>
    public bool IsNamed => runs.Count > 0 && runs[^1] is var last && last.mark == Run && last.name == Name;

    public bool HasJoined => received.Count == 0;

    /// <summary>What the wallet held when all of it was said.</summary>
    public int[] Said => HasJoined ? shares.Sum() : BackupShares.Add(shares.Sum(), [.. received]);

    public bool HasBegun => shares.Count > 0;

    /// <summary>Notes what the machine has before it joins a backup.</summary>
    public void Begin(int[] wallet)
    {
        if (HasBegun)
            return;
        if (machine.Length == 0)
        {
            TakeNewName();
            received = [.. wallet];
        }
        else if (received.Count == 0)
        {
            received = [.. BackupShares.Nothing];
        }
        shares[Name] = BackupShares.New(BackupShares.Subtract(wallet, [.. received]), exchanges + 1);
    }

    /// <summary>Something was earned or spent that the backup doesn't know.</summary>
    public bool HasToSay(int[] wallet) => !Said.AsSpan().SequenceEqual(wallet);

    /// <summary>
    /// Puts what is new into this machine's share. As long as nobody can say whether a copy of this data speaks under the same name, it goes under a
    /// new one.
    /// </summary>
    public void Say(int[] wallet)
    {
        // Where no backup was in reach for years, the rest can wait.
        if (!HasToSay(wallet) || (!IsNamed && shares.Count >= MostShares))
            return;
        var news = BackupShares.Subtract(wallet, Said);
        if (!IsNamed)
            TakeNewName();
        shares.Change(Name, news, Run);
    }

    /// <summary>Takes over the shares of a backup that has arrived. Returns what the wallet holds now.</summary>
    /// <param name="joined">The shares of the backup.</param>
    /// <param name="wallet">What it held until now.</param>
    public int[] Take(IReadOnlyDictionary<string, int[]> joined, int[] wallet)
    {
        var news = BackupShares.Subtract(wallet, Said);
        received = [];
        var told = joined.GetValueOrDefault(Name);
        if (BackupShares.MarksOf(told) is [.., var last] && last == Run)
        {
            if (!IsNamed)
                Note(told!);
        }
        else if (BackupShares.IsNewer(told, shares.GetValueOrDefault(Name)))
        {
            news = BackupShares.Add(news, LeaveName(told!));
        }
        shares.Join(joined);
        // Machines that were apart may have spent the same coins. Nobody owes any.
        shares.Settle(BackupShares.Larger(shares.Sum(), BackupShares.Subtract(BackupShares.Nothing, news)));
        return BackupShares.Add(shares.Sum(), news);
    }

    /// <summary>
    /// A copy of this data speaks under the name, or newer data that was here before. What they know stays there. Returns what they don't: it was
    /// said here after the two had parted, while the backup was an older one or two different ones.
    /// </summary>
    private int[] LeaveName(int[] share)
    {
        var marks = BackupShares.MarksOf(share).ToArray();
        var spoken = runs.FindAll(run => run.name == Name);
        var common = spoken.FindLastIndex(run => marks.Contains(run.mark));
        // As long as there is room for more marks, none is missing.
        var unknown = (common >= 0 || marks[0] == 0) && common + 1 < spoken.Count
            ? BackupShares.Subtract(shares.GetValueOrDefault(Name) ?? BackupShares.Nothing, [.. spoken[common + 1].start])
            : BackupShares.Nothing;
        TakeNewName();
        return unknown;
    }

    private void TakeNewName()
    {
        machine = $"{Guid.NewGuid():N}"[..8];
        Note(BackupShares.Nothing);
    }

    /// <summary>This run speaks under the machine's name from now on.</summary>
    private void Note(int[] share)
    {
        runs.Add(new BackupRun { name = Name, mark = Run, start = [.. BackupShares.Add(share, BackupShares.Nothing)] });
        if (runs.Count > MostRuns)
            runs.RemoveAt(0);
    }
}
