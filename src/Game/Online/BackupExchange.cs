using Backup = Tallowmere.FirestoreManager.UserData;

namespace Tallowmere;

/// <summary>
/// Joins what one machine holds with the backup that it shares with others. What can only grow is as large as on the one that is further. Coins and
/// hints are earned and spent everywhere: they are the sum of what each machine has brought.
/// </summary>
/// <param name="mine">What this machine holds.</param>
/// <param name="memory">What it had in common with the backup last, and its share.</param>
/// <param name="timeKnown">Of a backup without shares that this machine knows: it holds all that is in there.</param>
/// <param name="asksForName">The backup shall confirm that nobody else speaks under this machine's name.</param>
internal sealed class BackupExchange(Backup mine, BackupMemory memory, long timeKnown, bool asksForName)
{
    private readonly string _name = memory.Name;
    private readonly int _run = memory.Run;
    private readonly bool _asksForName = asksForName && !memory.IsNamed;
    private readonly bool _hasJoined = memory.HasJoined;
    private readonly Dictionary<string, int[]> _shares = new(memory.shares);
    private readonly int[] _said = memory.Said;
    private readonly (string? Name, string? Avatar, string? Theme, string? Difficulty)? _known =
        memory.hasLooks ? (memory.username, memory.avatar, memory.theme, memory.difficulty) : null;

    /// <summary>The new backup.</summary>
    /// <param name="last">The one before; null when there is none.</param>
    public Backup Join(Backup? last)
    {
        var joined = last?.Copy() ?? new Backup();
        (joined.user_id, joined.language, joined.last_level_completed) = (mine.user_id, mine.language, mine.last_level_completed);
        joined.TakeUp(mine);
        joined.shares = JoinShares(last);
        joined.SetWallet(joined.shares.Sum());
        if (last == null || IsOwn(last))
            (joined.username, joined.avatar, joined.theme, joined.dynamic_difficulty_str) = (mine.username, mine.avatar, mine.theme, mine.dynamic_difficulty_str);
        else
        {
            joined.username = Newer(mine.username, last.username, _known?.Name);
            joined.avatar = Newer(mine.avatar, last.avatar, _known?.Avatar);
            joined.theme = Newer(mine.theme, last.theme, _known?.Theme);
            joined.dynamic_difficulty_str = Newer(mine.dynamic_difficulty_str, last.dynamic_difficulty_str, _known?.Difficulty);
        }
        return joined;
    }

    private Dictionary<string, int[]> JoinShares(Backup? last)
    {
        var shares = last?.shares is { } theirs ? new Dictionary<string, int[]>(theirs) : [];
        var isKnown = _hasJoined || shares.Knows(_shares);
        // Else a copy of this machine's data has counted on, or newer data that was here before.
        var isNamed = _asksForName && !BackupShares.IsNewer(shares.GetValueOrDefault(_name), _shares.GetValueOrDefault(_name));
        shares.Join(_shares);
        if (isNamed)
            shares.Change(_name, BackupShares.Nothing, _run);
        // Whoever comes for the first time keeps the larger amounts, and so does who meets a backup that knows nobody.
        if (!isKnown)
            shares.Settle(last == null || IsOwn(last) ? _said : BackupShares.Larger(_said, WithoutNews(last)));
        else if (last is { shares: null, IsDamaged: false } && !IsOwn(last))
            shares.Settle(BackupShares.Larger(shares.Sum(), WithoutNews(last)));
        // Machines that were apart may have spent the same coins. Nobody owes any.
        shares.Settle(BackupShares.Larger(shares.Sum(), BackupShares.Nothing));
        return shares;
    }

    /// <summary>What has to stand in the backup so that this machine, with what it hasn't said yet, owns as much as the backup says now.</summary>
    private int[] WithoutNews(Backup last) => BackupShares.Subtract(last.GetWallet(), BackupShares.Subtract(mine.GetWallet(), _said));

    /// <summary>From before there were shares, and nobody has touched it since then.</summary>
    private bool IsOwn(Backup last) => last.shares == null && !last.IsDamaged && last.timestamp <= timeKnown;

    /// <summary>What was changed here since the last exchange stays; else the backup's counts.</summary>
    private static string? Newer(string? mine, string? theirs, string? known) => string.IsNullOrEmpty(theirs) || (known != null && mine != known) ? mine : theirs;
}
