/*
 * Takes a code typed on the pad and opens the tools that belong to it. Keys go through Type,
 * OnConfirm compares the code with the settings, and Open fills the panel with the matching list
 * of names and actions. Tools report through AddToConsole, which numbers the lines and redraws the
 * console. The screen object outlives a visit, so the console keeps its lines until they are
 * cleared, while the code is emptied at each push.
 */
namespace Tallowmere;

/// <summary>A screen that no menu leads to. It asks for a code first; each code opens other tools.</summary>
public sealed partial class UIDebugScreen : UIScreen
{
    private string _Code = "";

    /// <summary>What the tools have answered, the newest first.</summary>
    private readonly List<string> _Console = [];

    /// <summary>
    /// The number of the next line. It goes on over several visits and starts again at 0 only with
    /// ClearConsole.
    /// </summary>
    private int _ConsoleCounter;

    public override void OnPush(Data? data)
    {
        // Goes through Type so that the shown text is emptied along with the code, and a visit
        // begins at the pad even if the last one ended among the tools.
        Type("");
        (_DialPanel.Active, _DebugPanel.Active) = (true, false);
        PushFinished();
    }

    public override void OnPop() => PopFinished();

    public override void OnBackButton() => OnCloseButton();

    protected override void OnSetup() { }

    /// <summary>A code of its own can be set for each kind of tools; an empty one locks them.</summary>
    private void OnConfirm()
    {
        // Copied first, because Type("") empties _Code. The pad is thus blank after a wrong code
        // as well.
        var code = _Code;
        Type("");
        // Returning here is what locks tools whose setting is empty: an empty entry never reaches
        // the comparisons. Below, the first match wins if two settings hold the same code.
        if (code == "")
            return;
        if (code == App.Settings.Get("TestsCode", "*40958"))
            Open(0.7f, Tests());
        else if (code == App.Settings.Get("ModeTestsCode", "*40967"))
            Open(0.7f, ModeTests());
        else if (code == App.Settings.Get("ConsoleCode", "*49066"))
            Open(0.25f, ConsoleTests());
    }

    /// <summary>
    /// Sets the code and its display in one go; change _Code only through here, or the two drift
    /// apart.
    /// </summary>
    private void Type(string code) => _ShowText.Text = _Code = code;

    private (string, Action)[] Tests() =>
    [
        ("Ads Debug Panel", Say("Ads debug panel showing", AdsDebugPanel.Show)),
        ("1000 Coins", Say("Gifted 1000 coins", () => _Store!.AddWalletElement(WALLET_TYPE.COINS, 1000))),
        ("100 Hints", Say("Gifted 100 hints", () => _Store!.AddWalletElement(WALLET_TYPE.HINT, 100))),
        ("100 Fans", Say("Gifted 100 fans", () => _Store!.AddWalletElement(WALLET_TYPE.FAN, 100))),
        ("100 Bombs", Say("Gifted 100 bombs", () => _Store!.AddWalletElement(WALLET_TYPE.BOMB, 100))),
        ("Enable Ads", Say("Enabled Ads", () => Cheats.SwitchAds(true))),
        ("Disable Ads", Say("Disabled Ads", () => Cheats.SwitchAds(false))),
        ("Debug Panel", Say("The debug panel can now be opened everywhere, from the tab at the left edge", DebugPanel.Show)),
        ("Enable Cheats in Settings", Say(
            "You now have a cheats section in the settings screen for this session. REOPEN the settings screen for it to work",
            () => _Store!.ForceShowCheatsContainer = true)),
    ];

    private (string, Action)[] ModeTests() =>
    [
        ("100 All Hints", Say("Gifted 100 across all hints", Cheats.GiveAllHints)),
        .. Cheats.ForQuoteModes(mode => ($"Force set {mode} mode", Say(
            $"Force set mode to {mode}. Will not reset to remote config value automatically",
            () => ExperimentalGamesManager.Instance.ForceChangeActiveMode(mode)))),
    ];

    /// <summary>
    /// Without a DebugManager there are no logs to fetch, so the console opens with no buttons
    /// beneath it.
    /// </summary>
    private (string, Action)[] ConsoleTests() => !DebugManager.Instantiated ? [] :
    [
        ("Show console logs", () => AddLogs(static _ => true)),
        ("Show only warning/error logs", () => AddLogs(static kind => kind is LogKind.Warning or LogKind.Error)),
    ];

    /// <summary>
    /// Only makes the action. At the press the deed runs first and the line follows, so a deed that
    /// throws leaves no word of success.
    /// </summary>
    private Action Say(string line, Action run) => () =>
    {
        run();
        AddToConsole([line]);
    };

    /// <summary>
    /// Works on the copy that GetLogs returns, so filtering and colouring do not hold up threads
    /// that are logging.
    /// </summary>
    private void AddLogs(Func<LogKind, bool> isWanted) =>
        AddToConsole(DebugManager.Instance.GetLogs().FindAll(log => isWanted(log.Type)).ConvertAll(log => log.Type switch
        {
            LogKind.Error => $"<color=#F23C5B>[ERROR]</color> {log.Text}",
            LogKind.Warning => $"<color=#DEDE43>[WARNING]</color> {log.Text}",
            _ => log.Text,
        }));

    private void AddToConsole(List<string> lines)
    {
        // Each line goes in at the front, which turns the order round: from an empty console, "a"
        // and "b" come out as "1: b" above "0: a". Logs arrive oldest first and so end with the
        // newest on top.
        foreach (var line in lines)
            _Console.Insert(0, $"{_ConsoleCounter++}: {line}");
        ShowConsole();
    }

    private void ClearConsole()
    {
        _Console.Clear();
        _ConsoleCounter = 0;
        ShowConsole();
    }

    private void ShowConsole() => _DebugShowText.Text = string.Join("\n\n", _Console);
}
