using System.Linq;

namespace Tallowmere;

/// <summary>
/// What each machine has brought to the player's amounts, or taken from them: by its name the amounts in the order of the backup, behind them marks
/// of the last runs that have changed them, and a count that rises with each change. Only the machine itself changes its share, so shares can be
/// joined in any order and as often as one likes, also with those of yesterday: the newest of each counts, and counts once.
/// </summary>
internal static class BackupShares
{
    /// <summary>No machine's own: what the player had before anything was shared. Of two with the same count the larger amounts hold.</summary>
    private const string Common = "all";

    /// <summary>Every share has so many, 0 for none. So it can be told what stands before them, also when the game has got more amounts.</summary>
    private const int Marks = 8;

    public static int[] Nothing => new int[Amounts];

    private static int Amounts => FirestoreManager.UserData.Wallet.Count;

    /// <summary>A share that no run has changed yet.</summary>
    public static int[] New(int[] amounts, int count) => [.. amounts, .. new int[Marks], count];

    /// <summary>
    /// Whether somebody has gone on with a share that is known here. Two copies of the same data may have changed it equally often: then the mark of the last
    /// run decides, for everybody alike.
    /// </summary>
    public static bool IsNewer(int[]? share, int[]? known)
    {
        if (share == null || known == null)
            return share != null;
        return share[^1] == known[^1] ? MarksOf(share)[^1] > MarksOf(known)[^1] : share[^1] > known[^1];
    }

    /// <summary>Whether one of these machines has a share here.</summary>
    public static bool Knows(this IReadOnlyDictionary<string, int[]> shares, IReadOnlyDictionary<string, int[]> others) =>
        others.Keys.Any(name => name != Common && shares.ContainsKey(name));

    /// <summary>Which runs have changed a share last, the newest at the end.</summary>
    public static ReadOnlySpan<int> MarksOf(int[]? share) => share == null ? [] : share.AsSpan(^(Marks + 1)..^1);

    /// <summary>What the player owns. Less than nothing when machines that were apart have spent the same coins.</summary>
    public static int[] Sum(this IReadOnlyDictionary<string, int[]> shares)
    {
        var sum = Nothing;
        foreach (var share in shares.Values)
            sum = Add(sum, share);
        return sum;
    }

    public static void Join(this Dictionary<string, int[]> shares, IReadOnlyDictionary<string, int[]> others)
    {
        foreach (var (name, theirs) in others)
        {
            if (shares.GetValueOrDefault(name) is not { } known || IsNewer(theirs, known))
                shares[name] = theirs;
            else if (name == Common && theirs[^1] == known[^1])
                shares[name] = New(Larger(known, theirs), known[^1]);
        }
    }

    /// <summary>A machine earns or spends something.</summary>
    /// <param name="shares">Among them that of the machine, unless it is new.</param>
    /// <param name="name">The machine.</param>
    /// <param name="amounts">What is added.</param>
    /// <param name="run">The mark of this run.</param>
    public static void Change(this Dictionary<string, int[]> shares, string name, int[] amounts, int run)
    {
        var share = shares.GetValueOrDefault(name) ?? New(Nothing, 0);
        var marks = MarksOf(share);
        if (marks[^1] != run)
            marks = (int[])[.. marks[1..], run];
        shares[name] = [.. Add(amounts, share), .. marks, share[^1] + 1];
    }

    /// <summary>Has the sum be just this, without touching what belongs to a machine.</summary>
    public static void Settle(this Dictionary<string, int[]> shares, int[] sum)
    {
        var missing = Subtract(sum, shares.Sum());
        if (Array.TrueForAll(missing, static amount => amount == 0))
            return;
        // What only gets more is found by others in the same way. Less must win against what they know.
        var common = shares.GetValueOrDefault(Common) ?? New(Nothing, 0);
        shares[Common] = New(Add(missing, common), common[^1] + (Array.Exists(missing, static amount => amount < 0) ? 1 : 0));
    }

    /// <summary>Takes up shares of earlier versions: they had fewer amounts, and the first ones no marks. What is no share is left out.</summary>
    public static void Renew(this Dictionary<string, int[]> shares)
    {
        foreach (var (name, share) in shares.ToArray())
        {
            if (share is not { Length: > 1 })
            {
                shares.Remove(name);
                continue;
            }
            var marks = share.Length > Marks + 1 ? Marks : 0;
            var amounts = share[..^(marks + 1)];
            Array.Resize(ref amounts, Amounts);
            shares[name] = [.. amounts, .. new int[Marks - marks], .. share[^(marks + 1)..]];
        }
    }

    public static int[] Add(int[] one, int[] other) => Combine(one, other, static (a, b) => a + b);

    public static int[] Subtract(int[] one, int[] other) => Combine(one, other, static (a, b) => a - b);

    public static int[] Larger(int[] one, int[] other) => Combine(one, other, Math.Max);

    /// <summary>Whoever owns more than can be counted owns as much as can be counted.</summary>
    private static int[] Combine(int[] one, int[] other, Func<long, long, long> combine)
    {
        var amounts = Nothing;
        for (var i = 0; i < amounts.Length; i++)
            amounts[i] = (int)Math.Clamp(combine(one.ElementAtOrDefault(i), other.ElementAtOrDefault(i)), -int.MaxValue, int.MaxValue);
        return amounts;
    }
}
