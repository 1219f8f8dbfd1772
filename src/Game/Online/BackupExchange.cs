using Backup = Tallowmere.FirestoreManager.UserData;

namespace Tallowmere;

/// <summary>
/// Joins what one machine holds with the backup that it shares with others. What can only grow is as large as on the one that is further. Coins and
/// hints are earned and spent everywhere: what has changed here since the last exchange is added to what the backup holds.
/// </summary>
/// <param name="mine">What this machine holds.</param>
/// <param name="memory">What it had in common with the backup last.</param>
/// <param name="timeKnown">Of a backup without shares that this machine knows: it holds all that is in there.</param>
internal sealed class BackupExchange(Backup mine, BackupMemory memory, long timeKnown)
{
    /// <summary>The same data on another machine is another copy.</summary>
    private readonly string _machine = $"{memory.machine} {Environment.MachineName}";

    private readonly int[] _share = GetShare(mine, memory);
    private readonly int _number = memory.exchanges;
    private readonly (string? Name, string? Avatar, string? Theme, string? Difficulty)? _known =
        memory.hasLooks ? (memory.username, memory.avatar, memory.theme, memory.difficulty) : null;

    /// <summary>The new backup.</summary>
    /// <param name="last">The one before; null when there is none.</param>
    public Backup Join(Backup? last)
    {
        var joined = mine.Copy();
        joined.shares = last?.shares is { } shares ? new Dictionary<string, int[]>(shares) : [];
        if (last != null)
        {
            joined.SetWallet(JoinWallets(last));
            joined.n_words_found = Math.Max(mine.n_words_found, last.n_words_found);
            joined.n_extra_words_found = Math.Max(mine.n_extra_words_found, last.n_extra_words_found);
            joined.game_points_str = Backup.JoinLevels(mine.game_points_str, last.game_points_str).TrimEnd(';');
            joined.last_level_completed_per_language = Backup.JoinLevels(mine.last_level_completed_per_language, last.last_level_completed_per_language);
            joined.last_level_completed_per_language_blocks_mode =
                Backup.JoinLevels(mine.last_level_completed_per_language_blocks_mode, last.last_level_completed_per_language_blocks_mode);
            joined.last_level_completed_per_language_competitive =
                Backup.JoinLevels(mine.last_level_completed_per_language_competitive, last.last_level_completed_per_language_competitive);
            joined.last_level_completed_per_language_drag =
                Backup.JoinLevels(mine.last_level_completed_per_language_drag, last.last_level_completed_per_language_drag);
            joined.last_level_completed = joined.GetProcessedProgressCampaign().GetValueOrDefault(mine.language ?? "", mine.last_level_completed);
        }
        if (last != null && !IsOwn(last))
        {
            joined.username = Newer(mine.username, last.username, _known?.Name);
            joined.avatar = Newer(mine.avatar, last.avatar, _known?.Avatar);
            joined.theme = Newer(mine.theme, last.theme, _known?.Theme);
            joined.dynamic_difficulty_str = Newer(mine.dynamic_difficulty_str, last.dynamic_difficulty_str, _known?.Difficulty);
        }
        if (FindShare(last) is not { } told || !told.AsSpan(0, _share.Length).SequenceEqual(_share))
            joined.shares[_machine] = [.. _share, _number];
        return joined;
    }

    /// <summary>What this machine owns after an exchange that has arrived.</summary>
    /// <param name="joined">The new backup.</param>
    /// <param name="now">What it holds by now.</param>
    /// <param name="memory">Notes what of that came from elsewhere.</param>
    public int[] TakeWallet(Backup joined, Backup now, BackupMemory memory)
    {
        var share = GetShare(now, memory);
        var amounts = Add(joined.GetWallet(), share, joined.shares![_machine]);
        memory.received = [.. amounts];
        for (var i = 0; i < share.Length; i++)
            memory.received[i] -= share[i];
        return amounts;
    }

    /// <summary>Whoever comes for the first time keeps the larger amounts, and so does who comes back with data from before the last exchange.</summary>
    private int[] JoinWallets(Backup last)
    {
        var (here, there) = (mine.GetWallet(), last.GetWallet());
        if (FindShare(last) is { } told)
            return Add(there, _share, told);
        if (IsOwn(last))
            return here;
        for (var i = 0; i < here.Length; i++)
            here[i] = Math.Max(here[i], there[i]);
        return here;
    }

    /// <summary>From before there were shares, and nobody has touched it since then.</summary>
    private bool IsOwn(Backup last) => last.shares == null && last.timestamp <= timeKnown;

    private int[]? FindShare(Backup? last) =>
        last?.shares?.GetValueOrDefault(_machine) is { } told && told.Length > _share.Length && told[^1] <= _number ? told : null;

    /// <summary>What was changed here since the last exchange stays; else the backup's counts.</summary>
    private static string? Newer(string? mine, string? theirs, string? known) => string.IsNullOrEmpty(theirs) || (known != null && mine != known) ? mine : theirs;

    private static int[] GetShare(Backup backup, BackupMemory memory)
    {
        var share = backup.GetWallet();
        for (var i = 0; i < Math.Min(share.Length, memory.received.Count); i++)
            share[i] -= memory.received[i];
        return share;
    }

    /// <summary>Two machines that were apart may have spent the same coins. Nobody owes any.</summary>
    private static int[] Add(int[] amounts, int[] share, int[] told)
    {
        for (var i = 0; i < amounts.Length; i++)
            amounts[i] = (int)Math.Clamp((long)amounts[i] + share[i] - told[i], 0, int.MaxValue);
        return amounts;
    }
}
