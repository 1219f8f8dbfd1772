/*
 * Plays the main advertising library with drawn advertisements. Each load goes through
 * TestStage.Ask, which answers after a delay whether the request is filled. A filled one yields a
 * FullPage, which draws nothing until Show, or gives a View a plate that stays hidden until Show.
 * Both report through their events, and FullPage raises Paid inside Show, so a caller has to
 * subscribe before that.
 */
using System.Linq;
using System.Numerics;

namespace Kestrelkit.Ads;

/// <summary>The library of the main source, with test advertisements.</summary>
internal sealed class TestAdMob(TestStage stage) : IAdMobLibrary
{
    private const string Source = "AdMob";

    private static readonly AdMobError NoFill = new(3, "The test has no advertisement this time.");

    public void Initialize() { }

    public void SetConsent(string key, bool isGiven) { }

    /// <summary>
    /// The answer comes from the stage's timer and holds exactly one of the two: a page when
    /// filled, or NoFill.
    /// </summary>
    public void Load(AdFormat format, string adUnit, AdMobRequest request, Action<IAdMobAd?, AdMobError?> onAnswer) =>
        stage.Ask(isFilled => onAnswer(isFilled ? new FullPage(stage, format, Name(adUnit, request)) : null, isFilled ? null : NoFill));

    public IAdMobView CreateBanner(string adUnit, BannerType type, BannerPosition position) => new View(stage, AdFormat.BANNER, adUnit, position);

    public IAdMobView CreateMrec(string adUnit) => new View(stage, AdFormat.MREC, adUnit, BannerPosition.Top);

    /// <summary>
    /// Puts the request's targeting into the visible text: unit "a" with key "floor" and value "2"
    /// becomes "AdMob · a · floor 2".
    /// </summary>
    private static string Name(string adUnit, AdMobRequest request) =>
        string.Join(" · ", [Source, adUnit, .. request.CustomTargeting.Select(static price => $"{price.Key} {price.Value}")]);

    /// <summary>
    /// Dollars become whole millionths: 0.002 gives 2000. The cast cuts off anything smaller than
    /// one millionth.
    /// </summary>
    private static AdMobPayment Payment(TestStage stage) => new((long)(stage.Pays * 1_000_000), "USD", 3);

    private sealed class FullPage(TestStage stage, AdFormat format, string name) : IAdMobAd
    {
        /// <summary>
        /// Set by Show and not cleared when the page closes, so CanShow stays false afterwards and
        /// another showing needs another Load.
        /// </summary>
        private TestAdPage? _page;

        public event Action<AdMobPayment>? Paid;
        public event Action? Closed;
        public event Action? RewardEarned;

        // Nobody can follow it anywhere, and a drawing doesn't break.
        public event Action? Clicked { add { } remove { } }
        public event Action<AdMobError>? Failed { add { } remove { } }

        public bool CanShow => _page == null;

        public string Network => "Test";

        public string ResponseId => "";

        public void Show()
        {
            _page = stage.Show(format, name, () => RewardEarned?.Invoke(), () => Closed?.Invoke());
            Paid?.Invoke(Payment(stage));
        }

        /// <summary>
        /// Does nothing before Show. An open page goes without raising Closed, unless its closing
        /// had already begun.
        /// </summary>
        public void Destroy() => _page?.Remove();
    }

    private sealed class View(TestStage stage, AdFormat format, string adUnit, BannerPosition position) : IAdMobView
    {
        private TestAdPlate? _plate;
        /// <summary>
        /// Destroy can come while a request is still waiting. This flag makes the late answer place
        /// no plate and raise no event.
        /// </summary>
        private bool _isGone;

        public event Action? Loaded;
        public event Action<AdMobError?>? LoadFailed;
        public event Action<AdMobPayment>? Paid;
        public event Action? Clicked;

        public string Network => "Test";

        public string ResponseId => "";

        public Vector2 SizePixels => _plate?.SizePixels ?? default;

        public void Load(AdMobRequest request) => stage.Ask(isFilled =>
        {
            if (_isGone)
                return;
            if (!isFilled)
            {
                // The plate of an earlier load stays as it is when a new request finds nothing.
                LoadFailed?.Invoke(NoFill);
                return;
            }
            // The new plate starts hidden even if the old one was visible, so Show is needed again
            // after each filled load. Loaded comes last, so that its handler finds the new plate.
            _plate?.Remove();
            _plate = stage.Place(format, Name(adUnit, request), position, () => Clicked?.Invoke());
            Loaded?.Invoke();
        });

        public void Show()
        {
            // Goes on only with a plate that exists and is hidden. A second Show in a row
            // therefore pays nothing, while Hide and then Show pays again.
            if (_plate is not { IsShown: false })
                return;
            _plate.IsShown = true;
            // A network tells of its payment when it has counted the showing.
            App.Current.Post(() => Paid?.Invoke(Payment(stage)));
        }

        public void Hide()
        {
            if (_plate != null)
                _plate.IsShown = false;
        }

        public void MoveTo(MrecPlacement placement) => _plate?.MoveTo(placement);

        public void Destroy()
        {
            _isGone = true;
            _plate?.Remove();
        }
    }
}
