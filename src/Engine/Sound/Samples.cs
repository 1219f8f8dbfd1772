using System.Numerics;
using System.Runtime.InteropServices;

namespace Fernhollow.Engine;

/// <summary>What is done to every sample of a block, many at a time.</summary>
internal static class Samples
{
    /// <summary>The largest of them, whatever its sign.</summary>
    public static float Peak(ReadOnlySpan<float> samples)
    {
        var vectors = MemoryMarshal.Cast<float, Vector<float>>(samples);
        var peaks = Vector<float>.Zero;
        foreach (var vector in vectors)
            peaks = Vector.Max(peaks, Vector.Abs(vector));
        var peak = 0f;
        for (var i = 0; i < Vector<float>.Count; i++)
            peak = Math.Max(peak, peaks[i]);
        foreach (var sample in samples[(vectors.Length * Vector<float>.Count)..])
            peak = Math.Max(peak, Math.Abs(sample));
        return peak;
    }

    public static void Add(ReadOnlySpan<float> samples, Span<float> sum)
    {
        var vectors = MemoryMarshal.Cast<float, Vector<float>>(samples);
        var sums = MemoryMarshal.Cast<float, Vector<float>>(sum);
        for (var i = 0; i < vectors.Length; i++)
            sums[i] += vectors[i];
        for (var i = vectors.Length * Vector<float>.Count; i < samples.Length; i++)
            sum[i] += samples[i];
    }

    /// <summary>Makes them louder or softer, from one gain at their beginning to another at their end.</summary>
    public static void Scale(Span<float> samples, float from, float to)
    {
        var vectors = MemoryMarshal.Cast<float, Vector<float>>(samples);
        var step = (to - from) / samples.Length;
        var gains = Vector.CreateSequence(from, step);
        var steps = new Vector<float>(step * Vector<float>.Count);
        foreach (ref var vector in vectors)
        {
            vector *= gains;
            gains += steps;
        }
        for (var i = vectors.Length * Vector<float>.Count; i < samples.Length; i++)
            samples[i] *= from + step * i;
    }
}
