namespace Kestrelkit.Ads;

/// <summary>The patience of a handler, in seconds.</summary>
/// <param name="RequestDelaySec">Until it requests again by itself; how often a banner changes.</param>
/// <param name="NoFillBackoffStepSec">How much longer it waits after each request without an answer.</param>
/// <param name="MaxLifetimeSec">How old a loaded advertisement may become; 0 for any age.</param>
public readonly record struct AdFormatTiming(float RequestDelaySec, float NoFillBackoffStepSec, float NoFillBackoffMaxSec, float MaxLifetimeSec)
{
    public static AdFormatTiming Default => new(30, 60, 600, 0);
}
