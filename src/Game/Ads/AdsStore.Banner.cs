using System.Numerics;

namespace Tallowmere;

// How large the banner at the bottom is.
public sealed partial class AdsStore
{
    /// <summary>Calls back with every size that a banner takes, in units; zero when it goes.</summary>
    public static void RegisterBannerSizeChanged(Action<Vector2> callback) => App.Current.Own<Banner>().SizeChanged += callback;

    public static void UnRegisterBannerSizeChanged(Action<Vector2> callback) => App.Current.Own<Banner>().SizeChanged -= callback;

    public static void OnBannerSizeChanged(Vector2 size) => App.Current.Own<Banner>().Report(size);

    private sealed class Banner
    {
        public event Action<Vector2>? SizeChanged;

        public void Report(Vector2 size) => SizeChanged?.Invoke(size);
    }
}
