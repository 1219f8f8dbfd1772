using System.Numerics;

namespace Kestrelkit.Ads;

/// <summary>Looks after a banner or a medium rectangle: it has a size, and may be loaded anew while it stands on the screen.</summary>
public abstract class BasePlacedHandler(AdFormat format, string adUnit, string mediatorId, AdFormatTiming timing)
    : BaseFormatHandler(format, adUnit, mediatorId, timing)
{
    /// <summary>Sizes whose squared distance is less are the same.</summary>
    internal const float SameSize = 1e-10f;

    public event Action<Vector2>? OnSizeChanged;
    public event Action<BannerReloadReason>? OnReload;

    public Vector2 SizePixels { get; private set; }

    public float RefreshIntervalSec => Timing.RequestDelaySec;

    /// <summary>Takes it from the screen.</summary>
    public abstract void Hide();

    /// <summary>Only a rectangle can be moved.</summary>
    public virtual void SetPlacement(MrecPlacement placement) { }

    protected void SetSize(Vector2 size)
    {
        if (Vector2.DistanceSquared(SizePixels, size) < SameSize)
            return;
        SizePixels = size;
        OnSizeChanged?.Invoke(size);
    }

    protected void RaiseReload(BannerReloadReason reason) => OnReload?.Invoke(reason);
}
