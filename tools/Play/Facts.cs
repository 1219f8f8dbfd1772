/*
 * Maps short names to functions that read numbers from the running game. Tell prints them in one
 * line behind the weekday and time, and Check compares chosen ones with the numbers a script
 * expects. Both go through the same table, so a new entry there can at once be shown, claimed and
 * listed in the error text.
 */
using System.Globalization;
using System.Linq;

namespace Fernhollow.Play;

/// <summary>What a script can claim about the player, in numbers.</summary>
internal static class Facts
{
    /// <summary>
    /// The functions run only when asked, so the table can be built before the store exists, and
    /// its numbers are those of the moment. Names must match in letter case. Yes or no becomes 1 or
    /// 0.
    /// </summary>
    private static readonly Dictionary<string, Func<int>> All = new(StringComparer.Ordinal)
    {
        ["coins"] = static () => Store.GetWalletAmount(WALLET_TYPE.COINS),
        ["hints"] = static () => Store.GetWalletAmount(WALLET_TYPE.HINT),
        ["fans"] = static () => Store.GetWalletAmount(WALLET_TYPE.FAN),
        ["bombs"] = static () => Store.GetWalletAmount(WALLET_TYPE.BOMB),
        ["points"] = static () => Vor.UserData.GetGamePoints(),
        ["steps"] = static () => Enumerable.Range(0, Store.GetTotalDailySteps()).Count(static step => Store.DailyGameManager.GetLevel(step)!.isCollected),
        ["daydone"] = static () => Store.IsDailyChallengeCompleted() ? 1 : 0,
        ["gift"] = static () => Vor.UserData.CurrentDailyRewardIndex + 1,
        ["opened"] = static () => Store.IsCurrentDailyCollected() ? 1 : 0,
        ["timed"] = static () => Store.SearchCompetitiveGameManager.LastCompletedLevelNumber,
        ["sayings"] = static () => ExperimentalGamesManager.Instance.GetLastFloorCompleted(),
        ["seconds"] = static () => (int)Store.GetTimeLeft(),
        ["found"] = static () => Store.GetCurrentBoardFoundWords().Count,
    };

    /// <summary>
    /// Looked up on each use rather than kept, so the facts follow the store when it is replaced.
    /// </summary>
    private static GameStore Store => GameStore.Instance;

    public static string Names => string.Join(", ", All.Keys);

    public static string Tell() =>
        string.Create(CultureInfo.InvariantCulture, $"{App.Current.Clock.Now:ddd HH:mm}  ") + string.Join("  ", All.Select(static fact => $"{fact.Key} {fact.Value()}"));

    /// <summary>Throws when one of the claims is wrong: a name and a number each.</summary>
    public static void Check(string[] claims)
    {
        // Differences are gathered and reported together, while a claim that can't be read throws
        // at once.
        var wrong = new List<string>();
        for (var i = 0; i + 1 < claims.Length; i += 2)
        {
            // The words go in pairs: "coins 300 hints 2" gives two claims, and an unknown name or
            // "coins many" ends here.
            if (!All.TryGetValue(claims[i], out var fact) || !int.TryParse(claims[i + 1], CultureInfo.InvariantCulture, out var expected))
                throw new PlayException($"'{claims[i]} {claims[i + 1]}' is no claim. There are: {Names}.");
            // The pattern matches any number and only names it, so the fact is read once and the
            // message shows the very value that was compared.
            if (fact() is var actual && actual != expected)
                wrong.Add($"{claims[i]} {actual}, not {expected}");
        }
        if (wrong.Count > 0)
            throw new PlayException($"The player has {string.Join(", ", wrong)}.");
    }
}
