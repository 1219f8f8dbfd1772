/*
 * Drives an overlay on which developers watch and try the advertisements. Show finds or builds the
 * panel and activates its node; OnEnable then refreshes and starts Tick, which once a second
 * counts down the toast, the armed button and the next refresh. Refresh takes one snapshot from
 * the ads manager and lets AdsDebugTexts write the open sections from it. Button handlers act on
 * the manager and answer through Toast, while the tracker listens from creation to destruction.
 */
namespace Tallowmere;

/// <summary>
/// Shows developers what the advertisements are doing, over everything else, and lets them try some things. Whatever is asked of the
/// advertisements before they have begun does nothing.
/// </summary>
internal sealed partial class AdsDebugPanel : Component
{
    private const int ConfirmSeconds = 3;
    private const int ToastSeconds = 3;
    private const int RefreshSeconds = 5;

    private static readonly MrecPlacement[] _Placements = [new(16, 16), new(16, 400), new(400, 16), new(400, 400)];

    private readonly AdsDebugTexts _texts = new();
    private readonly AdsDebugRequestTracker _tracker = new(Ads);
    private int _placement;
    private int _sinceRefresh;
    private int _toastLeft;
    private bool _areRequestsExpanded;

    /// <summary>The show button that waits for a second press.</summary>
    private (Label Label, string Name)? _armed;

    private int _armedLeft;

    private static AdsManager Ads => AdsManager.Instance;

    /// <summary>There is one at most, for the rest of the run.</summary>
    private static AdsDebugPanel? Existing => App.Current.Scenes.Kept.Root.GetBelow<AdsDebugPanel>(alsoInactive: true);

    /// <summary>
    /// The search behind Existing includes inactive nodes, so a hidden panel is woken again and a
    /// second one is not built.
    /// </summary>
    public static void Show() => (Existing ?? Build()).Node.Active = true;

    public static void Hide() => Existing?.Node.Active = false;

    public static void Toggle()
    {
        if (Existing is { Node.Active: true })
            Hide();
        else
            Show();
    }

    /// <summary>While the panel is hidden, requests are still followed.</summary>
    protected override void OnCreate() => _tracker.Subscribe();

    protected override void OnDestroy() => _tracker.Unsubscribe();

    protected override void OnEnable()
    {
        // Tick waits before its first step, so without this the sections would stay stale for the
        // first five ticks.
        Refresh();
        Run(Tick());
    }

    private IEnumerator<Wait> Tick()
    {
        while (true)
        {
            yield return Wait.Seconds(1);
            // The count falls only while a button is armed. Ticks do not start with the press, so
            // the three counts last between two and three seconds.
            if (_armed != null && --_armedLeft == 0)
                Disarm();
            if (_toastLeft > 0 && --_toastLeft == 0)
                _toast.Text = "";
            if (++_sinceRefresh >= RefreshSeconds)
                Refresh();
            ShowCountdown();
        }
    }

    private void Refresh()
    {
        _sinceRefresh = 0;
        ShowCountdown();
        var info = Ads.GetDebugInfo();
        Func<string>[] writers =
        [
            () => _texts.General(info), () => _texts.Formats(info), () => _texts.Mediators(info), () => _texts.Auction(info),
            () => _texts.Requests(_tracker, _areRequestsExpanded), () => _texts.Log(Ads.DebugEventLog),
        ];
        // Sections and writers are paired by index: a new section needs its writer at the same
        // position in both. Closed sections are skipped and keep their old text until a refresh
        // finds them active.
        for (var i = 0; i < writers.Length; i++)
        {
            if (_sections[i].Node.Active)
                _sections[i].Text = writers[i]();
        }
    }

    private void ShowCountdown() => _countdown.Text = $"Refresh: {RefreshSeconds - _sinceRefresh}s";

    private void Toast(string text) => (_toast.Text, _toastLeft) = (text, ToastSeconds);

    /// <summary>Asks for a second press first: what follows covers the whole screen.</summary>
    private void AskThenShow(Label label, string name, AdFormat format, string toast)
    {
        // This must be read before Disarm, which empties _armed. Pressing A and then B gives A its
        // name back and arms B; pressing B again shows the advertisement.
        var isSecond = _armed?.Label == label;
        Disarm();
        if (isSecond)
        {
            Ads.ShowAd(format, result => Toast($"{toast}: {result}"));
            return;
        }
        (_armed, _armedLeft) = ((label, name), ConfirmSeconds);
        (label.Text, label.Color) = ("Confirm?", Palette.Night);
    }

    private void Disarm()
    {
        if (_armed is { } armed)
            (armed.Label.Text, armed.Label.Color) = (armed.Name, Color.White);
        _armed = null;
    }

    private void Copy()
    {
        App.Input.Clipboard.Text = AdsDebugTexts.Report(Ads.GetDebugInfo(), Ads.DebugEventLog);
        Toast("Copied!");
    }

    private void ClearFullScreen()
    {
        Ads.ClearInterstitials();
        Ads.ClearRewarded();
        Ads.ClearAppOpenAds();
        Ads.SetMrecVisible(false);
        Toast("Cleared all");
    }

    private void ShowMrec()
    {
        Ads.ShowMrec(_Placements[_placement]);
        Toast($"MREC show @ {_Placements[_placement]}");
    }

    private void MoveMrec()
    {
        // Wraps from the last placement to the first: 0, 1, 2, 3, 0. ShowMrec reads the same
        // index, so a later show uses the place chosen here.
        _placement = (_placement + 1) % _Placements.Length;
        Ads.SetMrecPosition(_Placements[_placement]);
        Toast($"MREC move @ {_Placements[_placement]}");
    }
}
