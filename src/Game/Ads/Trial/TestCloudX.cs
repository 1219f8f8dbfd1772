/*
 * Plays the second advertising library, which knows its advertisements by ad unit and reports
 * through events shared by them all. Load asks the stage and marks a filled unit in _ready. Show
 * looks in _banners first, so a banner needs CreateBanner before Load and Show. Any other unit
 * needs a filled Load before each Show, which uses up its mark. Destroy forgets a unit in all four
 * dictionaries.
 */
namespace Kestrelkit.Ads;

/// <summary>The library of the second source, with test advertisements.</summary>
internal sealed class TestCloudX(TestStage stage) : ICloudXLibrary
{
    private const string Source = "CloudX";

    private readonly Dictionary<string, AdFormat> _ready = [];
    private readonly Dictionary<string, BannerPosition> _banners = [];
    private readonly Dictionary<string, TestAdPlate> _plates = [];
    /// <summary>
    /// A page the player has closed stays listed until the next one replaces it or Destroy is
    /// called. Removing it then does no harm, as the page checks whether its node is alive.
    /// </summary>
    private readonly Dictionary<string, TestAdPage> _pages = [];

    public event Action? Initialized;
    public event Action<CloudXAd>? Loaded;
    public event Action<string, CloudXError>? LoadFailed;
    public event Action<CloudXAd>? Hidden;
    public event Action<CloudXAd>? Rewarded;
    public event Action<CloudXAd>? Clicked;
    public event Action<CloudXAd>? RevenuePaid;

    // It always begins, and a drawing doesn't break.
    public event Action<CloudXError>? InitializationFailed { add { } remove { } }
    public event Action<CloudXAd, CloudXError>? ShowFailed { add { } remove { } }

    public bool IsInitialized { get; private set; }

    public void Initialize(string appKey) => App.Current.Post(() =>
    {
        // Set before the event, so that a handler already sees the library as initialized.
        IsInitialized = true;
        Initialized?.Invoke();
    });

    public void SetConsent(bool? userConsent, bool? doNotSell) { }

    public void CreateBanner(string adUnit, BannerPosition position) => _banners[adUnit] = position;

    public void Load(AdFormat format, string adUnit) => stage.Ask(isFilled =>
    {
        // A banner that was destroyed while its request was waiting gets no answer at all, neither
        // Loaded nor LoadFailed.
        if (format == AdFormat.BANNER && !_banners.ContainsKey(adUnit))
            return;
        if (!isFilled)
        {
            LoadFailed?.Invoke(adUnit, new CloudXError("no_fill", "The test has no advertisement this time."));
            return;
        }
        // Marked before Loaded is raised, so that a handler can call Show at once.
        _ready[adUnit] = format;
        Loaded?.Invoke(Describe(adUnit));
    });

    public bool IsReady(string adUnit) => _ready.ContainsKey(adUnit);

    public void Show(string adUnit)
    {
        if (_banners.TryGetValue(adUnit, out var position))
        {
            // The old plate has to go first: once its entry is overwritten, nothing here could
            // take it off the screen.
            RemovePlate(adUnit);
            _plates[adUnit] = stage.Place(AdFormat.BANNER, Name(adUnit), position, () => Clicked?.Invoke(Describe(adUnit)));
            _plates[adUnit].IsShown = true;
        }
        else if (_ready.Remove(adUnit, out var format))
        {
            _pages[adUnit] = stage.Show(format, Name(adUnit), () => Rewarded?.Invoke(Describe(adUnit)), () => Hidden?.Invoke(Describe(adUnit)));
        }
        else
        {
            // Nothing was shown, so leaving here keeps RevenuePaid from being raised.
            return;
        }
        // Each Show that gets this far pays, also a repeated one for the same banner.
        RevenuePaid?.Invoke(Describe(adUnit));
    }

    public void Hide(string adUnit) => RemovePlate(adUnit);

    /// <summary>
    /// An open page goes through Remove, so Hidden isn't raised for it.
    /// </summary>
    public void Destroy(string adUnit)
    {
        RemovePlate(adUnit);
        _banners.Remove(adUnit);
        _ready.Remove(adUnit);
        if (_pages.Remove(adUnit, out var page))
            page.Remove();
    }

    private static string Name(string adUnit) => $"{Source} · {adUnit}";

    /// <summary>
    /// The revenue is in dollars as the stage has it, not in millionths as in TestAdMob.
    /// </summary>
    private CloudXAd Describe(string adUnit) => new(adUnit, stage.Pays, "Test", null, null);

    private void RemovePlate(string adUnit)
    {
        if (_plates.Remove(adUnit, out var plate))
            plate.Remove();
    }
}
