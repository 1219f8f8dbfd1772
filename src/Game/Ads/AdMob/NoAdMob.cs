/*
 * Fulfils the library's contract without any advertisements. Requests that fill the screen are
 * refused through their callback and views through LoadFailed, both with the same error and both
 * posted, so the caller's own method can finish first. Since nothing ever loads, the remaining
 * members are empty.
 */
using System.Numerics;

namespace Kestrelkit.Ads;

/// <summary>Answers every request with a no, one frame later as a library would.</summary>
internal sealed class NoAdMob : IAdMobLibrary
{
    private static readonly AdMobError NoFill = new(3, "No advertisements are delivered here.");

    public void Initialize() { }

    public void Load(AdFormat format, string adUnit, AdMobRequest request, Action<IAdMobAd?, AdMobError?> onAnswer) =>
        App.Current.Post(() => onAnswer(null, NoFill));

    /// <summary>
    /// Each call gets a view of its own, because the listeners to LoadFailed belong to one view.
    /// </summary>
    public IAdMobView CreateBanner(string adUnit, BannerType type, BannerPosition position) => new EmptyView();

    public IAdMobView CreateMrec(string adUnit) => new EmptyView();

    public void SetConsent(string key, bool isGiven) { }

    private sealed class EmptyView : IAdMobView
    {
        public event Action<AdMobError?>? LoadFailed;

        // Who never has anything to show has nothing to tell of it.
        public event Action? Loaded { add { } remove { } }
        public event Action<AdMobPayment>? Paid { add { } remove { } }
        public event Action? Clicked { add { } remove { } }

        public string Network => "";

        public string ResponseId => "";

        public Vector2 SizePixels => default;

        /// <summary>
        /// The event is read when the posted call runs, so listeners attached or removed after Load
        /// still count.
        /// </summary>
        public void Load(AdMobRequest request) => App.Current.Post(() => LoadFailed?.Invoke(NoFill));

        public void Show() { }

        public void Hide() { }

        public void MoveTo(MrecPlacement placement) { }

        public void Destroy() { }
    }
}
