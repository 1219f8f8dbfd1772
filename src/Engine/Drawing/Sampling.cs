using SkiaSharp;

namespace Fernhollow.Engine;

/// <summary>How pictures are read when they are drawn.</summary>
public static class Sampling
{
    /// <summary>Looks good in any size and on the move.</summary>
    public static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear, SKMipmapMode.Linear);

    /// <summary>Costs half, and looks the same for pictures that are soft or were made for about the size in which they are shown.</summary>
    public static readonly SKSamplingOptions Quick = new(SKFilterMode.Linear);
}
