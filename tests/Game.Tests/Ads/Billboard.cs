/*
 * Stands in for the AdMob library in tests, with no network behind it. A request is noted in
 * Requests and answered later through the app's timers, with a Poster or an error depending on
 * Fills. Poster plays both the full-screen advertisement and the banner view. A test reaches the
 * one on screen through Shown and calls its methods to raise the events that a real library would
 * raise.
 */
using System.Numerics;
using Kestrelkit.Ads;

namespace Fernhollow.Game.Tests;

/// <summary>A library that has advertisements, or none, as a test wants it. What fills the screen stays until the test closes it.</summary>
internal sealed class Billboard : IAdMobLibrary
{
    /// <summary>Seconds until a request is answered.</summary>
    public float Delay { get; set; }

    /// <summary>
    /// Read when the answer is given and not when the request is made, so a test can still change
    /// it during Delay.
    /// </summary>
    public bool Fills { get; set; } = true;

    /// <summary>One is closed by itself after so many seconds.</summary>
    public float? ClosesAfter { get; set; }

    /// <summary>What was asked for, with the price it was asked at.</summary>
    public List<(AdFormat Format, string Price)> Requests { get; } = [];

    /// <summary>
    /// Set by Show and emptied by Close. Fail leaves it as it is.
    /// </summary>
    public Poster? Shown { get; private set; }

    public void Initialize() { }

    public void SetConsent(string key, bool isGiven) { }

    public void Load(AdFormat format, string adUnit, AdMobRequest request, Action<IAdMobAd?, AdMobError?> onAnswer)
    {
        Requests.Add((format, string.Join(",", request.CustomTargeting.Values)));
        // Exactly one of the two arguments is null: the error when there is a poster, the poster
        // when there is none.
        After(Delay, () => onAnswer(Fills ? new Poster(this) : null, Fills ? null : new AdMobError(3, "Nobody wants it.")));
    }

    public IAdMobView CreateBanner(string adUnit, BannerType type, BannerPosition position) => new Poster(this);

    public IAdMobView CreateMrec(string adUnit) => new Poster(this);

    /// <summary>
    /// A Delay of 0 becomes 0.01 seconds, so even the quickest answer goes through the timers and
    /// needs the clock to advance.
    /// </summary>
    private static void After(float seconds, Action action) => App.Current.Timers.After(Math.Max(seconds, 0.01f), action);

    internal sealed class Poster(Billboard board) : IAdMobAd, IAdMobView
    {
        public event Action<AdMobPayment>? Paid;
        public event Action? Clicked;
        public event Action? Closed;
        public event Action<AdMobError>? Failed;
        public event Action? RewardEarned;
        public event Action? Loaded;
        public event Action<AdMobError?>? LoadFailed;

        public bool CanShow { get; set; } = true;

        public string Network => "network";

        public string ResponseId => "response";

        public Vector2 SizePixels => new(320, 50);

        public void Show()
        {
            board.Shown = this;
            if (board.ClosesAfter is { } seconds)
                After(seconds, () => Close());
        }

        public void Close(bool isRewarded = false)
        {
            // Emptied before the events, so whoever handles them already finds the screen free.
            // The reward is told before the closing.
            board.Shown = null;
            if (isRewarded)
                RewardEarned?.Invoke();
            Closed?.Invoke();
        }

        public void Earn() => RewardEarned?.Invoke();

        public void Fail() => Failed?.Invoke(new AdMobError(1, "It fell down."));

        public void Pay(long micros) => Paid?.Invoke(new AdMobPayment(micros, "USD", 3));

        public void Click() => Clicked?.Invoke();

        public void Load(AdMobRequest request)
        {
            // Noted as BANNER for a view from CreateMrec too, since both kinds are the same
            // Poster.
            board.Requests.Add((AdFormat.BANNER, string.Join(",", request.CustomTargeting.Values)));
            After(board.Delay, () =>
            {
                if (board.Fills)
                    Loaded?.Invoke();
                else
                    LoadFailed?.Invoke(null);
            });
        }

        public void Hide() { }

        public void MoveTo(MrecPlacement placement) { }

        public void Destroy() { }
    }
}
