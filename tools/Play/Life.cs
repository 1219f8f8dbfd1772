using System.Linq;

namespace Fernhollow.Play;

/// <summary>A player's hand, and all that can come between a player and a level. It remembers what came, to tell of it when something is wrong.</summary>
internal sealed class Life(Session session, Random random)
{
    private const double LongestWait = 8;

    private static readonly string[] Answers = ["GotItButton", "ConfirmButton", "First", "CollectButton", "CloseAd", "Allow"];

    private readonly List<string> _interruptions = [];

    /// <summary>What the player has, and what is still to be given.</summary>
    public static int Coins => GameStore.Instance.GetWalletAmount(WALLET_TYPE.COINS)
        + Vor.UserData.Owed.Where(static owed => owed.type == RewardType.Coins).Sum(static owed => owed.amount);

    /// <summary>What lay under letters of the words that are crossed out: the first word of a bomb pays it at once.</summary>
    private static int UncoveredCoins => GameStore.Instance.GetCurrentBoard() is { } board
        ? GameStore.Instance.GetHiddenCharacters().Where(it => board.foundWords.Contains(it.Key) && !board.untoldWords.Contains(it.Key))
            .Sum(static it => it.Value.Length)
        : 0;

    public string Story => string.Join(", ", _interruptions);

    private HeadlessHost Host => session.Host;

    public void Forget() => _interruptions.Clear();

    public void Interrupt()
    {
        var kinds = new (string Name, Action Happen)[]
        {
            ("looked elsewhere", () => Away(Host.App.NotifyFocus, false)),
            ("minimised", () => Away(Host.App.NotifyPause, true)),
            ("resized", () => Host.Resize(random.Next(360, 1200), random.Next(640, 1200))),
            ("closed", session.Restart),
            ("killed", session.Kill),
            ("went home", () => Host.PressKey(new KeyPress(Key.Escape))),
            ("tapped home", () => TryTap("HomeButton")),
        };
        var (name, happen) = kinds[random.Next(kinds.Length)];
        _interruptions.Add($"{name} after {(GameStore.HasInstance ? GameStore.Instance.GetFoundWords(false).Count : 0)}");
        happen();
        Host.Advance(random.NextDouble());
        if (Host.App.Input.Find(Pointer.Mouse) != null)
            Host.Release();
    }

    public bool CanTap(string name) =>
        (name is "CloseAd" or "Allow" || UIManager.Instantiated && UIManager.Instance.IsManagerReady) && session.Look(name) is { } node
        && Host.App.Input.NearestUnder(node.WorldRect.Center) is { } met && (met == node || met.IsBelow(node));

    public bool TryTap(string name)
    {
        if (!CanTap(name))
            return false;
        Host.Tap(session.Look(name)!);
        return true;
    }

    /// <summary>Buys a hint: with one that the player has, else with coins. False when nothing was taken, because it can't help now.</summary>
    public bool TryBuy(string button, WALLET_TYPE item, int price)
    {
        var before = Look();
        if (!TryTap(button) || Look() is var after && after == before)
            return false;
        var expected = before.Held > 0 ? (before.Held - 1, before.Coins) : (0, before.Coins - price);
        return after == expected ? true : throw Wrong($"{button} left {after}, not {expected}.");

        (int Held, int Coins) Look() => (GameStore.Instance.GetWalletAmount(item), Coins - UncoveredCoins);
    }

    /// <summary>Something has to be answered before the game goes on, such as a lesson of the tutorial.</summary>
    public bool IsAsked => Array.Exists(Answers, CanTap);

    public bool TryAnswer() => Array.Exists(Answers, TryTap);

    /// <summary>An advertisement, or the question that comes before the first one, stands in front of everything.</summary>
    public bool TryCloseAd() => TryTap("CloseAd") || TryTap("Allow");

    public void WaitFor(Func<bool> condition, string what)
    {
        if (!Host.AdvanceUntil(condition, LongestWait))
            throw Wrong($"There is no sign of {what}.");
    }

    /// <summary>A level has ended, and complains unless it has brought what it should.</summary>
    public void Check(string level, string what, int expected, int actual)
    {
        if (actual != expected)
            throw Wrong($"{level} ended with {actual} as the number of {what}, not {expected}.");
    }

    public PlayException Wrong(string what) =>
        new($"{what} Before: {Story}.\n{(UIManager.Instantiated ? UIManager.Instance.DebugPrintStack() : "")}\n"
            + (GameStore.HasInstance ? GameStore.Instance.GetActiveGameState() : GameState.None));

    private void Away(Action<bool> notify, bool isAway)
    {
        notify(isAway);
        Host.Advance(random.NextDouble() * 3);
        notify(!isAway);
    }
}
